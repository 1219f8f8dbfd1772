/*
 * Checks how WSData turns the text files for chapters, categories, levels and bonus words into
 * levels. Each test writes small files and calls Read, so the data sees just those and the
 * progression. Levels come from levels.txt or are drawn from the categories by their number. Where
 * the language matters, Vor holds the current one, and Initialize has to run again after a change.
 */
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Game.Tests.Levels;

public class WSDataTests : LevelDataTest
{
    [Fact]
    public void Files_are_read_and_a_bad_line_costs_only_itself()
    {
        // A subchapter takes three fields: a range, a title and a background. Lost has one number
        // instead of a range and is left out, while its chapter stays. The empty part in 61;;70 is
        // skipped, so Brook still reaches level 70.
        Write("en/chapters.txt", "3|41;60|Forest|41|Lost|x|41;50|Trees|3_1\r\n4|61|Nothing\n\n5|61;;70|Brook\n");
        Write("en/categories.txt", "14|Birds|owl;OWL; ;heron\n15|Names|Ann\nbirds|Others|Tit\nbroken\n");
        Write("en/levels.txt", "2|2|14|a note|OWL;Ice-cream\r\nx|1|14||FOX\n");
        var data = Read();

        var chapter = data.GetChapterForLevel(60)!;
        Assert.Equal(("3", "Forest", 1), (chapter.ID, chapter.Title.GetTitle(), chapter.SubChapters.Count));
        // Both ends of a range belong to it, so 41 to 50 are 10 levels.
        Assert.Equal(("1", "3_1", 10), (chapter.SubChapters[0].ID, chapter.SubChapters[0].BackgroundFilename, chapter.SubChapters[0].GetLevelsInSubCategory()));
        Assert.Equal(70, data.GetLastLevel());
        Assert.Null(data.GetChapterForLevel(71));
        // Blank words and doubles are dropped after the change to capitals, so owl and OWL are one
        // word.
        Assert.Equal(["OWL", "HERON"], data.GetCategory("14")!.GetWords());
        Assert.Equal([true, false, false], data.GetCategories().ConvertAll(category => category.HasDictionary));
        Assert.Equal(["OWL", "Ice"], data.GetLevel(2)!.GetWords());
        Assert.Equal("Birds", data.GetLevel(2)!.GetCategoryName());
        // The three are the chapter with a single number for its range, the category without
        // fields and the level whose number is x.
        Assert.Equal(3, Logged.Count);
    }

    [Fact]
    public void A_number_always_gives_the_same_random_level()
    {
        // The second step asks for up to 5 words, more than the 4 that a level may have. Both
        // steps ask for words from 3 letters up, and the first allows 9, more than the largest
        // grid of 7.
        Write("progression.json", """
            { "MaxWordCount": 4, "MaxGridSize": 7, "ChaptersProgression": [
              { "WordCount": { "Min": 1, "Max": 1 }, "WordSize": { "Min": 3, "Max": 9 }, "GridOffset": 0 },
              { "WordCount": { "Min": 3, "Max": 5 }, "WordSize": { "Min": 3, "Max": 7 }, "GridOffset": 1 }] }
            """);
        Write("en/chapters.txt", "1|1;50|Gate");
        // The category called Never is a list of words to avoid: NEVER stands in the other
        // categories too and still must not be drawn.
        Write("en/categories.txt", "1|Woods|OWL;FOX;FERN;MOSS;BADGER;MUSHROOM;LANTERN;NEVER\n2|Sea|GULL;WAVE;SAND;SHELL;NEVER\n3|Never|NEVER");
        var data = Read();
        var again = Read();
        for (var index = 1; index <= 50; index++)
        {
            var level = data.GetLevel(index)!;
            // The level is kept after the first request, so the second returns the same object.
            // The other reader has built its own, which shows that the number and the files decide
            // the result.
            Assert.Same(level, data.GetLevel(index, 5000));
            Assert.Equal(level.ToString(), again.GetLevel(index)!.ToString());
            Assert.InRange(level.Words.Count, 1, 4);
            Assert.DoesNotContain("NEVER", level.Words);
            // MUSHROOM has 8 letters and would not fit the largest grid of 7.
            Assert.DoesNotContain("MUSHROOM", level.Words);
            // One more each way, unless the longest word already fills the largest board.
            var longest = level.GetBoardSize() - level.GridOffset;
            // With BADGER as the longest word this is 7 by 8. LANTERN has 7 letters, and 7 + 1 is
            // over the limit, so the size is then 6 by 7.
            Assert.Equal(longest + 1 > 7 ? new GridSize(6, 7) : new GridSize(longest + 1, longest + 2), level.GetBoardSizeV2());
        }
        // Level 51 lies past the last chapter and is still made.
        Assert.Equal(5, data.GetLevel(51)!.WordCount);
    }

    /// <summary>
    /// OX is too short, and OWL in the third case is a word to avoid, so nothing is left to draw.
    /// The written level 1 then steps in for level 9, and that is logged once.
    /// </summary>
    [Theory]
    [InlineData("1|Woods|OWL", "OWL")]
    [InlineData("1|Woods|MOSS;OWL\n2|Empty|", "MOSS")]
    [InlineData("1|Woods|OX\n2|Never|OWL", "FALLBACK")]
    [InlineData("", "FALLBACK")]
    public void Few_words_still_make_a_level(string categories, string expected)
    {
        Write("en/categories.txt", categories);
        Write("en/levels.txt", "1|1|1||FALLBACK");
        Assert.Equal([expected], Read().GetLevel(9)!.Words);
        Assert.Equal(expected == "FALLBACK" ? 1 : 0, Logged.Count);
    }

    [Fact]
    public void Bonus_words_are_those_of_the_latest_language_in_its_own_capitals()
    {
        Write("en/bonus-words.txt", "owl\n\nfox\r\n owl \n");
        Write("tr/bonus-words.txt", "iki\n");
        // Turkish needs a chapter here, since a language without a campaign would play the English
        // one with its bonus words.
        Write("tr/chapters.txt", "1|1;9|Bahçe");
        Vor.Initialize(autoRemoteFetch: false);
        var data = Read();
        Assert.Equal(["FOX", "OWL"], data.GetExtraWords());
        Assert.True(data.IsExtraWord("Fox"));
        Assert.False(data.IsExtraWord(""));

        Vor.ConfigData.CurrentLanguage = "tr";
        data.Initialize();
        // The words of the former language are replaced, not added to, and iki gets dotted
        // capitals by the rules of its own language.
        Assert.Equal(["İKİ"], data.GetExtraWords());
        Assert.False(data.IsExtraWord("FOX"));

        // A language without a campaign plays the English one.
        Vor.ConfigData.CurrentLanguage = "de";
        data.Initialize();
        Assert.True(data.IsExtraWord("FOX"));
    }

    [Fact]
    public void Six_short_words_teach_the_game()
    {
        // NOT is no bonus word and the second OWL is a double, so two words remain. They come
        // first, in their order, and bonus words fill up the rest to six, without the longer
        // badger.
        Write("tutorial-words.json", """{ "en": ["OWL", "fox", "NOT", "OWL"] }""");
        Write("en/bonus-words.txt", "owl\nfox\nbee\nsun\njam\nhug\nbadger");
        Write("de/bonus-words.txt", "eis\nuhu");
        var data = Read();

        Assert.True(data.TryGetTutorialWords("en", out var words));
        Assert.Equal(("OWL", "FOX"), (words[0], words[1]));
        // The order of the filled-up words is not fixed, so they are sorted before they are
        // compared.
        Assert.Equal(["BEE", "FOX", "HUG", "JAM", "OWL", "SUN"], new SortedSet<string>(words, StringComparer.Ordinal));
        Assert.True(data.TryGetTutorialWords("de", out words));
        // German has two bonus words of its own here and still gets six.
        Assert.Equal(6, words.Count);
        Assert.False(data.TryGetTutorialWords("fr", out _));
    }

    [Fact]
    public void Drawing_words_ends_when_a_category_has_no_more()
    {
        Write("en/categories.txt", "1|Woods|OWL;FOX;BADGER;ELM");
        var category = Read().GetCategories()[0];
        List<string> words = ["OWL"];
        // BADGER is too long for 4 letters and OWL is already there, which leaves FOX and ELM. The
        // draw has to stop at three words instead of looking on for a fourth.
        category.GetRandomWords(words, 4, maxLength: 4, new DeterministicRandom(1));
        words.Sort(StringComparer.Ordinal);
        Assert.Equal(["ELM", "FOX", "OWL"], words);
    }

    [Fact]
    public void Words_with_signs_are_cut_for_the_board()
    {
        var level = new WSLevel(1);
        string[] words = ["don't", "life.", "'tis", "\u200B", "life", "OWL\u200B"];
        Array.ForEach(words, level.AddWord);
        Assert.Equal(["don", "life", "'tis", "OWL"], level.Words);
        Assert.Equal([("don't", "don"), ("life.", "life")], level.SpecialWords);
        // The longest words have 4 characters, counting the apostrophe of 'tis, so the board is 4
        // by 5. With a quote it becomes square.
        Assert.Equal(new GridSize(4, 5), level.GetBoardSizeV2());
        level.SetQuote("life", "", "");
        Assert.Equal(new GridSize(4, 4), level.GetBoardSizeV2());
    }
}
