/*
 * Adds the category in play and buttons for the blocks, quotes and competitive modes to the shared
 * home menu. SetupButtons runs the base refresh first, then decides from each mode's availability
 * which buttons show, and may hide the daily challenge again. FindLesson and LetTutorialPoint rely
 * on that result, as a lesson is offered only for a button that is active. The modes are started
 * through Leave, so home closes first.
 */
namespace Tallowmere;

/// <summary>The quiet home with the category in play and a way into each of the other modes.</summary>
public sealed class UIHomeScreenV2 : UIHomeMenuScreen
{
    /// <summary>A bar that shows something, however little it is.</summary>
    private const float LeastFill = 0.01f;

    private Label _GameName = null!;
    private LevelBackgroundView _CategoryBackground = null!;
    private HomeButton _BlocksMapButton = null!;
    private HomeButton _QuotesMapButton = null!;
    private HomeButton _CompetitiveButton = null!;

    protected override float BannerDelay => 1;

    private static ExperimentalGamesManager Quotes => ExperimentalGamesManager.Instance;

    public override void OnPush(Data? data)
    {
        Dispatcher.Dispatch(new UpdateDayNightCycleEvent());
        base.OnPush(data);
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        _BlocksMapButton.AddOnClickListener(() => PlayMap(GameStore.MapModes.BlocksCampaign));
        _QuotesMapButton.AddOnClickListener(() => PlayMap(GameStore.MapModes.MissionMode));
        _CompetitiveButton.AddOnClickListener(OnCompetitiveButton);
    }

    protected override void BuildTitle(Node place)
    {
        var frame = new Node("Category", place) { ClipRadius = 50 }.At(0.5f, 0).Sized(420, 200);
        _CategoryBackground = new Node("Place", frame).Stretch().Add<LevelBackgroundView>();
        _GameName = Kit.OnScenery(place, "Name", "", 76);
        _GameName.Node.At(0.5f, 1).Sized(960, 110);
    }

    protected override void BuildMore(Node menu)
    {
        var row = Row(menu, "Modes");
        _BlocksMapButton = Kit.HomeButton(row, "BlocksMapButton", LocalizationKeyEnum.BLOCKS_MODE, ButtonColor.Blue);
        _QuotesMapButton = Kit.HomeButton(row, "QuotesMapButton", LocalizationKeyEnum.GAME_CHALLENGE_ALT, ButtonColor.Violet);
        _CompetitiveButton = Kit.HomeButton(row, "CompetitiveModeButton", LocalizationKeyEnum.COMPETITIVE_MODE, ButtonColor.Gold);
        // Only these two modes show progress. The competitive button gets no bar, so SetupFill
        // isn't called for it.
        foreach (var button in (HomeButton[])[_BlocksMapButton, _QuotesMapButton])
        {
            button._Fill = Kit.Bar(button.Node, "Fill");
            button._Fill.Node.At(0.5f, 0, 0, -18).Sized(230, 20);
        }
    }

    protected override void SetupButtons()
    {
        // Has to come first: the base sets up the daily challenge button, and the code below may
        // switch it off again.
        base.SetupButtons();
        var name = LocalizationManager.Instance.GetInGameLocalizedAppName(GameStore.GetCurrentLanguage());
        _GameName.Text = $"<alpha=#cc>{name.Name01}<alpha=#ff> {name.Name02}";
        _CategoryBackground.Background = _Store!.GetCurrentSubCategoryBackground();

        var (hasBlocks, hasQuotes) = (EventsManager.Instance.IsAvailableFromHome(), Quotes.IsAvailable());
        var hasCompetitive = ExtraModesStore.Instance.IsCompetitiveModeAvailable();
        _BlocksMapButton.Node.Active = hasBlocks;
        _QuotesMapButton.Node.Active = hasQuotes;
        // Quotes take precedence: if both modes are available, only the quotes button shows, so
        // the row holds two buttons at most.
        _CompetitiveButton.Node.Active = hasCompetitive && !hasQuotes;
        // The badge shows 1 until the first competitive level is completed, then 0.
        _CompetitiveButton.SetupBadge(_Store.SearchCompetitiveGameManager.LastCompletedLevelNumber == 0 ? 1 : 0);
        // One daily thing is enough beside other ways to play.
        if (hasQuotes || Quotes.IsEnabled() || hasCompetitive)
            _DailyChallengeButton.Node.Active = false;
        // A progress of 0 is drawn as 0.01, while 0.5 stays 0.5; the same holds for the blocks bar
        // below.
        _QuotesMapButton.SetupFill(Math.Max(Quotes.GetActiveModeProgress(), LeastFill));
        _BlocksMapButton.SetupFill(Math.Max(EventsManager.Instance.GetProgress(), LeastFill));
        // With no floor completed the button carries the mode's plain name. After 4 completed
        // floors it names the next one, 5.
        var floors = EventsManager.Instance.GetLastFloorCompleted();
        _BlocksMapButton.Node.Get<TextButton>()!.Initialize(
            floors == 0 ? LocalizationKeyEnum.BLOCKS_MODE : LocalizationKeyEnum.PLAY_LEVEL_BLOCKS_X, FontKeyEnum.None, $"{floors + 1}");
    }

    /// <summary>How far the category has come.</summary>
    protected override string DescribeProgress()
    {
        var (done, all) = _Store!.GetCurrentSubChapterProgress(GameMode.SearchCampaign);
        // An empty chapter (all is 0) gives an empty text, and the base SetupButtons then hides
        // the line.
        return all > 0 ? Utilities.FormatLastWordWithColor(LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.CATEGORY_PROGRESS, done, all), CountColor) : "";
    }

    /// <summary>
    /// Lessons for other modes go before the daily ones. The first two cases can't both apply,
    /// because SetupButtons hides the competitive button while quotes are available; once the
    /// quotes lesson is done, the search therefore goes on to the base.
    /// </summary>
    protected override OnBoardingManager.STEP_V2? FindLesson() =>
        _QuotesMapButton.Node.Active && IsNew(OnBoardingManager.STEP_V2.Unlock_ExperimentalMode_Home) ? OnBoardingManager.STEP_V2.Unlock_ExperimentalMode_Home
        : _CompetitiveButton.Node.Active && _Store!.SearchCompetitiveGameManager.CanShowOnBoardingAtHome() ? OnBoardingManager.STEP_V2.Unlock_CompetitiveMode_Home
        : base.FindLesson();

    protected override void LetTutorialPoint(OnBoardingManager tutorial)
    {
        base.LetTutorialPoint(tutorial);
        tutorial.SetStepElementToClick(OnBoardingManager.STEP_V2.Unlock_CompetitiveMode_Home, _CompetitiveButton.Node, OnCompetitiveButton);
        // The step gets the same action as the button's own listener, so it is bound by the checks
        // in Leave too.
        tutorial.SetStepElementToClick(
            OnBoardingManager.STEP_V2.Unlock_ExperimentalMode_Home, _QuotesMapButton.Node, () => PlayMap(GameStore.MapModes.MissionMode));
    }

    /// <summary>
    /// The blocks and quotes buttons differ only in the map that they pass. The level starts inside
    /// the action given to Leave, so an ignored click neither starts nor logs anything.
    /// </summary>
    private void PlayMap(GameStore.MapModes map) => Leave(AnalyticsManager.HOME_BUTTONS.BLOCKS_CAMPAIGN, () =>
    {
        _Store!.PlayBlocksLevel(map, StartGameMode.Default);
        AnalyticsManager.LogBlocksEnterViaHome();
    });

    /// <summary>
    /// The level is read when the action runs and capped at the last one, as for the campaign's
    /// play button.
    /// </summary>
    private void OnCompetitiveButton() => Leave(AnalyticsManager.HOME_BUTTONS.COMPETITIVE_MODE, () => Dispatcher.Dispatch(
        new StartSearchCompetitiveGameEvent(Math.Min(_Store!.GetNextCompetitiveCampaignLevel(), Constants.LastLevel), StartGameMode.Default)));
}
