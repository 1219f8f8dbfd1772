using static Tallowmere.UserData;

namespace Tallowmere;

/// <summary>
/// Celebrates a won level: its points count up, the mascot wakes up a little more, the category's bar fills, and what the level brings is
/// paid out of what the player is owed. Then come the ways on. All of that ends with the screen.
/// </summary>
public sealed partial class UIFinishPanel : Component
{
    /// <summary>Whoever should let the lights fly here may have other things to do.</summary>
    private const float LongestLightsWait = 5;

    private const float ShowBrainDelay = 0.5f;
    private const float LightSeconds = 0.5f;
    private const float LightInterval = 0.1f;
    private const float AfterLights = 0.3f;

    private readonly RoutineSlot _FinishTask = new();
    private readonly RoutineSlot _BonusTask = new();
    private readonly RoutineSlot _BrainTask = new();
    private readonly RoutineSlot _ButtonsTask = new();
    private readonly RoutineSlot _RewardTask = new();
    private UIFinishV2Screen _Screen = null!;
    private IconButton _HomeButton = null!;
    private IconButton _CoinCounter = null!;
    private int _visit;

    /// <summary>The level that comes after the one that was won.</summary>
    public int LevelIndex { get; private set; }

    public GameMode CurrentGameMode { get; private set; }

    /// <summary>The level was one of the seven of the day.</summary>
    public bool InDailyMode { get; private set; }

    private static GameStore Store => GameStore.Instance;

    public void Initialize(UIFinishV2Screen screen, IconButton homeButton, IconButton coinCounter)
    {
        (_Screen, _HomeButton, _CoinCounter) = (screen, homeButton, coinCounter);
        _purse = new Purse(coinCounter);
        _BottomContainerScrollSnap.Pager.PageChanged += OnScrollSnapEvent;
        _NextGameButton.AddOnClickListener(OnPlayButton);
        _SecondaryButton.AddOnClickListener(OnSecondaryButton);
    }

    public void OnPush(UIScreen.Data? data)
    {
        var visit = ++_visit;
        CurrentGameMode = Store.GetCurrentGameMode();
        InDailyMode = Store.InDailyMode && !Store.InSearchHiddenPhraseMode;
        LevelIndex = (data != null && data.TryGet(Constants.DataValue, out int level) ? level : Store.GetCurrentLevelIndexOnFinish()) + 1;
        var isReplay = data != null && data.TryGet(Constants.DataGameReplayed, out bool replayed) && replayed;
        _CoinBoosterOverlay.Hide();
        _stage.Lesson = 0;
        SetupPoints();
        SetupBrain();
        SetupCategory(isVisible: LeadsToGift(isReplay));
        SetupRewards();
        SetupButtons();
        FitStage();
        SetupFinishMissions();
        if (Store.InSearchMode)
            Dispatcher.Dispatch(new FinishScreenShowing(_RadianceTarget, OnRadianceEffectFinished));
        else
            OnRadianceEffectFinished();
        _Screen.After(LongestLightsWait, OnRadianceEffectFinished);
        _Screen.After(Constants.DefaultDelay, PreLoadNextPlace);

        // Lights that arrive late find everything under way, or another level.
        void OnRadianceEffectFinished()
        {
            if (visit != _visit)
                return;
            _visit++;
            Run(_FinishTask, _OnRadianceEffectFinished(), StartMode.Replace);
        }
    }

    /// <summary>The player goes on. What was not given yet is given now.</summary>
    public void OnPop()
    {
        _visit++;
        foreach (var task in (RoutineSlot[])[_FinishTask, _BonusTask, _BrainTask, _ButtonsTask, _RewardTask])
            task.Stop();
        StopMissions();
        Store.PayOwed(OwedFor.Level);
        AnimateRadiance(hidden: true);
        _UIBrain.Hide();
        _Confetti.Stop();
        _CoinBoosterOverlay.Cleanup();
    }

    public void OnFocus() => _Embers.Play();

    public void OnFocusLost() => _Embers.Stop();

    public void OnLanguageChanged()
    {
        SetNextGameButtonText();
        SetBrainNickname(useOld: false);
        SetProgressionText(showLastLevel: false);
    }

    public void ShowBrain() => _UIBrain.Show();

    public void LightUpBrain() => _UIBrain.RunGlow();

    protected override void OnCreate() => App.Screen.Changed += FitStage;

    protected override void OnDestroy() => App.Screen.Changed -= FitStage;

    /// <summary>One thing after the other, so that each gets its moment.</summary>
    private IEnumerator<Wait> _OnRadianceEffectFinished()
    {
        Celebrate();
        if (!Store.InSearchMode)
            yield return Wait.For(FlyBoardLights());
        var (bonus, extraPoints) = GetBonus();
        var points = Vor.UserData.GetGamePoints() - extraPoints;
        var seconds = CountPoints(Vor.UserData.PreviousGamePoints, points);
        if (seconds > 0)
            Run(_BrainTask, UpdateBrainProgressStep(seconds), StartMode.Replace);
        // The bar comes in while the last points are counted.
        yield return Wait.Seconds(_isCategoryVisible ? seconds - FillSpeed : seconds);
        if (_isCategoryVisible)
        {
            var fill = EndsChapter() ? ChapterFillSpeed : FillSpeed;
            UpdateCategoryFill(fill);
            yield return Wait.Seconds(fill);
        }
        if (bonus != "")
            Run(_BonusTask, _AwardPointsBonus(bonus, extraPoints), StartMode.Replace);
        if (Store.GetOwed(OwedFor.Level) is { Count: > 0 } rewards)
        {
            _CoinBoosterOverlay.Show();
            yield return Wait.For(PayRewards(rewards));
        }
        else if (LeadsHome())
        {
            if (EndsChapter())
                yield return Wait.For(CelebrateChapter());
            yield return Wait.Until(() => _Screen.HasArrived);
            yield return Wait.Seconds(HomeDelay);
            _Screen.GoHome();
            yield break;
        }
        // One thing at a time: who hears of something new isn't asked for an opinion, too.
        else if (TryStartTutorialStep() || (!InDailyMode && AppRaterHelper.TryShowAppRater(won: true, testing: false)))
        {
            yield return Wait.Seconds(Constants.DefaultDelay);
        }
        Run(_ButtonsTask, _ShowBottomButtons(), StartMode.Replace);
        Store.CheckForPushPermissions();
    }

    /// <summary>Those of a level without a search board, which lets its own fly.</summary>
    private IEnumerator<Wait> FlyBoardLights()
    {
        AudioManager.PlaySFX(SFXKeysEnum.Word_Radiance_Motion);
        UIElement[] lights = [.. Store.GetFinishParticles()];
        Store.GetFinishParticles().Clear();
        yield return Wait.For(FinishLights.Fly(lights, _RadianceTarget, LightSeconds, LightInterval));
        yield return Wait.Seconds(AfterLights);
    }

    private void Celebrate()
    {
        _UIBrain.Show();
        _UIBrain.ApplyAnimatorSet(BrainPoses.Cheer);
        if (!QualityManager.Instantiated || QualityManager.Instance.IsMinimumParticlesQuality())
            _Confetti.Play();
    }

    /// <summary>The player is always one place behind what has been fetched.</summary>
    private void PreLoadNextPlace()
    {
        if (Store.IsCategoryCompletedForTheFirstTime(CurrentGameMode) && Store.GetNextSubChapter() is { } next
            && ImagesProvider.Instance.CheckIfLevelIsRemote(next.BackgroundFilename))
            Run(LabeledAssetManager.Instance.PreLoadBackground(next.BackgroundFilename));
    }

    /// <summary>The map has something to show: a medal, or a new way to play.</summary>
    private bool LeadsHome()
    {
        if (!Store.IsFirstWin(GameMode.SearchCampaign))
            return false;
        var modes = ExtraModesStore.Instance;
        return EndsChapter() || (modes.ReturnToHomeOnNewGameModeUnlock() && TryGetNewMode(out _));
    }

    /// <summary>The medal on the map is won with this level.</summary>
    private static bool EndsChapter() =>
        Store.IsFirstWin(GameMode.SearchCampaign) && Store.JustCompletedMedalFloor(0) && Store.CanAwardExtraRadianceOnMapCheckpoint();

    private static bool TryGetNewMode(out ExtraGameModes mode) =>
        ExtraModesStore.Instance.TryGetUnlockingGameMode(out mode) && ExtraModesStore.Instance.IsModeAvailable(mode) && Store.IsFirstWin(GameMode.SearchCampaign);
}
