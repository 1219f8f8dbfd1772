/*
 * Runs the home screen from push to pop: it shows the map, fills in progress, points and coins,
 * and sends the player to a level, a mode or the settings. OnSetup adds the listeners; each push
 * then sets up the map, doors and texts, and each focus refreshes them, as another screen may have
 * changed what they show. Presses that lead to a level, a mode, the profile or the settings ask
 * CanExitScreen first. It reads _CanExitScreen, which the arrival code clears while a celebration
 * plays and sets again at its end.
 */
namespace Tallowmere;

/// <summary>Home: the path through the hollow, the next level to play, and doors to everything beside it.</summary>
public sealed partial class UIHomeMapScreen : UIScreen
{
    /// <summary>
    /// The bar comes to rest 1.6 seconds after LetProgressGrow starts it: 1.1 of waiting and 0.5 of
    /// movement.
    /// </summary>
    private const float GrowDelay = 1.1f;
    private const float GrowSeconds = 0.5f;

    /// <summary>The language when another screen came to the front.</summary>
    private string _GameLanguage = "";

    private static MapController Map => MapController.Instance;

    public override void OnPush(Data? data)
    {
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.HOME);
        AudioManager.PlayAllSoundscapes();
        // Comes before SetupMap, whose arrival can end in a tutorial step that needs to know its
        // button.
        LetTutorialPoint();
        SetupMap();
        SetupDoors();
        SetupStrings();
        // Comes last, as CanExitScreen refuses presses until the push has finished.
        PushFinished();
    }

    public override void OnPop()
    {
        AudioManager.StopAmbient(AmbientKeysEnum.Ambient_Radiance_Light);
        // Pays what the chapter still owes, even if the player leaves before the medal or its
        // coins have landed.
        LeaveArrival();
        _CoinBoosterOverlay.Cleanup();
        PopFinished();
    }

    /// <summary>
    /// Left empty on purpose of behaviour: a back press does nothing here, and home stays.
    /// </summary>
    public override void OnBackButton() { }

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        AudioManager.PlayMusic(MusicKeysEnum.Music_Home);
        AudioManager.PlayAmbient(AmbientKeysEnum.Ambient_Radiance_Light);
        _CoinBoosterOverlay.Show();
        Map.SetScrollInteractable(true);
        var isFromSettings = oldScreen == ScreenIDs.SETTINGS_SCREEN;
        // The map is rebuilt only when the settings brought another language. Otherwise it jumps
        // to the next level, but not when no screen came before, nor during an arrival or reward
        // animation, which the jump would disturb.
        if (isFromSettings && !_GameLanguage.Equals(ZozeVezari.GameStore.GetCurrentLanguage(), StringComparison.OrdinalIgnoreCase))
            RebuildMap();
        else if (oldScreen != null && _CanExitScreen && !Map.RunningRewardAnimations)
            Map.JumpToLevel(_Store!.GetNextCampaignLevel());
        SetupDoors();
        SetupStrings();
        // Must follow SetupStrings, which stops the bar's tween and sets the final value; the
        // other way round, the growth would be lost at once.
        if (Map.IsStepDue)
            LetProgressGrow();
        ShowUntoldRewards();
    }

    public override void OnFocusLost(ID? oldScreen)
    {
        base.OnFocusLost(oldScreen);
        Map.SetScrollInteractable(false);
        // Kept for the comparison in OnFocus, so it has to be read before the settings can change
        // the language.
        _GameLanguage = ZozeVezari.GameStore.GetCurrentLanguage();
    }

    public override IconButton GetStoreButton() => _CoinCounter;

    protected override void OnSetup()
    {
        _PlayButton.AddOnClickListener(OnPlayButton);
        _ProfileButton.AddOnClickListener(() => Open(CompoundTab.Profile, AnalyticsManager.HOME_BUTTONS.PROFILE));
        _SettingsButton.AddOnClickListener(OnSettingsButton);
        SetupDoorButtons();
    }

    protected override void OnPopFinished()
    {
        base.OnPopFinished();
        Map.HideBehindCover();
    }

    protected override void RegisterScreenEvents()
    {
        // The map itself isn't rebuilt here; OnFocus does that on the way back from the settings.
        RegisterEvent<GameStore, LanguageChangedEvent>(_ =>
        {
            // The player may not have come as far in another language.
            SetupDoors();
            SetupStrings();
        });
        RegisterEvent<GameStore, ResourceUpdateEvent>(change =>
        {
            if (change.Name == WALLET_TYPE.COINS)
                _CoinCounter.SetLiteral(_Store!.GetWalletAmount(WALLET_TYPE.COINS));
        });
        RegisterEvent<GameStore, DailyRewardChangeEvent>(_ => _DailyGiftButton.ShowDailyGift());
        RegisterEvent<GameStore, NewDayEvent>(_ => SetupDoors());
        // A loaded backup can replace all progress, so the map is rebuilt along with the doors and
        // texts.
        RegisterEvent<GameStore, BackupLoadedEvent>(_ =>
        {
            RebuildMap();
            SetupDoors();
            SetupStrings();
        });
        RegisterEvent<GameStore, WinMedalEvent>(OnWinMedal);
        _CoinBoosterOverlay.RegisterEvents();
        RegisterEvent<GameStore, OnBoardingStepClosedOnElementEvent>(OnTutorialPressed);
    }

    /// <summary>Whether a press may lead elsewhere. What is still on its way arrives at once then; only what it brings to explain comes first.</summary>
    private bool CanExitScreen()
    {
        if (!_PushFinished)
            return false;
        // Asking has an effect: it ends the running animations. Call this only for a real press,
        // not to find out whether a button should look enabled.
        if (Map.RunningRewardAnimations)
        {
            Map.SkipRewardAnimations();
            if (OnBoardingManager.Instance.IsShowingStep())
                return false;
        }
        // Read after the skip, since the end of an arrival sets it to true in EndArrival.
        return _CanExitScreen;
    }

    private void WritePoints() => _PointsText.Text = ((long)Vor.UserData.GetGamePoints()).Grouped();

    /// <summary>The bar grows by the level that was just won, with the path.</summary>
    private void LetProgressGrow()
    {
        // Leaves when no level of the part is done, as there is no step to show and done - 1 would
        // be negative.
        if (_Store!.GetCurrentSubChapterProgress(GameMode.SearchCampaign) is not (> 0 and var done, var total))
            return;
        // With 3 of 10 levels done, the bar is put back to 2/10 and then moves to 3/10.
        _CategoryFill.Value = (done - 1) / total;
        _CategoryFill.MoveTo(done / total, GrowSeconds).Delay(GrowDelay);
    }

    private void SetupStrings()
    {
        WritePoints();
        _CoinCounter.SetLiteral(_Store!.GetWalletAmount(WALLET_TYPE.COINS));
        _CategoryLabel.Text = _Store.GetCurrentSearchCampaignCategoryTitle();
        var (done, total) = _Store.GetCurrentSubChapterProgress(GameMode.SearchCampaign);
        _CategoryLabel.Node.Parent!.Active = total > 0;
        // A growth still under way would overwrite the value set next.
        App.Tweens.Stop(_CategoryFill);
        // The check keeps a part without levels from dividing by zero; its panel is hidden above.
        _CategoryFill.Value = total > 0 ? done / total : 0;
        _CategoryText.Text = $"{done}/{total}";
        _ProgressionBackground.Background = _Store.GetCurrentSubCategoryBackground();
        var isCompleted = _Store.IsCampaignCompleted();
        _PlayButton.SetInteractable(!isCompleted);
        if (isCompleted)
            _PlayButton.Initialize(LocalizationKeyEnum.MORE_SOON);
        else
            _PlayButton.Initialize(LocalizationKeyEnum.LEVEL_X, FontKeyEnum.None, $"{_Store.GetNextCampaignLevel()}");
        // The titles of the modes are localised too, so they are renewed with the other texts.
        SetupModes();
    }

    private void OnPlayButton()
    {
        // Once the campaign is completed there is no next level to start.
        if (!_Store!.IsCampaignCompleted())
            PlayLevel(_Store.GetNextCampaignLevel());
    }

    /// <summary>The next level, or one of the map that is played again.</summary>
    private void PlayLevel(int level)
    {
        if (!CanExitScreen())
            return;
        OnCloseButton();
        // Asked before the start event goes out, because starting a game could change the answer.
        // The click counts as continuing only if a game is in progress and something has been
        // found in it.
        var (isInProgress, found) = _Store!.IsGameInProgress();
        Dispatcher.Dispatch(new StartCampaignGameEvent(level, StartGameMode.Default));
        AnalyticsManager.LogHomeButtonClicked(isInProgress && found > 0 ? AnalyticsManager.HOME_BUTTONS.CONTINUE_GAME : AnalyticsManager.HOME_BUTTONS.NEW_GAME);
    }

    private void OnSettingsButton()
    {
        if (!CanExitScreen())
            return;
        // Home isn't closed here, unlike in PlayLevel; it gets its focus back when the settings
        // close, and OnFocus then compares the language.
        UIManager.Instance.QueuePush(ScreenIDs.SETTINGS_SCREEN, new Data((Constants.DataValue, _CoinCounter)));
        AnalyticsManager.LogHomeButtonClicked(AnalyticsManager.HOME_BUTTONS.SETTINGS);
        AnalyticsManager.LogSettingMenuEntered();
    }
}
