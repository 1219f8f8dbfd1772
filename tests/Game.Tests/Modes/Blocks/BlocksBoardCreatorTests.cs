namespace Fernhollow.Game.Tests.Modes.Blocks;

public class BlocksBoardCreatorTests : GameTest
{
    [Fact]
    public void Only_the_latest_wall_is_delivered()
    {
        var delivered = new List<string>();
        BlocksBoardCreator.CreateBoardAsync(["LANTERN"], 9, 7, 1, _ => delivered.Add("first"));
        BlocksBoardCreator.CreateBoardAsync(["OWL"], 3, 3, 1, board => delivered.Add($"{board!.rows * board.cols} {BlocksBoardCreator.IsWorking}"));
        Assert.True(BlocksBoardCreator.IsWorking);
        new HeadlessHost(App).AdvanceUntil(() => delivered.Count > 0);
        Assert.Equal(["3 False"], delivered);

        BlocksBoardCreator.CreateBoardAsync(["OWL"], 3, 3, 1, _ => delivered.Add("given up"));
        BlocksBoardCreator.Abort();
        new HeadlessHost(App).Advance(1);
        Assert.Single(delivered);
    }

    [Fact]
    public void A_wall_grows_until_its_words_fit()
    {
        var board = BlocksBoardCreator.Create(["OTTER", "otter"], 3, 3, 1)!;
        Assert.Equal(5, board.rows * board.cols);
    }

    [Fact]
    public void A_wall_says_nothing_unkind_between_its_words()
    {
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

        static bool Says(BoardData wall, string word, bool asUsual = false)
        {
            var level = new LevelSaveData { wordsInLevel = [word], boardData = wall };
            return new BlocksBoard(level).SelectableWords.Exists(found => !asUsual || found.isVertical == found.isReversed);
        }
    }
}
