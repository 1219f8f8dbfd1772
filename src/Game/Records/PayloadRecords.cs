/*
 * Ties each payload type to a record by closing JsonAppRecord<T> over it. The classes add no
 * members, so reading, writing and resetting come from the base, and the starting values of a new
 * payload from its own field initializers. Each class is named after its payload with AppRecord
 * added. A record carries one payload as one text, so OwlData can take a single unreadable one
 * from the backup while the others keep their current values.
 */
namespace ZuzoroRividaDuv;

// One class of record for each kind of value that is stored as a whole.

public sealed class AdRequestDataAppRecord : JsonAppRecord<AdRequestData>;

public sealed class UserDataAppRecord : JsonAppRecord<UserData>;

public sealed class AdKvpDataAppRecord : JsonAppRecord<AdKvpData>;

public sealed class AdsDataAppRecord : JsonAppRecord<AdsData>;

public sealed class ConfigDataAppRecord : JsonAppRecord<ConfigData>;

public sealed class DynamicDifficultyDataAppRecord : JsonAppRecord<DynamicDifficultyData>;

public sealed class BrainDataAppRecord : JsonAppRecord<BrainData>;

public sealed class DailyMissionsDataAppRecord : JsonAppRecord<DailyMissionsData>;

public sealed class DailyPhraseProgressDataAppRecord : JsonAppRecord<DailyPhraseProgressData>;

public sealed class AvatarDataAppRecord : JsonAppRecord<AvatarData>;

public sealed class CrossSellingDataAppRecord : JsonAppRecord<CrossSellingData>;

/// <summary>
/// RC_IDFA is declared in the namespace Tallowmere.ZozeVezari and no using stands above, so the
/// name resolves through a global using.
/// </summary>
public sealed class RC_IDFAAppRecord : JsonAppRecord<RC_IDFA>;

public sealed class RC_AdsAppRecord : JsonAppRecord<RC_Ads>;

/// <summary>
/// Kept apart from RC_Ads, so a text that can't be read here leaves the pace set there untouched.
/// </summary>
public sealed class RC_AdsInterstitialsMapAppRecord : JsonAppRecord<RC_AdsInterstitialsMap>;

public sealed class AdKvpConfigAppRecord : JsonAppRecord<AdKvpConfig>;

public sealed class AdMobMediatorConfigAppRecord : JsonAppRecord<AdMobMediatorConfig>;

public sealed class CloudXMediatorConfigAppRecord : JsonAppRecord<CloudXMediatorConfig>;

/// <summary>
/// All three partners start switched off in a new payload, because their is_available fields have
/// no initializer.
/// </summary>
public sealed class RC_AdsMediationsAppRecord : JsonAppRecord<RC_AdsMediations>;

public sealed class AdTimingConfigAppRecord : JsonAppRecord<AdTimingConfig>;

public sealed class RC_AppHarbrAppRecord : JsonAppRecord<RC_AppHarbr>;

public sealed class RC_AppRaterAppRecord : JsonAppRecord<RC_AppRater>;

public sealed class RC_BackgroundsAppRecord : JsonAppRecord<RC_Backgrounds>;

public sealed class RC_BlocksModeAppRecord : JsonAppRecord<RC_BlocksMode>;

public sealed class RC_CampaignModeAppRecord : JsonAppRecord<RC_CampaignMode>;

public sealed class RC_CmpConsentAppRecord : JsonAppRecord<RC_CmpConsent>;

public sealed class RC_CompetitiveModeAppRecord : JsonAppRecord<RC_CompetitiveMode>;

/// <summary>
/// Takes the form with a list of prizes; RC_DailyChallenge, with its single reward, has no record
/// among these classes.
/// </summary>
public sealed class RC_DailyChallengeV2AppRecord : JsonAppRecord<RC_DailyChallengeV2>;

public sealed class RC_DailyChallengeQuotesAppRecord : JsonAppRecord<RC_DailyChallengeQuotes>;

public sealed class RC_DailyRewardV2AppRecord : JsonAppRecord<RC_DailyRewardV2>;

public sealed class RC_DictionaryAppRecord : JsonAppRecord<RC_Dictionary>;

public sealed class RC_ExtraModesAppRecord : JsonAppRecord<RC_ExtraModes>;

public sealed class RC_ExtraWordsAppRecord : JsonAppRecord<RC_ExtraWords>;

public sealed class RC_GameSetupV2AppRecord : JsonAppRecord<RC_GameSetupV2>;

public sealed class RC_HintsAppRecord : JsonAppRecord<RC_Hints>;

public sealed class RC_HintsBlocksAppRecord : JsonAppRecord<RC_HintsBlocks>;

public sealed class RC_InitLanguageAppRecord : JsonAppRecord<RC_InitLanguage>;

public sealed class RC_LocalPushAppRecord : JsonAppRecord<RC_LocalPush>;

public sealed class RC_LoginAppRecord : JsonAppRecord<RC_Login>;

public sealed class LTVReportConfigAppRecord : JsonAppRecord<LTVReportConfig>;

public sealed class RC_MessageSettingsAppRecord : JsonAppRecord<RC_MessageSettings>;

public sealed class RC_MotivationalStringsAppRecord : JsonAppRecord<RC_MotivationalStrings>;

public sealed class RC_NewModesAppRecord : JsonAppRecord<RC_NewModes>;

public sealed class RC_NewModesActiveModeAppRecord : JsonAppRecord<RC_NewModesActiveMode>;

public sealed class RC_NewModesHintsAppRecord : JsonAppRecord<RC_NewModesHints>;

public sealed class RC_NewModesMapAppRecord : JsonAppRecord<RC_NewModesMap>;

public sealed class RC_OfflineAdsAppRecord : JsonAppRecord<RC_OfflineAds>;

public sealed class RC_OnBoardingAppRecord : JsonAppRecord<RC_OnBoarding>;

public sealed class RC_RewardRewardedAdsAppRecord : JsonAppRecord<RC_RewardRewardedAds>;

public sealed class RC_RewardedAdsAppRecord : JsonAppRecord<RC_RewardedAds>;

/// <summary>
/// The default theme is stored as a bare number, so renumbering Theme would change what saved texts
/// mean.
/// </summary>
public sealed class RC_ThemesAppRecord : JsonAppRecord<RC_Themes>;

public sealed class RC_SearchHiddenCharactersAppRecord : JsonAppRecord<RC_SearchHiddenCharacters>;

/// <summary>
/// A new payload is switched on with a threshold of 5 seconds, but its list of tiers is empty until
/// a text fills it.
/// </summary>
public sealed class RC_DynamicDifficultyAppRecord : JsonAppRecord<RC_DynamicDifficulty>;

public sealed class RC_BrainPointsLogicAppRecord : JsonAppRecord<RC_BrainPointsLogic>;

/// <summary>
/// A new payload is switched on with three missions, and both its rewards start at 10 coins, since
/// they share one class and its initializer.
/// </summary>
public sealed class RC_DailyMissionsAppRecord : JsonAppRecord<RC_DailyMissions>;

public sealed class RC_ExtraModesOnBoardingAppRecord : JsonAppRecord<RC_ExtraModesOnBoarding>;

public sealed class RC_SearchAvatarWordsAppRecord : JsonAppRecord<RC_SearchAvatarWords>;
