using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Play;

/// <summary>A saying or a phrase of the day, as its writer has left it.</summary>
/// <param name="Place">Its file and line.</param>
/// <param name="Id">That of a phrase. Sayings have none.</param>
internal sealed record WrittenText(string Place, string Id, string Words, string Speaker)
{
    private static readonly string[] WaysOfSayings = ["quote", "drag", "connect", "blocks-quote"];
    private static readonly string[] WaysOfPhrases = ["daily"];

    /// <summary>How it is played, by the names that scripts have for that.</summary>
    public string[] Ways => Id == "" ? WaysOfSayings : WaysOfPhrases;

    /// <summary>The sayings and then the phrases of a language that stand between two lines of their files.</summary>
    public static IEnumerable<WrittenText> Read(Content content, string language, int first, int last)
    {
        foreach (var (file, separator, start) in new[] { ("quotes.txt", ';', 0), ("phrases.txt", '|', 1) })
        {
            var lines = content.Text($"levels/{language}/{file}")?.Split('\n') ?? [];
            // The first one is a header.
            for (var line = Math.Max(first, 2); line <= Math.Min(last, lines.Length); line++)
            {
                if (lines[line - 1] is not { Length: > 0 } text || text.StartsWith(BaseQuoteData.LaterMarker, StringComparison.Ordinal))
                    continue;
                // Whatever is missing is for the game to stumble over.
                string[] fields = [.. text.Split(separator), "", ""];
                yield return new WrittenText($"{language}/{file}:{line}", start > 0 ? fields[0] : "", fields[start], fields[start + 1]);
            }
        }
    }
}
