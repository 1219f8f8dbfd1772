/*
 * Launches the whole game in a temporary folder and drives it through HeadlessHost until it
 * reaches a screen or shows the BootFailure panel. Launch replaces _game and _host each time,
 * while the folder and _logged stay, so a later launch finds what an earlier one saved. Between
 * launches a test calls Close, or else the folder is still in use and the new game refuses to
 * start. The tests damage templates, content or saved files in between and look at what the player
 * is told.
 */
using System.IO;
using System.Text.Json.Nodes;
using Kestrelkit.Essentials;

namespace Fernhollow.Game.Tests;

/// <summary>Starts the whole game, as a player does.</summary>
public sealed class BootTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly List<LogEntry> _logged = [];
    private Tallowmere.Game _game = null!;
    private HeadlessHost _host = null!;

    /// <summary>The player is home, or at the first launch in the first level.</summary>
    private bool IsThere => UIManager.Instantiated && (UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN) || UIManager.Instance.IsTopScreen(ScreenIDs.GAME_SCREEN));

    private string ErrorFile => _folder.PathOf("boot_error.log");

    public void Dispose()
    {
        // A test that ends with Close has already disposed this game, so disposing it twice must
        // do no harm.
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void The_game_arrives_at_its_first_screen()
    {
        Launch();
        Assert.True(_host.AdvanceUntil(() => IsThere, 4));
        // Nothing of the splash may still take input once the first screen is there.
        Assert.DoesNotContain(_host.App.Input.AllUnder(default), node => node.ToString().StartsWith("Splash", StringComparison.Ordinal));
        // The splash and its scene get two more seconds to go away.
        _host.Advance(2);
        Assert.Null(_host.App.Scenes.Find(Constants.BootstrapScene));
        Assert.False(SplashManager.Instantiated);
        Assert.Equal(1, Vor.StatisticsData.TotalSessions);
        Assert.DoesNotContain(_logged, entry => entry.Kind != LogKind.Message);

        // A booster that ran out an hour ago must be cleared to 0 by the next start. The session
        // count of 2 shows that the first session was saved.
        Vor.UserData.CoinBoosterDeadlineTicks = _host.App.Clock.Now.AddHours(-1).Ticks;
        Close();
        Launch();
        Assert.True(_host.AdvanceUntil(() => IsThere, 4));
        Assert.Equal((2, 0), (Vor.StatisticsData.TotalSessions, Vor.UserData.CoinBoosterDeadlineTicks));
    }

    [Fact]
    public void A_missing_service_is_named_and_the_player_can_try_again()
    {
        Launch(templates => templates.Remove("Managers/AuthManager"));
        Assert.True(_host.AdvanceUntil(() => _host.Find("BootFailure") != null, 3));
        Assert.Contains("Managers/AuthManager", _host.Find("BootFailure/Details")!.Get<Label>()!.Text);
        Assert.Contains("[Bootstrap.Start]", File.ReadAllText(ErrorFile));
        // Without a tap on Retry the game must not go on by itself.
        _host.Advance(3);
        Assert.False(IsThere);

        // The same game gets its missing template back, so Retry has to work without a new launch.
        _host.App.Templates.AddManager<AuthManager>();
        _host.Tap(_host.Find("BootFailure/Retry")!);
        Assert.True(_host.AdvanceUntil(() => IsThere, 5));
        _host.Advance(1);
        Assert.Null(_host.Find("BootFailure"));
        // A start that succeeds takes the error file of the failed one away.
        Assert.False(File.Exists(ErrorFile));
        Assert.Contains(_logged, entry => entry.Kind == LogKind.Warning && entry.Text.Contains("Managers/AuthManager"));
    }

    [Fact]
    public void Whatever_breaks_ends_in_a_message()
    {
        // The node can be made, but its component throws in OnCreate, so this is a failure in the
        // middle of a step rather than a missing template.
        Launch(templates => templates.Add("Managers/GameStore", node => node.Add<Broken>()));
        Assert.True(_host.AdvanceUntil(() => _host.Find("BootFailure") != null, 3));
        Close();

        // Whoever is new sees it later.
        Launch();
        Assert.True(_host.AdvanceUntil(() => IsThere, 4));
        Close();
        // The launch before this one made the player known. A first launch goes to the level and
        // would not need the home screen.
        Launch(templates => templates.Remove(ScreenIDs.HOME_SCREEN.defaultTemplateName));
        Assert.True(_host.AdvanceUntil(() => _host.Find("BootFailure") != null, 3));
        Close();

        // The data folder serves as content folder here, and it holds none of the game's content.
        Launch(content: _folder.FullPath);
        Assert.True(_host.AdvanceUntil(() => _host.Find("BootFailure") != null, 3));
        Assert.StartsWith("A part of the game is missing", _host.Find("BootFailure/Reason")!.Get<Label>()!.Text);
        Close();

        // A folder can't be made below a plain file, so saving is impossible here whatever rights
        // the user has.
        File.WriteAllText(_folder.PathOf("file"), "");
        Launch(folder: _folder.PathOf("file/folder"));
        Assert.True(_host.AdvanceUntil(() => _host.Find("BootFailure") != null, 3));
        Assert.StartsWith("Your progress can’t be saved here.", _host.Find("BootFailure/Reason")!.Get<Label>()!.Text);
        _host.Advance(1);
        _host.Tap(_host.Find("BootFailure/Quit")!);
        Assert.True(_host.App.IsQuitting);
    }

    [Fact]
    public void A_saved_nothing_refuses_no_start()
    {
        Launch();
        Assert.True(_host.AdvanceUntil(() => IsThere, 4));
        Vor.UserData.Wallet["COINS"] = 1234;
        Vor.Save();
        Close();
        // A bare app lets the helper read and write in the same folder without starting the game.
        // It is disposed before the next launch.
        var app = new App(new AppOptions { DataFolder = _folder.FullPath });
        var file = JsonNode.Parse(DynamicPersistentDataHelper.ReadFile("dodere.dat", debugMode: false))!;
        // Names and records are two lists side by side, and each record is JSON kept as text. It
        // has to be parsed, changed and put back as text at the same index.
        var records = new List<string>(file["_SaveDictionary"]!["keys"]!.AsArray().GetValues<string>());
        var texts = file["_SaveDictionary"]!["values"]!.AsArray();
        foreach (var (record, field, value) in new[]
        {
            ("UserData", "_SavedBoards", """{"keys":["3","4"],"values":[null,{"keys":["en"],"values":[null]}]}"""),
            ("UserData", "_ExtraModesLevels", "[null]"),
            ("DailyMissionsData", "_ActiveMissions", "[null]"),
            ("DailyPhraseProgressData", "_Languages", "[null]"),
            ("ConfigData", "_rewardAdGame_Coins", """{"values":[null],"counter":0}"""),
            ("ConfigData", "_rewardAdStore_Coins", """{"values":null,"counter":0}"""),
        })
        {
            var text = JsonNode.Parse(texts[records.IndexOf(record)]!.GetValue<string>())!;
            // A field that was renamed would otherwise just be added, and the test would check
            // nothing.
            Assert.NotNull(text[field]);
            text[field] = JsonNode.Parse(value);
            texts[records.IndexOf(record)] = text.ToJsonString();
        }
        Assert.True(DynamicPersistentDataHelper.SaveFile(file.ToJsonString(), "dodere.dat", debugMode: false));
        // The copy beside it goes too, so that the start can't fall back on a file without the
        // nulls.
        File.Delete(_folder.PathOf("dodere.dat.bak"));
        app.Dispose();

        Launch();
        Assert.True(_host.AdvanceUntil(() => IsThere, 5));
        // The coins show that the nulls did not cost the player the rest of the record.
        Assert.Equal(1234, Vor.UserData.Wallet["COINS"]);
        Assert.InRange(Vor.ConfigData.RewardAdGame_Coins.GetValue(), 1, 100);
    }

    [Theory]
    [InlineData("dodere.dat")]
    [InlineData("campaign_data.dat")]
    public void Progress_that_is_out_of_reach_waits_for_the_next_try(string name)
    {
        var file = _folder.PathOf(name);
        Launch();
        Assert.True(_host.AdvanceUntil(() => IsThere, 4));
        Vor.UserData.Wallet["COINS"] = 1234;
        Vor.Save();
        Close();
        // A directory with the file's name can't be read as a file, yet the name is taken, so this
        // must not pass for a new player. The real file waits beside it.
        File.Move(file, file + ".whole");
        Directory.CreateDirectory(file);

        Launch();
        Assert.True(_host.AdvanceUntil(() => _host.Find("BootFailure") != null, 3));
        Assert.StartsWith("Your progress is there", _host.Find("BootFailure/Reason")!.Get<Label>()!.Text);
        Directory.Delete(file);
        // The file is back before Retry is tapped, and the coins then show that the failed start
        // wrote nothing over it.
        File.Move(file + ".whole", file);
        _host.Advance(1);
        _host.Tap(_host.Find("BootFailure/Retry")!);
        Assert.True(_host.AdvanceUntil(() => IsThere, 5));
        Assert.Equal(1234, Vor.UserData.Wallet["COINS"]);
    }

    [Fact]
    public void Who_plays_on_a_full_disk_hears_of_it_once_and_loses_nothing_when_there_is_room_again()
    {
        Launch();
        Assert.True(_host.AdvanceUntil(() => IsThere, 4));
        Assert.True(Vor.LastSaveSucceeded);
        Assert.True(_host.AdvanceUntil(static () => GameStore.Instance.IsGameRunning, 6));
        // A directory with this name stops each save at its temporary file, as a full disk would.
        var obstacle = Directory.CreateDirectory(_folder.PathOf("dodere.dat.tmp"));
        for (var coins = 1; coins <= 2; coins++)
        {
            Vor.UserData.Wallet["COINS"] = coins;
            Vor.Save();
            Assert.False(Vor.LastSaveSucceeded);
            _host.Advance(1);
            // The first failed save opens the message, which is closed with the back button. The
            // second must not open it again.
            Assert.Equal(coins == 1, UIManager.Instance.IsTopScreen(ScreenIDs.MESSAGE_SCREEN));
            if (coins == 1)
                UIManager.Instance.OnBackButton();
            _host.Advance(1);
        }
        obstacle.Delete();
        // No save is asked for here, so within these 31 seconds the game has to try again by
        // itself.
        _host.Advance(31);
        Assert.True(Vor.LastSaveSucceeded);
    }

    [Fact]
    public void A_second_game_does_not_overwrite_what_the_first_one_saves()
    {
        Launch();
        Assert.True(_host.AdvanceUntil(() => IsThere, 4));
        // The using block holds on to the first game although Launch puts the second into _game.
        // At its end the first is disposed and the folder is free for Retry.
        using (_game)
        {
            Launch();
            Assert.True(_host.AdvanceUntil(() => _host.Find("BootFailure") != null, 3));
            Assert.Equal("The game is already open in another window.", _host.Find("BootFailure/Reason")!.Get<Label>()!.Text);
            _host.Advance(1);
        }
        _host.Tap(_host.Find("BootFailure/Retry")!);
        Assert.True(_host.AdvanceUntil(() => IsThere, 5));
    }

    [Fact]
    public void Who_leaves_early_leaves_no_error()
    {
        Launch();
        // Far too short to arrive, so the game is closed while it still starts. That must not
        // count as a failure.
        _host.Advance(0.2);
        Close();
        Assert.False(File.Exists(ErrorFile));
        Assert.DoesNotContain(_logged, entry => entry.Kind != LogKind.Message);
    }

    /// <summary>
    /// With a timeout of 3 seconds, an answer after 1.5 is shown, one after 99 is given up, and an
    /// early answer without an advertisement holds nobody up.
    /// </summary>
    [Theory]
    [InlineData(1.5f, true, true)]
    [InlineData(99, true, false)]
    [InlineData(0.1f, false, false)]
    public void An_advertisement_at_the_start_is_waited_for_but_not_for_long(float answersAfter, bool fills, bool isShown)
    {
        // Written before the launch, so that the start already finds the timeout and the unit it
        // may ask for.
        File.WriteAllText(_folder.PathOf("remote.json"), """
            {
              "values": {
                "ads": { "app_open": { "cold_start_session": 0, "splash_timeout": 3 } },
                "AdMobMediatorConfig": { "_Version": 1, "_AppOpenData": { "AndroidCode": "unit" } }
              }
            }
            """);
        Launch();
        var board = new Billboard { Delay = answersAfter, Fills = fills, ClosesAfter = 1 };
        _host.App.Own<AdLibraries>().AdMob = board;
        _host.AdvanceUntil(() => IsThere, 10);
        Assert.Equal((isShown, null), (GameStore.Instance.ShowedAppOpen, board.Shown));
        // Shown takes at least 1.5 seconds for the answer and 1 until it closes, so 2.5. Given up
        // takes the full 3, and not filled may take no time at all.
        Assert.InRange(_host.App.Clock.RealTime, isShown ? 2.5 : fills ? 3 : 0, fills ? 5 : 3);
    }

    /// <summary>
    /// Each launch has the same seed and the same wall clock, so runs can be compared. The log is
    /// listened to and the change made before Start, because the start already uses the templates.
    /// </summary>
    private void Launch(Action<Templates>? change = null, string? folder = null, string? content = null)
    {
        var wall = new ManualClock(new DateTimeOffset(2026, 3, 14, 12, 0, 0, TimeSpan.Zero));
        _game = new Tallowmere.Game(new AppOptions { DataFolder = folder ?? _folder.FullPath, ContentFolder = content, WallClock = wall, Seed = 1 });
        _game.App.Log.Written += _logged.Add;
        _host = new HeadlessHost(_game.App);
        change?.Invoke(_game.App.Templates);
        _game.Start();
    }

    /// <summary>
    /// Quits first, as a player does, so that the game can finish its work before it is disposed.
    /// </summary>
    private void Close()
    {
        _game.App.Quit();
        _game.Dispose();
    }

    private sealed class Broken : Component
    {
        protected override void OnCreate() => throw new InvalidOperationException("The store is closed.");
    }
}
