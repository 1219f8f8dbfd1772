using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Game.Tests.Modes.Quotes;

public sealed class LetterWheelTests : GameTest
{
    [Theory]
    [InlineData("Stars, they shine on everyone.", "Stars", "_____, they shine on everyone.")]
    [InlineData("World says hello! softly-spoken", "hello", "World says _____! softly-spoken")]
    [InlineData("Owls like owlishness, \"owls\" and Owls.", "owls", "____ like owlishness, \"____\" and ____.")]
    [InlineData("Tomorrow the fox can't eat.", "Tomorrow", "________ the fox can't eat.")]
    [InlineData("Don't say can't, say won't", "Don", "Don't say can't, say won't ___")]
    public void The_answer_is_a_whole_word_of_a_handy_length(string quote, string answer, string hidden)
    {
        var wheel = Make(quote);
        Assert.Equal((answer, hidden), (wheel.Answer, wheel.GetSentence(wheel.Shown, static word => word)));
    }

    [Fact]
    public void The_letters_never_give_the_answer_away()
    {
        foreach (var answer in new[] { "moss", "noon", "fern", "badger", "lantern" })
        {
            var wheel = Make($"the {answer} can see");
            for (var turn = 0; turn < 50; turn++)
            {
                var before = wheel.Letters;
                wheel.Shuffle();
                Assert.NotEqual(before, wheel.Letters);
                var around = wheel.Letters + wheel.Letters;
                Assert.DoesNotContain(answer, around, StringComparison.OrdinalIgnoreCase);
                Assert.DoesNotContain(WordChecks.GetReversedWord(answer), around, StringComparison.OrdinalIgnoreCase);
            }
        }
    }

    [Fact]
    public void A_short_answer_gets_another_letter_which_its_level_chooses()
    {
        var extra = new HashSet<char>();
        for (var level = 1; level <= 26; level++)
        {
            var letters = Make("the fox may jump", level).Letters;
            Assert.Equal(5, letters.Length);
            Assert.Equal(Sort(letters), Sort(Make("the fox may jump", level).Letters));
            extra.UnionWith(letters);
        }
        Assert.True(extra.Count > 15);
        Assert.Equal(7, Make("the lantern can see").Letters.Length);

        static string Sort(string letters)
        {
            var sorted = letters.ToCharArray();
            Array.Sort(sorted);
            return new string(sorted);
        }
    }

    [Fact]
    public void A_finger_chains_each_letter_once_and_takes_the_last_one_back()
    {
        var chain = new WheelChain();
        var read = "";
        foreach (var place in new[] { 0, 0, 1, 3, 0, 1, 2, 4 })
            read += chain.Touch(place) ? $"{chain.Read("OWLSO")} " : "- ";
        Assert.Equal("O - OW OWS - OW OWL OWLO ", read);
    }

    private static LetterWheel Make(string quote, int seed = 1)
    {
        var level = new WSLevel(1);
        level.SetQuote(quote, "clue", "Owl");
        Tallowmere.GameModes.Utilities.GetQuoteWords(quote).ForEach(level.AddWord);
        return new LetterWheel(new WSQuoteLevel(level, "en"), seed);
    }
}
