/*
 * Checks how values from a remote file turn into settings that the game reads. Refresh writes the
 * file, forces a fetch and waits until it has been processed, so each test can compare the
 * settings right after it. The tests cover merging and defaults, the exchange of prizes that the
 * player can't use yet, and the log of unknown names.
 */
using System.IO;

namespace Fernhollow.Game.Tests.Store;

public sealed class RemoteSettingsTests : StoreTest
{
    [Fact]
    public void What_is_set_from_outside_reaches_the_players_settings()
    {
        // FAN comes twice and the later entry replaces the earlier one as a whole: the cost is 35,
        // and the initial amount falls to 0 instead of staying 4. Names of hints must match in
        // case, so bomb leaves the bomb's cost at 50.
        Refresh("""
            {
              "hints": { "hints": [{ "name": "FAN", "cost": 30, "initial_amount": 4 }, { "name": "bomb", "cost": 1 }, { "name": "FAN", "cost": 35 }] },
              "hints_blocks": { "hints": [{ "name": "TILE", "cost": 7, "availability_conditions": { "levels": 9 } }] },
              "dictionary": { "languages_enabled": ["EN", "de"], "languages_disabled": ["FR"] },
              "rewarded_ads": {
                "game": { "availability_conditions": { "session": 3, "levels": 10 }, "coins_v2": [] },
                "level_completed": { "availability_conditions": { "session": 1, "levels": 20 }, "coins_v2": [5, 6] }
              },
              "themes": { "default_theme": 2, "background_on": false }
            }
            """);
        var config = Vor.ConfigData;
        Assert.Equal((35, 35, 0, 50), (config.CoinCostPerFanHint, config.FanBuyCost, config.FanInitialAmount, config.CoinCostPerBombHint));
        Assert.Equal((0, 0), (config.FanAvailability.session, config.FanAvailability.levels));
        Assert.Equal((7, 9), (Store.BlocksConfigData.CoinCostPerTile, Store.BlocksConfigData.TileAvailability.levels));
        // Enabled languages are put into small letters, disabled ones stay as written.
        Assert.Equal(["en", "de", "FR"], [.. config.Dictionaries_LanguagesEnabled, .. config.Dictionaries_LanguagesDisabled]);
        // The two places for videos share one condition, made of the smaller value of each number:
        // session 1 from the second, level 10 from the first.
        Assert.Equal((1, 10), (config.Ads_Availability_Rewarded.session, config.Ads_Availability_Rewarded.levels));
        Assert.Equal(5, config.RewardLevelCompleteAd_Coins.GetValue());
        // The look belongs to the player since the first start.
        Assert.Equal((Theme.Nature, true), (config.CurrentTheme, config.BackgroundOn));
    }

    [Fact]
    public void Prizes_of_the_day_become_what_the_player_can_use()
    {
        Refresh("""{ "daily_challenge_v2": { "days": [{ "coins": 50, "hint": 1, "fan": 1, "bomb": 1 }] } }""");
        // None of the three things can be used yet, so they become 30 coins on top of the 50. At
        // level 5 one is still locked and gives way to a second piece of another; at level 8 the
        // prizes are as set.
        Assert.Equal("80 0 0 0", Prizes());
        Store.SetCampaignLevel(5);
        Assert.Equal("50 1 2 0", Prizes());
        Store.SetCampaignLevel(8);
        Assert.Equal(("50 1 1 1", 50), (Prizes(), Store.GetCurrentDailyCoinsReward()));
        Store.CollectDailyChallengeTo6Day();
        // With six days collected the next index is 7, and the challenge still goes on.
        Assert.Equal((7, 1, false), (Store.GetNextDailyLevelIndex(), Store.GetCurrentDailyLevel(), Store.IsDailyChallengeCompleted()));

        static string Prizes() => string.Join(' ', Array.ConvertAll(Store.GetCurrentDailyReward()!, static prize => prize.ammount));
    }

    [Fact]
    public void The_log_tells_of_names_that_nobody_knows()
    {
        // Two names are wrong, one at the top and one inside a known section, which is logged with
        // its full path. A comment is allowed and must not be logged, so exactly two lines are
        // expected.
        Refresh("""{ "themse": {}, "themes": { "background_on": true, "colour": 1 }, "game_setup_v2": { "comment": "a trial" } }""");
        Assert.Collection(
            Logged.FindAll(static line => line.Text.StartsWith("remote.json", StringComparison.Ordinal)),
            static line => Assert.Contains("'themse'", line.Text),
            static line => Assert.Contains("'themes.colour'", line.Text));
        Logged.Clear();
    }

    /// <summary>
    /// The fetch runs in the background, so the settings may only be read after
    /// RemoteConfigProcessed; if that takes too long the test fails here.
    /// </summary>
    private void Refresh(string values)
    {
        File.WriteAllText(Path.Combine(DataFolder, "remote.json"), $$"""{ "values": {{values}} }""");
        Vor.FetchRemoteData(force: true);
        Assert.True(Host.AdvanceUntil(static () => Vor.RemoteConfigProcessed, 5));
        Host.Advance(0.1);
    }
}
