/*
 * Connects the buttons around home's path to the screens and game modes behind them, and keeps
 * their look up to date. SetupDoorButtons adds the click handlers from OnSetup, while SetupDoors
 * refreshes visibility, icons and badges on push, focus, a new day, a language change and a loaded
 * backup. SetupModes runs with SetupStrings, since its titles are localised. A press ends in Open,
 * which pushes the tabbed screen, or goes through EnterMode to PlayMode, which closes home and
 * starts a game; the daily challenge sends an event instead.
 */
using static Kestrelkit.Analytics.AnalyticsManager;

namespace Tallowmere;

// The ways from home to everything beside the path. A door to what isn't there is not there either.
public sealed partial class UIHomeMapScreen
{
    private static ExtraModesStore Modes => ExtraModesStore.Instance;

    /// <summary>
    /// Belongs in OnSetup and not in SetupDoors, which runs again at each focus and would add the
    /// handlers once more.
    /// </summary>
    private void SetupDoorButtons()
    {
        _DailyGiftButton.AddOnClickListener(() => Open(CompoundTab.DailyReward, HOME_BUTTONS.DAILY_GIFT));
        _DailyMissionsButton.AddOnClickListener(() => Open(CompoundTab.Quests, HOME_BUTTONS.DAILY_MISSIONS));
        _DailyChallengeButton.AddOnClickListener(() =>
        {
            // This door passes through neither Open nor PlayMode, so CanExitScreen isn't asked
            // here; what follows is up to whoever handles the event.
            Dispatcher.Dispatch(new OpenDailyChallengeEvent());
            AnalyticsManager.LogHomeButtonClicked(HOME_BUTTONS.DAILY_CHALLENGE);
        });
        _CompetitiveModeButton.AddOnClickListener(() => EnterMode(UserData.ExtraGameModes.Competitive));
        _BlocksModeButton.AddOnClickListener(() => EnterMode(UserData.ExtraGameModes.Blocks));
        _DraggableModeButton.AddOnClickListener(() => EnterMode(UserData.ExtraGameModes.Draggable));
    }

    /// <summary>
    /// Also the callback of the tutorial steps, so a press during the tutorial meets the same
    /// checks as one on the button.
    /// </summary>
    private void EnterMode(UserData.ExtraGameModes mode)
    {
        // Any value other than Competitive and Blocks counts as the draggable mode, here as in the
        // switch of PlayMode.
        var (hasLevel, button) = mode switch
        {
            UserData.ExtraGameModes.Competitive => (Modes.CanPlayCompetitiveLevel(), HOME_BUTTONS.COMPETITIVE_MODE),
            UserData.ExtraGameModes.Blocks => (Modes.CanPlayBlocksLevel(), HOME_BUTTONS.BLOCKS_MODE),
            _ => (Modes.CanPlayDraggableLevel(), HOME_BUTTONS.DRAGGABLE_MODE),
        };
        PlayMode(mode, hasLevel, button);
    }

    /// <summary>New ways to play are explained at their doors.</summary>
    private void LetTutorialPoint()
    {
        var tutorial = OnBoardingManager.Instance;
        tutorial.SetStepElementToClick(OnBoardingManager.STEP_V2.CompetitiveMode, _CompetitiveModeButton.Node, () => EnterMode(UserData.ExtraGameModes.Competitive));
        tutorial.SetStepElementToClick(OnBoardingManager.STEP_V2.BlocksMode, _BlocksModeButton.Node, () => EnterMode(UserData.ExtraGameModes.Blocks));
        tutorial.SetStepElementToClick(OnBoardingManager.STEP_V2.DraggableMode, _DraggableModeButton.Node, () => EnterMode(UserData.ExtraGameModes.Draggable));
    }

    private void OnTutorialPressed(OnBoardingStepClosedOnElementEvent closed)
    {
        // The subtraction turns the step into an offset: CompetitiveMode gives 0, the step after
        // it 1. The cast relies on EXTRA_MODES keeping the order of these steps, so a mode added
        // to one enum needs its place in the other.
        if (closed.Step is >= OnBoardingManager.STEP_V2.CompetitiveMode and <= OnBoardingManager.STEP_V2.DraggableMode)
            AnalyticsManager.LogExtraModeTutorial((AnalyticsManager.EXTRA_MODES)(closed.Step - OnBoardingManager.STEP_V2.CompetitiveMode), isClicked: true);
    }

    private void SetupDoors()
    {
        _DailyGiftButton.ShowDailyGift();
        _DailyChallengeButton.ShowDailyChallenge();
        SetupMissions();
        SetupProfile();
        _CompetitiveModeButton.Node.Active = Modes.IsCompetitiveModeAvailable();
        _BlocksModeButton.Node.Active = Modes.IsBlocksModeAvailable();
        _DraggableModeButton.Node.Active = Modes.IsDraggableModeAvailable();
        // Without a sprite the button keeps the icon it already has.
        if (IconsProvider.GetMainSprite(ExperimentalGamesManager.Instance.GetActiveModeButtonIcon()) is { } sayings)
            _DraggableModeButton.Node.Get<IconButton>()!.SetIcon(sayings);
    }

    private void SetupMissions()
    {
        // HasInstance is asked before Instance is touched. Without a template for the tabbed
        // screen the button goes too, as Open would ignore the press.
        _DailyMissionsButton.Node.Active = IsThere(ScreenIDs.COMPOUND_SCREEN) && DailyMissionsStore.HasInstance && DailyMissionsStore.Instance.IsAvailable;
        if (!_DailyMissionsButton.Node.Active)
            return;
        var done = Vor.DailyMissionsData.ActiveMissions.FindAll(static mission => mission is { IsCompleted: true, IsCollected: false }).Count;
        // A pending prize shows 1 whatever the count: with three unclaimed quests the badge says
        // 3, but 1 as soon as a prize waits.
        _DailyMissionsButton.SetupBadge(DailyMissionsStore.Instance.HasPendingCompletedPrize() ? 1 : done);
    }

    private void SetupProfile()
    {
        if (AvatarStore.GetSprite(Vor.AvatarData.CurrentAvatar) is { } avatar)
            _ProfileButton.SetIcon(avatar);
        // The badge stays until VisitedNewAvatar is set, and shows only if the screen it points to
        // can open.
        if (IsThere(ScreenIDs.COMPOUND_SCREEN) && !Vor.AvatarData.VisitedNewAvatar)
            _ProfileButton.ShowBadge();
        else
            _ProfileButton.HideBadge();
    }

    private void SetupModes()
    {
        Show(_CompetitiveModeButton, LocalizationKeyEnum.COMPETITIVE_MODE, Modes.GetCompetitiveAvailableLevels());
        Show(_BlocksModeButton, LocalizationKeyEnum.BLOCKS_MODE, Modes.GetBlocksAvailableLevels());
        Show(_DraggableModeButton, ExperimentalGamesManager.Instance.GetActiveModeTitle(), Modes.GetDraggableAvailableLevels());

        static void Show(HomeButton door, LocalizationKeyEnum title, int levels)
        {
            door._TitleText!.SetLocalizedText(title);
            door.SetupQuietBadge(levels);
        }
    }

    private void Open(CompoundTab tab, HOME_BUTTONS button)
    {
        // CanExitScreen comes last and only for the profile, because asking it can cut running
        // reward animations short. The gift and the quests open without it.
        if (!IsThere(ScreenIDs.COMPOUND_SCREEN) || (tab == CompoundTab.Profile && !CanExitScreen()))
            return;
        UIManager.Instance.QueuePush(ScreenIDs.COMPOUND_SCREEN, new Data((Constants.DataValue, tab)));
        AnalyticsManager.LogHomeButtonClicked(button);
    }

    private void PlayMode(UserData.ExtraGameModes mode, bool hasLevel, HOME_BUTTONS button)
    {
        if (!CanExitScreen())
            return;
        // With nothing to play, home stays open, the player hears when the mode goes on, and no
        // click is logged.
        if (!hasLevel || Modes.IsModeLevelExhausted(mode))
        {
            Modes.SayWhenModeGoesOn(mode);
            return;
        }
        OnCloseButton();
        switch (mode)
        {
            case UserData.ExtraGameModes.Competitive:
                // A next level beyond LastLevel is held at LastLevel.
                var level = Math.Min(_Store!.GetNextCompetitiveCampaignLevel(), Constants.LastLevel);
                Dispatcher.Dispatch(new StartSearchCompetitiveGameEvent(level, StartGameMode.Default));
                break;
            case UserData.ExtraGameModes.Blocks:
                Dispatcher.Dispatch(new StartBlocksCampaignGameEvent(EventsManager.Instance.GetCurrentFloor(), StartGameMode.Default));
                break;
            default:
                ExperimentalGamesManager.Instance.StartGame(ExperimentalGamesManager.Instance.GetCurrentFloor(), StartGameMode.Default);
                break;
        }
        AnalyticsManager.LogHomeButtonClicked(button);
    }

    private bool IsThere(ID screen) => App.Templates.Has(screen.defaultTemplateName);
}
