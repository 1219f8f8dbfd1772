/*
 * Carries settings from Vor to where play reads them: ConfigData, BlocksConfigData, the gates of
 * the modes and the push manager. OnRemoteConfigUpdated runs the steps in a row and saves after
 * the last. Prices, video rewards, backgrounds and languages are written over at each run. The
 * first look is applied only once, and the opening level of a mode passes through the player's own
 * record.
 */
namespace Tallowmere.ZozeVezari;

// Settings from outside that play reads among the player's own. They are copied at the start and after every refresh.
public sealed partial class GameStore
{
    /// <summary>Prices, first amounts and gates of the blocks hints.</summary>
    public BlocksConfigData BlocksConfigData { get; private set; } = new();

    private void OnRemoteConfigUpdated()
    {
        // An empty test name leaves the analytics property untouched.
        if (Vor.ABTest.Length > 0)
            AnalyticsManager.SetUserProperty("ABTest", Vor.ABTest);
        // This writes into the gates that Vor holds, so it comes first: a step that reads them
        // later meets the kept levels.
        KeepModesOpen();
        UpdateHintsInfo();
        Vor.UserData.SetDailyRewards(Vor.daily_reward_v2.days);
        UpdateDailyChallengeInfo();
        UpdateRewardedAdsInfo();
        UpdateLocalPushNotifications();
        UpdateThemes();
        UpdateBackgrounds();
        UpdateDictionary();
        Vor.Save();
    }

    /// <summary>
    /// A mode that a player has met stays open, at the level where it was met, when settings come to open it later. The numbers are for those
    /// whose saves don't say where they met it.
    /// </summary>
    private void KeepModesOpen()
    {
        // One past the highest level in the campaign's progress, and at least 1. Entries of 12 and
        // 30 give 31; no entries give 1.
        var reached = 1;
        foreach (var (_, level) in SearchCampaignGameManager.GetProgress())
            reached = Math.Max(reached, level + 1);
        Keep("competitive_mode", Vor.competitive_mode.availability_conditions, 20);
        Keep("blocks_mode", Vor.blocks_mode.availability_conditions, 25);
        Keep("new_modes", Vor.new_modes.availability_conditions, 35);
        Keep("daily_challenge_quotes", Vor.daily_challenge_quotes.availability_conditions, 60);

        // The gate is changed in place. Its levels give way to the answer of
        // RememberWhereModeOpens, which weighs the level from the settings against the earlier one
        // and the level reached.
        void Keep(string mode, Availability gate, int earlier) => gate.levels = Vor.UserData.RememberWhereModeOpens(mode, gate.levels, earlier, reached);
    }

    /// <summary>One price is shown and paid. A hint that the settings don't name keeps what it has.</summary>
    private void UpdateHintsInfo()
    {
        // Both lists go through the same Take, so the name of a hint decides where its values
        // land, not the list it came from. If a name comes twice, the last entry wins, and
        // hints_blocks is read after hints.
        var (search, blocks) = (ConfigData, BlocksConfigData);
        foreach (var hint in Vor.hints.hints)
            Take(hint.name, hint.cost, hint.initial_amount, hint.availability_conditions);
        foreach (var hint in Vor.hints_blocks.hints)
            Take(hint.name, hint.cost, hint.initial_amount, hint.availability_conditions);

        void Take(string hint, int cost, int amount, Availability from)
        {
            // Names must match exactly, capitals included. One without a case is passed over
            // silently, so a new hint needs a case here.
            switch (hint)
            {
                // One cost fills two fields: a cost of 50 sets both CoinCostPerHint and
                // HintBuyCost to 50. The other cases follow the same pattern, and a new one must
                // set both as well.
                case "HINT":
                    (search.CoinCostPerHint, search.HintBuyCost, search.HintInitialAmount) = (cost, cost, amount);
                    search.HintAvailability.CopyFrom(from);
                    break;
                case "FAN":
                    (search.CoinCostPerFanHint, search.FanBuyCost, search.FanInitialAmount) = (cost, cost, amount);
                    search.FanAvailability.CopyFrom(from);
                    break;
                case "BOMB":
                    (search.CoinCostPerBombHint, search.BombBuyCost, search.BombInitialAmount) = (cost, cost, amount);
                    search.BombHintAvailability.CopyFrom(from);
                    break;
                case "SHUFFLE":
                    (blocks.CoinCostPerShuffle, blocks.ShuffleBuyCost, blocks.ShuffleInitialAmount) = (cost, cost, amount);
                    blocks.ShuffleAvailability.CopyFrom(from);
                    break;
                case "LETTER":
                    (blocks.CoinCostPerLetter, blocks.LetterBuyCost, blocks.LetterInitialAmount) = (cost, cost, amount);
                    blocks.LetterAvailability.CopyFrom(from);
                    break;
                case "TILE":
                    (blocks.CoinCostPerTile, blocks.TileBuyCost, blocks.TileInitialAmount) = (cost, cost, amount);
                    blocks.TileAvailability.CopyFrom(from);
                    break;
            }
        }
    }

    /// <summary>
    /// Four places have coins of their own, but the gate is a single one, made from the rules for
    /// the game and for the end of a level.
    /// </summary>
    private void UpdateRewardedAdsInfo()
    {
        var (inGame, afterLevel) = (Vor.rewarded_ads.game, Vor.rewarded_ads.level_completed);
        ConfigData.RewardAdGame_Coins.SetValues(inGame.coins_v2);
        ConfigData.RewardAdStore_Coins.SetValues(Vor.rewarded_ads.store.coins_v2);
        ConfigData.RewardLevelCompleteAd_Coins.SetValues(afterLevel.coins_v2);
        ConfigData.RewardedNotEnoughCoins_Coins.SetValues(Vor.rewarded_ads.not_enouch_coins.coins_v2);
        // The smaller number wins for each field by itself. Session 2 with levels 10 and session 3
        // with levels 5 become session 2 with levels 5, a pair that neither had.
        ConfigData.Ads_Availability_Rewarded = new Availability
        {
            session = Math.Min(inGame.availability_conditions.session, afterLevel.availability_conditions.session),
            levels = Math.Min(inGame.availability_conditions.levels, afterLevel.availability_conditions.levels),
        };
    }

    /// <summary>Before the game's scene is there, nobody needs notices.</summary>
    private static void UpdateLocalPushNotifications()
    {
        // A refresh that comes too early is not lost: LoadGame calls this again after it has
        // initialized the manager.
        if (!LocalPushManager.Instantiated)
            return;
        var (notices, kinds) = (LocalPushManager.Instance, Vor.local_push);
        var (level, clue) = (kinds.complete_level, kinds.complete_level_clue);
        // The last argument is a minimum level. Only the notice with a clue has one; the others
        // pass -1.
        notices.SetProperties(LocalPushType.CompleteLevel, level.is_available, level.time_before_ending, level.level_interval, level.give_hints, -1);
        notices.SetProperties(
            LocalPushType.CompleteLevel_WithClue, clue.is_available, clue.time_before_ending, clue.level_interval, false, clue.minimum_level);
        Set(LocalPushType.DailyReward, kinds.daily_reward.is_available, kinds.daily_reward.time_before_ending);
        Set(LocalPushType.DailyChallenge, kinds.daily_challenge.is_available, kinds.daily_challenge.time_before_ending);
        // This notice counts in days, so its seconds are 0. The others that go through Set give
        // seconds and leave the days at 0.
        Set(LocalPushType.ReturnBrainPoints, kinds.return_brain_points.is_available, 0, kinds.return_brain_points.time_before_ending_in_days);
        Set(LocalPushType.DailyQuests, kinds.daily_quests.is_available, kinds.daily_quests.time_before_ending);
        Set(LocalPushType.ReturnApp, kinds.return_app.is_available, kinds.return_app.time_before_ending);

        // The fourth argument carries days here, while the two notices about levels put their
        // level interval in the same place.
        void Set(LocalPushType type, bool isEnabled, int seconds, int days = 0) => notices.SetProperties(type, isEnabled, seconds, days, false, -1);
    }

    /// <summary>Only the first look comes from outside. From then on it is the player's.</summary>
    private void UpdateThemes()
    {
        // The return guards BackgroundOn as well as the theme, so a later refresh changes neither.
        if (ConfigData.HasAppliedThemeDefaultRC)
            return;
        ConfigData.HasAppliedThemeDefaultRC = true;
        // A number that is neither Dark nor Light ends as Nature, so an unknown one can't bring an
        // undefined theme.
        ConfigData.CurrentTheme = Vor.themes.default_theme switch
        {
            (int)Theme.Dark => Theme.Dark,
            (int)Theme.Light => Theme.Light,
            _ => Theme.Nature,
        };
        ConfigData.BackgroundOn = Vor.themes.background_on;
    }

    /// <summary>A warning that comes once in a session may come again; one that comes once in a lifetime may not.</summary>
    private void UpdateBackgrounds()
    {
        var settings = Vor.backgrounds;
        ConfigData.Backgrounds_UseRemoteServer = settings.use_remote_server;
        ConfigData.Background_WarningMessage_NoBackground = settings.warning_message_when_no_background;
        ConfigData.Background_WarningMessage_NoInternet = settings.warning_message_when_no_internet;
        // Clearing the mark lets the warning come again. It stays when once_per_user is set, even
        // together with once_per_session, and also when neither is set.
        if (settings.warning_message_when_no_background is { once_per_session: true, once_per_user: false })
            ConfigData.Backgrounds_ShowedMessage_NoBackground = false;
        if (settings.warning_message_when_no_internet is { once_per_session: true, once_per_user: false })
            ConfigData.Backgrounds_ShowedMessage_NoInternet = false;
    }

    private void UpdateDictionary()
    {
        // Lowercasing by invariant rules gives the same codes whatever the culture of the device:
        // "EN" becomes "en". Both lists are built anew, so later changes to the lists in Vor don't
        // reach ConfigData.
        ConfigData.Dictionaries_LanguagesEnabled = Vor.dictionary.languages_enabled.ConvertAll(language => language.ToLowerInvariant());
        ConfigData.Dictionaries_LanguagesDisabled = [.. Vor.dictionary.languages_disabled];
    }
}
