using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Fernhollow.Engine;

/// <summary>The settings as JSON that people write: with comments, a comma too many, or a path as Windows shows it.</summary>
internal static partial class SettingsText
{
    private static readonly JsonReaderOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private static readonly JsonWriterOptions ForPeople = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string Write(Dictionary<string, string> values)
    {
        var text = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(text, ForPeople))
        {
            json.WriteStartObject();
            foreach (var (name, value) in values)
                json.WriteString(name, value);
            json.WriteEndObject();
        }
        return Encoding.UTF8.GetString(text.WrittenSpan);
    }

    /// <summary>All values, or those that can be made out where the text is no JSON.</summary>
    /// <param name="text">What the file holds.</param>
    /// <param name="problem">Why something may be missing; empty when all is well.</param>
    public static Dictionary<string, string> Read(string text, out string problem)
    {
        if (text.Contains('\\', StringComparison.Ordinal))
            text = WindowsPath().Replace(text, static path => path.Value.Replace(@"\", @"\\", StringComparison.Ordinal));
        try
        {
            problem = "";
            return ReadWhole(text);
        }
        catch (JsonException error)
        {
            problem = error.Message;
            return ReadSingly(text);
        }
    }

    private static Dictionary<string, string> ReadWhole(string text)
    {
        var values = new Dictionary<string, string>();
        var json = new Utf8JsonReader(Encoding.UTF8.GetBytes(text), Lenient);
        if (!json.Read() || json.TokenType != JsonTokenType.StartObject)
            throw new JsonException("It is no object.");
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            var name = json.GetString()!;
            json.Read();
            // Nothing means the usual value.
            if (json.TokenType == JsonTokenType.String)
                values[name] = json.GetString()!;
            else if (json.TokenType is JsonTokenType.Number or JsonTokenType.True or JsonTokenType.False)
                values[name] = Encoding.UTF8.GetString(json.ValueSpan);
            else
                json.Skip();
        }
        json.Read();
        return values;
    }

    private static Dictionary<string, string> ReadSingly(string text)
    {
        var values = new Dictionary<string, string>();
        foreach (Match pair in Pair().Matches(text))
        {
            try
            {
                foreach (var (name, value) in ReadWhole($"{{{pair.Groups["pair"].Value}}}"))
                    values[name] = value;
            }
            catch (JsonException)
            {
                // The others are none the worse for it.
            }
        }
        return values;
    }

    /// <summary>What stands between two quotes and begins like a path, with each backslash written once.</summary>
    [GeneratedRegex("""(?<=")(?:[A-Za-z]:\\(?!\\)|\\\\(?![\\"]))[^"\r\n]*(?=")""")]
    private static partial Regex WindowsPath();

    /// <summary>A name and a value at the beginning of a line, or behind a comma or brace.</summary>
    [GeneratedRegex("""(?<=^\s*|[{,]\s*)(?<pair>"[^"\r\n]*"\s*:\s*(?:"(?:[^"\\\r\n]|\\.)*"|[^\s",{}]+))""", RegexOptions.Multiline)]
    private static partial Regex Pair();
}
