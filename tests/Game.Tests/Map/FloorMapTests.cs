/*
 * Tests the map screen after a won floor, in the blocks mode and in the mode of sayings. Each test
 * sets the progress as if the floor had just been won, notes the wallet, and pushes the map with
 * "IsContinue" so that it plays what follows. The reward must then be in the wallet, and the way
 * must lead on.
 */
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Map;

/// <summary>The map of floors, and what it shows of the way there.</summary>
public sealed class FloorMapTests : LevelTest
{
    /// <summary>
    /// Floor 10 stands here twice: won anew it pays 50 coins and a letter, replayed it pays
    /// nothing. Floor 11 has nothing to give.
    /// </summary>
    [Theory]
    [InlineData(5, false, 20, 1)] // a gift
    [InlineData(10, false, 50, 1)] // a medal
    [InlineData(10, true, 0, 0)]
    [InlineData(11, false, 0, 0)]
    public void A_won_floor_pays_on_the_map_and_leads_to_the_next_one(int floor, bool isReplay, int coins, int letters)
    {
        Store.SetCampaignLevel(44);
        EventsManager.Instance.ForceSetLastFloorCompleted(floor);
        // Read before the map is pushed, because the map pays while it is shown.
        var (hadCoins, hadLetters) = (Store.GetWalletAmount(WALLET_TYPE.COINS), Store.GetWalletAmount(WALLET_TYPE.LETTER));
        var data = new UIScreen.Data(("IsContinue", true), ("GameReplayed", isReplay));
        UIManager.Instance.QueuePopAll();
        UIManager.Instance.QueuePush(ScreenIDs.MAP_SCREEN, data);
        Assert.True(Host.AdvanceUntil(
            () =>
            {
                // Presses Play again and again while the map is on top, until a game runs; a
                // single press might come while something else is still shown.
                if (UIManager.Instance.IsTopScreen(ScreenIDs.MAP_SCREEN) && Host.Find("PlayButton") is { } play)
                    Host.Tap(play);
                return Store.IsGameRunning;
            },
            40));
        // After floor 5 the game that starts has to be floor 6, in the blocks mode.
        Assert.Equal((GameMode.BlocksCampaign, floor + 1), (Store.GetCurrentGameMode(), Store.GetCurrentLevelIndex()));
        Assert.Equal((hadCoins + coins, hadLetters + letters), (Store.GetWalletAmount(WALLET_TYPE.COINS), Store.GetWalletAmount(WALLET_TYPE.LETTER)));
    }

    [Theory]
    [InlineData(5, 20, 1, LocalizationKeyEnum.FINISH_REWARD)]
    [InlineData(30, 100, 0, LocalizationKeyEnum.CAMPAIGN_COMPLETED)]
    public void Gifts_for_sayings_hold_what_helps_with_sayings_and_the_last_one_says_that_it_is(int floor, int coins, int letters, LocalizationKeyEnum title)
    {
        Store.SetCampaignLevel(60);
        Store.SetMapMode(GameStore.MapModes.MissionMode);
        Store.ShuffleQuotesGameManager.SetLastCampaignLevel(floor);
        // The letters of this mode are SHUFFLE_LETTER, a wallet apart from the LETTER of the test
        // above.
        var (hadCoins, hadLetters) = (Store.GetWalletAmount(WALLET_TYPE.COINS), Store.GetWalletAmount(WALLET_TYPE.SHUFFLE_LETTER));
        var data = new UIScreen.Data(("IsContinue", true));
        UIManager.Instance.QueuePopAll();
        UIManager.Instance.QueuePush(ScreenIDs.MAP_SCREEN, data);
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.REWARD_SCREEN), 15));
        // Floor 30 ends the sayings, so its screen has another title than the gift of floor 5, and
        // its 100 coins come without a letter.
        Assert.Equal(LocalizationManager.Instance.GetTextValue(title), UIManager.Instance.GetScreen(ScreenIDs.REWARD_SCREEN)!.Node.Find("Title")!.Get<Label>()!.Text);
        // The wallet is compared after the animations have ended, as the reward may still be on
        // its way before.
        Assert.True(Host.AdvanceUntil(static () => !MapController.Instance.RunningRewardAnimations, 15));
        Assert.Equal((hadCoins + coins, hadLetters + letters), (Store.GetWalletAmount(WALLET_TYPE.COINS), Store.GetWalletAmount(WALLET_TYPE.SHUFFLE_LETTER)));
    }
}
