namespace Fernhollow.Game.Tests.Store;

public class WordListTests
{
    [Theory]
    [InlineData("4 5 5 6 6 7 7 8", 3, 3, 55)]
    [InlineData("5 5 5 5 5 5 5 5 5 5 5", 3, 4, 55)]
    [InlineData("6 6 6 6 6 6 6", 3, 4, 50)]
    [InlineData("9 9 9 9 10", 2, 3, 50)]
    [InlineData("4 5 5 6 6 6", 1, 6, 50)]
    [InlineData("3 3", 3, 6, 55)]
    // One word alone has nothing to share its line with, and without lines there is nothing to share.
    [InlineData("12", 3, 2, 55)]
    [InlineData("5 5", 0, 0, 0)]
    [InlineData("", 3, 0, 0)]
    public void No_line_is_left_with_a_single_word(string lengths, int lines, int perLine, int size)
    {
        var list = WordListLayout.Distribute(Words(lengths), lines, 18);
        Assert.Equal((perLine, size), (list.WordsPerLine, list.Size));
    }

    [Fact]
    public void Marks_take_room()
    {
        var words = Words("7 4 4");
        Assert.Equal((10, 7), (WordListLayout.GetTopWordLayoutLength(words[0], words), WordListLayout.GetTopWordLayoutLength(words[0], null)));
        Assert.Equal(10, WordListLayout.Distribute(words, 3, 16, [words[0]]).Longest);
        Assert.Equal((3, 17), (WordListLayout.DistributeBlocks(words, 3, 17).WordsPerLine, WordListLayout.DistributeBlocks(words, 3, 17).Size));
    }

    [Theory]
    [InlineData("4 4 4 4 4", 3, 12, "0 0 0 1 1", true)]
    [InlineData("6 6 5 5 11", 2, 12, "0 0 1 1", false)]
    [InlineData("9 9 9 9 9 9", 3, 18, "0 0 1 1 2 2", false)]
    public void Lines_fill_one_after_the_other(string lengths, int lines, int maxCharacters, string expected, bool isComfortable)
    {
        var places = new List<int>();
        var list = WordListLayout.Distribute(Words(lengths), lines, 18);
        Assert.Equal(isComfortable, WordListLayout.FillLines(list, lines, maxCharacters, list.WordsPerLine, (_, line, _) => places.Add(line)));
        Assert.Equal(expected, string.Join(' ', places));
    }

    [Theory]
    [InlineData("4 7 5 6 5", "3 2")]
    [InlineData("4 7 5 6", "2 2")]
    [InlineData("4 7 9 17", "3 1")]
    [InlineData("9 9 9", "2 1")]
    public void The_last_word_has_company_where_there_is_room(string lengths, string expected)
    {
        var lines = WordLines.Fill(Words(lengths), 6, static word => word.Length, 21);
        WordLines.KeepCompany(lines, static word => word.Length, 21);
        Assert.Equal(expected, string.Join(' ', lines.ConvertAll(static line => line.Count)));
    }

    private static List<string> Words(string lengths) =>
        [.. Array.ConvertAll(lengths.Split(' ', StringSplitOptions.RemoveEmptyEntries), static length => new string('A', int.Parse(length)))];
}
