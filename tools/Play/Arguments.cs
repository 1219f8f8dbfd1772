using System.Globalization;

namespace Fernhollow.Play;

/// <summary>What stands behind a command. Whatever doesn't fit is answered with the way in which the command is written.</summary>
internal sealed class Arguments(string command, string usage, string[] words)
{
    private int _read;

    public int Count => words.Length;

    public string[] All
    {
        get
        {
            _read = words.Length;
            return words;
        }
    }

    public string Text(int index)
    {
        _read = Math.Max(_read, index + 1);
        return index < words.Length ? words[index] : throw Wrong("Something is missing.");
    }

    public double Number(int index, double otherwise) =>
        index >= words.Length ? otherwise
        : double.TryParse(Text(index), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
        : throw Wrong($"'{words[index]}' is not a number.");

    public int Whole(int index, int otherwise) => (int)Number(index, otherwise);

    /// <summary>One of some names, in any letter case.</summary>
    public T Name<T>(int index) where T : struct, Enum => Enum.TryParse<T>(Text(index), ignoreCase: true, out var value) && Enum.IsDefined(value)
        ? value
        : throw Wrong($"'{words[index]}' is unknown here. These are known: {string.Join(", ", Enum.GetNames<T>())}.");

    /// <summary>Somebody may have forgotten what separates two commands.</summary>
    public void ExpectEnd()
    {
        if (_read < words.Length)
            throw Wrong($"'{words[_read]}' is too much. A \";\" separates commands.");
    }

    private PlayException Wrong(string what) => new($"{what} It is written: {command} {usage}".TrimEnd());
}
