using System.Globalization;

namespace Kestrelkit.Localization;

/// <summary>
/// Lets a text agree with its numbers: <c>{0:letter|letters}</c> is "letter" for 1 and "letters" for all others. Languages with more forms
/// name them in their own order, which the translators' page lists.
/// </summary>
internal sealed class NumberForms(string language, CultureInfo culture) : IFormatProvider, ICustomFormatter
{
    private static readonly Func<int, int> Usual = static n => n == 1 ? 0 : 1;
    private static readonly Func<int, int> FromTwo = static n => n < 2 ? 0 : 1;
    private static readonly Func<int, int> ByLastDigit = static n => IsOne(n) ? 0 : IsFew(n) ? 1 : 2;

    private static readonly Dictionary<string, Func<int, int>> Rules = new()
    {
        ["fr"] = FromTwo, ["hi"] = FromTwo, ["fa"] = FromTwo, ["pt-br"] = FromTwo,
        ["ru"] = ByLastDigit, ["uk"] = ByLastDigit, ["be"] = ByLastDigit, ["sr"] = ByLastDigit, ["hr"] = ByLastDigit, ["bs"] = ByLastDigit,
        ["pl"] = static n => n == 1 ? 0 : IsFew(n) ? 1 : 2,
        ["cs"] = static n => n == 1 ? 0 : n is 2 or 3 or 4 ? 1 : 2,
        ["sk"] = static n => n == 1 ? 0 : n is 2 or 3 or 4 ? 1 : 2,
        ["sl"] = static n => (n % 100) switch { 1 => 0, 2 => 1, 3 or 4 => 2, _ => 3 },
        ["lt"] = static n => IsOne(n) ? 0 : n % 10 > 1 && n % 100 is < 11 or > 19 ? 1 : 2,
        ["lv"] = static n => IsOne(n) ? 0 : n % 10 > 1 && n % 100 is < 11 or > 19 ? 1 : 2,
        ["ro"] = static n => n == 1 ? 0 : n == 0 || n % 100 is > 0 and < 20 ? 1 : 2,
        ["he"] = static n => n is 1 or 2 ? n - 1 : 2,
        ["ar"] = static n => n < 3 ? n : (n % 100) switch { < 3 => 5, < 11 => 3, _ => 4 },
        ["is"] = static n => IsOne(n) ? 0 : 1,
        ["mk"] = static n => IsOne(n) ? 0 : 1,
    };

    private readonly Func<int, int> _rule = Rules.GetValueOrDefault(language) ?? Rules.GetValueOrDefault(language.Split('-')[0]) ?? Usual;

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : culture.GetFormat(formatType);

    /// <summary>Whoever names fewer forms than the language has means the last one for the others.</summary>
    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        if (format == null)
            return Convert.ToString(arg, culture) ?? "";
        var forms = format.Split('|');
        var isNumber = int.TryParse(Convert.ToString(arg, CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out var number);
        return forms[isNumber ? Math.Min(_rule(Math.Abs(number)), forms.Length - 1) : ^1];
    }

    /// <summary>1, 21, 31 and so on, but not 11.</summary>
    private static bool IsOne(int number) => number % 10 == 1 && number % 100 != 11;

    /// <summary>2 to 4, 22 to 24 and so on, but not 12 to 14.</summary>
    private static bool IsFew(int number) => number % 10 is 2 or 3 or 4 && number % 100 is < 12 or > 14;
}
