namespace Tallowmere.ZozeVezari;

/// <summary>
/// Letters that a language writes plainly on its boards, as Spanish writes Á as A. They are the first line of <c>levels/LANG/plain-letters.txt</c>,
/// and below each stands what takes its place. A language without the file keeps all its letters.
/// </summary>
public sealed class PlainLetters
{
    private readonly Dictionary<char, char> _plain = [];

    public PlainLetters(string file)
    {
        if (file.Split('\n') is not [var written, var plain, ..])
            return;
        for (var i = 0; i < Math.Min(written.Length, plain.Length); i++)
        {
            _plain[written[i]] = plain[i];
            _plain[char.ToLowerInvariant(written[i])] = char.ToLowerInvariant(plain[i]);
        }
    }

    public static PlainLetters Read(Content content, string language)
    {
        var file = $"levels/{language}/plain-letters.txt";
        return new PlainLetters(content.Has(file) ? content.Text(file) ?? "" : "");
    }

    /// <summary>A text as boards spell it. Every letter keeps its place.</summary>
    public string Of(string text) => new(Array.ConvertAll(text.ToCharArray(), letter => _plain.GetValueOrDefault(letter, letter)));

    /// <summary>A word of a board as a text has it, with its accents; the word itself when it isn't there.</summary>
    public string FindWritten(string word, string text)
    {
        var plain = Of(text);
        for (var start = 0; start + word.Length <= text.Length; start++)
        {
            var end = start + word.Length;
            if ((start == 0 || !char.IsLetter(text[start - 1])) && (end == text.Length || !char.IsLetter(text[end])) && plain[start..end].IsSameWord(word))
                return text[start..end];
        }
        return word;
    }
}
