/*
 * Takes a Turkish and a French saying from a quotes file through the search board, the blocks, the
 * dragged words and the letter wheel. Open writes the file, sets the language and returns the
 * level, from which each way to play builds its own state. The dragged words and the wheel share
 * one WSQuoteLevel, so a word found there shows up in the wheel. Turkish tries the two kinds of i,
 * and French tries letters and signs that boards leave out.
 */
using System.Linq;
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Game.Tests.Levels;

/// <summary>Sayings with letters and signs that English doesn't have, as players meet them in each of the four ways to play.</summary>
public sealed class SayingLetterTests : LevelDataTest
{
    [Fact]
    public void A_Turkish_saying_is_won_in_all_four_ways_with_two_kinds_of_i()
    {
        const string capitals = "IŞIKLI EVDE İYİ KİRPİLER SIĞINIR";
        var (quotes, level) = Open("tr", "Işıklı evde iyi kirpiler sığınır.");

        var board = level.Board!.GenerateBoardNow(1, forceRandom: true)!;
        var found = new List<string>();
        foreach (var placement in board.wordPlacements)
        {
            // The cells lie row by row in one list, hence row times columns plus column. In a
            // board of 6 columns, row 2 and column 3 give 15.
            var traced = string.Concat(placement.GetCells().Select(cell => board.boardCharacters[cell.row * board.cols + cell.col].character.ToCapital()));
            Assert.Contains(traced, capitals.Split(' '));
            // Each placement has to match a word that is not found yet, so a word placed twice
            // can't make up for one left out.
            Assert.Contains(level.Words, word => word.IsSameWord(traced) && !found.Contains(word));
            found.Add(level.Words.Find(word => word.IsSameWord(traced))!);
        }
        Assert.Equal(5, found.Count);

        Assert.True(quotes.GetQuotesBlocksLevel(1, out var floor));
        var letters = BlocksBoardCreator.Create(floor.Words, floor.BoardLayout.Rows, floor.BoardLayout.Cols, 1)!;
        var save = new LevelSaveData { wordsInLevel = floor.Words, boardData = letters };
        var wall = new BlocksBoard(save);
        // Taking the first word that can be selected must clear the wall. IsStuck ends the loop on
        // a wall that can't be cleared, and the check below then fails instead of the loop running
        // on.
        while (!wall.IsLevelCompleted && !wall.IsStuck)
            wall.Find(wall.GetTiles(wall.SelectableWords[0]), _ => false);
        Assert.True(wall.IsLevelCompleted);

        var saying = new WSQuoteLevel(level, "tr");
        var drag = new DragBoard(saying, [], 1);
        // The chips are in small letters, also for the first word, which the saying writes as
        // Işıklı. Single demands exactly one chip for each word.
        foreach (var word in (string[])["ışıklı", "evde", "iyi", "kirpiler", "sığınır"])
            drag.FillGaps(Assert.Single(drag.Chips, chip => chip.Word == word).Word);
        Assert.True(drag.IsCompleted);
        var wheel = new LetterWheel(saying, 1);
        // The wheel isn't told about the word. It is complete because the saying it was built on
        // has now recorded its answer.
        Assert.Equal(("Işıklı", "Işıklı"), (wheel.Answer, saying.AddFoundWord("IŞIKLI")));
        Assert.True(wheel.IsCompleted);
        // The wheel may hold letters beyond those of the answer, so it is checked for containing
        // them, not for being equal.
        Assert.Superset("IŞIKLI".ToHashSet(), wheel.Letters.ToHashSet());
        // This mixes both kinds of i, so it is not iyi, whose capitals are İYİ.
        Assert.Null(saying.FindWord("İYI"));

        // The same difference decides what is unkind: ısı is marked, so ISI is caught, while İSİ
        // is another word.
        var unkind = new UnkindWords(UnkindWords.Mark("ısı"), "tr");
        Assert.Equal((true, false), (unkind.Has("ISI"), unkind.Has("İSİ")));
    }

    [Fact]
    public void A_French_saying_shows_what_no_board_can_spell_and_keeps_the_space_before_its_marks()
    {
        var (_, level) = Open("fr", "Mon cœur\u00A0: où est donc l’eau de mon chapeau\u00A0?");
        // Words leaves out cœur, où, l’eau and de, but AllWords keeps them so that the sentence
        // can be shown whole. Mon and mon both stay, as they are two places in the saying.
        Assert.Equal(["Mon", "est", "donc", "mon", "chapeau"], level.Words);
        Assert.Equal(["Mon", "cœur", "où", "est", "donc", "l’eau", "de", "mon", "chapeau"], level.AllWords);

        var saying = new WSQuoteLevel(level, "fr");
        Assert.Equal(level.AllWords, saying.AllWords);
        var wheel = new LetterWheel(saying, 1);
        // The seven strokes stand for chapeau, the answer. The no-break spaces before the colon
        // and the question mark must come through unchanged.
        Assert.Equal("Mon cœur\u00A0: où est donc l’eau de mon _______\u00A0?", wheel.GetSentence(wheel.Shown, static word => word));
        Assert.DoesNotContain("cœur", HiddenPhraseHandler.SelectHiddenWords(HiddenPhraseHandler.TokenizeQuote(level.Quote!), 4, 7, 6));
    }

    private (BaseQuoteData Quotes, WSLevel Level) Open(string language, string saying)
    {
        // The language is set before Initialize, which then reads the quotes from the folder of
        // that language.
        Write($"{language}/quotes.txt", $"header\n{saying};Owl;clue");
        Vor.Initialize(autoRemoteFetch: false);
        Vor.ConfigData.CurrentLanguage = language;
        var quotes = new WSQuoteDataV2(App.Content, new());
        quotes.Initialize();
        return (quotes, quotes.GetQuotesLevel(1)!);
    }
}
