using System.Globalization;
using System.IO;

namespace Fernhollow.Engine;

/// <summary>
/// Small facts that the program keeps by name, such as the window's place, and that players write by hand. Written at once when one changes.
/// </summary>
public sealed class Settings(App app)
{
    private const string FileName = "settings.json";
    private const string DamagedFile = FileName + ".damaged";

    private Dictionary<string, string>? _values;

    /// <summary>What the player wrote, as long as parts of it can't be read and would be lost with the next change.</summary>
    private string? _damaged;

    private bool _isOutOfReach;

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
        // It may be whole, so nothing takes its place.
        if (_isOutOfReach)
            return;
        try
        {
            if (_damaged != null)
                app.Data.Write(DamagedFile, _damaged);
            _damaged = null;
            app.Data.Write(FileName, SettingsText.Write(Values));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            app.Log.Warning($"The setting '{name}' can't be stored: {error.Message}");
        }
    }

    private Dictionary<string, string> Read()
    {
        try
        {
            if (app.Data.Read(FileName) is not { } text)
                return [];
            var values = SettingsText.Read(text, out var problem);
            if (problem.Length > 0)
            {
                app.Log.Warning($"There is a mistake in '{FileName}', and what can be read is taken: {problem}");
                _damaged = text;
            }
            return values;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            app.Log.Warning($"The stored settings can't be read, the defaults are taken: {error.Message}");
            _isOutOfReach = true;
            return [];
        }
    }
}
