using System.IO;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Kestrelkit.Localization;

/// <summary>The languages of the game, one for each file of <c>content/texts</c>.</summary>
public sealed partial class LocalizationDatabase
{
    /// <summary>The language that has every text.</summary>
    public const string English = "en";

    /// <summary>The looks of letters in a language that names none.</summary>
    public const string DefaultFontData = "Default";

    private readonly SortedList<string, LocalizationData> _localizations = new(StringComparer.Ordinal);
    private readonly LocalizationData _english;

    public LocalizationDatabase(App app)
    {
        // English comes first and has nothing to fit; the others are measured by it.
        _english = Read(app, English) ?? throw new InvalidDataException("The English texts can't be read.");
        foreach (var file in app.Content.List("texts", "*.json"))
        {
            var code = Path.GetFileNameWithoutExtension(file);
            if (!Code().IsMatch(code))
                app.Log.Error($"{file} is left out: a file of texts is named after its language, such as 'pt-br.json'.");
            else if (code != English)
                Read(app, code);
        }
    }

    /// <summary>By language code in lower case ("en", "pt-br").</summary>
    public IReadOnlyDictionary<string, LocalizationData> Localizations => _localizations;

    /// <summary>Adds a language that is no file of the game, or replaces one: for trying a translation.</summary>
    public void Add(string code, string json, Action<string> complain) => _localizations[code] = new LocalizationData(json, _english, complain);

    /// <summary>The language of a code, or English.</summary>
    public LocalizationData GetLocalization(string code) => _localizations.GetValueOrDefault(code.ToLowerInvariant(), _english);

    [GeneratedRegex("^[a-z]{2,3}(-[a-z0-9]+)*$")]
    private static partial Regex Code();

    private LocalizationData? Read(App app, string code)
    {
        var name = $"texts/{code}.json";
        if (app.Content.Text(name) is not { } json)
            return null;
        try
        {
            return _localizations[code] = new LocalizationData(json, _english, problem => app.Log.Error($"{name}: {problem}."));
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException or IndexOutOfRangeException)
        {
            app.Log.Error($"{name} is left out: {error.Message}");
            return null;
        }
    }
}
