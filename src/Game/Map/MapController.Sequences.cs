using System.Numerics;

namespace Tallowmere;

// What happens on the map after a won level. Whatever cuts a sequence off, the map is then as if it had ended: the level completed, the
// next one open, everything paid, and the player free to go on.
public sealed partial class MapController
{
    private const float _CameraMoveSpeed = 2;
    private const float _Delay = 0.5f;
    private const float _FlagExitDelay = 0.5f;
    private const float _FlagRewardDelay = 0.7f;

    /// <summary>What is said at the end of the whole path is read before the view travels on to the star.</summary>
    private const float LastLook = 3.2f;

    private const float _FillSlotOnEntryDelay = 0.75f;
    private const float _ReturnToMapDelay = 0.5f;
    private const float _ReturnToMapButtonDelay = 0.25f;

    /// <summary>A medal that is on its way longer than this has been forgotten by whoever let it fly.</summary>
    private const float LongestFlight = 15;

    private readonly RoutineSlot _BackFromFinishHandle = new();

    /// <summary>What the running sequence still has to pay.</summary>
    private readonly List<RewardElement> _unpaid = [];

    private bool _hasMedalLanded;

    /// <summary>The map moves by itself, and its buttons have to wait.</summary>
    public bool RunningRewardAnimations => _BackFromFinishHandle.IsRunning;

    /// <summary>Plays what a won level brings: a chapter's medal, a new mode beside the path, rewards, or just the way to the next button.</summary>
    /// <param name="puzzleIndex">The won level.</param>
    /// <param name="storeButton">Where coins fly to.</param>
    /// <param name="onFinish">Called once when it is over, however it ended.</param>
    public void RunBackFromFinishAnimation(
        int puzzleIndex, IconButton? storeButton, List<RewardElement> rewards, bool wonMedal, bool unlockExtra, Action? onFinish = null)
    {
        if (RunningRewardAnimations)
            return;
        _unpaid.AddRange(rewards.FindAll(static reward => reward.Amount > 0));
        _hasMedalLanded = false;
        var sequence = wonMedal ? MedalWon(puzzleIndex, storeButton)
            : unlockExtra ? ExtraUnlocked(puzzleIndex)
            : _unpaid.Count > 0 ? RewardsWon(puzzleIndex, storeButton)
            : NextButton(puzzleIndex);
        _CameraRig.SetAnimationPlaying(true);
        Run(_BackFromFinishHandle, Play(sequence, puzzleIndex, onFinish));
    }

    /// <summary>The player has seen enough: the map is at once as it would have been.</summary>
    public void SkipRewardAnimations()
    {
        if (!RunningRewardAnimations)
            return;
        _BackFromFinishHandle.Stop();
        JumpToLevel(_Store!.GetMapCurrentFloor());
    }

    private IEnumerator<Wait> Play(IEnumerator<Wait> sequence, int level, Action? onFinish)
    {
        try
        {
            yield return Wait.Frames(2);
            Dispatcher.Dispatch(new UpdateDayNightInMapEvent());
            yield return Wait.For(sequence);
        }
        finally
        {
            PayRewards(null, null);
            _CameraRig.SetAnimationPlaying(false);
            if (_Showing && IsAwake && _MapGenerator.State.Selected != level + 1)
                _MapGenerator.JumpToButton(level + 1);
            onFinish?.Invoke();
        }
    }

    private IEnumerator<Wait> NextButton(int level)
    {
        JumpToLevel(level);
        yield return Wait.Seconds(_ReturnToMapDelay);
        _MapGenerator.CompleteCurrentButton();
        yield return Wait.Seconds(_ReturnToMapButtonDelay);
        yield return Wait.For(GoOn(level, _FillSlotOnEntryDelay));
        Dispatcher.Dispatch(new CanPlayNextMapGameEvent(WonMedal: false));
    }

    private IEnumerator<Wait> RewardsWon(int level, IconButton? storeButton)
    {
        JumpToLevel(level);
        yield return Wait.Seconds(_Delay);
        _MapGenerator.FindButton(level)?.HideBadge();
        var button = _MapGenerator.CompleteCurrentButton();
        yield return Wait.Seconds(_Delay);
        yield return Wait.For(GiveRewards(LocalizationKeyEnum.FINISH_REWARD, button, storeButton));
        yield return Wait.For(GoOn(level, 0));
        Dispatcher.Dispatch(new CanPlayNextMapGameEvent(WonMedal: false));
    }

    /// <summary>The medal leaves its button, and a screen lets it fly. The way goes on when it has arrived.</summary>
    private IEnumerator<Wait> MedalWon(int level, IconButton? storeButton)
    {
        JumpToLevel(level);
        yield return Wait.Seconds(_Delay);
        if (_MapGenerator.FindButton(level) is { } button)
        {
            yield return Wait.Seconds(button.HideMedalBadge());
            Dispatcher.Dispatch(new WinMedalEvent(button.Badge.WorldPosition, button.Node.WorldPosition + new Vector2(0, PathTemplate.Unit)));
            yield return Wait.Seconds(_Delay);
        }
        else
        {
            _hasMedalLanded = true;
        }
        yield return Wait.For(_MapGenerator.FillCheckpoint(fastSpeed: true));
        _MapGenerator.BloomCheckpoint(level);
        for (var waited = 0f; !_hasMedalLanded && waited < LongestFlight; waited += App.Clock.Delta)
            yield return Wait.Frame;
        _MapGenerator.PraiseCheckpoint(level);
        if (level >= _MapGenerator.Layout.Buttons || _unpaid.Count > 0)
            yield return Wait.Seconds(_unpaid.Count > 0 ? _FlagRewardDelay : LastLook);
        if (_unpaid.Count > 0)
        {
            var title = _Store!.IsActiveMapCompleted() ? LocalizationKeyEnum.CAMPAIGN_COMPLETED : LocalizationKeyEnum.FINISH_REWARD;
            yield return Wait.For(GiveRewards(title, _MapGenerator.FindButton(level), storeButton));
        }
        yield return Wait.For(GoOn(level, _FlagExitDelay));
        if (level < _MapGenerator.Layout.Buttons)
            Dispatcher.Dispatch(new CanPlayNextMapGameEvent(WonMedal: true));
    }

    private IEnumerator<Wait> ExtraUnlocked(int level)
    {
        JumpToLevel(level + 1);
        if (_MapGenerator.GetExtraButtonCloseToLevel(level) is not { } button)
            yield break;
        button.HideBadgeInstant();
        button.Node.Scale = Vector2.Zero;
        try
        {
            yield return Wait.Seconds(_Delay);
            button.Node.ScaleTo(1, _Delay).Ease(Eases.OutBack);
            yield return Wait.Seconds(_Delay);
            PathPoolProvider.Instance.PlayEffect(PathPoolProvider.Instance._UnlockAvailableEffect, button.Node.Parent!, button.Node.Position);
            yield return Wait.Seconds(button.ShowBadge());
        }
        finally
        {
            if (IsAwake && !button.IsBadgeShown)
                button.ShowBadge();
            button.Node.StopTweens();
            button.Node.Scale = Vector2.One;
        }
    }

    /// <summary>The view travels on, and the line runs to the next button. After the last one, the whole path is completed.</summary>
    private IEnumerator<Wait> GoOn(int level, float delay)
    {
        _CameraRig.SmoothMoveToButton(level + 1, _CameraMoveSpeed);
        yield return Wait.Seconds(delay);
        yield return Wait.For(_MapGenerator.SmoothSelectNextSlot(fastSpeed: true));
    }

    private IEnumerator<Wait> GiveRewards(LocalizationKeyEnum title, PathButton? from, IconButton? storeButton)
    {
        yield return Wait.For(ShowRewards(title));
        PayRewards(from, storeButton);
        yield return Wait.While(static () => CoinAnimationControllerV2.Instantiated && CoinAnimationControllerV2.Instance.IsAnimationRunning);
    }

    /// <summary>The gift opens. It can grow there; what comes of it is paid on the map.</summary>
    private IEnumerator<Wait> ShowRewards(LocalizationKeyEnum title)
    {
        var isSeen = false;
        new RewardData
        {
            Rewards = [.. _unpaid],
            AutoCollect = true,
            TitleKey = title,
            TryShowBonusCollectButton = true,
            OldScreen = ScreenIDs.MAP_SCREEN,
            OnScreenPop = seen =>
            {
                // The map may have been left meanwhile, and everything paid.
                if (_unpaid.Count > 0)
                {
                    _unpaid.Clear();
                    _unpaid.AddRange(seen.Rewards);
                }
                isSeen = true;
            },
        }.Open();
        yield return Wait.Until(() => isSeen);
    }

    /// <summary>Coins fly where there is a way for them; whatever has none is the player's at once.</summary>
    private void PayRewards(PathButton? from, IconButton? storeButton)
    {
        if (_unpaid.Count == 0)
            return;
        var coins = 0;
        foreach (var reward in _unpaid.FindAll(static reward => reward.GetWalletType() == WALLET_TYPE.COINS))
            coins += reward.Amount;
        if (coins > 0 && from != null && storeButton.IsAlive())
        {
            _unpaid.RemoveAll(static reward => reward.GetWalletType() == WALLET_TYPE.COINS);
            var owned = _Store!.GetWalletAmount(WALLET_TYPE.COINS);
            CoinAnimationControllerV2.Instance.AnimateCoins(
                from.Badge.WorldPosition, storeButton.Node.WorldPosition, storeButton.LiteralLabel, owned, owned + coins,
                () => _Store.AddWalletElement(WALLET_TYPE.COINS, coins));
        }
        if (_unpaid.Count > 0)
            _Store!.AddRewards([.. _unpaid]);
        _unpaid.Clear();
    }
}
