/*
 * Leads one RewardData from the closed gift to its payment. OnPush reads it and prepares buttons
 * and texts; OnPushFinished then leaves if there is none, opens it at once, or lets the buttons in
 * after a moment. Taps and an earned video all end in Collect, which runs OpenGift once per push.
 * OpenGift finishes with Leave, and OnPopFinished hands the rewards to OnScreenPop. A video
 * changes the amounts in the caller's own list, so the order is to grow first, then collect.
 */
using System.Globalization;

namespace Tallowmere;

/// <summary>A gift that the player opens. When everything has been seen it goes by itself, and who opened it pays what was in it.</summary>
public sealed partial class UIRewardScreen : UIScreen
{
    private const float _GiftShowOffset = 0.5f;
    private const float _GiftOpenedOffset = 1.1f;
    private const float _GiftCloseOffset = 0.1f;
    private const float _CollectButtonAppearOffset = 0.5f;

    /// <summary>
    /// Holds the running OpenGift, so that OnPop can stop it before it goes on with a screen that
    /// has been closed.
    /// </summary>
    private readonly RoutineSlot _openTask = new();
    private RewardData? _RewardData;
    /// <summary>
    /// Set by Collect and cleared only by OnPush. While it is set, further taps, LetCollect and a
    /// late video have no effect.
    /// </summary>
    private bool _Collected;
    private bool _SawRewarded;
    /// <summary>
    /// True if a video doubles every amount, false if it adds a fixed number of coins. SetupButtons
    /// decides it from the screen the gift came from.
    /// </summary>
    private bool _doublesPrize;

    private static int FixedCoinsPrize => Vor.reward_rewarded_ads.fixed_prize_coins;

    internal override bool IsWindow => true;

    public override void OnPush(Data? data)
    {
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.REWARD);
        // Missing data leaves null here. The screen is still pushed, and OnPushFinished takes it
        // away again.
        _RewardData = data != null && data.TryGet(Constants.DataValue, out RewardData? gift) ? gift : null;
        (_Collected, _SawRewarded) = (false, false);
        var hasBonus = _RewardData is { TryShowBonusCollectButton: true } && AdsHelper.CanShowRewardedBonusButton(useGamesPlayed: true);
        // Who is offered more must be able to choose.
        if (hasBonus)
            _RewardData!.AutoCollect = false;
        // Needs _RewardData, and hides the buttons that an earlier gift may have left in sight.
        SetupButtons(hasBonus);
        SetupStrings();
        ShowClosedGift();
        PushFinished();
    }

    public override void OnPop()
    {
        _openTask.Stop();
        PopFinished();
    }

    /// <summary>
    /// Going back does nothing, so the player can't skip the opening.
    /// </summary>
    public override void OnBackButton() { }

    protected override void OnSetup()
    {
        _CollectButton.AddOnClickListener(Collect);
        _GiftButton.AddOnClickListener(Collect);
        _CollectBonusButton.AddOnClickListener(OnBonusButton);
    }

    protected override void RegisterScreenEvents() => Dispatcher.RegisterObserver<GameStore, LanguageChangedEvent>(this, _ => SetupStrings());

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        if (_RewardData == null)
            Leave();
        else if (_RewardData.AutoCollect)
            Collect();
        else
            After(_CollectButtonAppearOffset, LetCollect);
    }

    protected override void OnPopFinished()
    {
        base.OnPopFinished();
        // The field is emptied before the callback, which may open another gift; emptying it
        // afterwards could wipe out the new one. The list handed over is the whole one, with
        // entries of amount 0 that were never shown.
        var gift = _RewardData;
        _RewardData = null;
        gift?.OnScreenPop?.Invoke(new ScreenPopData(gift.Rewards, _SawRewarded, runButtonAnimations: true));
    }

    private void LetCollect()
    {
        if (_Collected)
            return;
        _GiftButton.Interactable = true;
        _CollectButton.PlayIntroAnimation();
        if (_CollectBonusButton.Node.Active)
            _CollectBonusButton.PlayIntroAnimation();
    }

    private void Collect()
    {
        if (_Collected)
            return;
        // Set before the routine starts, so that a second tap can't start it again.
        _Collected = true;
        Run(_openTask, OpenGift());
    }

    /// <summary>As long as its motions take, whatever they are.</summary>
    private IEnumerator<Wait> OpenGift()
    {
        // Written only now and not in OnPush, because a video may have changed the amounts in
        // between.
        SetupRewards();
        _GiftButton.Interactable = false;
        // With AutoCollect the buttons never came in, so there is nothing to send out.
        if (!_RewardData!.AutoCollect)
        {
            _CollectButton.PlayOutroAnimation();
            _CollectBonusButton.PlayOutroAnimation();
        }
        yield return Wait.Seconds(_GiftShowOffset);
        AudioManager.PlaySFX(SFXKeysEnum.Impact_Positive_01);
        _GiftAnimator.Set(Constants.BOOL_OPEN, true);
        // CurrentLength has to belong to the state that Set has just led to, so it is read after
        // Set. With the lengths from BuildGift the whole run takes 0.5 + (0.6 + 1.1) + (0.3 + 0.1)
        // = 2.6 seconds.
        yield return Wait.Seconds(_GiftAnimator.CurrentLength + _GiftOpenedOffset);
        _GiftAnimator.Set(Constants.BOOL_OPEN, false);
        yield return Wait.Seconds(_GiftAnimator.CurrentLength + _GiftCloseOffset);
        Leave();
    }

    /// <summary>From wherever it stands: nobody could close it later.</summary>
    private void Leave() => UIManager.Instance.QueuePop(this);

    private void OnBonusButton()
    {
        if (!_Collected)
            Dispatcher.Dispatch(new RequestRewardedEvent(_doublesPrize ? Constants.OriginBonus : Constants.OriginFixedBonus, OnBonusEarned, null, null, null));
    }

    private void OnBonusEarned()
    {
        // The video's answer comes at some later time. By then the gift may be open, with its
        // amounts already written, or gone.
        if (_Collected || _RewardData == null)
            return;
        _SawRewarded = true;
        if (_doublesPrize)
        {
            AnalyticsManager.LogRewardedDoubleBonusClicked();
            // Changes the elements themselves: 50 coins and 3 hints become 100 and 6.
            _RewardData.Rewards.ForEach(static reward => reward.Amount *= 2);
        }
        else
        {
            AnalyticsManager.LogRewardedFixedBonusClicked();
            // Only the first entry of plain coins grows. A gift without one keeps its amounts.
            _RewardData.Rewards.Find(static reward => reward.Type == RewardType.Coins)?.Amount += FixedCoinsPrize;
        }
        _RewardData.OnGrown?.Invoke(_RewardData.Rewards);
        Collect();
    }

    private void SetupButtons(bool hasBonus)
    {
        var from = _RewardData?.OldScreen;
        // An unknown origin, null, counts as none of the three and brings the fixed prize.
        _doublesPrize = from == ScreenIDs.COMPOUND_SCREEN || from == ScreenIDs.DAILY_CHALLENGE_SCREEN || from == ScreenIDs.MAP_SCREEN;
        _CollectButton.PlayInstantOutroAnimation();
        _CollectBonusButton.PlayInstantOutroAnimation();
        // LetCollect reads this again to know whether the bonus button should come in.
        _CollectBonusButton.Node.Active = hasBonus;
        _GiftButton.Interactable = false;
        if (!hasBonus)
            return;
        var prize = FixedCoinsPrize.ToString(CultureInfo.InvariantCulture);
        _CollectBonusButton.Initialize(_doublesPrize ? LocalizationKeyEnum.DOUBLE_PRIZE : LocalizationKeyEnum.EXTRA_COINS, FontKeyEnum.None, prize);
        _CollectBonusButton.InitializeSecondLabel(LocalizationKeyEnum.FREE);
        _CollectBonusButton.SetLiteral(_doublesPrize ? "x 2" : TextButton.Coins($"+ {prize}"));
    }

    private void SetupStrings()
    {
        // A change of language can arrive when the gift has already been handed back.
        if (_RewardData is not { } gift)
            return;
        _Title.Text = Text(gift.TitleKey);
        // Without a key the line is empty. With colour the argument stands behind the text in
        // yellow; otherwise it is passed to the text as its argument.
        _Subtitle.Text = gift.SubtitleKey == LocalizationKeyEnum.None ? ""
            : gift is { ApplyColorToSubtitle: true, SubtitleArg: not "" }
                ? $"{Text(gift.SubtitleKey)} <color={BrightYellow}>{Utilities.AsPlainText(gift.SubtitleArg)}</color>"
            : Text(gift.SubtitleKey, Utilities.AsPlainText(gift.SubtitleArg));
    }

    private void SetupRewards()
    {
        // For 50 coins, 0 hints and 1 fan, the first line shows the coins, the second the fan, and
        // the other three are hidden. The gift's own list stays as it is.
        var rewards = _RewardData!.Rewards.FindAll(static reward => reward.Amount != 0);
        for (var i = 0; i < _lines.Count; i++)
        {
            var (sign, text) = _lines[i];
            // RewardSign.Build hangs the sign below its line, so the parent is the whole line,
            // text included.
            sign.Node.Parent!.Active = i < rewards.Count;
            if (i >= rewards.Count)
                continue;
            sign.Show(rewards[i].Type);
            text.Text = Utilities.FormatLastWordWithColor(Describe(rewards[i].Type, rewards[i].Amount), MiscellaneousProvider.GetYellowColorHex());
        }
    }

    /// <summary>
    /// Hints, fans and bombs have one key for exactly 1 and another for every other amount. A
    /// background names the current category instead of its amount.
    /// </summary>
    private string Describe(RewardType type, int amount) => type switch
    {
        RewardType.BackgroundUnlock => $"+ {Text(LocalizationKeyEnum.BACKGROUND_NEW, Utilities.AsPlainText(_Store!.GetCurrentCategoryTitle()))}",
        RewardType.Coins => Text(LocalizationKeyEnum.COINS_X, amount),
        RewardType.Hint => Text(amount == 1 ? LocalizationKeyEnum.HINT01_X : LocalizationKeyEnum.HINT02_X, amount),
        RewardType.Fan => Text(amount == 1 ? LocalizationKeyEnum.FAN01_X : LocalizationKeyEnum.FAN02_X, amount),
        RewardType.Bomb => Text(amount == 1 ? LocalizationKeyEnum.BOMB01_X : LocalizationKeyEnum.BOMB02_X, amount),
        RewardType.Coins2X => Text(LocalizationKeyEnum.COINS_2X, amount),
        RewardType.Shuffle or RewardType.Shuffle_Distractor => $"+ {amount} {Text(LocalizationKeyEnum.SHUFFLE)}",
        RewardType.Tile => $"+ {amount} {Text(LocalizationKeyEnum.TILE)}",
        _ => $"+ {amount} {Text(LocalizationKeyEnum.LETTER)}",
    };

    private static string Text(LocalizationKeyEnum key, params ReadOnlySpan<object?> args) => LocalizationManager.Instance.GetTextValue(key, args);
}
