using System.IO;
using System.Linq;
using Fernhollow.ContentCheck;

namespace Fernhollow.Game.Tests.Content;

public sealed class BonusWordsTests : IDisposable
{
    readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void A_spelling_dictionary_gives_its_words_with_their_forms()
    {
        _folder.Write("xx.aff", """
            FLAG num
            NEEDAFFIX 9
            NOSUGGEST 8
            SFX 1 Y 2
            SFX 1 0 s [^x]
            SFX 1 x ces x
            SFX 2 Y 1
            SFX 2 er é/1 .
            """);
        _folder.Write("xx.dic", "5\nowl/1 po:noun\nlynx/1\nmanger/2\nold/9,1\nrude/8,1\n");
        Assert.Equal(["owl owls", "lynx lynces", "manger mangé mangés", "olds"], new Hunspell(_folder.PathOf("xx")).Read().Select(forms => string.Join(' ', forms)));
    }

    [Fact]
    public void Italian_verbs_lose_the_pronouns_behind_them_and_nouns_keep_their_end()
    {
        Write("words", """{ "ghiandola": { "P": "ghiandole" }, "pendolo": { "P": "pendoli" } }""");
        Write("verbs", """{ "dare": { "ger": { "pres": "dandogli" } }, "stare": { "ger": { "pres": "standosene" } } }""");
        Write("adjectives", "{}");
        Assert.Equal(["dando", "dandogli", "dare", "pendoli", "pendolo", "stando", "stare"],
            WordList.Of("it")!.Read(_folder.PathOf("share")).Distinct().Order(StringComparer.Ordinal));

        void Write(string kind, string words) => _folder.Write($"lib/node_modules/italian-{kind}-dict/dist/{kind}.json", words);
    }

    [Fact]
    public void Bonus_words_are_spelled_as_on_boards_and_short_ones_count_there_only_when_everybody_uses_them()
    {
        _folder.Write("share/hunspell/fr.aff", "SFX S Y 1\nSFX S 0 s .\nSFX V Y 2\nSFX V er a er\nSFX V er ons er\nSFX O Y 1\nSFX O 0 ons .\n"
            + "SFX F Y 2\nSFX F 0 ne .\nSFX F 0 nes .\n");
        _folder.Write("share/hunspell/fr.dic", "11\nli/O\nchanter/V\nélan/SF\nbœuf/S\nParis\npeut-être\nours\nlion/SF\nniño/S\nextraordinaire\nthé/S\n");
        _folder.Write("share/doc/hunspell-fr-classical/copyright", "Made by owls.\n");
        _folder.Write("levels/tutorial-words.json", """{ "fr": ["THE"] }""");
        _folder.Write("levels/fr/plain-letters.txt", "É\nE\n");
        _folder.Write("levels/fr/everyday-words.txt", "lion\n");
        _folder.Write("levels/fr/categories.txt", "1|Bois|HIBOU;RENARD\n15|Noms|ZAZIE\n");

        BonusWords.Make(_folder.PathOf("share"), _folder.PathOf("levels/fr"), WordList.Of("fr")!);

        Assert.Equal("boeuf boeufs chanter chantons elanne elannes elans hibou lion lionne lionnes lions renard the", Read("bonus-words.txt"));
        Assert.Equal("elan ours thes", Read("short-words.txt"));
        Assert.EndsWith("Made by owls.", Read("bonus-words.LICENSE.txt"));

        // Bonus words come from the list, and only what they mean is written by hand.
        _folder.Write("levels/fr/lexicon.txt", "nom\nélan|grand cerf des forêts du nord\nbœuf|animal qui rumine\nli|mesure de Chine\nlion lionne|roi à crinière\n"
            + "verbe\nélancer élans|sauter très haut\n");
        foreach (var (name, text) in Lexicon.Files(_folder.PathOf("levels/fr"), _folder.PathOf("share")))
            _folder.Write($"levels/fr/{name}", text);
        Assert.Equal(["BOEUF|bœuf, nom|animal qui rumine", "BOEUFS|bœufs, nom|animal qui rumine", "ELAN|élan, nom|grand cerf des forêts du nord"],
            File.ReadLines(_folder.PathOf("levels/fr/definitions.txt")).Take(3));
        Assert.Contains("LIONS|nom|roi à crinière", File.ReadLines(_folder.PathOf("levels/fr/definitions.txt")));
        // The other gender of a noun means the same only where it is written.
        Assert.Contains("LIONNES|nom|roi à crinière", File.ReadLines(_folder.PathOf("levels/fr/definitions.txt")));
        Assert.DoesNotContain("ELANNE", File.ReadAllText(_folder.PathOf("levels/fr/definitions.txt")));
        // The list counts it among the forms of an elk, but the writer knows better.
        Assert.Contains("ELANS|élans, verbe|sauter très haut", File.ReadLines(_folder.PathOf("levels/fr/definitions.txt")));
        Assert.Equal("boeuf boeufs chanter chantons elanne elannes elans hibou lion lionne lionnes lions renard the", Read("bonus-words.txt"));

        string Read(string name) => File.ReadAllText(_folder.PathOf($"levels/fr/{name}")).Trim().Replace('\n', ' ');
    }
}
