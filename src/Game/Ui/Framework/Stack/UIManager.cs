using System.Linq;

namespace Tallowmere;

/// <summary>
/// Shows and takes away every screen and popup of the game. Whoever wants one asks for it; the requests run one after the
/// other, each when the entry or exit before it is over.
/// </summary>
public sealed partial class UIManager : FluxStore<UIManager>
{
    private const int MostRemembered = 4;

    /// <summary>The shown screens, the one in front first.</summary>
    private readonly List<UIScreen> _Stack = [];

    private readonly Queue<QueuedScreen> _Queue = new();

    /// <summary>The screens pushed last, the oldest first.</summary>
    private readonly List<UIScreen.ID> _PushedScreens = [];

    private State _State;

    public enum State
    {
        Ready = 0,

        /// <summary>A screen is on its way in.</summary>
        Push = 1,

        /// <summary>A screen is on its way out.</summary>
        Pop = 2,
    }

    /// <summary>Whether there is a manager.</summary>
    public static bool Instantiated => HasInstance;

    public bool IsManagerReady => _State == State.Ready;

    /// <summary>
    /// Asks for a screen. One that is already shown, won't have left by then and can't be there twice is refused: the callbacks
    /// then hear of it at once, without a screen.
    /// </summary>
    public void QueuePush(
        UIScreen.ID id, UIScreen.Data? data = null, PushedDelegate? callback = null, FocusGainedDelegate? focusCallback = null, bool instant = false)
    {
        if (GetScreen(id) is { MultipleInstances: false } && !IsAskedToLeave(id))
        {
            callback?.Invoke(null);
            focusCallback?.Invoke(null);
            return;
        }
        Add(new QueuedScreenPush(id, data, callback, focusCallback, instant));
    }

    /// <summary>Asks the screen that is in front now to leave.</summary>
    public void QueuePop(PoppedDelegate? callback = null, bool instant = false)
    {
        if (GetTopScreen() is { } top)
            Add(new QueuedScreenPop(top.id, callback, instant));
    }

    /// <summary>Asks one screen to leave, and nothing of what lies over it.</summary>
    public void QueuePop(UIScreen screen, PoppedDelegate? callback = null, bool instant = false)
    {
        if (_Stack.Contains(screen))
            Add(new QueuedScreenPop(screen.id, callback, instant) { Screen = screen });
    }

    /// <summary>
    /// Asks every screen in front of another one to leave, and with <paramref name="include"/> that one too, whose end the
    /// callback hears. Overlays that are excluded from this stay, unless they are the one that is asked for. Where the screen
    /// isn't there, the last one stays: a player is never left without any.
    /// </summary>
    public void QueuePopTo(UIScreen.ID id, bool include, PoppedDelegate? callback = null, bool instant = false)
    {
        if (_Stack.Exists(screen => screen.id == id && screen.ExcludeFromPopTo))
        {
            if (include)
                _Queue.Enqueue(new QueuedScreenPop(id, callback, instant));
        }
        else
        {
            var target = _Stack.FindIndex(screen => screen.id == id);
            var last = target < 0 ? _Stack.FindLastIndex(screen => !screen.ExcludeFromPopTo) : target;
            for (var i = 0; i < last; i++)
            {
                // Nobody waits for a passing line: what lies under it begins to leave at once, and the next press counts.
                if (!_Stack[i].ExcludeFromPopTo)
                    _Queue.Enqueue(new QueuedScreenPop(_Stack[i].id, null, instant || _Stack[i].IgnoreFocusMethods));
            }
            if (target < 0)
                App.Log.Warning($"[UIManager] {id} was not in the stack. All screens but the last have been popped.", this);
            else if (include)
                _Queue.Enqueue(new QueuedScreenPop(id, callback, instant));
        }
        RunQueue();
    }

    public void QueuePopAll()
    {
        if (_Stack.FindLast(static screen => !screen.ExcludeFromPopTo) is { } lowest)
            QueuePopTo(lowest.id, include: true);
    }

    /// <summary>Takes away every page at once, the lowest first, so that none comes to the front once more. Windows and lines over them stay.</summary>
    public void QueuePopPages()
    {
        foreach (var page in _Stack.FindAll(static screen => !IsPassing(screen) && !screen.ExcludeFromPopTo).AsEnumerable().Reverse())
            QueuePop(page, instant: true);
    }

    public void ReturnToLastScreenPushed()
    {
        if (_PushedScreens.Count > 0)
            QueuePush(_PushedScreens[^1]);
    }

    public UIScreen? GetTopScreen() => _Stack.Count > 0 ? _Stack[0] : null;

    /// <summary>The foremost screen of a name.</summary>
    public UIScreen? GetScreen(UIScreen.ID id) => _Stack.Find(screen => screen.id == id);

    /// <summary>The same as the type that the caller knows it has.</summary>
    public T? GetScreen<T>(UIScreen.ID id) where T : UIScreen => (T?)GetScreen(id);

    public bool IsTopScreen(UIScreen.ID id) => GetTopScreen()?.id == id;

    public bool ExistsInStack(UIScreen.ID id) => GetScreen(id) != null;

    public bool IsVisible(UIScreen.ID screenID) => IsVisible(GetScreen(screenID));

    /// <summary>Names of the last two screens pushed, the newer one first, with a semicolon between them.</summary>
    public string GetLastTwoScreens() => _PushedScreens switch
    {
        [] => "",
        [var only] => only.name,
        [.., var before, var last] => $"{last};{before}",
    };

    /// <summary>The player asked to go back. What that means is the affair of the screen in front, under overlays that only show something.</summary>
    public void OnBackButton() => FocusOwner?.OnBackButton();

    protected override void Initialize()
    {
        base.Initialize();
        CreateLayers();
    }

    protected override void RegisterEvents()
    {
        RegisterEvent<ScreenPushedEvent>();
        RegisterEvent<ScreenPushedFinishedEvent>();
        RegisterEvent<ScreenPoppedEvent>();
        RegisterEvent<ScreenFocusLostEvent>();
        RegisterEvent<ScreenFocusGainedEvent>();
        RegisterEvent<HomeScreenGainedFocusEvent>();
        RegisterEvent<HomeScreenLostFocusEvent>();
    }

    private bool IsAskedToLeave(UIScreen.ID id) => _Queue.LastOrDefault(request => request.id == id) is QueuedScreenPop;

    private void Remember(UIScreen.ID id)
    {
        _PushedScreens.Add(id);
        if (_PushedScreens.Count > MostRemembered)
            _PushedScreens.RemoveAt(0);
    }
}
