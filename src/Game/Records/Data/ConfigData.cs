using System.Text.Json.Serialization;

namespace Tallowmere;

/// <summary>
/// The player's settings, and the prices, gates and amounts of play as the remote settings last gave them. A change is kept
/// at the next save of the records, which whoever makes the change asks for.
/// </summary>
public sealed class ConfigData : PersistentDataHelper<ConfigData>
{
    public string RemoteConfigID { get; set; } = "";

    public bool MusicOn { get; set; } = true;
    public bool SoundEffectsOn { get; set; } = true;

    /// <summary>Wind, brook and birds.</summary>
    public bool AmbientSoundEffectsOn { get; set; } = true;

    /// <summary>A picture lies behind the board.</summary>
    public bool BackgroundOn { get; set; } = true;

    /// <summary>The picture follows the campaign.</summary>
    public bool DynamicBackgroundOn { get; set; } = true;

    /// <summary>The picture that the player chose, empty for none.</summary>
    public string CustomBackgroundIDInUse { get; set; } = "";

    public bool ScreenShakeOn { get; set; }

    /// <summary>The game may call the player back.</summary>
    public bool NotificationsOn { get; set; } = true;
    public bool BatterySavingOn { get; set; }
    public bool FPSCounterOn { get; set; }
    public bool TestAds { get; set; } = true;

    public Theme CurrentTheme { get; set; }

    /// <summary>The first theme was set; from now on it is the player's choice.</summary>
    public bool HasAppliedThemeDefaultRC { get; set; }

    /// <summary>Pictures of later chapters may be fetched.</summary>
    public bool Backgrounds_UseRemoteServer { get; set; } = true;

    public bool Backgrounds_ShowedMessage_NoBackground { get; set; }

    public bool Backgrounds_ShowedMessage_NoInternet { get; set; }

    public RC_Backgrounds_WarningMessageWhenNoBackground Background_WarningMessage_NoBackground { get; set; } = new();

    public RC_Backgrounds_WarningMessageWhenNoInternet Background_WarningMessage_NoInternet { get; set; } = new();

    /// <summary>The language of words and texts.</summary>
    [JsonPropertyName("_currentLanguage")] public string CurrentLanguage { get; set; } = "en";

    /// <summary>While the player looks at other languages, the one that was confirmed last; else empty. The next start speaks it.</summary>
    public string LanguageBeforeLook { get; set; } = "";

    /// <summary>What the game server is told.</summary>
    [JsonPropertyName("_systemLanguage")] public string SystemLanguage { get; set; } = "en";

    /// <summary>Languages in which found words are explained.</summary>
    public List<string> Dictionaries_LanguagesEnabled { get; set; } = ["en", "es", "pt", "fr"];

    public List<string> Dictionaries_LanguagesDisabled { get; set; } = [];

    public bool ShowAllCellAnimations { get; set; } = true;

    /// <summary>A developer's switch: every hint, whatever the level.</summary>
    public bool ShowAllHints { get; set; }

    /// <summary>From when on each hint is offered.</summary>
    [JsonPropertyName("_hintAvalilability")] public Availability HintAvailability { get; set; } = new() { session = 1, levels = 2 };
    [JsonPropertyName("_fanAvailability")] public Availability FanAvailability { get; set; } = new() { session = 1, levels = 12 };
    [JsonPropertyName("_bombHintAvailability")] public Availability BombHintAvailability { get; set; } = new() { session = 1, levels = 24 };

    /// <summary>The prices that the buttons show, and that players pay.</summary>
    [JsonPropertyName("_coinCostPerHint")] public int CoinCostPerHint { get; set; } = 10;
    [JsonPropertyName("_coinCostPerFanHint")] public int CoinCostPerFanHint { get; set; } = 25;
    [JsonPropertyName("_coinCostPerBombHint")] public int CoinCostPerBombHint { get; set; } = 50;
    public int CoinCostPerRotate { get; set; }

    /// <summary>The same prices under an older name. Nobody pays these.</summary>
    public int HintBuyCost { get; set; } = 100;
    public int FanBuyCost { get; set; } = 100;
    public int BombBuyCost { get; set; } = 100;

    /// <summary>What a new wallet holds.</summary>
    public int HintInitialAmount { get; set; } = 1;
    public int FanInitialAmount { get; set; } = 1;
    public int BombInitialAmount { get; set; } = 1;

    /// <summary>Coins for all levels of the daily challenge.</summary>
    [JsonPropertyName("_dailyChallengeReward")] public int DailyChallengeReward { get; set; } = 100;

    [JsonPropertyName("_appRater_dontShowAgain")] public bool AppRater_DontShowAgain { get; set; }

    /// <summary>Games played when the rating was last asked for.</summary>
    [JsonPropertyName("_appRater_gamesWhenShown")] public int AppRater_GamesWhenShown { get; set; }

    [JsonPropertyName("_ads_disabled")] public bool Ads_Disabled { get; set; }

    /// <summary>An advertisement came between the last two levels.</summary>
    [JsonPropertyName("_ads_firstInterstitial")] public bool Ads_JustShowedInterstitial { get; set; }
    [JsonPropertyName("_ads_availability_rewarded")] public Availability Ads_Availability_Rewarded { get; set; } = new() { levels = 4 };

    /// <summary>Coins for a watched advertisement: each launch starts at the first amount.</summary>
    [JsonPropertyName("_rewardAdGame_Coins")] public ProgressiveValue<int> RewardAdGame_Coins { get; set; } = new(100);
    [JsonPropertyName("_rewardAdStore_Coins")] public ProgressiveValue<int> RewardAdStore_Coins { get; set; } = new(100);

    [JsonPropertyName("_rewardLevelCompleteAd_Coins")] public ProgressiveValue<int> RewardLevelCompleteAd_Coins { get; set; } = new(100);

    [JsonPropertyName("_rewardedNotEnoughCoins_Coins")] public ProgressiveValue<int> RewardedNotEnoughCoins_Coins { get; set; } = new(100);

    /// <summary>The player was asked whether notifications are welcome.</summary>
    [JsonPropertyName("_push_shown")] public bool Push_Shown { get; set; }
    public bool IDFA_ShouldShowOnStartup { get; set; } = true;
    public bool IDFA_ShouldShowPopupFirst { get; set; }
    public bool LoggedNewGameModeActive { get; set; }

    /// <summary>The language that is played in; English while no settings are loaded.</summary>
    public static string LanguageOfPlay =>
        Vor.Initialized && Vor.ConfigData.CurrentLanguage is { Length: > 0 } language ? language : Constants.DefaultLanguageCode;

    /// <summary>Coins for watched advertisements start at their first amount in every launch, and a language that was only looked at is forgotten.</summary>
    public void Initialize()
    {
        if (LanguageBeforeLook.Length > 0)
            (CurrentLanguage, LanguageBeforeLook) = (LanguageBeforeLook, "");
        RewardAdGame_Coins.ResetCounter();
        RewardAdStore_Coins.ResetCounter();
        RewardLevelCompleteAd_Coins.ResetCounter();
        RewardedNotEnoughCoins_Coins.ResetCounter();
    }

    /// <summary>The settings live among the records, so all of them are saved.</summary>
    public override void Save(bool debugMode) => Vor.Save();
}
