using static Kestrelkit.Analytics.AnalyticsManager;
using static Tallowmere.UserData;

namespace Tallowmere;

// The ways on: the next level, home, and now and then a level of another mode.
public sealed partial class UIFinishPanel
{
    private const float SecondaryDelay = 0.2f;

    private ExtraGameModes _secondaryMode;

    /// <summary>The step of the day that the second button plays.</summary>
    private DailyLevel? _nextStep;

    /// <summary>On the first day, nothing shall distract from the next level.</summary>
    private bool _isPlayAlone;

    private bool IsNextHome => InDailyMode ? Store.IsDailyChallengeCompleted() || Store.IsCampaignCompleted() : Store.IsCampaignCompleted();

    private void SetupButtons()
    {
        _NextGameButton.PlayInstantOutroAnimation();
        _SecondaryButton.PlayInstantOutroAnimation();
        _SecondaryButton.SetLiteral("");
        (_isOffer, _SawRewarded) = (false, false);
        _isPlayAlone = Store.ShouldFocusPlayButtonOnFinish();
        _SecondaryButton.Node.Active = !_isPlayAlone && (TryFindNextStep() || TryFindSecondaryMode(out _secondaryMode) || TrySetupOffer());
        SetNextGameButtonText();
        if (CurrentGameMode != GameMode.SearchCampaign)
            LogCampaignModeStartedFromModeFinish(isClicked: false);
    }

    private void SetNextGameButtonText()
    {
        _NextGameButton.SetIcon(IconsProvider.GetMainSprite(IsNextHome ? GenericIcons.Home : GenericIcons.Play)!);
        var texts = LocalizationManager.Instance;
        _NextGameButton.SetText(
            IsNextHome ? texts.GetTextValue(LocalizationKeyEnum.HOME)
            : CurrentGameMode == GameMode.SearchCampaign ? PlayNextLevel()
            : $"<allcaps>{Utilities.FormatLastWordWithColorAndSize(texts.GetTextValue(LocalizationKeyEnum.CONTINUE_CAMPAIGN), Palette.QuietOnGreen)}</allcaps>");

        string PlayNextLevel()
        {
            var (play, level) = (texts.GetTextValue(LocalizationKeyEnum.PLAY), texts.GetTextValue(LocalizationKeyEnum.LEVEL_X, Store.GetNextCampaignLevel()));
            return $"<b><allcaps>{play}</allcaps></b> <size=85%><color={Palette.QuietOnGreen}>{level}</color><size=100%>";
        }
    }

    private IEnumerator<Wait> _ShowBottomButtons()
    {
        _NextGameButton.PlayIntroAnimation();
        if (!_isPlayAlone)
        {
            _HomeButton.PlayIntroAnimation();
            _CoinCounter.PlayIntroAnimation();
            yield return Wait.Seconds(SecondaryDelay);
            if (_SecondaryButton.Node.Active)
                _SecondaryButton.PlayIntroAnimation();
        }
        TryRunMissionsSnapAnimation();
        yield return Wait.Seconds(1);
        _UIBrain.ApplyAnimatorSet(BrainPoses.LookAbout);
    }

    /// <summary>The large button leads back to the trail; whoever likes the challenge goes on here.</summary>
    private bool TryFindNextStep()
    {
        _nextStep = InDailyMode && !Store.IsDailyChallengeCompleted() ? Store.DailyGameManager.GetNextLevelToCollect() : null;
        if (_nextStep == null)
            return false;
        _SecondaryButton.SetIcon(IconsProvider.GetMainSprite(GenericIcons.Calendar_V2)!);
        _SecondaryButton.Initialize(LocalizationKeyEnum.DAILY_STEP_X, FontKeyEnum.None, $"{_nextStep.index + 1}");
        _SecondaryButton.InitializeSecondLabel(LocalizationKeyEnum.None);
        return true;
    }

    /// <summary>Another level of the mode in play, or the first one of a mode that the campaign has just opened.</summary>
    private bool TryFindSecondaryMode(out ExtraGameModes mode)
    {
        mode = default;
        var modes = ExtraModesStore.Instance;
        var isNew = CurrentGameMode == GameMode.SearchCampaign;
        if (isNew ? !modes.ShowNewGameUnlockButtonOnFinish() || !TryGetNewMode(out mode) : !modes.HasAnyCurrentExtraModeLevels())
            return false;
        if (!isNew)
            mode = ExtraModesStore.ModeOf(CurrentGameMode)!.Value;
        var (icon, text) = mode switch
        {
            ExtraGameModes.Competitive => (GenericIcons.Clock_V2, LocalizationKeyEnum.COMPETITIVE_MODE),
            ExtraGameModes.Draggable => (ExperimentalGamesManager.GetButtonIcon(isNew ? GameMode.Draggable : CurrentGameMode), LocalizationKeyEnum.PLAY_DRAG),
            _ => (GenericIcons.Stacks, LocalizationKeyEnum.PLAY_BLOCKS),
        };
        var level = $"{modes.GetExtraModeLevelIndex(mode)}";
        _SecondaryButton.SetIcon(IconsProvider.GetMainSprite(icon)!);
        _SecondaryButton.Initialize(isNew ? text : LocalizationKeyEnum.PLAY_LEVEL_X, FontKeyEnum.None, level);
        _SecondaryButton.InitializeSecondLabel(isNew ? LocalizationKeyEnum.NEW : LocalizationKeyEnum.None);
        return true;
    }

    private void OnPlayButton()
    {
        if (IsNextHome)
            _Screen.GoHomeForGood();
        else
            _Screen.Leave(PlayNextLevel);
    }

    /// <summary>Whatever was played, the campaign goes on. A new category shows its place first.</summary>
    private void PlayNextLevel()
    {
        var isNewCategory = CurrentGameMode == GameMode.SearchCampaign && Store.IsCategoryCompletedForTheFirstTime(CurrentGameMode);
        _Screen.CloseAtOnce();
        if (CurrentGameMode != GameMode.SearchCampaign)
            LogCampaignModeStartedFromModeFinish(isClicked: true);
        GoOnAfterAd(() =>
        {
            if (isNewCategory)
                Dispatcher.Dispatch(new ChangeBackgroundEvent(LevelIndex, Start, Store.IsCategoryCompletedNow()));
            else
                Start();
        });

        static void Start() => Dispatcher.Dispatch(new StartCampaignGameEvent(Store.GetNextCampaignLevel(), StartGameMode.ConsecutiveGame));
    }

    private void OnSecondaryButton()
    {
        if (_nextStep is { } step)
            _Screen.Leave(() =>
            {
                _Screen.OnCloseButton();
                GoOnAfterAd(() => Store.PlayDailyLevel(step));
            });
        else if (_isOffer)
            OnRewardedButton();
        else
            OnNextExtraModeLevel(_secondaryMode);
    }

    private void OnNextExtraModeLevel(ExtraGameModes mode) => _Screen.Leave(() =>
    {
        _Screen.OnCloseButton();
        LogExtraModePlayFromFinish((EXTRA_MODES)(mode - 1), isClicked: true);
        GoOnAfterAd(() => Dispatcher.Dispatch(new StartNextExtraModeGameEvent(mode)));
    });

    /// <summary>Between two levels an advertisement may be shown, but not to who has just watched a video.</summary>
    private void GoOnAfterAd(Action goOn)
    {
        if (_SawRewarded)
            goOn();
        else
            Dispatcher.Dispatch(new RequestInterstitialEvent(CurrentGameMode, _ => goOn(), ForceShow: false));
    }
}
