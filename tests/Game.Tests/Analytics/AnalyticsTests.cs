/*
 * Checks which events AnalyticsManager makes of a call, and how FirebaseLogger writes them down.
 * The static Log methods go to the manager initialized last in the test, which passes names and
 * parameters on to its loggers. Listener turns each event into one line of text, so a whole
 * sequence can be compared in order. The last test reads the report file itself, over a restart
 * and past its size limit.
 */
using System.IO;
using static Kestrelkit.Analytics.AnalyticsManager;

namespace Fernhollow.Game.Tests.Analytics;

public sealed class AnalyticsTests : GameTest
{
    private readonly List<string> _heard = [];

    private string ReportsPath => Path.Combine(DataFolder, Reports.FileName);

    [Fact]
    public void A_level_is_told_in_its_modes_own_words()
    {
        new AnalyticsManager(new Listener(_heard)).Initialize();
        // One start in an extra mode makes three events: one with the mode's own name and two
        // general ones that carry the mode as ID.
        LogGameStarted(GameMode.Draggable, "7", 2, true, false);
        LogGameWon(GameMode.Daily, "3", 61.5, "NO,ON", hasUsedExtraTime: true, -1, false, 4, isDailyQuote: false);
        // Differs from the call above in the quote and the empty error text. The quote has its own
        // event and level name, and no type even though extra time was used.
        LogGameWon(GameMode.Daily, "3", 61.5, "", hasUsedExtraTime: true, -1, false, 4, isDailyQuote: true);
        LogGameLost(GameMode.SearchCompetitive, "9", 30, QualityLevel.High);
        Assert.Equal(
            [
                "NEW_MODE_DRAG_GAME_STARTED level_id:7 dynamic_difficulty:2 coin_booster_active:true",
                "NEW_MODE_GAME_STARTED level_id:7 ID:Draggable dynamic_difficulty:2 coin_booster_active:true",
                "EXTRA_MODE_GAME_STARTED level_id:7 ID:Draggable dynamic_difficulty:2 coin_booster_active:true",
                "DAILY_GAME_WON level_id:3 time:61.5 ERROR:NO,ON dynamic_difficulty_delta:-1 coin_booster_active:false levels_at_delta:4 type:WITH_EXTRA_TIME",
                "level_end level_name:daily_3 time:61.5 ERROR:NO,ON dynamic_difficulty_delta:-1 coin_booster_active:false",
                "DAILY_QUOTE_WON level_id:3 time:61.5 ERROR: dynamic_difficulty_delta:-1 coin_booster_active:false levels_at_delta:4",
                "level_end level_name:daily_quote_3 time:61.5 ERROR: dynamic_difficulty_delta:-1 coin_booster_active:false",
                "COMPETITIVE_GAME_LOST level_id:9 time:30 quality:High",
                "level_end level_name:SearchCompetitive_9 time:30 quality:High",
            ],
            _heard);
    }

    [Fact]
    public void What_happens_beside_a_level_is_told_too()
    {
        new AnalyticsManager(new Listener(_heard)).Initialize();
        LogReachedLevel(17);
        // Leaves no line in the list below: 17 is a level worth reporting and 18 is not.
        LogReachedLevel(18);
        // A hint from the player's stock is spent as 1 FAN, whatever its price of 5. Paid with
        // coins, the same hint is spent as 5 COINS.
        LogHintUsed(HINTS.FAN, isPaidWithCoins: false, 5, 0);
        LogHintUsed(HINTS.FAN, isPaidWithCoins: true, 5, 0);
        // At a price of 0 the use is still reported, but nothing counts as spent.
        LogHintUsed(HINTS.FAN, isPaidWithCoins: false, 0, 0);
        LogButtonStatus(BUTTON.END_REWARD, BUTTON_MODE.SHOW);
        LogShowRewarded(REWARD_ORIGIN.GAME_END);
        LogExtraModeUnlocked(EXTRA_MODES.BLOCKS, 12);
        LogInitialLanguageChoice("de", "de", "de");
        LogPushPermission(false);
        LogAppRater(APPRATER.STARS, RATE_US_SCREEN.Special, 4);
        Assert.Equal(
            [
                "REACHED_LEVEL_17",
                "HINT_USED type:FAN payment:hints dynamic_difficulty:0",
                "spend_virtual_currency item_name:FAN virtual_currency_name:FAN value:1",
                "HINT_USED type:FAN payment:coins dynamic_difficulty:0",
                "spend_virtual_currency item_name:FAN virtual_currency_name:COINS value:5",
                "HINT_USED type:FAN payment:hints dynamic_difficulty:0",
                "BUTTONS type:SHOW_END_REWARD",
                "REWARDED type:REWARDED_STARTED origin:GAME_END",
                "ADS type:REWARDED_STARTED origin:GAME_END",
                "BLOCKS_GAME_UNLOCKED level_id:12",
                "INITIAL_LANGUAGE_2ND_CHOICE FIRST:de SECOND:de STATUS:(de,de) -> de",
                "APPRATER_STARS ID:Special VALUE:4",
            ],
            _heard);
    }

    [Fact]
    public void Names_that_are_missing_cost_only_themselves_and_a_logger_that_fails_only_itself()
    {
        // Both calls come before this test has made its manager. They must neither throw nor leave
        // a line in the log or in _heard.
        SetCustomKey("mode", "Daily");
        LogEvent(AnalyticsEvent.SHARE);
        // The failing logger stands first, so the other one hears the event only if the failure is
        // caught for each logger alone.
        var manager = new AnalyticsManager(new Broken(), new Listener(_heard));
        manager.Initialize();
        manager._EventsDictionary.Remove(AnalyticsEvent.SHARE);
        manager._ParamsDictionary.Remove(AnalyticsParam.WEEK);
        LogEvent(AnalyticsEvent.SHARE);
        Assert.Equal("SHARE is not on Dictionary!", Assert.Single(Logged).Text);
        // WEEK has lost its name, so the parameter is dropped and the event goes out as plain
        // "PICNIC".
        LogEvent("PICNIC", new LoggerParameter(AnalyticsParam.WEEK, 3));
        Assert.Equal(["PICNIC"], _heard);
        Assert.Contains("out of ink", Logged[^1].Text, StringComparison.Ordinal);
        // A missing name is given back as an empty text and not as an error.
        Assert.Equal(("", "SHOW"), (GetEvent(AnalyticsEvent.SHARE), GetParam(AnalyticsParam.SHOW)));
        // Pins the numbers behind two of the names, so that a renumbering shows up here.
        Assert.Equal((1292944051, -1580232437), ((int)AnalyticsEvent.GAME_STARTED, (int)AnalyticsParam.LEVEL_ID));
    }

    [Fact]
    public void Reports_are_a_diary_that_goes_on_and_stays_small()
    {
        new AnalyticsManager(new FirebaseLogger()).Initialize();
        LogScreen("Picnic");
        // Covers what is awkward in JSON: quotes are escaped, Polish letters stay readable, and
        // NaN, which JSON has no number for, is written as text.
        LogEvent("GAME_WON", new LoggerParameter("time", 2.5), new LoggerParameter("word", "Żółw \"3\""), new LoggerParameter("odd", double.NaN));
        // Has no line in the expected file, unlike the user property set later.
        SetCustomKey("connection", "");
        Restart();
        Wall.Advance(TimeSpan.FromDays(1));
        // The second manager adds to the file of the first, so the lines from before the restart
        // must still be there.
        new AnalyticsManager(new FirebaseLogger()).Initialize();
        SetUserProperty("ABTest", "B");
        // The empty last line of the expected text stands for the line break that ends the last
        // report.
        Assert.Equal(
            """
            {"at":"2026-03-14 12:00:00.000","event":"screen_view","with":{"screen_name":"Picnic"}}
            {"at":"2026-03-14 12:00:00.000","event":"SCREEN","with":{"type":"Picnic"}}
            {"at":"2026-03-14 12:00:00.000","event":"GAME_WON","with":{"time":2.5,"word":"Żółw \"3\"","odd":"NaN"}}
            {"at":"2026-03-15 12:00:00.000","property":"ABTest","value":"B"}

            """,
            File.ReadAllText(ReportsPath));

        var longLine = new string('x', 10_000);
        // Writes at least 2.5 million characters, enough to fill the file and have a full one put
        // aside.
        for (var i = 0; i < 250; i++)
            CrashLog(longLine);
        Assert.InRange(new FileInfo(ReportsPath).Length, 1, Reports.MostBytes);
        // The old file must be at least half full, which shows that reports are put aside because
        // of their size and not after a few lines.
        Assert.InRange(new FileInfo(Path.Combine(DataFolder, Reports.OldFileName)).Length, Reports.MostBytes / 2, Reports.MostBytes);
    }

    private sealed class Listener(List<string> heard) : AnalyticsLogger
    {
        /// <summary>
        /// A parameter writes itself as name:value, which gives lines such as "REWARDED
        /// type:REWARDED_STARTED origin:GAME_END".
        /// </summary>
        public override void LogEvent(string name, IReadOnlyList<LoggerParameter> parameters) => heard.Add(string.Join(' ', [name, .. parameters]));
    }

    private sealed class Broken : AnalyticsLogger
    {
        public override void LogEvent(string name, IReadOnlyList<LoggerParameter> parameters) => throw new IOException("out of ink");
    }
}
