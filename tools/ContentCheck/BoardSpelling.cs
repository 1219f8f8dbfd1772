using System.Globalization;
using System.IO;
using Tallowmere.ZozeVezari;

namespace Fernhollow.ContentCheck;

/// <summary>How boards spell the words of a language.</summary>
/// <param name="folder">The language's folder below <c>levels/</c>.</param>
public sealed class BoardSpelling(string folder)
{
    readonly PlainLetters _letters = new(File.Exists(Path.Combine(folder, "plain-letters.txt")) ? File.ReadAllText(Path.Combine(folder, "plain-letters.txt")) : "");
    readonly CultureInfo _culture = CultureInfo.GetCultureInfo(Path.GetFileName(folder));

    public string Language { get; } = Path.GetFileName(folder);

    /// <summary>Spanish boards write "árbol" without its accent, capitals spell ß as SS, and nobody looks for Œ in one cell.</summary>
    public string Of(string word) => _letters.Of(word).Replace("ß", "ss").Replace("œ", "oe");

    public string Small(string word) => word.ToLower(_culture);

    public string Capital(string word) => word.ToUpper(_culture);
}
