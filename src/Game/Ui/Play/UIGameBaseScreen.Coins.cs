using System.Numerics;

namespace Tallowmere;

// The player's coins, and coins for watching something.
public abstract partial class UIGameBaseScreen
{
    private const float AdButtonSeconds = 0.2f;
    private const float CoinFlightDelay = 0.25f;

    /// <summary>So long a light is on its way.</summary>
    protected const float LightSeconds = 0.5f;

    /// <summary>What the counter shows, or is on its way to.</summary>
    private int _shownCoins;

    /// <summary>For whatever else depends on the wallet, such as the prices of hints.</summary>
    protected virtual void OnResourceUpdateGameMode(ResourceUpdateEvent change) { }

    /// <summary>Lets coins fly to the counter, which climbs when they are in the wallet: then it knows what they really are.</summary>
    protected void EarnCoins(Vector2 from, int coins, float delay = 0, bool isExtra = false)
    {
        var (held, owed) = (_Store!.GetWalletAmount(WALLET_TYPE.COINS), _Store.Owe(OwedFor.Flight, 0, RewardType.Coins, coins));
        Vor.Save();
        CoinAnimationControllerV2.Instance.AnimateCoins(
            from, _CoinCounter.Node.WorldPosition, null, held, held + coins, () => _Store.PayOwed(owed), delay, isExtra);
    }

    /// <summary>A light flies from the word to where it is looked up, and coins for it into the purse.</summary>
    protected void RewardExtraWord(Vector2 cell, bool isPaid = true)
    {
        var coins = Vor.extra_words.prize_coins;
        if (!_DictionaryButton.Node.ActiveInTree)
        {
            if (isPaid)
                EarnCoins(cell, coins, isExtra: true);
            return;
        }
        var target = _DictionaryButton.Node.WorldPosition;
        AudioManager.PlaySFX(SFXKeysEnum.Word_Laser);
        SendLight(cell, target);
        After(LightSeconds, UpdateDictionaryButton);
        if (isPaid)
            EarnCoins(target, coins, LightSeconds, isExtra: true);
    }

    /// <summary>Lets a light fly from one place of the world to another.</summary>
    protected static void SendLight(Vector2 from, Vector2 to)
    {
        if (MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.CorrectEffect, UIManager.Instance.Canvas) is not { } light)
            return;
        light.WorldPosition = from;
        light.MoveBy(Utilities.ConvertWorldToLocalPosition(light, to), LightSeconds).Ease(Eases.Linear);
    }

    /// <summary>A word of a finished level leaves a light, which flies on the screen after it.</summary>
    protected void LeaveLight(Vector2 place)
    {
        if (FinishLights.Leave(place, MiscellaneousProvider.Instance.GetRandomColorProfile().Static) is { } light)
            _Store!.AddElementToFinishParticle(light);
    }

    protected void UpdateDictionaryButton()
    {
        _DictionaryButton.Node.Active = CanOpen(ScreenIDs.DICTIONARY_SCREEN) && _Store!.IsDictionaryAvailable();
        _DictionaryButton.SetInteractable(_Store!.GetFoundWords(false).Count > 0);
    }

    /// <summary>Offers coins for a video, as long as there is one.</summary>
    protected void UpdateAdButton()
    {
        var isOffered = _Store!.ShouldShowRewardedAdButton();
        if (isOffered)
        {
            _AdButton.UpdateValues(_Store!.ConfigData.RewardAdGame_Coins.GetValue(), 0, showStack: false, plusSign: true);
            AnalyticsManager.LogButtonStatus(AnalyticsManager.BUTTON.GAME_REWARD, AnalyticsManager.BUTTON_MODE.SHOW);
        }
        ShowAdButton(isOffered);
    }

    /// <summary>Shows how many of a hint the player has, else its price, or the level that opens it.</summary>
    protected void UpdateHint(CommandButton button, bool isOpen, int opensAt, int price, WALLET_TYPE item)
    {
        if (!isOpen)
        {
            button.LockButton(LocalizationKeyEnum.LEVEL_X_SHORT, $"{opensAt}");
            return;
        }
        button.UnlockButton();
        var held = _Store!.GetWalletAmount(item);
        button.UpdateValues(price, held, showStack: held > 0);
    }

    private void ShowAdButton(bool isShown)
    {
        if (isShown)
        {
            SetActive(true);
            _AdButton.PlayIntroAnimation();
        }
        else if (_AdButton.Node.Active)
        {
            _AdButton.PlayOutroAnimation();
            After(AdButtonSeconds, () => SetActive(_AdButton.IsVisible));
        }

        // The others make room, and close up when it has gone.
        void SetActive(bool isActive)
        {
            _AdButton.Node.Active = isActive;
            ArrangeCommands(_BottomUIButtons.Node.Get<Grid>()!.Columns == 1);
        }
    }

    private void ShowCoins()
    {
        _shownCoins = _Store!.GetWalletAmount(WALLET_TYPE.COINS);
        _CoinCounter.SetLiteral(_shownCoins);
        _DoubleCoinsBadge.Active = CoinBoosterStore.HasInstance && CoinBoosterStore.Instance.IsActive;
    }

    private void OnResourceUpdate(ResourceUpdateEvent change)
    {
        if (change.Name == WALLET_TYPE.COINS)
        {
            _CoinCounter.SetLiteralAnimated(_shownCoins, change.Amount);
            _CoinCounter.Node.Pulse(1.06f);
            if (change.Amount < _shownCoins)
                _SpendCoinsParticle.Play();
            _shownCoins = change.Amount;
        }
        OnResourceUpdateGameMode(change);
    }

    private void OnAdButtonClicked()
    {
        if (!CanExitScreen())
            return;
        Dispatcher.Dispatch(new GamePauseEvent());
        AnalyticsManager.LogButtonStatus(AnalyticsManager.BUTTON.GAME_REWARD, AnalyticsManager.BUTTON_MODE.CLICKED);
        var isPaid = false;
        Dispatcher.Dispatch(new RequestRewardedEvent(Constants.OriginGame, Pay, Pay, Refuse, Refuse));

        void Pay()
        {
            if (isPaid)
                return;
            isPaid = true;
            Dispatcher.Dispatch(new GameResumeEvent());
            AnalyticsManager.LogShowRewarded(AnalyticsManager.REWARD_ORIGIN.GAME_HELP);
            var reward = _Store!.ConfigData.RewardAdGame_Coins;
            EarnCoins(_AdButton.Node.WorldPosition, reward.GetValue(), CoinFlightDelay);
            reward.IncrementCounter();
            ShowAdButton(false);
            _Store.ShowedRewardedAds();
        }

        void Refuse()
        {
            Dispatcher.Dispatch(new GameResumeEvent());
            ShowAdButton(false);
            if (_Store!.HasInternet())
                _Store.StartRewardedTask();
        }
    }
}
