using System.Linq;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Boards;

/// <summary>What hints leave behind on the board of the whole game.</summary>
public sealed class BoardHintTests : LevelTest
{
    protected override bool ShowsBoard => true;

    private IEnumerable<WorldGridItem> Letters => Host.App.Scenes.FindFirst<WorldGrid>()!.CharacterItems.SelectMany(static row => row);

    private string Shown => string.Concat(Letters.Select(static item => item.Text));

    [Fact]
    public void A_turned_board_reads_the_same_upside_down_and_keeps_its_words()
    {
        Start(4);
        Find(1);
        var (letters, word) = (Shown, Board.wordPlacements.Find(placed => placed.word == Board.foundWords[0])!);
        var (first, step) = (word.startingPosition, word.verticalDirection);
        Use(new HintRotateEvent());
        Assert.Equal(string.Concat(letters.Reverse()), Shown);
        Assert.Equal((Board.rows - 1 - first.row, Board.cols - 1 - first.col, -step), (word.startingPosition.row, word.startingPosition.col, word.verticalDirection));
        Assert.All(Board.wordPlacements, placed => Assert.Equal(placed.word, Read(placed), ignoreCase: true));
        Assert.All(Letters, item => Assert.Equal((0, 1), (item.Node.Rotation, item._AnimationHelper.Node.Opacity)));
    }

    [Fact]
    public void Letters_that_were_blown_away_stay_away_and_a_turn_brings_them_back()
    {
        Start(4);
        var gone = Board.boardUtility.FindAll(mark => mark.character == 0).ConvertAll(mark => new Position(mark.row, mark.col)).GetRange(0, 3);
        Use(new HintFanEvent(gone));
        Assert.Equal(gone, Letters.Where(item => item.IsDisabled).Select(item => item.Cell));
        Send(new GameCancelEvent());
        Host.Advance(1);
        Start(4);
        Assert.Equal(gone, Letters.Where(item => item.IsDisabled).Select(item => item.Cell));
        Assert.All(Letters.Where(item => item.IsDisabled), item => Assert.Equal(0, item._AnimationHelper.Node.Opacity));
        Use(new HintRotateEvent());
        Assert.DoesNotContain(Letters, item => item.IsDisabled);
    }

    [Fact]
    public void A_letter_that_was_paid_for_stays_marked_until_its_own_word_is_found()
    {
        Start(4);
        SearchHints.TryToUseHint(HintType.Letter);
        Host.Advance(0.5);
        var paid = Board.wordPlacements.Find(static placed => placed.word == Assert.Single(Board.highlightedWords))!;
        var item = Letters.First(letter => letter.Cell == paid.startingPosition);
        Host.App.Scenes.FindFirst<WorldGrid>()!.CharacterItems[0][0].ResetAllEffects();
        Assert.True(IsMarked());
        Send(new GameCancelEvent());
        Host.Advance(1);
        Start(4);
        Host.Advance(1);
        item = Letters.First(letter => letter.Cell == paid.startingPosition);
        Assert.True(IsMarked());
        DragOver(paid);
        Host.Advance(1);
        Assert.False(IsMarked());

        bool IsMarked() => item.Node.GetBelow<Particles>() is { IsPlaying: true };
    }

    [Fact]
    public void Words_that_the_bomb_finds_are_crossed_out_in_the_colours_of_their_bars()
    {
        Start(4);
        Use(new HintBombEvent(2));
        GameWord[] words = [.. Host.App.Scenes.FindAll<GameWord>().Where(static word => word.IsHighlighted)];
        Assert.Equal(2, words.Length);
        Assert.All(words, word => Assert.Equal(Store.GetWordProfile(word.Text), word.FoundColor));
        Assert.NotEqual(words[0].FoundColor, words[1].FoundColor);
        UIManager.Instance.QueuePush(ScreenIDs.GAME_WORDS_SCREEN);
        Host.Advance(1);
        Assert.Equal(2, Host.Find("UIGameWordList")!.GetAllBelow<GameWord>().Count(static word => word.IsHighlighted));
    }

    [Fact]
    public void The_bomb_finds_the_last_words_and_the_level_ends()
    {
        Start(4);
        Find(Board.words.Count - 2);
        Use(new HintBombEvent(2));
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 8));
        Assert.Equal(4, Progress);
    }

    [Theory]
    [InlineData("seen")]
    [InlineData("killed")]
    [InlineData("left")]
    public void A_hint_that_was_paid_works_or_comes_back_while_its_card_is_shown(string end)
    {
        Start(4);
        Vor.message_settings.show_spacer_before_hints = true;
        Store.SetWalletElement(WALLET_TYPE.BOMB, 1);
        SearchHints.TryToUseHint(HintType.Bomb);
        SearchHints.TryToUseHint(HintType.Letter);
        Host.Advance(0.2);
        Assert.Equal((0, 0), (Board.foundWords.Count, Store.GetWalletAmount(WALLET_TYPE.BOMB)));
        if (end == "left")
            Send(new GameCancelEvent());
        if (end == "killed")
            Kill();
        else
            Host.Advance(4);
        Assert.Equal(end == "seen" ? 0 : 1, Store.GetWalletAmount(WALLET_TYPE.BOMB));
        if (end != "seen")
            Start(4);
        Assert.Equal((end == "seen" ? 3 : 0, 1), (Board.foundWords.Count, Board.highlightedWords.Count));
    }

    [Theory]
    [InlineData(0.05)]
    [InlineData(0.5)]
    public void A_level_that_ends_while_the_board_turns_is_celebrated_when_the_letters_stand(double moment)
    {
        var problems = new List<LogEntry>();
        Host.App.Log.Written += problems.Add;
        Start(4);
        Send(new HintRotateEvent());
        Host.Advance(moment);
        Send(new DebugFinishLevelEvent());
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 12));
        Assert.DoesNotContain(problems, static entry => entry.Kind is LogKind.Exception or LogKind.Error);
    }

    /// <summary>As the hints' buttons do it: the clock stands still until the board has played the hint.</summary>
    private void Use<T>(T hint) where T : IFluxEvent
    {
        Send(new GamePauseTimeEvent(PauseReason.Hint));
        Send(hint);
        Host.Advance(0.5);
        Assert.True(Host.AdvanceUntil(() => hint is HintBombEvent || Store.IsGameRunning, 5));
        Send(new GameResumeEvent(PauseReason.Hint));
        Host.Advance(0.5);
    }

    private string Read(Board.WordPlacement placed) =>
        string.Concat(placed.word.Select((_, i) => Letters.First(item => item.Cell == placed.CellOf(i)).Text));
}
