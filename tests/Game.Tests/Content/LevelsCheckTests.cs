using System.IO;
using System.Linq;
using Fernhollow.ContentCheck;

namespace Fernhollow.Game.Tests.Content;

public sealed class LevelsCheckTests : IDisposable
{
    static readonly string Levels = LevelsCheck.Find(AppContext.BaseDirectory)!;

    readonly TemporaryFolder _copy = new();

    [Fact]
    public void The_levels_are_in_order() => Assert.Empty(LevelsCheck.Run(Levels));

    [Theory]
    [InlineData("en/chapters.txt", 2, "2|21;60|", "2|21;59|")]
    [InlineData("en/categories.txt", 5, "PEAR;", "PEAR;PEARS;")]
    [InlineData("en/categories.txt", 5, "LEMON;", "LEM-ON;")]
    [InlineData("en/levels.txt", 1, "FOX", "HARES")]
    [InlineData("en/levels.txt", 2, "2|4|2|", "2|4|999|")]
    [InlineData("en/blocks-levels.txt", 4, "MAMA", "PEEPS")]
    [InlineData("en/blocks-chapters.txt", 2, "2|11;", "2|12;")]
    [InlineData("en/blocks-first-level.json", 1, "\"A\"", "\"E\"")]
    [InlineData("en/quotes.txt", 2, "better manners", "very very good manners")]
    [InlineData("en/distractors.txt", 2, "airplane", "acorns")]
    [InlineData("en/phrases.txt", 3, "2|The", "1|The")]
    [InlineData("solve-times.json", 4, "{ \"WordCount\": 4,", "{ \"WordCounts\": 4,")]
    [InlineData("competitive.json", 10, "[12, 17, 33, 46", "[12, 17, 46, 33, 33")]
    public void A_slip_of_the_pen_is_found(string file, int line, string right, string wrong)
    {
        Copy();
        var path = _copy.PathOf(file);
        var text = File.ReadAllText(path);
        Assert.Contains(right, text);
        File.WriteAllText(path, text.Replace(right, wrong));

        var findings = LevelsCheck.Run(_copy.FullPath);

        Assert.Contains(findings, finding => finding.File == file && finding.Line == line);
    }

    public void Dispose() => _copy.Dispose();

    void Copy()
    {
        Directory.CreateDirectory(_copy.PathOf("en"));
        foreach (var file in Directory.GetFiles(Levels).Concat(Directory.GetFiles(Path.Combine(Levels, "en"))))
            File.Copy(file, _copy.PathOf(Path.GetRelativePath(Levels, file)));
    }
}
