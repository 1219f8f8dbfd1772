namespace Tallowmere;

// Where the screens live: in a container that keeps clear of the device's edges, each with a place in the order of drawing.
public sealed partial class UIManager
{
    /// <summary>Screens that were shown before and wait, asleep, to be shown again: one for each template.</summary>
    private readonly Dictionary<string, UIScreen> _Cache = [];

    private IReadOnlyList<string> _PreLoadedScreens = [];
    private UIScreen? _LoadingScreen;
    private bool _CacheAllScreens;

    /// <summary>Whether a loading screen stands beside the stack.</summary>
    public bool UseLoadingScreen { get; set; }

    /// <summary>Whether the loading screen leaves when a screen has arrived in front of it.</summary>
    public bool AutoPopLoadingScreen { get; set; }

    /// <summary>The layer that holds all of the interface.</summary>
    public Node Canvas { get; private set; } = null!;

    /// <summary>Holds the screens.</summary>
    public Node AdjustmentContainer { get; private set; } = null!;

    public bool IsLoadingScreenVisible => IsVisible(_LoadingScreen);

    /// <summary>Names the screens that are made ahead of their use when the main scene has come.</summary>
    public void SetScreensToPreLoad(IReadOnlyList<string>? screens) => _PreLoadedScreens = screens ?? _PreLoadedScreens;

    /// <summary>Keeps every screen that leaves for the next time, not only those that ask for it.</summary>
    public void SetCacheAllScreens(bool value) => _CacheAllScreens = value;

    /// <summary>The main scene has come: makes what has to be there before the first screen.</summary>
    public void OnSceneChanged()
    {
        if (Utilities.HasNotch())
            Kit.NotchBar(Canvas);
        if (UseLoadingScreen)
        {
            _LoadingScreen = Create(ScreenIDs.LOADING_SCREEN, null);
            _LoadingScreen?.Node.SiblingIndex = 0;
        }
        foreach (var name in _PreLoadedScreens)
        {
            if (!_Cache.ContainsKey(name) && App.Templates.Has(name) && Create(new UIScreen.ID(name), null) is { } screen)
                PutAway(screen);
        }
    }

    /// <summary>Whether a screen is shown and not covered.</summary>
    public bool IsVisible(UIScreen? screen) => screen.IsAlive() && screen.Node is { ActiveInTree: true, CatchesPointer: true };

    /// <summary>Whether the interface as a whole can be seen and used.</summary>
    public bool IsVisible() => Canvas is { Opacity: > 0, CatchesPointer: true };

    public void SetVisibility(bool visible)
    {
        Canvas.Opacity = visible ? 1 : 0;
        Canvas.CatchesPointer = visible;
    }

    public void PushLoadingScreen()
    {
        if (_LoadingScreen == null || IsLoadingScreenVisible)
            return;
        _LoadingScreen.Node.SiblingIndex = 0;
        _LoadingScreen.OnPush(null);
    }

    public void PopLoadingScreen()
    {
        if (IsLoadingScreenVisible)
            _LoadingScreen!.OnPop();
    }

    /// <summary>The loading screen has left: the screen in front gets the focus that was kept from it.</summary>
    internal void ReturnFocus(UIScreen loadingScreen)
    {
        if (GetTopScreen() is { } top)
            GainFocus(top, loadingScreen, arrives: true);
    }

    private void CreateLayers()
    {
        Canvas = new Node("Canvas", Node) { Layer = Constants.UI_LAYER, Sorting = new Sorting(Constants.UI_SORTING_LAYER, 0) }.Stretch();
        AdjustmentContainer = new Node("Adjustment_Container", Canvas);
        App.Screen.UnsafeMargins = SimulatedNotch();
        AdjustmentContainer.Add<SafeAreaAndBannerAdjuster>();
    }

    /// <summary>A desktop covers nothing. For developers the setting "SimulatedNotch" takes so many units from the top, and half of them from the bottom.</summary>
    private (float Left, float Top, float Right, float Bottom) SimulatedNotch()
    {
        var height = App.Settings.GetInt("SimulatedNotch");
        return (0, height, 0, height / 2f);
    }

    /// <summary>Takes the screen out of the cache or makes it, and puts it in front of the others, or behind the windows that have waited for it.</summary>
    private UIScreen? TakeScreen(QueuedScreenPush request)
    {
        if (!_Cache.Remove(request.id.defaultTemplateName, out var screen) || !screen.IsAlive())
            screen = Create(request.id, request.data);
        if (screen == null)
            return null;
        screen.Node.SiblingIndex = int.MaxValue;
        if (BelongsBehind(screen))
            screen.Node.SiblingIndex = _Stack[^1].Node.SiblingIndex;
        // One from the cache has lost the pointer when it left.
        screen.Node.CatchesPointer = true;
        screen.Node.Active = true;
        UpdateSortOrderOverrides();
        return screen;
    }

    private UIScreen? Create(UIScreen.ID id, UIScreen.Data? data)
    {
        Node? node = null;
        try
        {
            node = App.Templates.Make(id.defaultTemplateName, AdjustmentContainer);
            var screen = node.Get<UIScreen>() ?? throw new InvalidOperationException($"The template '{id.defaultTemplateName}' has no screen.");
            screen.Setup(id, id.defaultTemplateName, data);
            return screen;
        }
        catch (Exception error)
        {
            App.Log.Exception(error, this);
            node?.DestroyNow();
            return null;
        }
    }

    private void PutAway(UIScreen screen)
    {
        screen.EndVisit();
        if ((screen.KeepCached || _CacheAllScreens) && _Cache.TryAdd(screen.TemplateName, screen))
            screen.Node.Active = false;
        else
            Discard(screen);
    }

    private static void Discard(UIScreen screen)
    {
        screen.Node.Active = false;
        screen.Node.Destroy();
    }

    /// <summary>
    /// Later screens are drawn over earlier ones, each with a place below it for what dims the others. A fixed place is the least
    /// that a screen gets. Overlays that stay lift nobody, and neither do screens that sleep.
    /// </summary>
    private void UpdateSortOrderOverrides()
    {
        var next = 0;
        foreach (var child in AdjustmentContainer.Children)
        {
            if (!child.Active || child.Get<UIScreen>() is not { } screen || screen == _LoadingScreen)
                continue;
            var order = Math.Max(next, screen.OverrideManagedSorting ? screen.OverrideSortValue : 0);
            if (!screen.ExcludeFromPopTo)
                next = order + 2;
            child.Sorting = new Sorting(Constants.UI_SORTING_LAYER, order);
        }
    }
}
