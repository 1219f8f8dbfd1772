using System.Threading;

namespace Fernhollow.Engine;

public sealed partial class App
{
    // Seconds.
    private const double Patience = 12;

    private readonly CallList _starts = new(Hooks.Start);
    private readonly CallList _updates = new(Hooks.Update);
    private readonly CallList _lateUpdates = new(Hooks.LateUpdate);
    private readonly CallList _resized = new(Hooks.Resized);
    private readonly List<Component> _appListeners = [];
    private readonly List<Node> _doomedNodes = [];
    private readonly List<Component> _doomedComponents = [];

    /// <summary>Runs in each frame after the components' updates and before the layout is settled.</summary>
    public event Action? Arranging;

    /// <summary>The program was asked to end; the loop that drives the app stops after this frame.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>Frames per second that the host aims at.</summary>
    public int TargetFrameRate { get; set; } = 60;

    /// <summary>
    /// What is awaited matters more than what is seen, as while the program opens: frames follow each other without a rest, and only as
    /// many are drawn as the display can show.
    /// </summary>
    public bool IsInHurry { get; set; }

    /// <summary>
    /// Nobody has touched anything for a while, where each picture costs the processor's time: what moves for ever comes to rest when it
    /// can do so without a jolt.
    /// </summary>
    public bool IsLeftAlone => Device.IsDrawnByProcessor && Input.IsQuietFor(Patience);

    /// <summary>True while something visible has changed since the last picture was drawn.</summary>
    public bool NeedsRedraw { get; private set; } = true;

    /// <summary>All has to be drawn anew, not only the nodes that have changed.</summary>
    internal bool NeedsWholeRedraw { get; private set; } = true;

    /// <summary>Asks for a new picture of everything. What changes a single node calls <see cref="Node.Redraw"/>.</summary>
    public void Redraw() => NeedsRedraw = NeedsWholeRedraw = Arranger.IsNeeded = true;

    /// <summary>The host has drawn the current state.</summary>
    public void RedrawDone() => NeedsRedraw = NeedsWholeRedraw = false;

    internal void RedrawSome() => NeedsRedraw = true;

    /// <summary>Moves the app on by one frame. The host draws between <see cref="Advance"/> and <see cref="EndFrame"/>.</summary>
    public void Advance(double seconds)
    {
        using var _ = EnterLoop();
        Clock.Advance(seconds);
        _context.RunPosted();
        Input.Run();
        _starts.Run(this);
        _updates.Run(this);
        Timers.Run();
        Routines.Run(WaitPhase.Update);
        Tweens.Run();
        _lateUpdates.Run(this);
        Arrange();
    }

    /// <summary>Ends the frame: tasks that wait for it go on, and what was destroyed disappears.</summary>
    public void EndFrame()
    {
        using var _ = EnterLoop();
        Routines.Run(WaitPhase.EndOfFrame);
        BuryTheDoomed();
        Renderer.Tidy();
    }

    /// <summary>A whole frame without drawing.</summary>
    public void Step(double seconds = 1 / 60.0)
    {
        Advance(seconds);
        EndFrame();
    }

    /// <summary>Tells the components that the program was minimised or came back.</summary>
    public void NotifyPause(bool paused) => Notify(component => component.CallPause(paused));

    /// <summary>Tells the components that the window gained or lost the keyboard.</summary>
    public void NotifyFocus(bool focused) => Notify(component => component.CallFocus(focused));

    /// <summary>Tells the components that the program ends; what they save in this call is safe.</summary>
    public void Quit()
    {
        if (IsQuitting)
            return;
        // What is being typed is taken, as by a click elsewhere.
        Input.Focus.Move(null);
        IsQuitting = true;
        Notify(component => component.CallQuit());
    }

    internal void Enlist(Component component, Hooks hooks)
    {
        if (!component.IsStarted)
            _starts.Add(component);
        if ((hooks & Hooks.Update) != 0)
            _updates.Add(component);
        if ((hooks & Hooks.LateUpdate) != 0)
            _lateUpdates.Add(component);
        if ((hooks & Hooks.Resized) != 0)
            _resized.Add(component);
    }

    internal void ListenToApp(Component component) => _appListeners.Add(component);

    internal void StopListeningToApp(Component component) => _appListeners.Remove(component);

    internal void Doom(Node node) => _doomedNodes.Add(node);

    internal void Doom(Component component) => _doomedComponents.Add(component);

    /// <summary>Settles layout and tells who asked to know that their rectangle changed.</summary>
    private void Arrange()
    {
        Raise(Arranging);
        Arranger.Run();
        // Who hears of a new size may place things anew.
        if (!_resized.Run(this))
            return;
        Arranger.IsNeeded = true;
        Arranger.Run();
    }

    private void Notify(Action<Component> notice)
    {
        using var _ = EnterLoop();
        foreach (var component in _appListeners.ToArray())
        {
            if (component.IsAlive)
                Guard(() => notice(component), component);
        }
    }

    private void BuryTheDoomed()
    {
        for (var i = 0; i < _doomedComponents.Count; i++)
            _doomedComponents[i].DestroyNow();
        _doomedComponents.Clear();
        for (var i = 0; i < _doomedNodes.Count; i++)
            _doomedNodes[i].DestroyNow();
        _doomedNodes.Clear();
    }

    internal LoopScope EnterLoop() => new(this);

    /// <summary>While a frame runs, awaited work comes back to it, and this app is the current one.</summary>
    internal readonly struct LoopScope : IDisposable
    {
        private readonly App? _appBefore;
        private readonly SynchronizationContext? _contextBefore;
        private readonly bool _changed;

        public LoopScope(App app)
        {
            _appBefore = Ambient.Value;
            _contextBefore = SynchronizationContext.Current;
            _changed = _appBefore != app;
            if (_changed)
                Ambient.Value = app;
            SynchronizationContext.SetSynchronizationContext(app._context);
        }

        public void Dispose()
        {
            SynchronizationContext.SetSynchronizationContext(_contextBefore);
            if (_changed)
                Ambient.Value = _appBefore;
        }
    }
}
