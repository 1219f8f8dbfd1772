using Fernhollow.ContentCheck;

namespace Fernhollow.Game.Tests.Content;

public sealed class LexiconTests
{
    [Theory]
    [InlineData("Nomen", "Baum ¨e", "Baum Bäume Bäumen")]
    [InlineData("Nomen", "Vogel ¨", "Vogel Vögel Vögeln")]
    [InlineData("Nomen", "Löffel =", "Löffel Löffeln")]
    [InlineData("Nomen", "Atlas Atlanten", "Atlas Atlanten")]
    [InlineData("Nomen", "Honig", "Honig")]
    [InlineData("Verb", "tanzen", "tanzen tanze tanzt tanzte tanztest tanzten tanztet getanzt tanzend")]
    [InlineData("Verb", "rechnen", "rechnen rechne rechnest rechnet rechnete rechnetest rechneten rechnetet gerechnet rechnend")]
    [InlineData("Verb", "klingeln", "klingeln klingle klingelst klingelt klingelte klingeltest klingelten klingeltet geklingelt klingelnd")]
    [InlineData("Verb", "be-suchen", "besuchen besuche besuchst besucht besuchte besuchtest besuchten besuchtet")]
    [InlineData("Verb", "auf+halten", "aufhalten aufhalte aufhältst aufhält aufhaltet aufhielt aufhielten aufgehalten aufzuhalten")]
    [InlineData("Verb", "ver-geben", "vergeben vergebe vergibst vergibt vergebt vergab vergabst vergaben vergabt")]
    [InlineData("Verb", "sein bin bist ist sind seid war gewesen", "sein bin bist ist sind seid war gewesen")]
    [InlineData("Adjektiv", "dunkel", "dunkel dunkle dunklen dunkler dunkles dunklem dunklere dunkleren dunkleres dunkelste dunkelsten")]
    [InlineData("Adjektiv", "kalt ¨", "kalt kalte kalten kalter kaltes kaltem kälter kältere kälteren kälteres kälteste kältesten")]
    [InlineData("Adjektiv", "rosa =", "rosa")]
    [InlineData("Adverb", "immer", "immer")]
    public void German_words_change_as_their_notes_say(string kind, string word, string forms)
    {
        var lexicon = Lexicon.Read(["Verb", "halten hält hielt gehalten|…", "geben gibt gab gegeben|…", kind, $"{word}|was es heißt"], "de");
        Assert.Equal((kind, forms), (lexicon[^1].Kind, string.Join(' ', lexicon[^1].Forms)));
    }
}
