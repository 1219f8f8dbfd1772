using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Game.Tests.Modes.Quotes;

public sealed class DragBoardTests : GameTest
{
    private readonly List<string> _distractors = ["moth", "fern", "bark", "pond"];

    [Fact]
    public void Each_word_goes_back_to_its_gap_and_only_there()
    {
        var board = Open("\"Time, after time,\" said Don't-care: be kind!");
        Assert.Equal("____ _____ ____ ____ don't-care be ____", Draw(board));
        Assert.Equal("after bark fern kind moth pond said time time", Lie(board));

        var (time, after) = (Take(board, "time"), Take(board, "after"));
        Assert.False(board.TryDrop(time, board.Gaps[1]));
        Assert.True(board.TryDrop(time, board.Gaps[2]));
        Assert.False(board.TryDrop(Take(board, "time"), board.Gaps[2]));
        Assert.True(board.TryDrop(after, board.Gaps[1]));
        Assert.False(board.TryDrop(time, board.Gaps[0]));
        Assert.Equal("____ after time ____ don't-care be ____", Draw(board));
        foreach (var (word, gap) in new[] { ("time", 0), ("said", 3), ("kind", 6) })
        {
            Assert.False(board.IsCompleted);
            Assert.True(board.TryDrop(Take(board, word), board.Gaps[gap]));
        }
        Assert.True(board.IsCompleted);
    }

    [Fact]
    public void Hints_show_letter_after_letter_and_take_wrong_words_away_for_good()
    {
        var level = Read("Time after time said the kind owl");
        var board = new DragBoard(level, _distractors, 7);
        for (var letters = 0; letters < "timeaftersaidthekindowl".Length; letters++)
        {
            Assert.False(board.IsCompleted);
            Assert.NotNull(board.RevealLetter());
            Assert.Equal(Draw(board), Draw(new DragBoard(level, _distractors, 7)));
            Assert.Equal(board.Gaps[0].Shown, board.Gaps[2].Shown);
        }
        Assert.True(board.IsCompleted);
        Assert.Null(board.RevealLetter());

        Assert.Equal("bark fern moth pond", Lie(board));
        foreach (var left in new[] { 2, 1, 0, 0 })
        {
            board.EraseDistractors();
            Assert.Equal((left, left > 0), (board.Chips.FindAll(static chip => !chip.IsUsed).Count, board.CanEraseDistractors));
        }
        Assert.False(new DragBoard(level, _distractors, 7).CanEraseDistractors);
    }

    [Theory]
    [InlineData(5, 6, 2)]
    [InlineData(6, 6, 3)]
    [InlineData(8, 11, 1)]
    [InlineData(9, 14, 0)]
    public void A_long_saying_leaves_less_room_for_wrong_words(int toFind, int all, int expected) =>
        Assert.Equal(expected, DragDistractors.GetAmount(toFind, all));

    [Theory]
    [InlineData("owl sees the elf or fox", "yeti yurt")]
    [InlineData("see the elf or owl", "wig")]
    [InlineData("yeti hums and wig naps", "yurt")]
    public void Wrong_words_are_as_long_as_gaps_and_make_no_sense_there(string saying, string expected)
    {
        var distractors = new DragDistractors(["wig", "yeti", "dinosaur", "yurt"], ["a", "the"]);
        var words = DragWords.GetWords(saying);
        Assert.Equal(expected, string.Join(' ', Sort(distractors.Choose(words.FindAll(static word => word.Length > 2), words, 2, 3))));
    }

    private DragBoard Open(string quote) => new(Read(quote), _distractors, 7);

    private static WSQuoteLevel Read(string quote)
    {
        var level = new WSLevel(1);
        level.SetQuote(quote, "clue", "Owl");
        Tallowmere.GameModes.Utilities.GetQuoteWords(quote).ForEach(level.AddWord);
        return new WSQuoteLevel(level, "en");
    }

    private static DragChip Take(DragBoard board, string word) => board.Chips.Find(chip => chip.Word == word && !chip.IsUsed) ?? new DragChip(word, false);

    private static string Draw(DragBoard board) => string.Join(' ', board.Gaps.ConvertAll(static gap => gap.Shown));

    private static string Lie(DragBoard board) =>
        string.Join(' ', Sort(board.Chips.FindAll(static chip => !chip.IsUsed).ConvertAll(static chip => chip.Word)));

    private static List<string> Sort(List<string> words)
    {
        List<string> sorted = [.. words];
        sorted.Sort(StringComparer.Ordinal);
        return sorted;
    }
}
