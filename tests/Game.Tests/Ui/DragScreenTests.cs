using System.Numerics;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>Words that a finger drags to the gaps of a saying.</summary>
public sealed class DragScreenTests : LevelTest
{
    protected override bool ShowsBoard => true;

    private static DragBoard Words => Store.ShuffleQuotesGameManager.DragBoard!;

    [Fact]
    public void A_saying_is_put_together_by_drags_and_taps_and_then_won()
    {
        Open(new StartShuffleQuotesGameEvent(2, StartGameMode.Default));
        var wrong = Words.Chips.Find(static chip => chip.IsDistractor)!;
        Carry(wrong, Words.Gaps[0]);
        Assert.False(wrong.IsUsed);
        for (var turn = 0; Words.Gaps.Find(static gap => !gap.IsFilled) is { } gap; turn++)
        {
            var chip = Words.Chips.Find(chip => !chip.IsUsed && chip.Word == gap.Word)!;
            if (turn % 2 == 0)
                Carry(chip, gap);
            else
                Array.ForEach([PlaceOf(chip), PlaceOf(gap)], Host.Tap);
            Assert.True(gap.IsFilled && chip.IsUsed);
            // The player may pull at the window at any time.
            Host.Resize(turn % 2 == 0 ? 1280 : 540, turn % 2 == 0 ? 800 : 960);
            Host.Advance(0.5f);
        }
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 8));
        Assert.Equal(2, Assert.Single(Ends).Level);
    }

    [Theory]
    [InlineData("whoever counts acorns before breakfast shall share them gladly with every hungry neighbour")]
    [InlineData("a fox can row a boat if the owl can see the bay and the wind is on his side by the old oak")]
    [InlineData("Don't let counterrevolutionaries' uncharacteristically straightforward hedgehogs snore")]
    public void Every_saying_has_room_in_every_window(string quote)
    {
        var level = Store.GetQuotesLevel(5)!;
        level.SetQuote(quote, "On saying far more than anybody has asked for", "The Squirrel");
        level.Words.Clear();
        Tallowmere.GameModes.Utilities.GetQuoteWords(quote).ForEach(level.AddWord);
        Open(new StartShuffleQuotesGameEvent(5, StartGameMode.Default));
        foreach (var (width, height) in new[] { (540, 960), (600, 800), (1280, 800), (480, 1040) })
        {
            Host.Resize(width, height);
            Host.Advance(0.5f);
            var screen = UIManager.Instance.FocusOwner!.Node;
            var page = screen.FindDeep("Page")!.WorldRect.Grow(1);
            var places = screen.GetAllBelow<DropSlot>().ConvertAll(static slot => slot.Node.WorldRect);
            places.AddRange(screen.GetAllBelow<WordBlock>().ConvertAll(static block => block.Node.WorldRect));
            Assert.Equal(Words.Gaps.Count + Words.Chips.Count, places.Count);
            for (var i = 0; i < places.Count; i++)
            {
                Assert.True(places[i].Height >= 24, $"{places[i]} can't be read in {width} × {height}");
                Assert.True(page.Contains(places[i].Min) && page.Contains(places[i].Max), $"{places[i]} leaves {page} in {width} × {height}");
                Assert.DoesNotContain(places[..i], other => other.Overlaps(places[i]));
            }
        }
    }

    private void Carry(DragChip chip, DragGap gap)
    {
        Host.Drag(PlaceOf(chip), PlaceOf(gap));
        Host.Advance(0.4f);
    }

    private static Vector2 PlaceOf(object piece) => RectOf(piece).Center;

    private static Rect RectOf(object piece)
    {
        var screen = UIManager.Instance.FocusOwner!.Node;
        return piece is DragChip chip
            ? screen.GetAllBelow<WordBlock>().Find(block => block.Chip == chip)!.Node.Parent!.WorldRect
            : screen.GetAllBelow<DropSlot>().Find(slot => slot.Gap == piece)!.Node.WorldRect;
    }
}
