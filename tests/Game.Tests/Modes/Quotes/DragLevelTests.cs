using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Modes.Quotes;

/// <summary>Sayings with words to drag in the whole game, without anything to look at.</summary>
public sealed class DragLevelTests : LevelTest
{
    private static ShuffleQuotesGameManager Drag => Store.ShuffleQuotesGameManager;

    private static DragBoard Words => Drag.DragBoard!;

    [Fact]
    public void A_saying_comes_back_as_it_was_left_however_the_game_ended()
    {
        StartSaying(3);
        Drag.RemoveDistractors();
        var shown = "";
        foreach (var end in (Action[])[static () => Send(new GameCancelEvent()), Restart, Kill])
        {
            Drop();
            Drag.RevealLetter();
            Assert.NotEqual(shown, Describe());
            shown = Describe();
            end();
            StartSaying(3);
            Assert.Equal(shown, Describe());
            Assert.Equal(Drag.CurrentLevel!.FoundWords, Store.GetFoundWords(false));
        }
    }

    [Theory]
    [InlineData("played on")]
    [InlineData("left")]
    [InlineData("closed")]
    [InlineData("killed")]
    [InlineData("the next level")]
    public void A_saying_is_won_once_with_its_last_word_whatever_happens_then(string end)
    {
        // The board of the campaign's first level has the same number.
        Start(1);
        Find(1);
        Send(new GameCancelEvent());
        StartSaying(1);
        while (!Drag.IsLevelCompleted)
            Drop();
        switch (end)
        {
            case "played on":
                Store.FinishGame();
                Host.Advance(1);
                break;
            case "left":
                Send(new GameCancelEvent());
                break;
            case "closed":
                Restart();
                break;
            case "killed":
                Kill();
                break;
            default:
                StartSaying(2);
                break;
        }
        Assert.Equal((GameMode.Draggable, 1, true), (Assert.Single(Ends).GameMode, Ends[0].Level, Ends[0].Success));
        Assert.Equal((1, 1, Vor.extra_modes.points_on_win.drag), (Drag.LastCompletedLevelNumber, Vor.StatisticsData.TotalShuffleGamesWon, Points));
        StartSaying(1);
        Assert.Empty(Drag.CurrentLevel!.FoundWords);
        Start(1);
        Assert.Single(Board.foundWords);
    }

    [Fact]
    public void Every_saying_can_be_finished()
    {
        for (var saying = 1; saying <= Drag.MaxLevels; saying++)
        {
            Assert.True(Drag.TryTakeUp(new WonLevel { level = saying }) && Drag.IsLevelCompleted);
            var level = new WSQuoteLevel(Store.GetQuotesLevel(saying)!, "en");
            var board = new DragBoard(level, [], saying);
            Assert.True(board.Gaps.Exists(static gap => !gap.IsFilled), level.Quote);
            foreach (var chip in board.Chips)
                Assert.True(board.TryDrop(chip, board.Gaps.Find(gap => !gap.IsFilled && gap.Word == chip.Word)!));
            Assert.True(board.IsCompleted, level.Quote);
        }
    }

    private void StartSaying(int level)
    {
        Send(new StartShuffleQuotesGameEvent(level, StartGameMode.Default));
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning && Store.InDraggableMode, 5));
    }

    /// <summary>Drags the first word that is missing to its gap.</summary>
    private static void Drop()
    {
        var gap = Words.Gaps.Find(static gap => !gap.IsFilled)!;
        Assert.True(Drag.OnWordDropped(Words.Chips.Find(chip => !chip.IsUsed && chip.Word == gap.Word)!, gap));
    }

    private static string Describe() =>
        string.Join(' ', Words.Gaps.ConvertAll(static gap => gap.Shown)) + string.Concat(Words.Chips.ConvertAll(static chip => $"\n{chip.Word} {chip.IsUsed}"));
}
