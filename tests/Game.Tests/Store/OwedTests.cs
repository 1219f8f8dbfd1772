/*
 * Checks that rewards are written down as owed before they are shown, and are paid exactly once
 * however the game ends in between. Win plays a level to its end, with or without the celebration,
 * and leaves its coins waiting under OwedFor.Level and a chapter's reward under OwedFor.Chapter.
 * Level rewards are paid by PayOwed or by the next start, chapter rewards by PayChapterEnd. Kill
 * and Restart stand between winning and paying.
 */
using System.Linq;

namespace Fernhollow.Game.Tests.Store;

public sealed class OwedTests : LevelTest
{
    private static int Coins => Store.GetWalletAmount(WALLET_TYPE.COINS);

    /// <summary>
    /// Adds up the amounts whatever their type, so it means coins only where nothing else is owed.
    /// </summary>
    private static int Waiting(OwedFor source) => Store.GetOwed(source).ConvertAll(owed => owed.amount).Sum();

    /// <summary>
    /// Leaving before the celebration pays at once, so nothing waits there; in the other three
    /// cases the whole worth waits.
    /// </summary>
    [Theory]
    [InlineData("celebrated")]
    [InlineData("killed")]
    [InlineData("closed")]
    [InlineData("left before the celebration")]
    public void The_coins_of_a_category_are_paid_once_whatever_becomes_of_their_celebration(string end)
    {
        var level = Chapter.SubChapters[0].EndLevel;
        Win(level, celebrate: end != "left before the celebration");
        var worth = 10 + Vor.game_setup_v2.coins_per_category_win;
        Assert.Equal(end == "left before the celebration" ? 0 : worth, Waiting(OwedFor.Level));
        if (end == "celebrated")
            Store.PayOwed(OwedFor.Level);
        else if (end == "killed")
            Kill();
        else if (end == "closed")
            Restart();
        // For some endings this is the second attempt to pay, which must find nothing left.
        Store.PayOwed(OwedFor.Level);
        Assert.Equal((Vor.game_setup_v2.start_coins + worth, 0), (Coins, Waiting(OwedFor.Level)));

        // The same level won again owes nothing and counts neither as a first completion nor as a
        // new medal.
        Win(level, celebrate: true);
        Assert.Equal((0, false, false), (
            Waiting(OwedFor.Level), Store.IsCategoryCompletedForTheFirstTime(GameMode.SearchCampaign), Store.JustCompletedMedalFloor(0)));
        Kill();
        Assert.Equal(Vor.game_setup_v2.start_coins + worth, Coins);
    }

    /// <summary>
    /// The replay comes while the chapter's reward still waits, which is when it could be written
    /// down twice. The coins of the level have been paid by then, but the points stay at 0 until
    /// PayChapterEnd, whose second call adds nothing.
    /// </summary>
    [Fact]
    public void What_a_chapter_brings_waits_for_home_and_its_replay_brings_nothing()
    {
        Win(Chapter.EndLevel, celebrate: true);
        var worth = Store.Record.points;
        Assert.Equal((true, 0, Vor.game_setup_v2.start_coins), (Store.JustCompletedMedalFloor(0), Points, Coins));
        Assert.Equal(Chapter.EndLevel, Assert.Single(Store.GetOwed(OwedFor.Chapter)).level);
        Kill();
        Win(Chapter.EndLevel, celebrate: true);
        Assert.False(Store.JustCompletedMedalFloor(0));
        Store.PayChapterEnd();
        Store.PayChapterEnd();
        Assert.Equal((worth, Vor.game_setup_v2.start_coins + Vor.game_setup_v2.coins_per_category_win), (Points, Coins));
    }

    /// <summary>
    /// Doubling is settled when the coins are won, not when they are paid: 30 coins arrive as 60
    /// after an hour has passed, while 2 hints stay 2.
    /// </summary>
    [Fact]
    public void Coins_won_while_they_count_twice_are_paid_so_later()
    {
        Store.AddWalletElement(WALLET_TYPE.DOUBLE_COINS, 1);
        Store.Owe(OwedFor.Level, 5, RewardType.Coins, 30);
        Store.Owe(OwedFor.Level, 5, RewardType.Hint, 2);
        var hints = Store.GetWalletAmount(WALLET_TYPE.HINT);
        // A reward type that the game doesn't know must not keep the others in the list from being
        // paid.
        Vor.UserData.Owed.Add(new OwedReward { source = OwedFor.Level, type = (RewardType)99, amount = 5 });
        Vor.Save();
        Host.Advance(0.1);
        Wall.Advance(TimeSpan.FromHours(1));
        Kill();
        Assert.Equal((Vor.game_setup_v2.start_coins + 60, hints + 2), (Coins, Store.GetWalletAmount(WALLET_TYPE.HINT)));
    }

    /// <summary>They neither run out in a closed gift nor get lost with it, and begin once.</summary>
    [Theory]
    [InlineData(false, "5 5 5")]
    [InlineData(true, "0 5 5")]
    public void Double_coins_of_a_gift_that_was_cut_off_begin_at_the_next_start(bool isStillToBeShown, string minutes)
    {
        var gift = new RewardElement { Type = RewardType.Coins2X, Amount = 5 };
        if (isStillToBeShown)
            Vor.DailyMissionsData.UntoldRewards.Add(gift);
        // Paying alone doesn't start the doubling; it waits for a later start.
        Store.PayQuests([gift]);
        Assert.False(CoinBoosterStore.Instance.IsActive);
        var left = new List<double>();
        // Each entry is read right after a start. An untold gift gives 0 first, because home has
        // yet to show it, and 5 from the next start on. A third entry of 10 would mean that it had
        // begun twice; rounding hides the seconds in between.
        for (var start = 0; start < 3; start++)
        {
            Kill();
            left.Add(Math.Round(CoinBoosterStore.Instance.GetTimeRemaining().TotalMinutes));
            // Home shows what waited for it, and is cut off as well.
            Host.Advance(1);
        }
        Assert.Equal(minutes, string.Join(' ', left));
    }

    private static Tallowmere.ZozeVezari.DataV2.WSChapter Chapter => LevelContent.Current.SearchData.GetChapters()[0];

    private void Win(int level, bool celebrate)
    {
        // Progress is only ever moved forward here. On a replay it stays as it is, so the level
        // counts as done before.
        if (Progress < level)
            Store.SetCampaignLevel(level - 1);
        Start(level);
        FindAll();
        if (celebrate)
            Store.FinishGame();
        else
            Send(new GameCancelEvent());
        Host.Advance(1);
        // Clears whatever the end of the level has opened, so that the next Win starts from an
        // empty stack.
        UIManager.Instance.QueuePopAll();
        Host.Advance(0.5);
    }
}
