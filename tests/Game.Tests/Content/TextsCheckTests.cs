/*
 * Runs TextsCheck over a small content folder built for the test and compares its findings as
 * plain lines. Write creates a complete language; French is then spoiled by an empty text and a
 * deleted list of names. The folder goes away with the test.
 */
using System.IO;
using System.Linq;
using Fernhollow.ContentCheck;

namespace Fernhollow.Game.Tests.Content;

public sealed class TextsCheckTests : IDisposable
{
    readonly TemporaryFolder _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void A_language_with_levels_needs_every_text_that_is_shown_and_names_for_players()
    {
        Write("en", """ "Buttons": { "PLAY": "Play", "EXIT": "Exit" }, "Shown nowhere so far": { "SLICK": "Slick" } """);
        // An empty text counts as lacking, and the finding names the English group. SLICK is
        // absent too but causes no finding, because its group is shown nowhere.
        Write("fr", """ "Boutons": { "PLAY": "Jouer", "EXIT": "" } """);
        File.Delete(_content.PathOf("texts/names/fr/animals.txt"));

        Assert.Equal(["texts/fr.json 1: lacks EXIT (\"Buttons\")", "texts/names/fr/animals.txt 1: is missing"],
            TextsCheck.Run(_content.FullPath).Select(finding => $"{finding.File} {finding.Line}: {finding.Reason}"));
    }

    void Write(string language, string texts)
    {
        Directory.CreateDirectory(_content.PathOf($"levels/{language}"));
        _content.Write($"texts/{language}.json", $$"""{ "name": "…", "texts": { {{texts}} } }""");
        _content.Write($"texts/names/{language}/adjectives.txt", string.Join('\n', Enumerable.Repeat("Flink", 60)));
        _content.Write($"texts/names/{language}/animals.txt", string.Join('\n', Enumerable.Repeat("Owl", 60)));
    }
}
