using System.Globalization;

namespace Tallowmere;

/// <summary>
/// Capitals, small letters and the sameness of words, as the language of play has them: in Turkish, I is another letter than İ. Names of files,
/// languages and the like are no words and stay out of here.
/// </summary>
public static class LetterCase
{
    /// <summary>English where no game runs.</summary>
    private static CultureInfo OfPlay => CultureInfo.GetCultureInfo(App.HasCurrent ? ConfigData.LanguageOfPlay : Constants.DefaultLanguageCode);

    /// <summary>For sets and lists of words of the language that is played in now.</summary>
    public static StringComparer Comparer => StringComparer.Create(OfPlay, ignoreCase: true);

    /// <param name="culture">Of the word, where it isn't in the language of play.</param>
    public static string ToCapitals(this string word, CultureInfo? culture = null) => word.ToUpper(culture ?? OfPlay);

    public static char ToCapital(this char letter) => char.ToUpper(letter, OfPlay);

    public static string ToSmallLetters(this string word) => word.ToLower(OfPlay);

    public static char ToSmallLetter(this char letter) => char.ToLower(letter, OfPlay);

    /// <summary>Whether two words differ at most in their capitals.</summary>
    public static bool IsSameWord(this string one, string other) => string.Compare(one, other, OfPlay, CompareOptions.IgnoreCase) == 0;

    /// <summary>Whether the letters of one can be read in the other.</summary>
    public static bool ContainsWord(this string letters, string word) => letters.ToCapitals().Contains(word.ToCapitals(), StringComparison.Ordinal);
}
