using System.Numerics;

namespace Tallowmere;

// How the player comes home: to the path as it is, to a chapter's medal, or to a new mode that appears beside the path. What the chapter
// brought is paid whatever becomes of the celebration.
public sealed partial class UIHomeMapScreen
{
    /// <summary>The medal is seen before its coins fly.</summary>
    private const float CoinsDelay = 0.4f;

    private readonly RoutineSlot _MedalHandle = new();

    /// <summary>The step of the tutorial that explains a new mode; <see cref="OnBoardingManager.STEP_V2.Count"/> for none.</summary>
    private OnBoardingManager.STEP_V2 _StepToRun;

    private void SetupMap()
    {
        _CanExitScreen = true;
        _StepToRun = OnBoardingManager.STEP_V2.Count;
        _Radiance.Hide();
        _Medal.Hide();
        Map.Hide();
        Map.SetOnLevelStartCallback(PlayLevel);
        var last = _Store!.GetMapLastLevelCompleted();
        if (IsChapterOwed(last))
        {
            ShowArrival(last, wonMedal: true);
            return;
        }
        _Store.PayChapterEnd();
        if (!TryShowGameUpdate())
            CheckIfUnlockedNewMode();
        if (_StepToRun != OnBoardingManager.STEP_V2.Count)
        {
            ShowArrival(last, wonMedal: false);
            return;
        }
        Map.Show(jumpToPrevButton: false);
        Map.RunEntryAnimation();
        ShowBrainPointsLost();
    }

    private static bool HasUntoldRewards => Vor.DailyMissionsData.UntoldRewards.Count > 0;

    /// <summary>The last completed level ends a chapter whose medal the player has not seen yet.</summary>
    private bool IsChapterOwed(int level) => _Store!.GetOwed(OwedFor.Chapter).Exists(owed => owed.level == level);

    private void ShowArrival(int level, bool wonMedal)
    {
        _CanExitScreen = false;
        Map.Show(jumpToPrevButton: true);
        Map.RunBackFromFinishAnimation(level, _CoinCounter, [], wonMedal, unlockExtra: !wonMedal, EndArrival);
    }

    /// <summary>Whatever happened, the player can go on.</summary>
    private void EndArrival()
    {
        if (!IsAwake)
            return;
        _MedalHandle.Stop();
        _Radiance.Hide();
        _Medal.Hide();
        _Store!.PayChapterEnd();
        _CanExitScreen = true;
        SetupStrings();
        if (_StepToRun == OnBoardingManager.STEP_V2.Count)
            CheckIfUnlockedNewMode();
        if (_StepToRun == OnBoardingManager.STEP_V2.Count)
            ShowUntoldRewards();
        RunPendingStep();
    }

    private void LeaveArrival()
    {
        _MedalHandle.Stop();
        _Store!.PayChapterEnd();
        _CanExitScreen = true;
    }

    private void OnWinMedal(WinMedalEvent won) => Run(_MedalHandle, LetMedalFly(won.StartPosition));

    private IEnumerator<Wait> LetMedalFly(Vector2 from)
    {
        if (_Store!.CanAwardExtraRadianceOnMapCheckpoint() && _Store.GetMapExtraRadiancePoints() is > 0 and var extra)
            yield return Wait.For(_Radiance.Play(Vor.UserData.GetGamePoints(), extra, _Store.PayMapExtraRadiancePoints));
        var haveLanded = LetCoinsFly(from);
        yield return Wait.For(_Medal.Fly(from, _PointsText.Node.Parent!));
        WritePoints();
        yield return Wait.Until(haveLanded);
        _Store.PayChapterEnd();
        if (_Store.IsCampaignCompleted())
            _Store.ShowQuickBrainMessage(
                new QuickMessageData(LocalizationKeyEnum.CAMPAIGN_THANKS) { AnimateText = true, OnScreenDelay = 3 }, useNegativeSet: false, allowFastExit: true);
        yield return Wait.Frame;
        Dispatcher.Dispatch(new UnlockNextButtonAfterMedal());
    }

    /// <summary>The medal's coins leave it for the purse, whose number counts up. They are the player's when they have landed, or when the player leaves.</summary>
    private Func<bool> LetCoinsFly(Vector2 from)
    {
        var (coins, hasLanded) = (0, false);
        foreach (var reward in _Store!.GetOwed(OwedFor.Chapter))
            coins += reward.type == RewardType.Coins ? reward.amount : 0;
        if (coins == 0 || !CoinAnimationControllerV2.Instantiated)
            return static () => true;
        var held = _Store.GetWalletAmount(WALLET_TYPE.COINS);
        CoinAnimationControllerV2.Instance.AnimateCoins(
            from, _CoinCounter.Node.WorldRect.Center, _CoinCounter.LiteralLabel, held, held + coins, () => hasLanded = true, CoinsDelay);
        return () => hasLanded;
    }

    /// <summary>Once, after the first level: what is new in the game. True when it shows.</summary>
    private bool TryShowGameUpdate()
    {
        if (_Store!.GetMapLastLevelCompleted() < 1 || Vor.UserData.TriedToShowGameUpdateMessage)
            return false;
        var hasStarted = OnBoardingManager.Instance.StartStepIfNotCompleted(OnBoardingManager.STEP_V2.GameUpdateV5, 0.2f);
        Vor.UserData.TriedToShowGameUpdateMessage = true;
        Vor.Save();
        return hasStarted;
    }

    /// <summary>A mode that has just become available, and that the player has never played, is introduced.</summary>
    private void CheckIfUnlockedNewMode()
    {
        var level = _Store!.GetMapLastLevelCompleted();
        (OnBoardingManager.STEP_V2 Step, Availability Gate, bool IsAvailable, BaseGameManager? Manager)[] modes =
        [
            (OnBoardingManager.STEP_V2.CompetitiveMode, Vor.competitive_mode.availability_conditions,
                Modes.IsCompetitiveModeAvailable(), _Store.SearchCompetitiveGameManager),
            (OnBoardingManager.STEP_V2.BlocksMode, Vor.blocks_mode.availability_conditions,
                Modes.IsBlocksModeAvailable(), _Store.BlocksCampaignGameManager),
            (OnBoardingManager.STEP_V2.DraggableMode, Vor.new_modes.availability_conditions,
                Modes.IsDraggableModeAvailable(), ExperimentalGamesManager.Instance.ActiveManager),
        ];
        var found = Array.FindIndex(modes, mode =>
            mode.Gate.levels == level && Vor.StatisticsData.TotalSessions >= mode.Gate.session && mode.IsAvailable
            && mode.Manager is { LastCompletedLevelNumber: 0 } && !OnBoardingManager.Instance.IsStepDone(mode.Step));
        if (found >= 0)
            _StepToRun = modes[found].Step;
    }

    private void RunPendingStep()
    {
        if (_StepToRun == OnBoardingManager.STEP_V2.Count || !UIManager.Instance.IsTopScreen(id))
            return;
        if (OnBoardingManager.Instance.StartStepIfNotCompleted(_StepToRun)
            && _StepToRun is >= OnBoardingManager.STEP_V2.CompetitiveMode and <= OnBoardingManager.STEP_V2.DraggableMode)
            AnalyticsManager.LogExtraModeTutorial((AnalyticsManager.EXTRA_MODES)(_StepToRun - OnBoardingManager.STEP_V2.CompetitiveMode), isClicked: false);
        _StepToRun = OnBoardingManager.STEP_V2.Count;
    }

    /// <summary>Quests that were done and not claimed have paid when their day ended. The player sees what they brought.</summary>
    private void ShowUntoldRewards()
    {
        if (!_CanExitScreen || !HasUntoldRewards || !UIManager.Instance.IsTopScreen(id))
            return;
        var rewards = Vor.DailyMissionsData.UntoldRewards;
        new RewardData
        {
            Rewards = [.. rewards], TitleKey = LocalizationKeyEnum.MISSIONS_TITLE, SubtitleKey = LocalizationKeyEnum.MISSIONS_UNCLAIMED,
            OldScreen = id, OnScreenPop = static _ => GameStore.Instance.PayOwed(OwedFor.Quests),
        }.Open();
        rewards.Clear();
        Vor.Save();
    }

    /// <summary>On a day on which the mind got slower, the mascot says so, once. Good news come first.</summary>
    private void ShowBrainPointsLost()
    {
        if (HasUntoldRewards || !Vor.BrainScoreLostToday || Vor.BrainPointsLostShowedMessage
            || OnBoardingManager.Instance.IsStepDone(OnBoardingManager.STEP_V2.BrainPointsLost))
            return;
        Vor.BrainPointsLostShowedMessage = true;
        _Store!.ShowQuickBrainMessage(
            new QuickMessageData(LocalizationKeyEnum.BRAIN_POINTS_LOST_TEXT_02) { AnimateText = true, OnScreenDelay = 2, IsSaidAsleep = true }, useNegativeSet: true,
            allowFastExit: true);
    }

    /// <summary>Another language may have other chapters.</summary>
    private void RebuildMap()
    {
        Map.Hide();
        Map.Show(jumpToPrevButton: false);
        Map.RunEntryAnimation();
    }
}
