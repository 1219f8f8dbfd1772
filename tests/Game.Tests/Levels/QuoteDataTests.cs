/*
 * Checks how lines of a quotes file, each with a saying, an author and a clue, become numbered
 * levels. Each test writes its files first, then creates a WSQuoteData or WSQuoteDataV2 and
 * initializes it, and asks for levels by number. The tests cover the order of the levels, doubles
 * between two files, the cutting of words for boards and the return of accents that boards leave
 * out.
 */
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Game.Tests.Levels;

public class QuoteDataTests : LevelDataTest
{
    [Fact]
    public void Sayings_and_proverbs_are_mixed_in_the_same_way_for_ever()
    {
        var lines = "saying;who;clue";
        // The tripled letter is the third word of its line and tells the lines apart. Each third
        // line, from a on, is a proverb, which makes 9 proverbs and 17 sayings.
        for (var i = 0; i < 26; i++)
            lines += $"\nbadger number {(char)('a' + i)}{(char)('a' + i)}{(char)('a' + i)};{(i % 3 == 0 ? "__PROVERB__" : "The Owl")};clue";
        Write("en/quotes.txt", lines);
        // Capitals stand for proverbs. The first ten levels keep the order of the file in both
        // classes, and the mixing starts after them. Players are somewhere in this order, so a
        // changed string here means that their levels have moved.
        Assert.Equal("AbcDefGhiJMYkSnzPVquwlrtxo", Order(new WSQuoteData(App.Content, new())));
        Assert.Equal("AbcDefGhiJYlkMxPuoSVnrtqzw", Order(new WSQuoteDataV2(App.Content, new())));

        // Who is in the middle of them goes on, also when more are written, twice.
        foreach (var letter in "-äëö-ïü")
            lines += letter == '-' ? "\n--- later" : $"\nbadger number {letter}{letter}{letter};{(letter == 'ë' ? "__PROVERB__" : "The Owl")};clue";
        Write("en/quotes.txt", lines);
        // The first 26 stay as they were. A line of dashes makes no level but starts a new group
        // that is mixed by itself: ä, ë, ö become Ë, ä, ö, and ï, ü become ü, ï.
        Assert.Equal("AbcDefGhiJYlkMxPuoSVnrtqzwËäöüï", Order(new WSQuoteDataV2(App.Content, new())));

        static string Order(BaseQuoteData quotes)
        {
            quotes.Initialize();
            var order = "";
            for (var index = 1; index <= quotes.GetLastQuotesLevel(); index++)
            {
                var level = quotes.GetQuotesLevel(index)!;
                Assert.Equal($"{index}", level.Board!.ID);
                // A proverb has an empty author, which is what turns its letter into a capital.
                order += level.QuoteAuthor == "" ? char.ToUpperInvariant(level.Words[2][0]) : level.Words[2][0];
            }
            return order;
        }
    }

    [Fact]
    public void A_second_file_adds_only_what_is_new()
    {
        // These 26 words are shared by three long lines that differ in their last one or two
        // words, which tries out how much sayings may differ and still count as the same.
        const string words = "the owl and the toad sat on one old log by that wide cold lake all night long to see how each star woke up but";
        Write("en/quotes.txt", $"header\nEvery path starts here.;Owl;clue\nEvery path starts here.;Toad;clue\n{words} me;Owl;clue");
        // The first line differs from one in the other file just in accent, case and punctuation,
        // and the last has no words. Doubles within the first file are kept, as Owl and Toad show.
        Write("en/more-quotes.txt",
            $"header\néVERY path, starts here;Bear;clue\n{words} you;Bear;clue\n{words} you two;Bear;clue\nBears like sweet honey.;Bear;clue\n...;Bear;clue");
        // Without the shuffle the levels keep the order of the files, so the authors can be
        // compared as one string.
        var quotes = new WSQuoteDataV2(App.Content, new()) { ShuffleBetweenQuotesAndIdioms = false };
        quotes.Initialize();

        var authors = "";
        for (var index = 1; index <= quotes.GetLastQuotesLevel(); index++)
            authors += $"{quotes.GetQuotesLevel(index)!.QuoteAuthor} ";
        Assert.Equal("Owl Toad Owl Bear Bear ", authors);
        Assert.True(quotes.HasQuoteContentForLanguage("EN"));
        Assert.False(quotes.HasQuoteContentForLanguage("de"));
    }

    [Fact]
    public void A_saying_becomes_a_level_of_either_kind()
    {
        Write("en/quotes.txt", "header\ntoo short;Owl;clue\nno clue here at all;Owl;\nDon't wake - the \"sleeping\" bear, 'tis late!;Mr. Owl;Why not?\n");
        var quotes = new WSQuoteData(App.Content, new() { MaxGridSize = 6 }) { ShuffleBetweenQuotesAndIdioms = false };
        // Nothing has been read before Initialize, so even a number that is valid later gives
        // null.
        Assert.Null(quotes.GetQuotesLevel(3));
        quotes.Initialize();

        // Its line is the third one, although the others made no level.
        var level = quotes.GetQuotesLevel(3)!;
        // A word is cut at a sign inside it, so Don't becomes Don, while the apostrophe at the
        // start of 'tis stays. AllWords keeps the full forms and the lone dash for showing the
        // sentence.
        Assert.Equal(["Don", "wake", "the", "sleeping", "bear", "'tis", "late"], level.Words);
        Assert.Equal(["Don't", "wake", "-", "the", "sleeping", "bear", "'tis", "late"], level.AllWords);
        Assert.Equal(("Why not", "Mr Owl", new GridSize(6, 6)), (level.QuoteTeaser, level.QuoteAuthor, level.GetBoardSizeV2()));
        // This is the number of levels made, not the highest number in use, which is 3.
        Assert.Equal(1, quotes.GetLastQuotesLevel());

        Assert.True(quotes.GetQuotesBlocksLevel(3, out var blocks));
        // The blocks kind takes the same words except 'tis.
        Assert.Equal(["Don", "wake", "the", "sleeping", "bear", "late"], blocks.Words);
        Assert.Equal(("Why not", level.Quote), (blocks.Hint, blocks.Quote));
        Assert.False(quotes.GetQuotesBlocksLevel(4200, out _));
    }

    [Fact]
    public void Accents_that_boards_do_without_come_back_where_there_is_no_board()
    {
        // The letters of the first line become those below them in the second. Small letters
        // follow too, but ñ is not listed and therefore stays.
        Write("en/plain-letters.txt", "ÁÓ\nAO");
        Write("en/quotes.txt", "header\n¿Soñó el árbol Ágil?;Owl;clue");
        var quotes = new WSQuoteDataV2(App.Content, new());
        quotes.Initialize();

        var level = quotes.GetQuotesLevel(1)!;
        Assert.Equal(["Soño", "arbol", "Agil"], level.Board!.Words);
        Assert.Equal(["Soño", "el", "arbol", "Agil"], level.Board.AllWords);
        Assert.Equal(["Soñó", "árbol", "Ágil"], new WSQuoteLevel(level, "en").Words);
        var letters = PlainLetters.Read(App.Content, "en");
        // ARB is merely the start of árbol, so it finds no written form and comes back unchanged.
        Assert.Equal(["Soñó", "árbol", "Ágil", "ARB"], Array.ConvertAll(["SOÑO", "ARBOL", "AGIL", "ARB"], word => letters.FindWritten(word, level.Quote!)));
    }
}
