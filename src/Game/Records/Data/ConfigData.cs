namespace Tallowmere;

/// <summary>
/// The player's settings, and the prices, gates and amounts of play as the remote settings last gave them. A change is kept
/// at the next save of the records, which whoever makes the change asks for.
/// </summary>
public sealed partial class ConfigData : PersistentDataHelper<ConfigData>
{
    private string _RemoteConfigID = "";
    private bool _MusicOn = true;
    private bool _SoundEffectsOn = true;
    private bool _AmbientSoundEffectsOn = true;
    private bool _BackgroundOn = true;
    private bool _DynamicBackgroundOn = true;
    private string _CustomBackgroundIDInUse = "";
    private bool _ScreenShakeOn;
    private bool _NotificationsOn = true;
    private bool _BatterySavingOn;
    private bool _FPSCounterOn;
    private bool _TestAds = true;
    private Theme _CurrentTheme;
    private bool _HasAppliedThemeDefaultRC;
    private bool _Backgrounds_UseRemoteServer = true;
    private bool _Backgrounds_ShowedMessage_NoBackground;
    private bool _Backgrounds_ShowedMessage_NoInternet;
    private RC_Backgrounds_WarningMessageWhenNoBackground _Background_WarningMessage_NoBackground = new();
    private RC_Backgrounds_WarningMessageWhenNoInternet _Background_WarningMessage_NoInternet = new();
    private string _currentLanguage = "en";
    private string _systemLanguage = "en";
    private List<string> _Dictionaries_LanguagesEnabled = ["en", "es", "pt", "fr"];
    private List<string> _Dictionaries_LanguagesDisabled = [];
    private bool _ShowAllCellAnimations = true;
    private bool _ShowAllHints;
    private Availability _hintAvalilability = new() { session = 1, levels = 2 };
    private Availability _fanAvailability = new() { session = 1, levels = 12 };
    private Availability _bombHintAvailability = new() { session = 1, levels = 24 };
    private int _coinCostPerHint = 10;
    private int _coinCostPerFanHint = 25;
    private int _coinCostPerBombHint = 50;
    private int _CoinCostPerRotate;
    private int _HintBuyCost = 100;
    private int _FanBuyCost = 100;
    private int _BombBuyCost = 100;
    private int _HintInitialAmount = 1;
    private int _FanInitialAmount = 1;
    private int _BombInitialAmount = 1;
    private int _dailyChallengeReward = 100;
    private bool _appRater_dontShowAgain;
    private int _appRater_gamesWhenShown;
    private bool _ads_disabled;
    private bool _ads_firstInterstitial;
    private Availability _ads_availability_rewarded = new() { levels = 4 };
    private ProgressiveValue<int> _rewardAdGame_Coins = new(100);
    private ProgressiveValue<int> _rewardAdStore_Coins = new(100);
    private ProgressiveValue<int> _rewardLevelCompleteAd_Coins = new(100);
    private ProgressiveValue<int> _rewardedNotEnoughCoins_Coins = new(100);
    private bool _push_shown;
    private bool _IDFA_ShouldShowOnStartup = true;
    private bool _IDFA_ShouldShowPopupFirst;
    private bool _LoggedNewGameModeActive;

    /// <summary>The language that is played in; English while no settings are loaded.</summary>
    public static string LanguageOfPlay =>
        Vor.Initialized && Vor.ConfigData.CurrentLanguage is { Length: > 0 } language ? language : Constants.DefaultLanguageCode;

    /// <summary>Coins for watched advertisements start at their first amount in every launch.</summary>
    public void Initialize()
    {
        _rewardAdGame_Coins.ResetCounter();
        _rewardAdStore_Coins.ResetCounter();
        _rewardLevelCompleteAd_Coins.ResetCounter();
        _rewardedNotEnoughCoins_Coins.ResetCounter();
    }

    /// <summary>The settings live among the records, so all of them are saved.</summary>
    public override void Save(bool debugMode) => Vor.Save();
}
