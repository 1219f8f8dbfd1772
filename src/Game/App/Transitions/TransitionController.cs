using System.Numerics;

namespace Tallowmere;

/// <summary>
/// Hides what should not be seen while it changes, and shows what lies behind the game: a cover that closes over the screen and
/// opens again, the level's background, and the light behind the finish screen and the all-in-one menu. Nobody calls it: it
/// follows events.
/// </summary>
public sealed partial class TransitionController : MonoObserverController
{
    // In front of every screen.
    private const int ForegroundOrder = 100;
    private const int BackgroundOrder = -100;

    // Where the background moves with the tilt, it is a little larger than the window, so that its rims stay out of sight.
    private const float Nearer = 1.025f;

    /// <summary>Seconds for each half of a cover, and of a change of background that is announced.</summary>
    public float _TransitionSpeed { get; set; } = 0.35f;

    /// <summary>Seconds for each half of a change of background that isn't announced.</summary>
    public float _TransitionFastSpeed { get; set; } = 0.15f;

    /// <summary>Carries the level's background and the light on it, behind everything else.</summary>
    public required Node _BackgroundContainer { get; init; }

    /// <summary>Carries the cover. Events say where it stands.</summary>
    public required Node _TransitionCanvas { get; init; }

    /// <summary>Carries the picture behind the menu. It stays where the menu put it until both have faded, wherever the cover goes.</summary>
    public required Node _MenuContainer { get; init; }

    public required Surface _DynamicTransitionImage { get; init; }

    /// <summary>Fall when the cover opens, where the machine can carry it.</summary>
    public required Particles _LooseLeaves { get; init; }

    /// <summary>The cover; the second one on weak machines. Without one, screens change at once.</summary>
    public Material? _DynamicTransition { get; set; }

    public Material? _DynamicFallbackTransition { get; set; }

    /// <summary>The game store, unless there is someone else.</summary>
    public ICampaignPlaces? Campaign
    {
        get => field ?? _Store;
        set;
    }

    private bool InSearchCampaignMode => Campaign is { InSearchCampaignMode: true };

    private static bool IsMinimumQuality => QualityManager.Instantiated && QualityManager.Instance.IsMinimumTransitionQuality();

    protected override void OnStart()
    {
        base.OnStart();
        if (App.Device.Gravity != null)
            _BackgroundContainer.Scale = new Vector2(Nearer);
        Vor.TransitionSpeed = _TransitionSpeed;
        Vor.Save();
        RegisterEvent<GameStore, ShowTransitionEvent>(show => RunShowTransition(show.StartWithBackground));
        RegisterEvent<GameStore, HideTransitionEvent>(hide => RunHideTransition(hide.EndWithBackground));
        RegisterEvent<GameStore, SendTransitionToForegroundEvent>(_ => SendTransitionToFront(ForegroundOrder));
        RegisterEvent<GameStore, SendTransitionToCustomForegroundEvent>(send => SendTransitionToCustomFront(send.Order));
        RegisterEvent<GameStore, SendTransitionToBackgroundEvent>(_ => OnSendTransitionToBackground());
        RegisterEvent<GameStore, ShowFinishTransitionEvent>(_ => RunShowFinishTransition());
        RegisterEvent<GameStore, HideFinishTransitionEvent>(_ => RunHideFinishTransition());
        RegisterEvent<GameStore, ShowMenuTransitionEvent>(_ => RunShowMenuTransition());
        RegisterEvent<GameStore, HideMenuTransitionEvent>(_ => RunHideMenuTransition());
        RegisterEvent<GameStore, ChangeBackgroundEvent>(OnChangeBackground);
        RegisterEvent<GameStore, DynamicBackgroundSwitchedEvent>(_ => OnBackgroundSwitched());
        RegisterEvent<GameStore, CustomBackgroundSwitchedEvent>(_ => OnBackgroundSwitched());
        RegisterEvent<GameStore, BackgroundVisiblityChangedEvent>(_ => OnBackgroundSwitched());
        RegisterEvent<GameStore, ForceDailyBackgroundEvent>(_ => OnForceDailyBackground());
        RegisterEvent<GameStore, ScreenshotTextureCreatedEvent>(OnScreenshotTextureCreated);
        RegisterEvent<UIManager, ScreenFocusGainedEvent>(_ => PaintAhead());
        App.Screen.Changed += PaintAhead;
    }

    protected override void OnDestroy()
    {
        App.Screen.Changed -= PaintAhead;
        base.OnDestroy();
    }

    private void SendTransitionToFront(int order) => _TransitionCanvas.Sorting = new Sorting(Constants.UI_SORTING_LAYER, order);

    private void SendTransitionToCustomFront(int order)
    {
        SendTransitionToFront(order);
        _MenuContainer.Sorting = _TransitionCanvas.Sorting;
    }

    /// <summary>A cover that still waits for the picture stays in front and opens on a finished page, which would stand on closed leaves otherwise.</summary>
    private void OnSendTransitionToBackground()
    {
        if (_BackgroundLoaded)
            SendTransitionToBack();
    }

    private void SendTransitionToBack() => _TransitionCanvas.Sorting = new Sorting(Constants.GAME_BACKGROUND_LAYER, BackgroundOrder);
}
