/*
 * Tests the sequences that the map plays after a won level: steps to the next button, medals,
 * gifts and chapter ends. The main rule is that an animation only shows what is already settled,
 * so a sequence that is skipped, interrupted or cut off by a restart must leave the same map and
 * the same wallet as one that was watched. Describe turns the map into text, and the tests compare
 * that text with the one after a plain JumpToLevel. The last tests cover dragging, changes of the
 * window and the end of the path.
 */
using System.Threading.Tasks;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Map;

/// <summary>What the map shows after a won level, and that nothing gets lost on the way home.</summary>
public sealed class MapSequenceTests : LevelTest
{
    private static MapController Map => MapController.Instance;

    private static int Coins => Store.GetWalletAmount(WALLET_TYPE.COINS);

    // 25 and 1951 lead into the next piece of the path.
    [Theory]
    [InlineData(1)]
    [InlineData(19)]
    [InlineData(20)]
    [InlineData(25)]
    [InlineData(1951)]
    [InlineData(3899)]
    [InlineData(3900)]
    public void After_every_sequence_the_map_looks_as_if_the_player_had_just_come(int level)
    {
        Store.SetCampaignLevel(level);
        var (coins, hints) = (Coins, Store.GetWalletAmount(WALLET_TYPE.HINT));
        // The coins come in two parts, 5 and 7, so that a gift of which just one part is paid
        // shows up in the sum.
        List<RewardElement> gift =
            [new() { Type = RewardType.Coins, Amount = 5 }, new() { Type = RewardType.Coins, Amount = 7 }, new() { Type = RewardType.Hint, Amount = 2 }];
        for (var run = 0; run < 8; run++)
        {
            // Runs 0 to 3 play a plain step, a medal, an extra unlocked and a gift; runs 4 to 7
            // play the same four and skip them.
            var (kind, isSkipped) = (run % 4, run > 3);
            var ends = 0;
            Do(() =>
            {
                // Hiding and showing the map anew puts it back on the button of the level just
                // won, where a sequence begins.
                Map.Hide();
                Map.Show(jumpToPrevButton: true);
                Map.RunBackFromFinishAnimation(level, null, kind == 3 ? gift : [], wonMedal: kind == 1, unlockExtra: kind == 2, () => ends++);
            });
            Assert.True(Map.RunningRewardAnimations);
            if (isSkipped)
            {
                Host.Advance(0.9);
                Do(Map.SkipRewardAnimations);
                // Skipping has to call the end at once. It is checked again below that no second
                // call follows.
                Assert.Equal(1, ends);
            }
            Assert.True(Host.AdvanceUntil(() => !Map.RunningRewardAnimations, 14), $"sequence {kind} doesn't end");
            // Lets the camera and the buttons settle before they are described.
            Host.Advance(2.5);
            var after = Describe(level);
            // The jump builds the map as it looks to a player who just came, and that is the
            // measure for what the sequence left.
            Do(() => Map.JumpToLevel(level + 1));
            Assert.Equal((Describe(level), 1), (after, ends));
        }
        // The gift was given in runs 3 and 7: twice 12 coins are 24, twice 2 hints are 4. A
        // skipped gift pays as much as a watched one.
        Assert.Equal((coins + 24, hints + 4), (Coins, Store.GetWalletAmount(WALLET_TYPE.HINT)));
    }

    /// <summary>
    /// "stay" plays the celebration through once. The other cases cut it off at three moments each,
    /// and a round has to end with the same sums whichever way it went.
    /// </summary>
    [Theory]
    [InlineData("stay")]
    [InlineData("leave")]
    [InlineData("restart")]
    [InlineData("kill")]
    [InlineData("next level")]
    [InlineData("menu")]
    [InlineData("play")]
    [InlineData("settings")]
    public void What_a_chapter_brings_is_paid_once_whatever_cuts_its_celebration_off(string end)
    {
        // At each of these moments something else is on its way.
        foreach (var moment in end == "stay" ? [0] : (double[])[end is "play" or "settings" ? 0.5 : 0.1, 3.1, 5.4])
        {
            Store.SetCampaignLevel(19);
            Start(20, StartGameMode.FreshGame);
            var (coins, points) = (Coins, Points);
            FindAll();
            // The worth is read while the finished board is still there.
            var worth = Worth(Board);
            Store.TryFinalizeCompletedGameBeforeExitToHome();
            // Finishing the game pays nothing yet. The reward is owed until the map has shown it
            // or was kept from showing it.
            Assert.Equal((coins, points), (Coins, Points));
            GoHome();
            Host.Advance(moment);
            switch (end)
            {
                case "leave":
                    // Popping the screens must stop the animations; coming home then has to settle
                    // what is left.
                    UIManager.Instance.QueuePopAll();
                    Host.Advance(1);
                    Assert.False(Map.RunningRewardAnimations);
                    GoHome();
                    break;
                case "menu":
                    Host.Tap(Host.Find("DailyGiftButton")!);
                    Host.Advance(4);
                    Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.COMPOUND_SCREEN));
                    UIManager.Instance.QueuePop();
                    break;
                case "play":
                    // The press comes in the middle of the celebration and must still start level
                    // 21, not get lost.
                    Assert.True(Host.Tap(Host.Find("PlayButton")!));
                    Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning && Store.GetCurrentLevelIndex() == 21, 3), $"a press after {moment} s is lost");
                    GoHome();
                    break;
                case "settings":
                    Assert.True(Host.Tap(Host.Find("SettingsButton")!));
                    Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.SETTINGS_SCREEN), 1), $"a press after {moment} s is lost");
                    UIManager.Instance.QueuePop();
                    break;
                case "restart":
                    Restart();
                    break;
                case "kill":
                    Kill();
                    break;
                case "next level":
                    // Starts the next level without using the map, so the celebration has no
                    // chance to end by itself.
                    Start(21, StartGameMode.FreshGame);
                    GoHome();
                    break;
            }
            Host.Advance(10);
            var earned = Vor.game_setup_v2.coins_per_category_win;
            // Compared after 10 s, when a late second payment would have arrived. Owed must be
            // empty as well, or the next start would pay again.
            Assert.Equal((coins + earned, points + worth), (Coins, Points));
            Assert.Empty(Vor.UserData.Owed);
            Assert.False(Map.RunningRewardAnimations);
            // The player can look round, and go on.
            var place = Map.MapCurrentPositionY;
            Host.Drag(new(0, -200), new(0, 300));
            Assert.NotEqual(place, Map.MapCurrentPositionY);
            Assert.True(Host.Tap(Host.Find("PlayButton")!));
            Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning && Store.GetCurrentLevelIndex() == 21, 5));
            // Leaving for the next level is one more chance to pay twice, so the sums are compared
            // again.
            Assert.Equal((coins + earned, points + worth), (Coins, Points));
            GoHome();
            Host.Advance(1);
            // The round has moved the campaign on, so it is put back by force before the next one
            // sets level 19 again.
            Store.SearchCampaignGameManager.ForceSetLastCampaignLevel(ConfigData.LanguageOfPlay, 0);
        }
    }

    /// <summary>The path goes on before the player's eyes, who needn't wait for any of it.</summary>
    [Theory]
    [InlineData("wait")]
    [InlineData("settings")]
    [InlineData("scroll far")]
    [InlineData("resize")]
    [InlineData("play")]
    [InlineData("close the game")]
    public void The_step_to_the_next_level_is_taken_before_it_is_seen(string meanwhile)
    {
        // Winning 25 makes the path go on into its next piece, which makes this step harder than
        // one within a piece.
        Store.SetCampaignLevel(24);
        Start(25, StartGameMode.FreshGame);
        FindAll();
        Store.TryFinalizeCompletedGameBeforeExitToHome();
        GoHome();
        Send(new HideTransitionEvent(EndWithBackground: false));
        Host.Advance(0.7);
        // The step is under way: "Before26" is still there to be seen, while the state already has
        // 26 open. What follows may therefore interrupt it at will.
        Assert.True(Host.Find("Before26") != null && Map._MapGenerator.State.Open == 26);
        switch (meanwhile)
        {
            case "settings":
                Assert.True(Host.Tap(Host.Find("SettingsButton")!));
                Host.Advance(1);
                UIManager.Instance.QueuePop();
                break;
            case "scroll far":
                // With the camera far off, the part of the path around 26 is gone at once, and the
                // animation has to cope with that.
                Do(() => Map._CameraRig.MoveToButton(300));
                Assert.Null(Host.Find("Before26"));
                break;
            case "resize":
                Host.Resize(1600, 500);
                break;
            case "play":
                Assert.True(Host.Tap(Host.Find("Level26")!));
                Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning && Store.GetCurrentLevelIndex() == 26, 4));
                // The map has been left, so there is nothing to compare.
                return;
            case "close the game":
                var complaints = new List<string>();
                // Listens before the restart to catch what is logged while the game closes in the
                // middle of the step.
                Host.App.Log.Written += entry => complaints.Add(entry.Text);
                Restart();
                Assert.DoesNotContain(complaints, static text => text.Contains("Not Instantiated"));
                return;
        }
        Host.Advance(3);
        Assert.Null(Host.Find("Before26"));
        // The cases leave the camera in different places, and Describe includes its height, so it
        // is brought to 26 first.
        Do(() => Map._CameraRig.MoveToButton(26));
        var seen = Describe(25);
        Do(() => Map.JumpToLevel(26));
        // The opacity isn't part of the description, so it is checked apart: the new button must
        // have faded in fully.
        Assert.Equal((Describe(25), 1), (seen, Map._MapGenerator.FindButton(26)!.Node.Opacity));
    }

    [Fact]
    public void A_finger_moves_the_way_within_its_ends_and_starts_a_level_on_it()
    {
        Store.SetCampaignLevel(30);
        GoHome();
        Host.Advance(1);
        var before = Map.MapCurrentPositionY;
        Host.Drag(new(0, -200), new(0, 300));
        // Dragging down by 500 lowers the position. This is the part that follows the finger; the
        // glide after it is measured below.
        Assert.InRange(before - Map.MapCurrentPositionY, 4.5f, 6);
        // It glides on, and comes to rest.
        Host.Advance(2);
        var rest = Map.MapCurrentPositionY;
        Host.Advance(0.5);
        // Two equal readings half a second apart show that the glide has ended.
        Assert.Equal(rest, Map.MapCurrentPositionY);
        Assert.InRange(before - rest, 5, 40);
        // Far more dragging than the way is long, to run into its lower end. The camera may rest
        // at most 0.6 above the first button.
        for (var i = 0; i < 30; i++)
            Host.Drag(new(0, -400), new(0, 500));
        Host.Advance(3);
        Assert.InRange(Map.MapCurrentPositionY - Map._MapGenerator.Layout.HeightOf(1), 0, 0.6f);

        // Level 3 was completed long ago; a tap on its button still starts it.
        Assert.True(Host.Tap(Host.Find("Level3")!));
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 5));
        Assert.Equal(3, Store.GetCurrentLevelIndex());
    }

    /// <summary>After a chapter's end the way to the next button is long.</summary>
    [Fact]
    public void The_next_level_stays_in_sight_when_the_window_becomes_flat()
    {
        Store.SetCampaignLevel(60);
        Host.Resize(540, 960);
        GoHome();
        Host.Advance(1);
        Host.Resize(1600, 500);
        Host.Advance(0.1);
        // Y grows upwards, so the top of the button has to lie below the bottom of the category
        // sign.
        Assert.True(Host.Find("Level61")!.WorldRect.Max.Y < Host.Find("Category")!.WorldRect.Min.Y);

        // Who looks elsewhere is left alone.
        Host.Drag(new(0, -200), new(0, 300));
        // The glide must be over first, or it would move the map and be taken for an effect of the
        // resize.
        Host.Advance(2);
        var place = Map.MapCurrentPositionY;
        Host.Resize(540, 960);
        Host.Advance(0.1);
        Assert.Equal(place, Map.MapCurrentPositionY);
    }

    [Theory]
    [InlineData(480, 640)]
    [InlineData(540, 960)]
    [InlineData(1000, 560)]
    public void Nothing_covers_the_words_at_the_end_of_the_path(int width, int height)
    {
        Host.Resize(width, height);
        // 3900 is the last level, and behind it stands the message instead of a next button.
        Store.SetCampaignLevel(3900);
        GoHome();
        Host.Advance(3);
        var letters = Host.Find("Message")!;
        // The sign and the last letter stand for the whole message; neither may lie under one of
        // the buttons or counters.
        var (sign, last) = (letters.Parent!.Find("Sign")!, letters.Children[^1]);
        foreach (var over in (string[])["ProfileButton", "SettingsButton", "CoinCounter", "CompetitiveModeButton"])
        {
            var covered = Host.Find(over)!.WorldRect;
            Assert.False(covered.Overlaps(sign.WorldRect) || covered.Overlaps(last.WorldRect), over);
        }
    }

    /// <summary>
    /// Runs an action inside the host's own run, so that calls to the map happen there and not
    /// beside it. The action is finished when the task is returned.
    /// </summary>
    private void Do(Action action) => Host.Run(() =>
    {
        action();
        return Task.CompletedTask;
    });

    /// <summary>
    /// Puts into text what must be equal after a sequence and after a jump: camera height, progress
    /// and the buttons up to six levels away. Rounding the height to two decimals forgives tiny
    /// differences of movement.
    /// </summary>
    private static string Describe(int level)
    {
        var state = Map._MapGenerator.State;
        var buttons = new List<string>();
        foreach (var button in Map._MapGenerator.MapButtons)
        {
            if (Math.Abs(button.ID - level) < 7)
                buttons.Add($"{button.ID:0000} {button._ButtonState} {button.RewardType} {button.IsBadgeShown}");
        }
        // The buttons may be listed in another order after a jump, so they are sorted. IDs are
        // padded to four digits, which makes the order of text the order of numbers: 0099 comes
        // before 0100.
        buttons.Sort(StringComparer.Ordinal);
        return $"{Map.MapCurrentPositionY:0.00} {state.Selected} {state.Completed} {state.Open} {state.Walked} {state.Reached}\n{string.Join('\n', buttons)}";
    }
}
