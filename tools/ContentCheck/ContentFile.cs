using System.Globalization;
using System.IO;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Fernhollow.ContentCheck;

/// <summary>A text file of the levels folder, and the findings about it.</summary>
public sealed class ContentFile
{
    // A name that is missing or misspelled is a fault, not a zero.
    static readonly JsonSerializerOptions Strict = new()
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    readonly List<Finding> _findings;

    public ContentFile(string levels, string name, List<Finding> findings, bool mayBeMissing = false)
    {
        _findings = findings;
        Name = name;
        var path = Path.Combine(levels, name);
        Exists = File.Exists(path);
        if (!Exists)
        {
            if (!mayBeMissing)
                Report(1, "is missing");
            Text = "";
            return;
        }

        Text = ReadText(path);
        if (Text.Contains('\r'))
            Report(LineOf("\r"), "has a carriage return; lines end with \\n alone");
        if (Text.Contains('\u200B'))
            Report(LineOf("\u200B"), "has an invisible space (U+200B)");
    }

    public string Name { get; }

    /// <summary>The folder that the file lies in.</summary>
    public string Language => Name.Split('/')[0];

    /// <summary>Says which capitals its words have.</summary>
    public CultureInfo Culture => CultureInfo.GetCultureInfo(Language);

    public bool Exists { get; }

    public string Text { get; }

    public void Report(int line, string reason) => _findings.Add(new Finding(Name, line, reason));

    /// <summary>The lines that are not empty, with their numbers from 1, cut into fields.</summary>
    public IEnumerable<(int Line, string[] Fields)> Rows(char separator, int header = 0)
    {
        var lines = Text.Split('\n');
        for (var i = header; i < lines.Length; i++)
        {
            if (lines[i].Length == 0)
                continue;
            var fields = lines[i].Split(separator);
            if (fields.Any(field => field != field.Trim()))
                Report(i + 1, "has a field that starts or ends with a space");
            yield return (i + 1, fields);
        }
    }

    /// <summary>The file as JSON; null, with a finding, when it can't be read as such.</summary>
    public T? Json<T>() where T : class
    {
        if (!Exists)
            return null;
        try
        {
            return JsonSerializer.Deserialize<T>(Text, Strict);
        }
        catch (JsonException fault)
        {
            Report((int)(fault.LineNumber ?? 0) + 1, fault.Message);
            return null;
        }
    }

    /// <summary>The line on which a piece of text first stands; 1 when it doesn't.</summary>
    public int LineOf(string piece)
    {
        var at = Text.IndexOf(piece, StringComparison.Ordinal);
        return at < 0 ? 1 : 1 + Text.AsSpan(0, at).Count('\n');
    }

    string ReadText(string path)
    {
        try
        {
            return new UTF8Encoding(false, throwOnInvalidBytes: true).GetString(File.ReadAllBytes(path));
        }
        catch (DecoderFallbackException)
        {
            Report(1, "is not UTF-8");
            return "";
        }
    }
}
