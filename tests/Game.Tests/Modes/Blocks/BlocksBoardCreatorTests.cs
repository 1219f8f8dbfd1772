/*
 * Checks how walls of letter blocks are made: the asynchronous BlocksBoardCreator, its direct
 * Create, and BlocksBoardSearch underneath with its list of unkind words. The search takes a seed,
 * so the tests run it over a range of seeds and look at the walls together. Tests for unkind words
 * first show that a word does turn up without the list and only then that the list keeps it away.
 * The last test also plays the walls to their end, because falling blocks form new lines.
 */
using System.Linq;

namespace Fernhollow.Game.Tests.Modes.Blocks;

public class BlocksBoardCreatorTests : GameTest
{
    [Fact]
    public void Only_the_latest_wall_is_delivered()
    {
        var delivered = new List<string>();
        // Both requests write to the same list, so a delivery from the replaced one would show up
        // beside the second.
        BlocksBoardCreator.CreateBoardAsync(["LANTERN"], 9, 7, 1, _ => delivered.Add("first"));
        BlocksBoardCreator.CreateBoardAsync(["OWL"], 3, 3, 1, board => delivered.Add($"{board!.rows * board.cols} {BlocksBoardCreator.IsWorking}"));
        Assert.True(BlocksBoardCreator.IsWorking);
        new HeadlessHost(App).AdvanceUntil(() => delivered.Count > 0);
        // OWL needs only 3 cells although 3 by 3 were asked for. IsWorking is already false inside
        // the callback, so a receiver may rely on it there.
        Assert.Equal(["3 False"], delivered);

        BlocksBoardCreator.CreateBoardAsync(["OWL"], 3, 3, 1, _ => delivered.Add("given up"));
        BlocksBoardCreator.Abort();
        new HeadlessHost(App).Advance(1);
        // The list still holds only the delivery from before, so the aborted request never called
        // back.
        Assert.Single(delivered);
    }

    [Fact]
    public void A_wall_grows_until_its_words_fit()
    {
        // A word of five letters can't fit into 3 by 3, so the wall has to grow. The two spellings
        // differ only in case and count as one word, which makes 5 cells and not 10.
        var board = BlocksBoardCreator.Create(["OTTER", "otter"], 3, 3, 1)!;
        Assert.Equal(5, board.rows * board.cols);
    }

    [Fact]
    public void A_wall_says_nothing_unkind_between_its_words()
    {
        // Without this the next check would prove nothing: it shows that at least one of the 50
        // seeds does yield TAC when nothing is marked.
        Assert.Contains(Build(""), wall => Says(wall, "TAC"));
        Assert.DoesNotContain(Build(UnkindWords.Mark("tac")), wall => Says(wall, "TAC"));
        // What a word says by itself can't be helped.
        Assert.Contains(Build(UnkindWords.Mark("cab")), wall => Says(wall, "CAB"));
        // But a word that lies backward may not say something else to the right or down.
        Assert.Contains(Build(""), wall => Says(wall, "BAC", asUsual: true));
        Assert.DoesNotContain(Build(UnkindWords.Mark("bac")), wall => Says(wall, "BAC", asUsual: true));

        static List<BoardData> Build(string unkind)
        {
            var walls = new List<BoardData>();
            for (var seed = 0; seed < 50; seed++)
                walls.Add(new BlocksBoardSearch(["TAXI", "CAB"], 6, 4, seed, new UnkindWords(unkind)).Run()!);
            return walls;
        }

        // Makes the word the only one of a level on this wall and lets BlocksBoard look for it, so
        // it is found in the same four directions a player can trace.
        static bool Says(BoardData wall, string word, bool asUsual = false)
        {
            var level = new LevelSaveData { wordsInLevel = [word], boardData = wall };
            // Right is neither vertical nor reversed, down is both, so equal flags mean the usual
            // reading directions. Left and up have one flag set.
            return new BlocksBoard(level).SelectableWords.Exists(found => !asUsual || found.isVertical == found.isReversed);
        }
    }

    /// <summary>Also slanting, and whichever words are found first.</summary>
    [Fact]
    public void Nothing_unkind_comes_together_when_blocks_fall()
    {
        const string words = "TAXI CAB OWL";
        List<(string Run, bool Slants, bool HasFallen)> all = [.. Walls("").SelectMany(wall => Read(wall, ""))];
        // Runs that can be read before any word is found. What is missing here but occurs later
        // came about by falling.
        var atOnce = all.Where(it => !it.HasFallen).Select(it => it.Run).ToHashSet();
        // Up to three of the most frequent slanting runs and three of those made only by falling
        // are then marked as unkind, so the test bans what is known to occur.
        string[] unkind = [.. Frequent(all.Where(it => it.Slants)), .. Frequent(all.Where(it => !atOnce.Contains(it.Run)))];
        var marks = string.Join('\n', unkind.Select(UnkindWords.Mark));
        Assert.DoesNotContain(Walls(marks).SelectMany(wall => Read(wall, "")), it => unkind.Contains(it.Run));

        static IEnumerable<string> Frequent(IEnumerable<(string Run, bool, bool)> read) =>
            read.CountBy(it => it.Run).OrderByDescending(it => it.Value).Take(3).Select(it => it.Key);

        static IEnumerable<string> Walls(string unkind) => Enumerable.Range(0, 30).Select(seed =>
            BlocksWalls.Draw(new BlocksBoardSearch([.. words.Split(' ')], 5, 5, seed, new UnkindWords(unkind)).Run()!));

        // Every three letters in a line that are in no word.
        static IEnumerable<(string Run, bool Slants, bool HasFallen)> Read(string wall, string found)
        {
            var board = BlocksWalls.Build(wall, words, found);
            foreach (var tile in board.Tiles)
            {
                // The nine values are the steps to the neighbours: row step direction / 3 - 1,
                // column step direction % 3 - 1. So 5 is (0, 1), 4 stands still and is left out,
                // and the other even values slant.
                for (var direction = 0; direction < 9; direction++)
                {
                    var line = Enumerable.Range(0, 3).Select(i => board.TileAt(tile.Row + i * (direction / 3 - 1), tile.Col + i * (direction % 3 - 1))?.Letter);
                    // A place without a tile adds nothing to the text, so a line that leaves the
                    // wall or crosses a hole is shorter than 3 and drops out.
                    var run = string.Concat(line);
                    if (direction != 4 && run.Length == 3 && !words.Contains(run) && !words.Contains(WordChecks.GetReversedWord(run)))
                        yield return (run.ToLowerInvariant(), direction % 2 == 0, found != "");
                }
            }
            for (var next = 0; next < board.SelectableWords.Count; next++)
            {
                // Find changes the board, so each next word is tried on a fresh one built from the
                // same text. The recursion thereby follows every order of finding and ends when no
                // word can be traced.
                var after = BlocksWalls.Build(wall, words, found);
                after.Find(after.GetTiles(after.SelectableWords[next]), _ => false);
                foreach (var run in Read(BlocksWalls.Draw(after.Level.boardData), string.Join(' ', after.Level.foundLevelWords)))
                    yield return run;
            }
        }
    }
}
