using System.IO;
using System.Text;

namespace Kestrelkit.Essentials;

/// <summary>JSON for people: indented, in plain files.</summary>
public static class JSONUtils
{
    /// <summary>Indents a compact JSON text with tabs.</summary>
    public static string FormatJson(string str)
    {
        var pretty = new StringBuilder(str.Length * 2);
        var level = 0;
        var isInText = false;
        var isEscaped = false;
        foreach (var character in str)
        {
            if (character == '"' && !isEscaped)
                isInText = !isInText;
            isEscaped = character == '\\' && !isEscaped;
            if (!isInText && character is '}' or ']')
                NewLine(--level);
            pretty.Append(character);
            if (isInText)
                continue;
            if (character is '{' or '[')
                NewLine(++level);
            else if (character == ',')
                NewLine(level);
            else if (character == ':')
                pretty.Append(' ');
        }
        return pretty.ToString();

        void NewLine(int indent) => pretty.Append('\n').Append('\t', indent);
    }

    /// <summary>Reads a record from a plain file; the type's default value, with a line in the log, when that fails.</summary>
    public static T? LoadInfo<T>(string path)
    {
        if (!File.Exists(path))
        {
            App.Current.Log.Message($"File does not exist: {path}");
            return default;
        }
        try
        {
            return RecordSerializer.Read<T>(File.ReadAllText(path));
        }
        catch (Exception error)
        {
            App.Current.Log.Exception(error);
            return default;
        }
    }

    public static void SaveInfo<T>(T data, string path) where T : notnull => File.WriteAllText(path, FormatJson(RecordSerializer.Write(data)));
}
