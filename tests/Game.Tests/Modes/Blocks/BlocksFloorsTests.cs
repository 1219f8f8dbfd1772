using System.Linq;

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

    [Fact]
    public void Four_lines_hold_the_words_of_every_floor_and_every_saying()
    {
        var (floors, sayings) = (LevelContent.Current.Blocks, LevelContent.Current.Quotes);
        for (var floor = 1; floor <= floors.GetLastLevel(); floor++)
            Check(Utilities.EvenlyDistributeWords(floors.GetLevel(floor)!.Words, 0, -1), floors.GetLevel(floor)!.Words, 16);
        for (var saying = 1; saying <= sayings.GetLastQuotesLevel(); saying++)
        {
            if (sayings.GetQuotesBlocksLevel(saying, out var level))
                Check(level.AllWords, level.Words, 17);
        }

        // More letters than that could not be read.
        static void Check(List<string> words, List<string> levelWords, int lineLength)
        {
            var lines = WordLines.FillBlocks(WordListLayout.DistributeBlocks(words, 4, lineLength), levelWords, 4);
            Assert.Equal(words.Count, lines.Sum(line => line.Count));
            Assert.All(lines, line => Assert.InRange(line.Sum(word => word.Length), 1, 31));
        }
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
