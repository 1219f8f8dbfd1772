using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Fernhollow.Gallery;

/// <summary>
/// A language that nobody speaks: English with stretched vowels, about half as long again. What fits it fits the longest
/// translation, and a text that stays English was never a text of the game's files.
/// </summary>
public static class TrialLanguage
{
    public const string Code = "qps";

    public static void Add(App app)
    {
        if (LocalizationManager.Instance.IsLanguageSupported(Code) || app.Content.Text("texts/en.json") is not { } english)
            return;
        var file = JsonNode.Parse(english)!;
        file["name"] = "Loooong";
        foreach (var (_, group) in file["texts"]!.AsObject())
        {
            var texts = group!.AsObject();
            foreach (var (key, text) in new List<KeyValuePair<string, JsonNode?>>(texts))
            {
                texts[key] = text is JsonArray wordings
                    ? new JsonArray(Array.ConvertAll<string, JsonNode?>([.. wordings.GetValues<string>()], wording => Stretch(wording)))
                    : Stretch(text!.GetValue<string>());
            }
        }
        LocalizationManager.Instance.Database.Add(Code, file.ToJsonString(JsonSerializerOptions.Default), problem => app.Log.Warning(problem));
    }

    /// <summary>Doubles the vowels, also of words that follow a number, but leaves tags, places and line breaks alone.</summary>
    private static string Stretch(string text)
    {
        var longer = new StringBuilder();
        var isSign = false;
        for (var i = 0; i < text.Length; i++)
        {
            var letter = text[i];
            isSign = letter is '<' or '{' || (isSign && letter is not ('>' or '}' or ':'));
            longer.Append(letter);
            if (!isSign && (i == 0 || text[i - 1] != '\\') && "aeiouAEIOU".Contains(letter))
                longer.Append(char.ToLowerInvariant(letter));
        }
        return longer.ToString();
    }
}
