namespace Fernhollow.Game.Tests.Modes.Blocks;

/// <summary>The floors that the game ships, played from the first to the last.</summary>
public class BlocksFloorsTests : GameTest
{
    [Fact]
    public void Every_floor_can_be_played_to_its_end()
    {
        var floors = LevelContent.Current.Blocks;
        Assert.Equal(3900, floors.GetLastLevel());
        var random = new Random(1);
        var (words, shuffles) = (0, 0);
        for (var floor = 1; floor <= 3900; floor++)
        {
            var level = floors.GetLevel(floor)!;
            var save = new LevelSaveData { wordsInLevel = level.Words, boardData = BuildWall(level, level.Words, floor) };
            var board = new BlocksBoard(save);
            while (!board.IsLevelCompleted)
            {
                Assert.True(BlocksBoard.CanPlay(save), $"floor {floor}");
                if (board.IsStuck)
                {
                    board.Rearrange(BuildWall(level, save.GetWordsToFind(), floor + random.Next(100)));
                    Assert.False(board.IsStuck);
                    shuffles++;
                }
                var word = board.SelectableWords[random.Next(board.SelectableWords.Count)];
                Trace(board, word);
                words++;
            }
            Assert.Empty(board.Tiles);
            Assert.Equal(level.Words.Count, save.foundLevelWords.Count);
        }
        // Whoever finds words in any order needs help now and then, and seldom enough.
        Assert.InRange(shuffles, 1, words / 20);
    }

    private static BoardData BuildWall(LevelData level, List<string> words, int seed)
    {
        var (cols, rows) = level.BoardLayout;
        var board = BlocksBoardCreator.Create(words, rows, cols, seed)!;
        Assert.InRange(board.cols, 1, 13);
        Assert.InRange(board.rows, 1, 14);
        return board;
    }

    private static void Trace(BlocksBoard board, SelectableWord word)
    {
        var tiles = board.GetTiles(word);
        var finger = new BlocksSelection(board, _ => true);
        Assert.True(finger.TryStart(tiles[0]));
        finger.MoveTo(tiles[^1].Row, tiles[^1].Col);
        var find = board.Find(finger.Tiles, _ => false);
        Assert.Equal((word.word, false, false), (find.Word, find.IsExtra, find.AlreadyFound));
    }
}
