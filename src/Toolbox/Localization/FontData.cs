using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrelkit.Localization;

/// <summary>The looks that letters have in a language: a file of <c>content/texts/fonts</c>.</summary>
public sealed class FontData
{
    private static readonly JsonSerializerOptions Options = new() { Converters = { new JsonStringEnumConverter() } };

    private FontData(Dictionary<FontKeyEnum, FontAsset> fonts) => Fonts = fonts;

    public IReadOnlyDictionary<FontKeyEnum, FontAsset> Fonts { get; }

    /// <summary>Gives a label the look of a key. One that the set lacks looks like <see cref="FontKeyEnum.None"/>.</summary>
    public void Apply(FontKeyEnum key, Label label)
    {
        if (Fonts.TryGetValue(key, out var font) || Fonts.TryGetValue(FontKeyEnum.None, out font))
            font.Apply(label);
        else
            label.App.Log.Error($"Font data not initialized! There is no {key}.", label);
    }

    /// <summary>The font of the look called <see cref="FontKeyEnum.None"/>; null for the game's own.</summary>
    internal FontFamily? Family(App app) => Fonts.GetValueOrDefault(FontKeyEnum.None)?.Font is { } font ? app.Typography.Find(font) : null;

    /// <summary>A set that can't be read is empty, and the log says why.</summary>
    internal static FontData Load(App app, string name)
    {
        var file = $"texts/fonts/{name}.json";
        try
        {
            return new(JsonSerializer.Deserialize<Dictionary<FontKeyEnum, FontAsset>>(app.Content.Text(file) ?? "{}", Options) ?? []);
        }
        catch (JsonException error)
        {
            app.Log.Error($"{file} is left out: {error.Message}");
            return new([]);
        }
    }
}
