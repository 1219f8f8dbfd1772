namespace Tallowmere;

public sealed partial class ConfigData
{
    public string RemoteConfigID { get => _RemoteConfigID; set => _RemoteConfigID = value; }

    public bool MusicOn { get => _MusicOn; set => _MusicOn = value; }
    public bool SoundEffectsOn { get => _SoundEffectsOn; set => _SoundEffectsOn = value; }

    /// <summary>Wind, brook and birds.</summary>
    public bool AmbientSoundEffectsOn { get => _AmbientSoundEffectsOn; set => _AmbientSoundEffectsOn = value; }

    /// <summary>A picture lies behind the board.</summary>
    public bool BackgroundOn { get => _BackgroundOn; set => _BackgroundOn = value; }

    /// <summary>The picture follows the campaign.</summary>
    public bool DynamicBackgroundOn { get => _DynamicBackgroundOn; set => _DynamicBackgroundOn = value; }

    /// <summary>The picture that the player chose, empty for none.</summary>
    public string CustomBackgroundIDInUse { get => _CustomBackgroundIDInUse; set => _CustomBackgroundIDInUse = value; }

    public bool ScreenShakeOn { get => _ScreenShakeOn; set => _ScreenShakeOn = value; }

    /// <summary>The game may call the player back.</summary>
    public bool NotificationsOn { get => _NotificationsOn; set => _NotificationsOn = value; }
    public bool BatterySavingOn { get => _BatterySavingOn; set => _BatterySavingOn = value; }
    public bool FPSCounterOn { get => _FPSCounterOn; set => _FPSCounterOn = value; }
    public bool TestAds { get => _TestAds; set => _TestAds = value; }

    public Theme CurrentTheme { get => _CurrentTheme; set => _CurrentTheme = value; }

    /// <summary>The first theme was set; from now on it is the player's choice.</summary>
    public bool HasAppliedThemeDefaultRC { get => _HasAppliedThemeDefaultRC; set => _HasAppliedThemeDefaultRC = value; }

    /// <summary>Pictures of later chapters may be fetched.</summary>
    public bool Backgrounds_UseRemoteServer { get => _Backgrounds_UseRemoteServer; set => _Backgrounds_UseRemoteServer = value; }

    public bool Backgrounds_ShowedMessage_NoBackground
    {
        get => _Backgrounds_ShowedMessage_NoBackground;
        set => _Backgrounds_ShowedMessage_NoBackground = value;
    }

    public bool Backgrounds_ShowedMessage_NoInternet
    {
        get => _Backgrounds_ShowedMessage_NoInternet;
        set => _Backgrounds_ShowedMessage_NoInternet = value;
    }

    public RC_Backgrounds_WarningMessageWhenNoBackground Background_WarningMessage_NoBackground
    {
        get => _Background_WarningMessage_NoBackground;
        set => _Background_WarningMessage_NoBackground = value;
    }

    public RC_Backgrounds_WarningMessageWhenNoInternet Background_WarningMessage_NoInternet
    {
        get => _Background_WarningMessage_NoInternet;
        set => _Background_WarningMessage_NoInternet = value;
    }

    /// <summary>The language of words and texts.</summary>
    public string CurrentLanguage { get => _currentLanguage; set => _currentLanguage = value; }

    /// <summary>What the game server is told.</summary>
    public string SystemLanguage { get => _systemLanguage; set => _systemLanguage = value; }

    /// <summary>Languages in which found words are explained.</summary>
    public List<string> Dictionaries_LanguagesEnabled
    {
        get => _Dictionaries_LanguagesEnabled;
        set => _Dictionaries_LanguagesEnabled = value;
    }

    public List<string> Dictionaries_LanguagesDisabled
    {
        get => _Dictionaries_LanguagesDisabled;
        set => _Dictionaries_LanguagesDisabled = value;
    }

    public bool ShowAllCellAnimations { get => _ShowAllCellAnimations; set => _ShowAllCellAnimations = value; }

    /// <summary>A developer's switch: every hint, whatever the level.</summary>
    public bool ShowAllHints { get => _ShowAllHints; set => _ShowAllHints = value; }

    /// <summary>From when on each hint is offered.</summary>
    public Availability HintAvailability { get => _hintAvalilability; set => _hintAvalilability = value; }
    public Availability FanAvailability { get => _fanAvailability; set => _fanAvailability = value; }
    public Availability BombHintAvailability { get => _bombHintAvailability; set => _bombHintAvailability = value; }

    /// <summary>The prices that the buttons show.</summary>
    public int CoinCostPerHint { get => _coinCostPerHint; set => _coinCostPerHint = value; }
    public int CoinCostPerFanHint { get => _coinCostPerFanHint; set => _coinCostPerFanHint = value; }
    public int CoinCostPerBombHint { get => _coinCostPerBombHint; set => _coinCostPerBombHint = value; }
    public int CoinCostPerRotate { get => _CoinCostPerRotate; set => _CoinCostPerRotate = value; }

    /// <summary>The prices that are paid: the same ones, set together.</summary>
    public int HintBuyCost { get => _HintBuyCost; set => _HintBuyCost = value; }
    public int FanBuyCost { get => _FanBuyCost; set => _FanBuyCost = value; }
    public int BombBuyCost { get => _BombBuyCost; set => _BombBuyCost = value; }

    /// <summary>What a new wallet holds.</summary>
    public int HintInitialAmount { get => _HintInitialAmount; set => _HintInitialAmount = value; }
    public int FanInitialAmount { get => _FanInitialAmount; set => _FanInitialAmount = value; }
    public int BombInitialAmount { get => _BombInitialAmount; set => _BombInitialAmount = value; }

    /// <summary>Coins for all levels of the daily challenge.</summary>
    public int DailyChallengeReward { get => _dailyChallengeReward; set => _dailyChallengeReward = value; }

    public bool AppRater_DontShowAgain { get => _appRater_dontShowAgain; set => _appRater_dontShowAgain = value; }

    /// <summary>Games played when the rating was last asked for.</summary>
    public int AppRater_GamesWhenShown { get => _appRater_gamesWhenShown; set => _appRater_gamesWhenShown = value; }

    public bool Ads_Disabled { get => _ads_disabled; set => _ads_disabled = value; }

    /// <summary>An advertisement came between the last two levels.</summary>
    public bool Ads_JustShowedInterstitial { get => _ads_firstInterstitial; set => _ads_firstInterstitial = value; }
    public Availability Ads_Availability_Rewarded { get => _ads_availability_rewarded; set => _ads_availability_rewarded = value; }

    /// <summary>Coins for a watched advertisement: each launch starts at the first amount.</summary>
    public ProgressiveValue<int> RewardAdGame_Coins { get => _rewardAdGame_Coins; set => _rewardAdGame_Coins = value; }
    public ProgressiveValue<int> RewardAdStore_Coins { get => _rewardAdStore_Coins; set => _rewardAdStore_Coins = value; }

    public ProgressiveValue<int> RewardLevelCompleteAd_Coins
    {
        get => _rewardLevelCompleteAd_Coins;
        set => _rewardLevelCompleteAd_Coins = value;
    }

    public ProgressiveValue<int> RewardedNotEnoughCoins_Coins
    {
        get => _rewardedNotEnoughCoins_Coins;
        set => _rewardedNotEnoughCoins_Coins = value;
    }

    /// <summary>The player was asked whether notifications are welcome.</summary>
    public bool Push_Shown { get => _push_shown; set => _push_shown = value; }
    public bool IDFA_ShouldShowOnStartup { get => _IDFA_ShouldShowOnStartup; set => _IDFA_ShouldShowOnStartup = value; }
    public bool IDFA_ShouldShowPopupFirst { get => _IDFA_ShouldShowPopupFirst; set => _IDFA_ShouldShowPopupFirst = value; }
    public bool LoggedNewGameModeActive { get => _LoggedNewGameModeActive; set => _LoggedNewGameModeActive = value; }
}
