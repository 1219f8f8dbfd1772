/*
 * Shows a switch for changing backgrounds above the list of chapters. A click on the switch or on
 * a place only dispatches an event; the handlers registered for GameStore then read the
 * configuration again and redraw both. OnPush brings the switch and the list up to date each time,
 * since the screen is kept cached between visits.
 */
namespace Tallowmere;

/// <summary>
/// Lets the player choose the place behind the letters, or have it change along the way. It only asks for it; whoever opened it tells
/// the board when all is settled.
/// </summary>
public sealed class UIBackgroundSelectionScreen : UIScreen
{
    private const float _ToggleSwitchSpeed = 0.2f;

    private UIHeader _Header = null!;
    private ToggleButton _DynamicBackgroundButton = null!;
    private BackgroundScrollController _ScrollController = null!;

    public override void OnPush(Data? data)
    {
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.CHOOSE_BACKGROUND);
        // Takes the stored state without the sliding that a later switch gets.
        ShowDynamic(atOnce: true);
        _ScrollController.Initialize();
        PushFinished();
    }

    public override void OnPop() => PopFinished();

    public override void OnBackButton() => OnCloseButton();

    internal static void Build(Node root)
    {
        var screen = root.Add<UIBackgroundSelectionScreen>(it => it.KeepCached = true);
        (var page, screen._Header) = Kit.Page(screen);
        screen._DynamicBackgroundButton = Kit.ToggleRow(page, "Dynamic", GenericIcons.Backgrounds, ButtonColor.Leaf);
        screen._DynamicBackgroundButton.Node.Get<Row>()!.Padding = new Padding(14, 0);
        var view = Kit.PageScroll(page, "Backgrounds");
        // The list view is assigned while the controller is being added, so it is there before the
        // first push calls Initialize.
        screen._ScrollController = view.Node.Add<BackgroundScrollController>(it => it._Scroller = view.Node.Add<ListView>(list => list.View = view));
    }

    protected override void OnSetup()
    {
        _Header.SetupTitle(LocalizationKeyEnum.BACKGROUND_TITLE);
        _DynamicBackgroundButton.Initialize(
            LocalizationKeyEnum.DYNAMIC_BACKGROUND, LocalizationKeyEnum.DYNAMIC_BACKGROUND_DESC, true, _ToggleSwitchSpeed);
        // The button doesn't turn itself here; it moves when ShowDynamic reads the new value from
        // the configuration.
        _DynamicBackgroundButton.AddOnClickListener(static () => Dispatcher.Dispatch(new QueueDynamicBackgroundSwitchedEvent()));
    }

    protected override void RegisterScreenEvents()
    {
        RegisterEvent<GameStore, QueueDynamicBackgroundSwitchedEvent>(_ => OnBackgroundSwitched());
        RegisterEvent<GameStore, QueueCustomBackgroundSwitchedEvent>(_ => OnBackgroundSwitched());
        // Chapter titles are written when a row is filled, so a new language needs the rows
        // refreshed.
        RegisterEvent<GameStore, LanguageChangedEvent>(_ => _ScrollController.RefreshVisibleCells());
    }

    protected override void OnPopFinished()
    {
        base.OnPopFinished();
        // A cached screen isn't destroyed on closing, so the controller's OnDestroy can't be
        // relied on to let go of the thumbnails. They go once the pop has finished, not when it
        // starts.
        _ScrollController.Clear();
    }

    private void OnBackgroundSwitched()
    {
        ShowDynamic(atOnce: false);
        _ScrollController.RefreshVisibleCells();
    }

    private void ShowDynamic(bool atOnce) => _DynamicBackgroundButton.SetToggle(_Store!.ConfigData.DynamicBackgroundOn, _ToggleSwitchSpeed, atOnce);
}
