using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Fernhollow.Engine;

/// <summary>Small facts that the program keeps by name, such as the window's place. Written at once when one changes.</summary>
public sealed class Settings(App app)
{
    private const string FileName = "settings.json";
    private Dictionary<string, string>? _values;

    private Dictionary<string, string> Values => _values ??= Read();

    public bool Has(string name) => Values.ContainsKey(name);

    public string Get(string name, string otherwise = "") => Values.GetValueOrDefault(name, otherwise);

    public int GetInt(string name, int otherwise = 0) =>
        int.TryParse(Get(name), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public void Set(string name, int value) => Set(name, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string name, string value)
    {
        if (Values.TryGetValue(name, out var before) && before == value)
            return;
        Values[name] = value;
        try
        {
            app.Data.Write(FileName, JsonSerializer.Serialize(Values, SettingsJson.Default.DictionaryStringString));
        }
        catch (Exception error) when (error is System.IO.IOException or UnauthorizedAccessException)
        {
            app.Log.Warning($"The setting '{name}' can't be stored: {error.Message}");
        }
    }

    private Dictionary<string, string> Read()
    {
        try
        {
            if (app.Data.Read(FileName) is { } text)
                return JsonSerializer.Deserialize(text, SettingsJson.Default.DictionaryStringString) ?? [];
        }
        catch (Exception error) when (error is System.IO.IOException or UnauthorizedAccessException or JsonException)
        {
            app.Log.Warning($"The stored settings can't be read, the defaults are taken: {error.Message}");
        }
        return [];
    }
}

/// <summary>Reads and writes them with code that is there already. Finding out how to would hold up the window.</summary>
[JsonSerializable(typeof(Dictionary<string, string>))]
internal sealed partial class SettingsJson : JsonSerializerContext;
