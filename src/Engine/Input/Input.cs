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
    private readonly List<Node> _nearest = [];
    private List<Action> _events = [];
    private List<Action> _running = [];
    private (int Pointer, int Count) _moves;
    private double _lastTime;
    private bool _isEnabled = true;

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

    /// <summary>Switched off, pointers and keys are ignored; pointers that are down are released first, without a click.</summary>
    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            _isEnabled = value;
            if (value)
                return;
            foreach (var pointer in new List<Pointer>(_pointers.Values))
                End(pointer, pointer.Position, clicks: false);
        }
    }

    /// <summary>Text of the device's clipboard; without a window it is kept here.</summary>
    public Clipboard Clipboard { get; set; } = new();

    /// <summary>True in the one frame in which the key went down.</summary>
    public bool WasPressed(Key key) => _pressedKeys.Contains(key);

    /// <summary>Keeps a key for the caller: nobody else finds it pressed in this frame. False when it wasn't.</summary>
    public bool Take(Key key) => _pressedKeys.Remove(key);

    /// <summary>A finger or a button of the mouse is down.</summary>
    public bool IsHeld
    {
        get
        {
            foreach (var pointer in _pointers.Values)
            {
                if (pointer.IsDown)
                    return true;
            }
            return false;
        }
    }

    public Pointer? Find(int pointerId) => _pointers.GetValueOrDefault(pointerId);

    public void Press(int pointerId, Vector2 world) => _events.Add(() => HandlePress(pointerId, world));

    /// <summary>Of several moves in a row, only the last counts.</summary>
    public void Move(int pointerId, Vector2 world)
    {
        if (_events.Count > 0 && _moves == (pointerId, _events.Count))
            _events.RemoveAt(_events.Count - 1);
        _events.Add(() => HandleMove(Take(pointerId), world));
        _moves = (pointerId, _events.Count);
    }

    public void Release(int pointerId, Vector2 world) => _events.Add(() => End(Take(pointerId), world, clicks: true));

    /// <summary>The device has taken the pointer away: what it pressed is let go, but not clicked.</summary>
    public void Cancel(int pointerId) => _events.Add(() => End(Take(pointerId), Take(pointerId).Position, clicks: false));

    /// <summary>The mouse left the window: nothing is under it any more.</summary>
    public void Leave(int pointerId) => _events.Add(() => Hover(Take(pointerId), null));

    public void Wheel(Vector2 world, Vector2 amount) => _events.Add(() => HandleWheel(Take(Pointer.Mouse), world, amount));

    public void PressKey(KeyPress key) => _events.Add(() => HandleKey(key));

    public void TypeText(string text) => _events.Add(() => Focus.Type(text));

    /// <summary>Everything under a point of the world, nearest first, also what an overlay covers.</summary>
    public List<Node> AllUnder(Vector2 world)
    {
        var found = new List<Node>();
        _hitTester.Collect(world, found);
        return found;
    }

    public Node? NearestUnder(Vector2 world)
    {
        _nearest.Clear();
        _hitTester.Collect(world, _nearest, most: 1);
        return _nearest.Count > 0 ? _nearest[0] : null;
    }

    /// <summary>Nobody has touched anything for so many seconds.</summary>
    public bool IsQuietFor(double seconds) => _app.Clock.RealTime - _lastTime > seconds;

    internal void Run()
    {
        _pressedKeys.Clear();
        if (_events.Count == 0)
            return;
        (_events, _running) = (_running, _events);
        _moves = default;
        _lastTime = _app.Clock.RealTime;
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

    private void HandlePress(int id, Vector2 world)
    {
        // If it is still down, its release was lost, for instance while the computer was locked.
        End(Take(id), world, clicks: false);
        var pointer = Take(id);
        MoveTo(pointer, world);
        pointer.IsDown = true;
        pointer.PressedAt = world;
        pointer.PressedTime = _app.Clock.RealTime;
        pointer.PressedOn = pointer.Over;
        pointer.DragWasOffered = false;
        _app.Raise(PointerPressed, pointer);
        Focus.Move(Hearers.Nearest<IFocusable>(pointer.Over).Find(static widget => widget.CanFocus), byPointer: true);
        pointer.Pressed = Hearers.Nearest<IPressable>(pointer.Over);
        Tell(pointer.Pressed, pressed => pressed.OnPress(pointer));
    }

    private void HandleMove(Pointer pointer, Vector2 world)
    {
        MoveTo(pointer, world);
        if (!pointer.IsDown)
            return;
        if (pointer.Dragged != null)
            Tell(pointer.Dragged, dragged => dragged.OnDrag(pointer));
        else if (!pointer.DragWasOffered && Vector2.Distance(pointer.PressedAt, world) > DragThreshold)
            OfferDrag(pointer);
    }

    private void End(Pointer pointer, Vector2 world, bool clicks)
    {
        if (!pointer.IsDown)
            return;
        MoveTo(pointer, world);
        pointer.IsDown = false;
        var (dragged, pressed) = (pointer.Dragged, pointer.Pressed);
        (pointer.Dragged, pointer.Pressed) = (null, []);
        Tell(pressed, it => it.OnRelease(pointer));
        if (dragged != null)
            Tell(dragged, it => it.OnDragEnd(pointer));
        else if (clicks)
            Click(pointer);
        if (pointer.Id != Pointer.Mouse)
        {
            Hover(pointer, null);
            _pointers.Remove(pointer.Id);
        }
    }

    /// <summary>A click is for those who were pressed and are still under the pointer.</summary>
    private void Click(Pointer pointer)
    {
        if (!pointer.PressedOn.IsAlive())
            return;
        var clicked = Hearers.Nearest<IClickable>(pointer.PressedOn);
        if (clicked.Count > 0 && Hearers.Nearest<IClickable>(pointer.Over).Contains(clicked[0]))
            Tell(clicked, it => it.OnClick(pointer));
    }

    private void HandleWheel(Pointer pointer, Vector2 world, Vector2 amount)
    {
        MoveTo(pointer, world);
        foreach (var wheelable in Hearers.Above<IWheelable>(pointer.Over))
        {
            if (wheelable.OnWheel(pointer, amount))
                return;
        }
    }

    private void HandleKey(KeyPress key)
    {
        if (Focus.Take(key))
            return;
        if (!key.IsRepeat)
            _pressedKeys.Add(key.Key);
        _app.Raise(KeyPressed, key);
    }

    private void MoveTo(Pointer pointer, Vector2 world)
    {
        pointer.Moved = world - pointer.Position;
        pointer.Position = world;
        Hover(pointer, NearestUnder(world));
    }

    private void OfferDrag(Pointer pointer)
    {
        pointer.DragWasOffered = true;
        foreach (var draggable in Hearers.Above<IDraggable>(pointer.PressedOn))
        {
            if (!draggable.TakesDrag(pointer))
                continue;
            pointer.Dragged = draggable;
            Tell(draggable, it => it.OnDragStart(pointer));
            return;
        }
    }

    /// <summary>Tells who is entered and left when another node comes under the pointer.</summary>
    private void Hover(Pointer pointer, Node? node)
    {
        if (pointer.Over == node)
            return;
        pointer.Over = node;
        var before = pointer.Hovered;
        var now = pointer.Hovered = Hearers.Above<IHoverable>(node);
        Tell(before.FindAll(it => !now.Contains(it)), it => it.OnLeave(pointer));
        Tell(now.FindAll(it => !before.Contains(it)), it => it.OnEnter(pointer));
    }

    private void Tell<T>(List<T> hearers, Action<T> what) where T : class
    {
        foreach (var hearer in hearers)
            Tell(hearer, what);
    }

    /// <summary>Whoever was destroyed meanwhile hears nothing, and who fails keeps nobody else from hearing.</summary>
    private void Tell<T>(T hearer, Action<T> what) where T : class
    {
        if (hearer is not ILiving { IsAlive: false })
            _app.Guard(() => what(hearer), hearer);
    }
}
