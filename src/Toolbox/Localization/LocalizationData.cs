using System.Text.Json;

namespace Kestrelkit.Localization;

/// <summary>One language: what it is called and everything the game says in it.</summary>
public sealed class LocalizationData
{
    private readonly Dictionary<LocalizationKeyEnum, string> _texts = [];

    // Of those texts that have more than one.
    private readonly Dictionary<LocalizationKeyEnum, string[]> _wordings = [];

    /// <summary>Reads a file of <c>content/texts</c>.</summary>
    /// <param name="english">What a translation has to fit. A text that doesn't is left out, and so is shown in English.</param>
    /// <param name="complain">Told about each text that is left out.</param>
    internal LocalizationData(string json, LocalizationData? english, Action<string> complain)
    {
        using var document = JsonDocument.Parse(json);
        var file = document.RootElement;
        LanguageName = file.GetProperty("name").GetString()!;
        var game = file.GetProperty("game");
        GameName = (game[0].GetString()!, game[1].GetString()!);
        IsRTL = file.TryGetProperty("rightToLeft", out var rightToLeft) && rightToLeft.GetBoolean();
        IsDisabled = file.TryGetProperty("disabled", out var disabled) && disabled.GetBoolean();
        FontAssetName = file.TryGetProperty("fonts", out var fonts) ? fonts.GetString()! : LocalizationDatabase.DefaultFontData;
        foreach (var group in file.GetProperty("texts").EnumerateObject())
        {
            foreach (var text in group.Value.EnumerateObject())
                Take(text.Name, text.Value, english, complain);
        }
    }

    /// <summary>What the language calls itself.</summary>
    public string LanguageName { get; }

    /// <summary>The game's name in two parts.</summary>
    public (string Name01, string Name02) GameName { get; }

    public bool IsRTL { get; }

    /// <summary>The language is not ready to be offered.</summary>
    public bool IsDisabled { get; }

    /// <summary>Name of the looks that letters have in the language.</summary>
    public string FontAssetName { get; }

    /// <summary>The texts. Of those that have several wordings, the first one.</summary>
    public IReadOnlyDictionary<LocalizationKeyEnum, string> Data => _texts;

    /// <summary>All wordings of a text; none when the language doesn't have it.</summary>
    public IReadOnlyList<string> GetWordings(LocalizationKeyEnum key) =>
        _wordings.TryGetValue(key, out var wordings) ? wordings : _texts.TryGetValue(key, out var text) ? [text] : [];

    /// <summary>Takes a text, or a list of its wordings.</summary>
    private void Take(string name, JsonElement value, LocalizationData? english, Action<string> complain)
    {
        var key = TextKey.Of(name);
        var wordings = new List<string>();
        foreach (var wording in value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray()] : (JsonElement[])[value])
        {
            // An empty text is one that nobody has translated yet.
            if (wording.GetString() is not { Length: > 0 } text)
                continue;
            var model = english != null ? english._texts.GetValueOrDefault(key) : wordings.Count > 0 ? wordings[0] : text;
            if (Places(text) is not { } places)
                complain($"{name} has a brace that belongs to no place such as {{0}}");
            else if (model == null)
                complain($"{name} is no text of the game");
            else if (places != Places(model))
                complain($"{name} has other places than the English text");
            else
                wordings.Add(text);
        }
        if (wordings.Count > 0 && !_texts.TryAdd(key, wordings[0]))
            complain($"{name} is there twice");
        else if (wordings.Count > 1)
            _wordings[key] = [.. wordings];
    }

    /// <summary>The places ({0}, {1:word|words}, …) in a text as a set of bits, or null when its braces are wrong.</summary>
    private static int? Places(string text)
    {
        var places = 0;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] is not ('{' or '}'))
                continue;
            var end = text.IndexOf('}', i);
            if (text[i] == '}' || end < i + 2 || !char.IsAsciiDigit(text[i + 1]) || (end > i + 2 && text[i + 2] != ':') || text.IndexOf('{', i + 1, end - i) >= 0)
                return null;
            places |= 1 << (text[i + 1] - '0');
            i = end;
        }
        return places;
    }
}
