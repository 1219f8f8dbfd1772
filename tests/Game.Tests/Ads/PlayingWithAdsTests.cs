using System.IO;
using Kestrelkit.Ads;

namespace Fernhollow.Game.Tests;

/// <summary>The whole game, for somebody who has switched advertisements on and found a library that delivers some.</summary>
public sealed class PlayingWithAdsTests : IDisposable
{
    private const int WindowWidth = 270;

    private readonly TemporaryFolder _folder = new();
    private readonly Billboard _board = new();
    private readonly Tallowmere.Game _game;
    private readonly HeadlessHost _host;

    public PlayingWithAdsTests()
    {
        File.WriteAllText(_folder.PathOf("remote.json"), """
            {
              "values": {
                "ads": { "availability": {
                  "interstitials": { "interval": 1, "availability_conditions": { "session": 0, "levels": 0 } },
                  "banners": { "availability_conditions": { "session": 0, "levels": 0 } }
                } },
                "rewarded_ads": { "game": { "availability_conditions": { "session": 0, "levels": 0 } } },
                "AdMobMediatorConfig": {
                  "_Version": 1, "_BannerData": { "AndroidCode": "strip" }, "_InterstitialData": { "AndroidCode": "page" }, "_RewardedData": { "AndroidCode": "video" }
                }
              }
            }
            """);
        _game = new Tallowmere.Game(new AppOptions { DataFolder = _folder.FullPath, Seed = 1 });
        _host = new HeadlessHost(_game.App, WindowWidth, 480);
        _game.App.Settings.Set(OnBoardingManager.LessonsSetting, "off");
        _game.App.Own<AdLibraries>().AdMob = _board;
        _game.Start();
    }

    private static GameStore Store => GameStore.Instance;

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void A_banner_below_the_board_a_break_between_two_levels_and_coins_for_a_video()
    {
        using var _ = _game.App.Enter();
        Play(1);
        Assert.Equal(50 * Screen.Width / WindowWidth, _host.App.Scenes.FindFirst<SafeAreaAndBannerAdjuster>()!.Node.Get<SafeArea>()!.FreeBelow);
        Dispatcher.Dispatch(new DebugFinishLevelEvent());
        _host.Advance(12);
        Assert.True(_host.Tap(_host.Find("NextGameButton")!));
        Watch(AdFormat.INTERSTITIAL);
        Play(2);

        Store.SetWalletElement(WALLET_TYPE.COINS, 0);
        Store.ShowNotEnoughCoins();
        _host.Advance(1);
        Assert.True(_host.Tap(_host.Find("Offer")!));
        Watch(AdFormat.REWARDED);
        Assert.NotNull(_host.Find("Loading"));
        _host.Advance(3);
        Assert.Null(_host.Find("Loading"));
        Assert.Equal(Vor.ConfigData.RewardAdGame_Coins.GetValue(), Store.GetWalletAmount(WALLET_TYPE.COINS));
    }

    private void Play(int level)
    {
        Assert.True(_host.AdvanceUntil(() => GameStore.HasInstance && Store.IsGameRunning && Store.GetCurrentLevelIndex() == level, 20));
        _host.Advance(5);
    }

    private void Watch(AdFormat format)
    {
        Assert.True(_host.AdvanceUntil(() => AdsManager.Instance.GetAdState(format) == AdState.Showing, 5));
        _board.Shown!.Close(isRewarded: true);
    }
}
