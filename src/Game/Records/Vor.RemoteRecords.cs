namespace ZuzoroRividaDuv;

// What can be tuned from outside. A record has the name of its key, and under that key its default stands in
// content/config/remote.json.
public sealed partial class Vor
{
    public static RC_IDFA IDFA => Value<RC_IDFA>();
    public static string ABTest => Value<string>();
    public static RC_Ads ads => Value<RC_Ads>();
    public static RC_AdsInterstitialsMap ads_interstitials_map => Value<RC_AdsInterstitialsMap>();
    public static AdKvpConfig AdKvpConfig => Value<AdKvpConfig>();
    public static AdMobMediatorConfig AdMobMediatorConfig => Value<AdMobMediatorConfig>();
    public static CloudXMediatorConfig CloudXMediatorConfig => Value<CloudXMediatorConfig>();
    public static RC_AdsMediations ads_mediation => Value<RC_AdsMediations>();
    public static RC_AdsMediations ads_mediations => Value<RC_AdsMediations>();
    public static AdTimingConfig AdTimingConfig => Value<AdTimingConfig>();
    public static RC_AppHarbr app_harbr => Value<RC_AppHarbr>();
    public static RC_AppRater app_rater => Value<RC_AppRater>();
    public static RC_Backgrounds backgrounds => Value<RC_Backgrounds>();
    public static RC_BlocksMode blocks_mode => Value<RC_BlocksMode>();
    public static RC_CampaignMode campaign_mode => Value<RC_CampaignMode>();
    public static RC_CmpConsent cmp_consent => Value<RC_CmpConsent>();
    public static RC_CompetitiveMode competitive_mode => Value<RC_CompetitiveMode>();
    public static RC_DailyChallengeV2 daily_challenge_v2 => Value<RC_DailyChallengeV2>();
    public static RC_DailyChallengeQuotes daily_challenge_quotes => Value<RC_DailyChallengeQuotes>();
    public static RC_DailyRewardV2 daily_reward_v2 => Value<RC_DailyRewardV2>();
    public static RC_Dictionary dictionary => Value<RC_Dictionary>();
    public static RC_ExtraModes extra_modes => Value<RC_ExtraModes>();
    public static RC_ExtraWords extra_words => Value<RC_ExtraWords>();
    public static RC_GameSetupV2 game_setup_v2 => Value<RC_GameSetupV2>();
    public static RC_Hints hints => Value<RC_Hints>();
    public static RC_HintsBlocks hints_blocks => Value<RC_HintsBlocks>();
    public static RC_InitLanguage init_language => Value<RC_InitLanguage>();
    public static RC_LocalPush local_push => Value<RC_LocalPush>();
    public static RC_Login login => Value<RC_Login>();
    public static LTVReportConfig LTVReportConfig => Value<LTVReportConfig>();
    public static RC_MessageSettings message_settings => Value<RC_MessageSettings>();
    public static RC_MotivationalStrings motivational_strings => Value<RC_MotivationalStrings>();
    public static RC_NewModes new_modes => Value<RC_NewModes>();
    public static RC_NewModesActiveMode new_modes_active_mode => Value<RC_NewModesActiveMode>();
    public static RC_NewModesHints new_modes_hints => Value<RC_NewModesHints>();
    public static RC_NewModesMap new_modes_map => Value<RC_NewModesMap>();
    public static RC_OfflineAds offline_ads => Value<RC_OfflineAds>();
    public static RC_OnBoarding on_boarding => Value<RC_OnBoarding>();
    public static RC_RewardRewardedAds reward_rewarded_ads => Value<RC_RewardRewardedAds>();
    public static RC_RewardedAds rewarded_ads => Value<RC_RewardedAds>();
    public static RC_Themes themes => Value<RC_Themes>();
    public static RC_SearchHiddenCharacters search_hidden_characters => Value<RC_SearchHiddenCharacters>();
    public static RC_DynamicDifficulty dynamic_difficulty => Value<RC_DynamicDifficulty>();
    public static RC_BrainPointsLogic brain_points => Value<RC_BrainPointsLogic>();
    public static RC_DailyMissions daily_missions => Value<RC_DailyMissions>();
    public static RC_ExtraModesOnBoarding RC_ExtraModesOnBoarding => Value<RC_ExtraModesOnBoarding>();
    public static RC_SearchAvatarWords RC_SearchAvatarWords => Value<RC_SearchAvatarWords>();

    private void AddRemoteRecords()
    {
        Setting<RC_IDFAAppRecord>(nameof(IDFA));
        Setting<StringAppRecord>(nameof(ABTest));
        Setting<RC_AdsAppRecord>(nameof(ads));
        Setting<RC_AdsInterstitialsMapAppRecord>(nameof(ads_interstitials_map));
        Setting<AdKvpConfigAppRecord>(nameof(AdKvpConfig));
        Setting<AdMobMediatorConfigAppRecord>(nameof(AdMobMediatorConfig));
        Setting<CloudXMediatorConfigAppRecord>(nameof(CloudXMediatorConfig));
        Setting<RC_AdsMediationsAppRecord>(nameof(ads_mediation));
        Setting<RC_AdsMediationsAppRecord>(nameof(ads_mediations));
        Setting<AdTimingConfigAppRecord>(nameof(AdTimingConfig));
        Setting<RC_AppHarbrAppRecord>(nameof(app_harbr));
        Setting<RC_AppRaterAppRecord>(nameof(app_rater));
        Setting<RC_BackgroundsAppRecord>(nameof(backgrounds));
        Setting<RC_BlocksModeAppRecord>(nameof(blocks_mode));
        Setting<RC_CampaignModeAppRecord>(nameof(campaign_mode));
        Setting<RC_CmpConsentAppRecord>(nameof(cmp_consent));
        Setting<RC_CompetitiveModeAppRecord>(nameof(competitive_mode));
        Setting<RC_DailyChallengeV2AppRecord>(nameof(daily_challenge_v2));
        Setting<RC_DailyChallengeQuotesAppRecord>(nameof(daily_challenge_quotes));
        Setting<RC_DailyRewardV2AppRecord>(nameof(daily_reward_v2));
        Setting<RC_DictionaryAppRecord>(nameof(dictionary));
        Setting<RC_ExtraModesAppRecord>(nameof(extra_modes));
        Setting<RC_ExtraWordsAppRecord>(nameof(extra_words));
        Setting<RC_GameSetupV2AppRecord>(nameof(game_setup_v2));
        Setting<RC_HintsAppRecord>(nameof(hints));
        Setting<RC_HintsBlocksAppRecord>(nameof(hints_blocks));
        Setting<RC_InitLanguageAppRecord>(nameof(init_language));
        Setting<RC_LocalPushAppRecord>(nameof(local_push));
        Setting<RC_LoginAppRecord>(nameof(login));
        Setting<LTVReportConfigAppRecord>(nameof(LTVReportConfig));
        Setting<RC_MessageSettingsAppRecord>(nameof(message_settings));
        Setting<RC_MotivationalStringsAppRecord>(nameof(motivational_strings));
        Setting<RC_NewModesAppRecord>(nameof(new_modes));
        Setting<RC_NewModesActiveModeAppRecord>(nameof(new_modes_active_mode));
        Setting<RC_NewModesHintsAppRecord>(nameof(new_modes_hints));
        Setting<RC_NewModesMapAppRecord>(nameof(new_modes_map));
        Setting<RC_OfflineAdsAppRecord>(nameof(offline_ads));
        Setting<RC_OnBoardingAppRecord>(nameof(on_boarding));
        Setting<RC_RewardRewardedAdsAppRecord>(nameof(reward_rewarded_ads));
        Setting<RC_RewardedAdsAppRecord>(nameof(rewarded_ads));
        Setting<RC_ThemesAppRecord>(nameof(themes));
        Setting<RC_SearchHiddenCharactersAppRecord>(nameof(search_hidden_characters));
        Setting<RC_DynamicDifficultyAppRecord>(nameof(dynamic_difficulty));
        Setting<RC_BrainPointsLogicAppRecord>(nameof(brain_points));
        Setting<RC_DailyMissionsAppRecord>(nameof(daily_missions));
        Setting<RC_ExtraModesOnBoardingAppRecord>(nameof(RC_ExtraModesOnBoarding));
        Setting<RC_SearchAvatarWordsAppRecord>(nameof(RC_SearchAvatarWords));
    }

    private void Setting<TRecord>(string key) where TRecord : BaseRecord, new() =>
        _RemoteRecords.Add(new TRecord { RecordName = key, RemoteName = key });
}
