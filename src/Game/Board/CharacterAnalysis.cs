using System.Text;

namespace Quillfeather.ZozeVezari;

/// <summary>Which letters of an alphabet a puzzle's words use. All upper-case, in the alphabet's order.</summary>
public sealed record CharacterAnalysis(string UsedCharacters, string UnusedCharacters, string CommonCharacters, string AllCharacters)
{
    private const int CommonFrom = 3;
    private const string RareLetters = "QXZJKWV";

    /// <summary>Those of the rare letters that the alphabet has.</summary>
    public string UncommonCharacters => Among(RareLetters);

    public static CharacterAnalysis Of(List<string> puzzleWords, string alphabet)
    {
        var counts = new Dictionary<char, int>();
        foreach (var word in puzzleWords)
        {
            foreach (var letter in word.ToCapitals())
                counts[letter] = counts.GetValueOrDefault(letter) + 1;
        }
        var all = alphabet.ToCapitals();
        return new CharacterAnalysis(
            Select(all, letter => counts.ContainsKey(letter)),
            Select(all, letter => !counts.ContainsKey(letter)),
            Select(all, letter => counts.GetValueOrDefault(letter) >= CommonFrom),
            all);
    }

    /// <summary>Those of the given letters that the alphabet has, in the given order.</summary>
    public string Among(string letters) => Select(letters, AllCharacters.Contains);

    private static string Select(string letters, Func<char, bool> wanted)
    {
        var selected = new StringBuilder();
        foreach (var letter in letters)
        {
            if (wanted(letter))
                selected.Append(letter);
        }
        return selected.ToString();
    }
}
