using System.Numerics;

namespace Fernhollow.Game.Tests.Boards;

/// <summary>From the finger's way over the letters to the word that it means.</summary>
public class SwipeTests
{
    private static readonly GridSize Largest = new(12, 13);

    [Theory]
    // Start, pointed at, end; column first.
    [InlineData("0,0", "3,1", "3,0")]
    [InlineData("0,0", "3,2", "2,2")]
    [InlineData("0,0", "2,3", "3,3")]
    [InlineData("0,0", "1,3", "0,3")]
    [InlineData("0,3", "3,0", "3,0")]
    [InlineData("5,5", "2,5", "2,5")]
    [InlineData("5,5", "4,7", "3,7")]
    [InlineData("1,2", "0,4", "0,3")]
    [InlineData("4,4", "4,4", "4,4")]
    public void A_line_is_level_upright_or_exactly_slanting(string start, string pointedAt, string end) =>
        Assert.Equal(Cell(end), SwipeLine.EndFor(Cell(start), Cell(pointedAt), columns: 6));

    [Fact]
    public void A_shaky_hand_still_gets_the_word_that_it_means()
    {
        // 10 pixels on the smallest letters that a window of 540 × 960 has.
        const float noise = 10 / 36f;
        var random = new Random(7);
        for (var drag = 0; drag < 2000; drag++)
        {
            var direction = (Board.WordDirection)random.Next(8);
            var (start, length) = (new Position(random.Next(13), random.Next(12)), random.Next(2, 12));
            var end = new Position(start.row + length * direction.RowStep(), start.col + length * direction.ColumnStep());
            if (end != SwipeLine.CellAt(Middle(end), Largest))
                continue;
            var line = new SwipeLine(Largest, SwipeLine.CellAt(Shaky(start), Largest));
            for (var step = 1; step <= 60; step++)
                line.Reach(line.Aim(Shaky(Vector2.Lerp(Middle(start), Middle(end), Math.Min(1, step / 50f)))));
            Assert.Equal((start, end), (line.Start, line.End));
        }

        Vector2 Shaky(object place) => (place is Position cell ? Middle(cell) : (Vector2)place) +
            noise * new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1);
    }

    [Fact]
    public void The_end_doesnt_tremble_on_the_edge_between_two_letters_and_stays_beside_a_finger_that_left_the_board()
    {
        var line = new SwipeLine(Largest, new Position(2, 2));
        Assert.True(line.Reach(line.Aim(new Vector2(6.3f, 2.5f))));
        for (var i = 0; i < 10; i++)
            Assert.False(line.Reach(line.Aim(new Vector2(i % 2 == 0 ? 7.05f : 6.95f, 2.5f))));
        Assert.True(line.Reach(line.Aim(new Vector2(7.3f, 2.5f))));
        line.Reach(line.Aim(new Vector2(15, 2.7f)));
        Assert.Equal(new Position(2, 11), line.End);
    }

    [Theory]
    [InlineData("FERN", null, SwipeResult.Word, "FERN")]
    [InlineData("NREF", null, SwipeResult.Word, "FERN")]
    [InlineData("MOSS", null, SwipeResult.KnownWord, "MOSS")]
    [InlineData("BARK", null, SwipeResult.ExtraWord, "BARK")]
    [InlineData("ELM", null, SwipeResult.KnownExtraWord, "ELM")]
    [InlineData("XYZ", null, SwipeResult.Nothing, "")]
    [InlineData("", null, SwipeResult.Nothing, "")]
    [InlineData("NREF", "fern", SwipeResult.Word, "FERN")]
    [InlineData("FERN", "moss", SwipeResult.Nothing, "")]
    [InlineData("FERN", "", SwipeResult.Word, "FERN")]
    [InlineData("BARK", "", SwipeResult.Nothing, "")]
    public void Letters_are_a_word_of_the_level_an_extra_word_or_nothing(string letters, string? tutorialWaitsFor, SwipeResult result, string word)
    {
        var asked = new List<string>();
        var judge = new SwipeJudge(
            it =>
            {
                asked.Add(it);
                return it is "FERN" or "NREF" ? ("FERN", false) : it == "MOSS" ? ("MOSS", true) : ("", false);
            },
            it => it == "BARK" ? ("BARK", false) : it == "ELM" ? ("ELM", true) : ("", false));
        Assert.Equal((result, word), tutorialWaitsFor == null ? judge.Judge(letters) : judge.JudgeInTutorial(letters, tutorialWaitsFor));
        // A word that the tutorial refuses must not count in secret.
        Assert.True(tutorialWaitsFor != "moss" || asked.Count == 0);
    }

    private static Position Cell(string text) => new(int.Parse(text.Split(',')[1]), int.Parse(text.Split(',')[0]));

    private static Vector2 Middle(Position cell) => new(cell.col + 0.5f, cell.row + 0.5f);
}
