using System.Linq;
using System.Numerics;
using Fernhollow.Game.Tests.Store;
using static Fernhollow.Game.Tests.Modes.Blocks.BlocksWalls;

namespace Fernhollow.Game.Tests.Modes.Blocks;

/// <summary>A finger on the wall of the whole game.</summary>
public sealed class BlocksWorldGridTests : LevelTest
{
    protected override bool ShowsBoard => true;

    private static BlocksGameManager Blocks => Store.GetCurrentBlocksManager()!;

    private BlocksWorldGrid Grid => Host.App.Scenes.FindFirst<BlocksWorldGrid>()!;

    private List<MainWord> Words => Host.Find("WordsToFind")!.GetAllBelow<MainWord>();

    [Fact]
    public void Words_are_found_one_right_after_the_other_while_blocks_fall_and_the_last_one_ends_the_floor()
    {
        StartFloor(9);
        TraceAllWords();
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 6));
        Assert.Equal((1, 9, 0), (Ends.Count, Blocks.LastCompletedLevelNumber, Grid.GridItems.Count));
        // The search board lies below the wall, and is to be touched again.
        Start(4);
        var word = Board.wordPlacements[0];
        DragOver(word);
        Assert.Equal([word.word], Board.foundWords);
    }

    [Fact]
    public void A_Turkish_saying_is_written_with_both_kinds_of_i_whatever_the_machine_speaks()
    {
        Send(new LanguageChangedEvent("tr"));
        Open(new StartBlocksQuotesGameEvent(3, StartGameMode.Default));
        Assert.Contains(Store.GetBlocksCurrentLevelWords(), static word => word.Contains('i'));
        Assert.Contains(Store.GetBlocksCurrentLevelWords(), static word => word.Contains('ı'));
        TraceAllWords();
    }

    [Fact]
    public void A_block_on_its_way_cannot_be_touched_and_all_stand_within_a_second_where_they_belong()
    {
        StartWall("....G/MAMAG/PEEPE/CRACK");
        Trace(Blocks.SelectableWords.Single(word => word.word == "CRACK"));
        Assert.Equal(11, Grid.GridItems.Count(item => item.IsFalling));
        Trace(Blocks.SelectableWords.Single(word => word.word == "PEEP"));
        Assert.Equal(["CRACK"], Blocks.ActiveLevelSaveData!.foundLevelWords);
        Host.Advance(0.9);
        foreach (var item in Grid.GridItems)
        {
            Assert.False(item.IsFalling);
            Assert.Equal(Place(item.Tile.Row, item.Tile.Col), item.Node.WorldRect.Center);
        }
    }

    [Fact]
    public void The_wall_stands_above_a_banner_that_comes_while_it_is_played()
    {
        StartFloor(9);
        var foot = Grid.GridItems.Min(item => item.Node.WorldRect.Y);
        AdsStore.OnBannerSizeChanged(new Vector2(1080, 300));
        Host.Advance(1);
        Assert.InRange(Grid.GridItems.Min(item => item.Node.WorldRect.Y) - foot, 100, 300);
    }

    [Fact]
    public void Whoever_changes_the_window_or_begins_another_floor_during_the_celebration_wins_once()
    {
        StartFloor(1);
        Send(new DebugFinishLevelEvent());
        Assert.True(Host.AdvanceUntil(() => Store.GetActiveGameState() == GameState.Finishing, 9));
        Host.Advance(0.7);
        Host.Resize(1280, 800);
        Host.Advance(0.1);
        StartFloor(2);
        Host.Advance(4);
        Assert.Equal(1, Assert.Single(Ends).Level);
        Assert.Equal((2, GameState.Playing), (Store.GetCurrentLevelIndex(), Store.GetActiveGameState()));
        Assert.Equal(Blocks.ActiveLevelData!.Words.Order(), Words.ConvertAll(word => word.Word).Order());
    }

    [Theory]
    [InlineData("left")]
    [InlineData("closed")]
    [InlineData("killed")]
    public void Who_leaves_while_blocks_burst_finds_the_wall_whole(string end)
    {
        StartFloor(9);
        Trace(Blocks.SelectableWords[0]);
        Host.Advance(0.1);
        var (found, wall) = (Blocks.ActiveLevelSaveData!.foundLevelWords[0], Draw(Blocks.ActiveLevelSaveData.boardData));
        if (end == "left")
            Send(new GameCancelEvent());
        else if (end == "closed")
            Restart();
        else
            Kill();
        StartFloor(9);
        Assert.Equal([found], Blocks.ActiveLevelSaveData!.foundLevelWords);
        Assert.Equal(wall, Draw(Blocks.ActiveLevelSaveData.boardData));
        Assert.Equal(Blocks.Wall!.Tiles.Count, Grid.GridItems.Count);
    }

    [Fact]
    public void Blocks_are_mixed_when_no_word_can_be_traced_or_somebody_pays_for_it()
    {
        StartWall("AME../MGAG./PEEP./CRACK");
        foreach (var word in (string[])["CRACK", "PEEP"])
        {
            Trace(Blocks.SelectableWords.Single(it => it.word == word));
            Assert.True(Host.AdvanceUntil(() => !Store.IsWordAnimating, 2));
        }
        Assert.True(Host.AdvanceUntil(() => Blocks.SelectableWords.Count > 0 && !Blocks.IsShuffling, 4));
        Assert.Equal(["CRACK", "PEEP"], Blocks.ActiveLevelSaveData!.foundLevelWords);

        StartFloor(9);
        var shuffles = Store.GetWalletAmount(WALLET_TYPE.SHUFFLE);
        var wall = Draw(Blocks.ActiveLevelSaveData!.boardData);
        Send(new HintEvent("Shuffle"));
        Send(new HintEvent("Shuffle"));
        Host.Drag(Place(0, 0), Place(0, 2));
        Assert.True(Host.AdvanceUntil(() => !Blocks.IsShuffling, 3));
        Assert.Equal(shuffles - 1, Store.GetWalletAmount(WALLET_TYPE.SHUFFLE));
        var mixed = Draw(Blocks.ActiveLevelSaveData.boardData);
        Assert.NotEqual(wall, mixed);
        Kill();
        StartFloor(9);
        Assert.Equal(mixed, Draw(Blocks.ActiveLevelSaveData!.boardData));

        // Whoever leaves in the middle of it finds a wall that can be touched.
        Send(new HintEvent("Shuffle"));
        Send(new GameCancelEvent());
        StartFloor(9);
        Assert.False(Blocks.IsShuffling);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(480, 1040)]
    [InlineData(600, 800)]
    [InlineData(1280, 800)]
    public void The_wall_leaves_the_words_and_the_hints_their_room(int width, int height)
    {
        StartFloor(1610);
        Host.Resize(width, height);
        Host.Advance(0.1);
        var (panel, button) = (Host.Find("WordsToFind")!.WorldRect, Host.Find("LetterButton")!.WorldRect);
        Assert.All(Grid.GridItems, item => Assert.False(item.Node.WorldRect.Overlaps(panel) || item.Node.WorldRect.Overlaps(button)));
        Assert.All(Words, word => Assert.True(word.Node.WorldRect.Min.X >= panel.Min.X && word.Node.WorldRect.Max.X <= panel.Max.X));
    }

    [Fact]
    public void Hints_show_letters_in_the_list_and_blocks_on_the_wall_also_after_a_break()
    {
        StartFloor(9);
        Send(new HintEvent("Letter"));
        Send(new HintEvent("Tile"));
        Check();
        Restart();
        StartFloor(9);
        Host.Advance(1);
        Check();

        void Check()
        {
            Assert.Single(Words.SelectMany(word => word.GetLetters()), letter => letter.IsLetterVisible);
            Assert.Equal(Blocks.Wall!.GetHintedTiles(), [Assert.Single(Grid.GridItems, item => item.IsHighlighted).Tile]);
        }
    }

    [Fact]
    public void A_banner_is_asked_for_once_the_wall_stands()
    {
        Vor.ads.availability.banners.availability_conditions = new Availability();
        StartFloor(9);
        Assert.True(Host.AdvanceUntil(static () => AdsManager.Instance.IsFormatEnabled(AdFormat.BANNER), 2));
    }

    private void StartFloor(int floor)
    {
        Send(new StartBlocksCampaignGameEvent(floor, StartGameMode.Default));
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning && Store.InBlocksCampaignMode, 6));
    }

    /// <summary>Starts the floor with the words EGG, CRACK, PEEP and MAMA, as if its player had left it with this wall.</summary>
    private void StartWall(string wall)
    {
        StartFloor(4);
        Blocks.Wall!.Rearrange(Save(wall, "").boardData);
        Send(new GameCancelEvent());
        Host.Advance(1);
        StartFloor(4);
        Assert.Equal(wall, Draw(Blocks.ActiveLevelSaveData!.boardData));
    }

    private bool CanTouch(SelectableWord word) => Store.IsGameRunning && !Blocks.IsShuffling
        && Blocks.Wall!.GetTiles(word).TrueForAll(tile => Grid.GridItems.Single(item => item.Tile == tile) is { IsFalling: false });

    /// <summary>All of them come to light above the wall.</summary>
    private void TraceAllWords()
    {
        while (!Blocks.IsLevelCompleted)
        {
            // A player doesn't wait for the wall, only for the blocks of the next word.
            Assert.True(Host.AdvanceUntil(() => Blocks.SelectableWords.Count > 0 && CanTouch(Blocks.SelectableWords[0]), 3));
            var found = Blocks.ActiveLevelSaveData!.foundLevelWords.Count;
            Trace(Blocks.SelectableWords[0]);
            Assert.Equal(found + 1, Blocks.ActiveLevelSaveData.foundLevelWords.Count);
        }
        Host.Advance(0.8);
        Assert.All(Words, word => Assert.True(word.IsRevealed));
    }

    private void Trace(SelectableWord word)
    {
        var (first, last) = (word.CellOf(0), word.CellOf(word.word.Length - 1));
        Host.Drag(Place(first.Row, first.Col), Place(last.Row, last.Col));
    }

    private Vector2 Place(int row, int col) =>
        Host.Find("Wall/Blocks")!.ToWorld(new Vector2(col + 0.5f, row + 0.5f) * BlocksWorldGridItem.CellSize);
}
