/*
 * Checks where the floors of the blocks mode get their words, hints and wall sizes. The
 * constructor writes a small set of English level files, some rows of them faulty, and then
 * initializes Vor, so the files are in place before content is read. The tests ask
 * LevelContent.Current for floors, after a change of language in one case. The wall size is tested
 * on LevelData alone.
 */
using Fernhollow.Game.Tests.Levels;

namespace Fernhollow.Game.Tests.Modes.Blocks;

public class BlocksDataTests : LevelDataTest
{
    public BlocksDataTests()
    {
        Write("en/chapters.txt", "1|1;9|Gate");
        // Floor 12 needs six words from Woods. Of the eight here, HEDGEHOGS with nine letters and
        // PINE TREE with its space drop out, which leaves exactly six.
        Write("en/categories.txt", "1|Woods|OWL;FOX;FERN;MOSS;BADGER;MUSHROOM;HEDGEHOGS;PINE TREE\n2|Sea|GULL;WAVE;SAND;SHELL");
        Write("en/blocks-chapters.txt", "1|1;10|3;5|Low\nbroken\n2|11;3900|6;9|High");
        Write("en/blocks-levels.txt", "1|2|1|a joke|UP;DOWN\n2|0|2||\n3|3|1||OWL;FOX\n4|0|9||NOWHERE");
        Write("en/bonus-words.txt", "owl");
        Vor.Initialize(autoRemoteFetch: false);
    }

    [Fact]
    public void A_floor_has_the_words_of_its_writer_or_some_of_its_theme()
    {
        var floors = LevelContent.Current.Blocks;
        Assert.Equal(["UP", "DOWN"], floors.GetLevel(1)!.Words);
        // It says three words and lists two, so they come from the theme; so do those of floors without any.
        Assert.Equal(3, floors.GetLevel(3)!.Words.Count);
        // Floor 2 has neither a hint nor words of its own, so the name of its theme serves as
        // hint.
        Assert.Equal("Sea", floors.GetLevel(2)!.Hint);
        Assert.Equal(["Woods", "Woods", "Sea"], new List<int> { 3, 6, 7 }.ConvertAll(floor => floors.GetLevel(floor)!.Hint));
        // Six words that are neither too long nor two.
        Assert.Equal(["BADGER", "FERN", "FOX", "MOSS", "MUSHROOM", "OWL"], new SortedSet<string>(floors.GetLevel(12)!.Words, StringComparer.Ordinal));
        // Floors beyond the last one repeat its words; there is no floor before 1.
        Assert.Equal(floors.GetLevel(3900)!.Words, floors.GetLevel(4200)!.Words);
        Assert.Null(floors.GetLevel(0));
        Assert.Equal(2, Logged.Count);
    }

    [Fact]
    public void A_language_without_floors_plays_the_English_ones()
    {
        Write("de/chapters.txt", "1|1;9|Tor");
        Write("de/categories.txt", "1|Wald|UHU;FUCHS");
        Write("de/bonus-words.txt", "uhu");
        // German has no blocks files here. The content is fetched after the switch, so it is the
        // German one with English floors.
        Vor.ConfigData.CurrentLanguage = "de";
        var floors = LevelContent.Current.Blocks;
        Assert.True(LevelContent.Current.SearchData.IsExtraWord("UHU"));
        Assert.Equal("Woods", floors.GetLevel(1)!.Hint);
        Assert.True(floors.IsExtraWord("Owl"));
        // Bonus words follow the floors: UHU counts in the German word search above, but not on
        // the English wall.
        Assert.False(floors.IsExtraWord("UHU"));
    }

    /// <summary>
    /// The width has a limit: INCOMPREHENSIBLE has 16 letters but gets 13 columns. Nine words of
    /// one letter make a single column, which needs 9 rows to hold them.
    /// </summary>
    [Theory]
    [InlineData("THE OWL WHISTLES", 8, 10)]
    [InlineData("SEVEN WORDS MAKE A WALL THAT GROWS", 5, 7)]
    [InlineData("A B C D E F G H I", 1, 9)]
    [InlineData("INCOMPREHENSIBLE", 13, 14)]
    public void A_wall_is_as_wide_as_its_longest_word_and_a_little_higher(string words, int cols, int rows) =>
        Assert.Equal((cols, rows), new LevelData(1, "", [.. words.Split(' ')], []).BoardLayout);
}
