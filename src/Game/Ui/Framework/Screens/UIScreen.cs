namespace Tallowmere;

/// <summary>
/// Base of every screen and popup. The <see cref="UIManager"/> calls <see cref="OnSetup"/> once, <see cref="OnPush"/> each time
/// the screen is shown and <see cref="OnPop"/> each time it leaves; the screen answers with <see cref="PushFinished"/> and
/// <see cref="PopFinished"/> when it is ready to move in and out.
/// </summary>
public abstract partial class UIScreen : MonoObserver
{
    /// <summary>A close button was used since the last push.</summary>
    private bool _CloseButtonTriggered;

    private readonly List<Timer> _timers = [];

    /// <summary>Where the keyboard was when the screen was covered.</summary>
    private IFocusable? _focused;

    public delegate void ScreenDelegate(UIScreen screen);

    /// <summary>The entry is over. A listener may take itself off while it is called.</summary>
    public event ScreenDelegate? onPushFinished;

    /// <summary>The exit is over.</summary>
    public event ScreenDelegate? onPopFinished;

    public ID id { get; private set; } = null!;

    public string TemplateName { get; private set; } = "";

    /// <summary>Several of this screen may be shown at a time.</summary>
    public bool MultipleInstances { get; set; }

    /// <summary>Sleeps when it has left, instead of being made anew the next time.</summary>
    public bool KeepCached { get; set; }

    /// <summary>Has a fixed place in the order of drawing, <see cref="OverrideSortValue"/>.</summary>
    public bool OverrideManagedSorting { get; set; }

    public int OverrideSortValue { get; set; }

    /// <summary>Leaves the focus to the screen that it covers.</summary>
    public bool IgnoreFocusMethods { get; set; }

    /// <summary>An overlay that stays when the screens under it are taken away.</summary>
    public bool ExcludeFromPopTo { get; set; }

    /// <summary>The screen was told last that clicks and keys are for it.</summary>
    internal bool HasFocus { get; set; }

    /// <summary>What the focus went to or came from last.</summary>
    internal UIScreen? Neighbour { get; set; }

    /// <summary>Each of them takes the screen away.</summary>
    public List<Button> _CloseButtons { get; } = [];

    /// <summary>What the screen was first made with. Later bags come with <see cref="OnPush"/> alone.</summary>
    protected Data? _Data { get; private set; }

    protected GameStore? _Store { get; private set; }

    protected bool _PushFinished { get; private set; }

    protected bool _PopFinished { get; private set; }

    /// <summary>For screens that must not be left while they are busy.</summary>
    protected bool _CanExitScreen { get; set; }

    /// <summary>The screen was made.</summary>
    public void Setup(ID id, string templateName, Data? data)
    {
        this.id = id;
        TemplateName = templateName;
        _Data = data;
        _Store = GameStore.HasInstance ? GameStore.Instance : null;
        foreach (var button in _CloseButtons)
            button.AddOnClickListener(OnCloseButton);
        PrepareMotion();
        OnSetup();
    }

    /// <summary>Calls back after some time, unless the screen has left by then.</summary>
    public new Timer After(float seconds, Action action) => Keep(base.After(seconds, action));

    /// <summary>Calls back again and again, until the screen has left.</summary>
    public new Timer Every(float seconds, Action action) => Keep(base.Every(seconds, action));

    /// <summary>What lies behind this place is dimmed or covered, and can come to rest. Null where it is still looked at.</summary>
    public virtual Sorting? Covered => null;

    /// <summary>A window over a page: the music steps back as long as it is there, and a page that comes later than it does stands behind it.</summary>
    internal virtual bool IsWindow => false;

    /// <summary>The clock of a level stands still behind it.</summary>
    internal virtual bool StopsLevel => IsWindow;

    /// <summary>A menu that takes the place of the buttons around a level's board, too.</summary>
    internal virtual bool ReplacesButtons => false;

    /// <summary>It speaks while the game goes on under the player's finger.</summary>
    internal virtual bool IsSaidBeside => IgnoreFocusMethods;

    /// <summary>Takes the screen away with all in front of it. Heeded once, and only when the entry is over.</summary>
    public virtual void OnCloseButton()
    {
        if (_CloseButtonTriggered || !_PushFinished)
            return;
        _CloseButtonTriggered = true;
        UIManager.Instance.QueuePopTo(id, include: true, instant: _Instant);
    }

    public abstract void OnPush(Data? data);

    public abstract void OnPop();

    /// <summary>The player asked to go back.</summary>
    public abstract void OnBackButton();

    /// <summary>The screen stands in front. <paramref name="oldScreen"/> was there before.</summary>
    public virtual void OnFocus(ID? oldScreen)
    {
        Node.CatchesPointer = true;
        LetCloseAgain();
        if (_focused is Component { IsAwake: true })
            App.Input.Focus.Move(_focused);
        _focused = null;
    }

    /// <summary><paramref name="oldScreen"/> stands in front now. The screen may still be seen, but pointer and keys pass it by.</summary>
    public virtual void OnFocusLost(ID? oldScreen)
    {
        Node.CatchesPointer = false;
        var focus = App.Input.Focus;
        if (focus.Current is not Component widget || !widget.Node.IsBelow(Node))
            return;
        _focused = focus.IsVisible ? focus.Current : null;
        focus.Move(null);
    }

    /// <summary>Where coins that the player has won fly to, on screens that show them.</summary>
    public virtual IconButton? GetStoreButton() => null;

    /// <summary>Binds the screen's buttons and finds its parts, once.</summary>
    protected abstract void OnSetup();

    /// <summary>The place to listen to stores. It ends when the screen has left.</summary>
    protected virtual void RegisterScreenEvents() { }

    protected virtual void UnregisterObserver() => Dispatcher.ClearObserverBindings(this);

    /// <summary>An earlier wish to leave came to nothing when another screen got in its way.</summary>
    internal void LetCloseAgain() => _CloseButtonTriggered = false;

    /// <summary>The screen has left. The next visit begins like the first: at the top, and with nothing to wait for.</summary>
    internal void EndVisit()
    {
        foreach (var timer in _timers)
            timer.Stop();
        _timers.Clear();
        _focused = null;
        foreach (var view in Node.GetAllBelow<ScrollView>())
        {
            if (!view.Vertical)
                continue;
            view.Halt();
            view.Offset = view.Offset with { Y = 0 };
        }
    }

    private Timer Keep(Timer timer)
    {
        _timers.RemoveAll(static old => !old.IsRunning);
        _timers.Add(timer);
        return timer;
    }
}
