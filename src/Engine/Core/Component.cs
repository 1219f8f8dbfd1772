using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>
/// A piece of behaviour on a node. Its hooks run in this order: created (once, inside the call that first makes it active),
/// enabled, started (once, before its first update), then each frame updated, and at last disabled and destroyed.
/// A hook that fails is logged and stops nobody else.
/// </summary>
public abstract class Component : ILiving
{
    private Node? _node;
    private bool _enabled = true;
    private int _sleeps;

    public Node Node => _node ?? throw new InvalidOperationException($"{GetType().Name} is not on a node yet.");

    public App App => Node.App;

    public bool IsAlive => _node is { IsAlive: true } && !IsDestroyed;

    /// <summary>Switched off, a component stays on its node but sleeps.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            if (_node is not { ActiveInTree: true })
            {
                _node?.ChangeAsleep();
                return;
            }
            if (value)
                Wake();
            else
                Sleep();
            _node.Redraw();
        }
    }

    /// <summary>True while the component works: alive, switched on, on an active node.</summary>
    public bool IsAwake { get; private set; }

    public bool IsStarted { get; private set; }

    /// <summary>What went wrong in <see cref="OnCreate"/>: the component is there, but not all of it.</summary>
    public Exception? CreationError { get; private set; }

    int ILiving.Sleeps => _sleeps;

    internal bool IsCreated { get; private set; }
    internal bool IsDestroyed { get; private set; }

    /// <summary>The frame lists that hold this component, so that waking twice enters it once.</summary>
    internal Hooks Listed { get; set; }

    /// <summary>The size of which <see cref="OnResized"/> has told last.</summary>
    internal Vector2? ToldSize { get; set; }

    internal int Order => HookTable.Of(GetType()).Order;

    public T? Get<T>() where T : class => Node.Get<T>();

    /// <summary>Starts a task that ends with this component, also when it falls asleep.</summary>
    public Routine Run(IEnumerator<Wait> steps, string? tag = null) => App.Routines.Start(steps, this, tag);

    /// <summary>Starts a task in a place that holds one at a time; <paramref name="mode"/> says what happens to the one running there.</summary>
    public Routine? Run(RoutineSlot slot, IEnumerator<Wait> steps, StartMode mode = StartMode.Drop, string? tag = null) =>
        App.Routines.Start(slot, steps, mode, this, tag);

    /// <summary>Calls back after some game time, unless this component is destroyed first.</summary>
    public Timer After(float seconds, Action action) => App.Timers.After(seconds, action, this);

    /// <summary>Calls back again and again, until this component is destroyed.</summary>
    public Timer Every(float seconds, Action action) => App.Timers.Every(seconds, action, this);

    /// <summary>Destroys the component at the end of the frame; its node stays.</summary>
    public void Destroy()
    {
        if (IsAlive)
            App.Doom(this);
    }

    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    protected virtual void OnStart() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnLateUpdate() { }

    /// <summary>The node's rectangle got another size. Runs before drawing, also once after waking.</summary>
    protected virtual void OnResized() { }

    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    /// <summary>The program was minimised (true) or came back (false).</summary>
    protected virtual void OnPause(bool paused) { }

    /// <summary>The window gained or lost the keyboard.</summary>
    protected virtual void OnFocus(bool focused) { }

    /// <summary>The program ends. What is saved here is safe.</summary>
    protected virtual void OnQuit() { }

    internal void AttachTo(Node node) => _node = node;

    internal void Wake()
    {
        if (IsAwake || !_enabled || IsDestroyed)
            return;
        var hooks = HookTable.Of(GetType()).Hooks;
        if (!IsCreated)
        {
            IsCreated = true;
            if ((hooks & Hooks.App) != 0)
                App.ListenToApp(this);
            try
            {
                OnCreate();
            }
            catch (Exception error)
            {
                CreationError = error;
                App.Log.Exception(error, this);
            }
            // Its own creation may have destroyed it, switched it off or over again, or put its node to sleep.
            if (IsAwake || IsDestroyed || !_enabled || !Node.ActiveInTree)
                return;
        }
        IsAwake = true;
        App.Enlist(this, hooks);
        App.Guard(OnEnable, this);
    }

    internal void Sleep()
    {
        if (!IsAwake)
            return;
        IsAwake = false;
        _sleeps++;
        App.Guard(OnDisable, this);
    }

    internal void DestroyNow()
    {
        if (IsDestroyed || _node == null)
            return;
        IsDestroyed = true;
        Sleep();
        if ((HookTable.Of(GetType()).Hooks & Hooks.App) != 0)
            App.StopListeningToApp(this);
        if (IsCreated)
            App.Guard(OnDestroy, this);
        Node.Forget(this);
    }

    internal void CallStart()
    {
        if (IsStarted)
            return;
        IsStarted = true;
        OnStart();
    }

    internal void CallUpdate()
    {
        CallStart();
        if (IsAwake)
            OnUpdate();
    }

    internal void CallLateUpdate()
    {
        CallStart();
        if (IsAwake)
            OnLateUpdate();
    }

    internal void CallResized() => OnResized();

    internal void CallPause(bool paused) => OnPause(paused);

    internal void CallFocus(bool focused) => OnFocus(focused);

    internal void CallQuit() => OnQuit();
}
