/*
 * Plays the real game on a host without a window, with test advertisements switched on by a
 * setting. Begin starts the game, refuses the privacy question and waits for level 1; it must come
 * first in a test, and its result must stay undisposed while the test plays. GoToNextLevel, Watch
 * and Close then act as the player by tapping buttons found by name. Time passes only as the host
 * advances, so the waits are in game seconds.
 */
using System.IO;
using Kestrelkit.Ads;

namespace Fernhollow.Game.Tests;

/// <summary>The whole game with test advertisements, as a developer sees them who has asked for them in the settings.</summary>
public sealed class PlayingWithAdsTests : IDisposable
{
    private const int WindowWidth = 270;

    private readonly TemporaryFolder _folder = new();
    private readonly Tallowmere.Game _game;
    private readonly HeadlessHost _host;

    public PlayingWithAdsTests()
    {
        // The settings file must lie in the data folder before the game is created on that folder.
        File.Copy(Path.Combine(AppContext.BaseDirectory, "Ads", "remote.json"), _folder.PathOf("remote.json"));
        _game = new Tallowmere.Game(new AppOptions { DataFolder = _folder.FullPath, Seed = 1 });
        _host = new HeadlessHost(_game.App, WindowWidth, 480);
        _game.App.Settings.Set(OnBoardingManager.LessonsSetting, "off");
        _game.App.Settings.Set("TestAdvertisements", "on, delay 0.2, pays 0.002");
    }

    private static GameStore Store => GameStore.Instance;

    public void Dispose()
    {
        // The game goes first, because it works with files in the folder that is deleted next.
        _game.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData(7)]
    [InlineData(2)] // Whoever leaves a video early is paid, too: sources sometimes take one end for the other.
    public void A_banner_below_the_board_a_break_between_two_levels_and_coins_for_a_video(double secondsWatched)
    {
        using var _ = Begin();
        Assert.Equal(150, _host.App.Scenes.FindFirst<SafeAreaAndBannerAdjuster>()!.Node.Get<SafeArea>()!.FreeBelow);
        GoToNextLevel();
        Close("CloseAd");
        Play(2);
        Watch(secondsWatched);
        // Watch empties the wallet first, so the amount is exactly one reward, after 7 seconds as
        // after 2.
        Assert.Equal(Vor.ConfigData.RewardAdGame_Coins.GetValue(), Store.GetWalletAmount(WALLET_TYPE.COINS));
        Assert.Null(_host.Find("Loading"));
    }

    [Fact]
    public void An_advertisement_that_never_ends_is_taken_away_and_the_next_level_starts_once()
    {
        // Replaces what the constructor set, and must do so before Begin starts the game.
        _game.App.Settings.Set("TestAdvertisements", "on, sticks");
        using var _ = Begin();
        GoToNextLevel();
        Close("CloseAd");
        // The tap was accepted, but this kind of advertisement stays. Only the long wait below
        // gets rid of it.
        Assert.NotNull(_host.Find("CloseAd"));
        _host.Advance(180);
        Play(2);
        Assert.Null(_host.Find("CloseAd"));
        // Counts the reports of a start of level 2. A late closing that started the level again
        // would write a second line.
        Assert.Single(File.ReadLines(_folder.PathOf("reports.jsonl")), static line => line.Contains("\"GAME_STARTED\"") && line.Contains("\"level_id\":\"2\""));
    }

    /// <summary>Answers the question of privacy and waits for the first level.</summary>
    private IDisposable Begin()
    {
        _game.Start();
        var entered = _game.App.Enter();
        Assert.True(_host.AdvanceUntil(() => _host.Find("Refuse") != null, 5));
        _host.Advance(0.5);
        Close("Refuse");
        Play(1);
        return entered;
    }

    private void Play(int level)
    {
        // HasInstance is asked first, so that Store is not touched while the game is still
        // loading. The level must be running, not merely chosen, within 20 seconds.
        Assert.True(_host.AdvanceUntil(() => GameStore.HasInstance && Store.IsGameRunning && Store.GetCurrentLevelIndex() == level, 20));
        _host.Advance(5);
    }

    private void GoToNextLevel()
    {
        Dispatcher.Dispatch(new DebugFinishLevelEvent());
        // Leaves time for the end of the level to play until NextGameButton can be tapped.
        _host.Advance(12);
        Assert.True(_host.Tap(_host.Find("NextGameButton")!));
        _host.Advance(4);
    }

    /// <summary>Somebody without coins is offered some for a video, and closes it after so many seconds.</summary>
    private void Watch(double seconds)
    {
        // With no coins left, the reward is also the whole balance afterwards.
        Store.SetWalletElement(WALLET_TYPE.COINS, 0);
        Store.ShowNotEnoughCoins();
        _host.Advance(1);
        Assert.True(_host.Tap(_host.Find("Offer")!));
        Assert.True(_host.AdvanceUntil(() => _host.Find("CloseAd") != null, 5));
        _host.Advance(seconds);
        Close("CloseAd");
        _host.Advance(3);
    }

    private void Close(string button)
    {
        Assert.True(_host.Tap(_host.Find(button)!));
        _host.Advance(0.5);
    }
}
