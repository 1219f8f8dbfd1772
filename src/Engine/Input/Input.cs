using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>
/// Pointers and keys. A host (a window, a script, a demonstration) reports what happens; it reaches the components at the
/// start of the next frame, in order.
/// </summary>
public sealed class Input
{
    /// <summary>So far a pressed pointer may stray before it drags.</summary>
    public const float DragThreshold = 14;

    private readonly App _app;
    private readonly HitTester _hitTester;
    private readonly Dictionary<int, Pointer> _pointers = [];
    private readonly HashSet<Key> _pressedKeys = [];
    private readonly List<Node> _under = [];
    private readonly List<IHoverable> _hoverables = [];
    private List<Action> _events = [];
    private List<Action> _running = [];

    internal Input(App app)
    {
        _app = app;
        _hitTester = new HitTester(app);
        Focus = new Focus(app);
    }

    /// <summary>A pointer was pressed, before anyone on the screen hears of it.</summary>
    public event Action<Pointer>? PointerPressed;

    /// <summary>A key that the focused widget did not take.</summary>
    public event Action<KeyPress>? KeyPressed;

    /// <summary>Where the keyboard goes.</summary>
    public Focus Focus { get; }

    /// <summary>Switched off, pointers and keys are ignored; pointers that are down are released first.</summary>
    public bool IsEnabled { get; set; } = true;

    /// <summary>Text of the device's clipboard; without a window it is kept here.</summary>
    public Clipboard Clipboard { get; set; } = new();

    /// <summary>True in the one frame in which the key went down.</summary>
    public bool WasPressed(Key key) => _pressedKeys.Contains(key);

    public Pointer? Find(int pointerId) => _pointers.GetValueOrDefault(pointerId);

    public void Press(int pointerId, Vector2 world) => _events.Add(() => HandlePress(Take(pointerId), world));

    public void Move(int pointerId, Vector2 world) => _events.Add(() => HandleMove(Take(pointerId), world));

    public void Release(int pointerId, Vector2 world) => _events.Add(() => HandleRelease(Take(pointerId), world));

    /// <summary>The mouse left the window: nothing is under it any more.</summary>
    public void Leave(int pointerId) => _events.Add(() => Hover(Take(pointerId), null));

    public void Wheel(Vector2 world, Vector2 amount) => _events.Add(() => HandleWheel(Take(Pointer.Mouse), world, amount));

    public void PressKey(KeyPress key) => _events.Add(() => HandleKey(key));

    public void TypeText(string text) => _events.Add(() => Focus.Current?.OnText(text));

    /// <summary>Everything under a point of the world, nearest first, also what an overlay covers.</summary>
    public List<Node> AllUnder(Vector2 world)
    {
        var found = new List<Node>();
        _hitTester.Collect(world, found);
        return found;
    }

    public Node? NearestUnder(Vector2 world)
    {
        _under.Clear();
        _hitTester.Collect(world, _under);
        return _under.Count > 0 ? _under[0] : null;
    }

    internal void Run()
    {
        _pressedKeys.Clear();
        if (_events.Count == 0)
            return;
        (_events, _running) = (_running, _events);
        foreach (var happening in _running)
        {
            if (IsEnabled)
                _app.Guard(happening, this);
        }
        _running.Clear();
    }

    private Pointer Take(int id)
    {
        if (!_pointers.TryGetValue(id, out var pointer))
            _pointers[id] = pointer = new Pointer(id);
        return pointer;
    }

    private void HandlePress(Pointer pointer, Vector2 world)
    {
        if (pointer.IsDown)
            HandleRelease(pointer, world);
        MoveTo(pointer, world);
        pointer.IsDown = true;
        pointer.PressedAt = world;
        pointer.PressedTime = _app.Clock.RealTime;
        pointer.PressedOn = pointer.Over;
        pointer.DragWasOffered = false;
        PointerPressed?.Invoke(pointer);
        Focus.Move(pointer.Over?.GetAbove<IFocusable>(), byPointer: true);
        pointer.Pressed = pointer.Over?.GetAbove<IPressable>();
        pointer.Pressed?.OnPress(pointer);
    }

    private void HandleMove(Pointer pointer, Vector2 world)
    {
        MoveTo(pointer, world);
        if (!pointer.IsDown)
            return;
        if (pointer.Dragged == null && !pointer.DragWasOffered && Vector2.Distance(pointer.PressedAt, world) > DragThreshold)
            OfferDrag(pointer);
        else
            pointer.Dragged?.OnDrag(pointer);
    }

    private void HandleRelease(Pointer pointer, Vector2 world)
    {
        if (!pointer.IsDown)
            return;
        MoveTo(pointer, world);
        pointer.IsDown = false;
        var (dragged, pressed, pressedOn) = (pointer.Dragged, pointer.Pressed, pointer.PressedOn);
        pointer.Dragged = null;
        pointer.Pressed = null;
        if (IsThere(pressed))
            pressed.OnRelease(pointer);
        if (IsThere(dragged))
            dragged.OnDragEnd(pointer);
        else if (pressedOn.IsAlive() && pressedOn.GetAbove<IClickable>() is { } clicked && pointer.Over?.GetAbove<IClickable>() == clicked)
            clicked.OnClick(pointer);
        if (pointer.Id != Pointer.Mouse)
        {
            Hover(pointer, null);
            _pointers.Remove(pointer.Id);
        }
    }

    private void HandleWheel(Pointer pointer, Vector2 world, Vector2 amount)
    {
        MoveTo(pointer, world);
        for (var node = pointer.Over; node != null; node = node.Parent)
        {
            if (node.Get<IWheelable>()?.OnWheel(pointer, amount) == true)
                return;
        }
    }

    private void HandleKey(KeyPress key)
    {
        if (Focus.Take(key))
            return;
        if (!key.IsRepeat)
            _pressedKeys.Add(key.Key);
        KeyPressed?.Invoke(key);
    }

    private void MoveTo(Pointer pointer, Vector2 world)
    {
        pointer.Moved = world - pointer.Position;
        pointer.Position = world;
        Hover(pointer, NearestUnder(world));
    }

    private static void OfferDrag(Pointer pointer)
    {
        pointer.DragWasOffered = true;
        for (var node = pointer.PressedOn; node != null; node = node.Parent)
        {
            if (node.Get<IDraggable>() is not { } draggable || !draggable.TakesDrag(pointer))
                continue;
            pointer.Dragged = draggable;
            draggable.OnDragStart(pointer);
            return;
        }
    }

    /// <summary>Tells who is entered and left when another node comes under the pointer.</summary>
    private void Hover(Pointer pointer, Node? node)
    {
        if (pointer.Over == node)
            return;
        pointer.Over = node;
        _hoverables.Clear();
        for (; node != null; node = node.Parent)
        {
            if (node.Get<IHoverable>() is { } hoverable)
                _hoverables.Add(hoverable);
        }
        for (var i = pointer.Hovered.Count - 1; i >= 0; i--)
        {
            var left = pointer.Hovered[i];
            if (_hoverables.Contains(left))
                continue;
            pointer.Hovered.RemoveAt(i);
            if (IsThere(left))
                left.OnLeave(pointer);
        }
        foreach (var entered in _hoverables)
        {
            if (pointer.Hovered.Contains(entered))
                continue;
            pointer.Hovered.Add(entered);
            entered.OnEnter(pointer);
        }
    }

    private static bool IsThere([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] object? handler) => handler is not null and not ILiving { IsAlive: false };
}
