using System.IO;
using System.Linq;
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
    [Theory]
    [InlineData("sustantivo", "luz", "luz luces")]
    [InlineData("sustantivo", "rubí", "rubí rubíes")]
    [InlineData("sustantivo", "país", "país países")]
    [InlineData("sustantivo", "examen", "examen exámenes")]
    [InlineData("sustantivo", "paraguas", "paraguas")]
    [InlineData("sustantivo", "robot s", "robot robots")]
    [InlineData("sustantivo", "sed -", "sed")]
    [InlineData("sustantivo", "campeón a", "campeón campeones campeona campeonas")]
    [InlineData("adjetivo", "rojo", "rojo rojos roja rojas")]
    [InlineData("adjetivo", "cortés", "cortés corteses")]
    [InlineData("verbo", "colgar ue",
        "colgar cuelgo cuelgas cuelga colgamos cuelgan colgué colgaste colgó colgaron colgaba colgabas colgábamos colgaban colgando cuelgue cuelgues "
        + "colguemos cuelguen colgaré colgarás colgará colgaremos colgarán colgaría colgarías colgaríamos colgarían colgáis colgara colgaras colgaran colgado "
        + "colgados colgada colgadas")]
    [InlineData("verbo", "seguir i",
        "seguir sigo sigues sigue seguimos siguen seguí seguiste siguió siguieron seguía seguías seguíamos seguían siguiendo siga sigas sigamos sigan seguiré "
        + "seguirás seguirá seguiremos seguirán seguiría seguirías seguiríamos seguirían seguís siguiera siguieras siguieran seguido seguidos seguida seguidas")]
    [InlineData("verbo", "huir -",
        "huir huyo huyes huye huimos huyen hui huiste huyó huyeron huía huías huíamos huían huyendo huya huyas huyamos huyan huiré huirás huirá huiremos "
        + "huirán huiría huirías huiríamos huirían huis huyera huyeras huyeran huido")]
    [InlineData("verbo", "leer",
        "leer leo lees lee leemos leen leí leíste leyó leímos leyeron leía leías leíamos leían leyendo lea leas leamos lean leeré leerás leerá leeremos "
        + "leerán leería leerías leeríamos leerían leéis leyera leyeras leyeran leído leídos leída leídas")]
    [InlineData("verbo", "hacer hago hice haré hecho",
        "hacer hago haces hace hacemos hacen hice hiciste hizo hicimos hicieron hacía hacías hacíamos hacían haciendo haga hagas hagamos hagan haré harás "
        + "hará haremos harán haría harías haríamos harían hacéis hiciera hicieras hicieran hecho hechos hecha hechas")]
    [InlineData("verbo", "ir = voy fui", "ir voy fui")]
    [InlineData("adverbio", "siempre", "siempre")]
    public void Spanish_words_change_as_their_notes_say(string kind, string word, string forms)
    {
        var lexicon = Lexicon.Read([kind, $"{word}|lo que quiere decir"], "es");
        Assert.Equal((kind, forms), (lexicon[0].Kind, string.Join(' ', lexicon[0].Forms)));
    }

    [Fact]
    public void A_form_of_two_kinds_means_both_but_the_verb_comes_last_and_says_nothing_twice()
    {
        using var folder = new TemporaryFolder();
        folder.Write("es/categories.txt", "");
        folder.Write("es/everyday-words.txt", "");
        folder.Write("es/plain-letters.txt", "");
        folder.Write("es/lexicon.txt", "verbo\nmimar|dar caricias\nlimpiar|quitar el polvo\nadjetivo\nmimado|recibe caricias\nlimpio|sin polvo\n");

        var definitions = Lexicon.Files(folder.PathOf("es")).Single(file => file.Name == "definitions.txt").Text.Split('\n');

        Assert.Contains("MIMADA|adjetivo|recibe caricias", definitions);
        Assert.Contains("LIMPIA|adjetivo|sin polvo|verbo|quitar el polvo", definitions);
    }
}
