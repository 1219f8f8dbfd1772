using System.Globalization;

namespace Fernhollow.Engine.Synth;

/// <summary>Names of notes ("f#4") and chords ("Dm7/F") as keys of a keyboard, where 60 is the middle c.</summary>
internal static class Harmony
{
    private const string Letters = "c d ef g a b";

    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["5"] = [0, 7], ["dim"] = [0, 3, 6], ["aug"] = [0, 4, 8],
        ["sus2"] = [0, 2, 7], ["sus4"] = [0, 5, 7], ["add9"] = [0, 2, 4, 7], ["madd9"] = [0, 2, 3, 7],
        ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["69"] = [0, 2, 4, 7, 9],
        ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11], ["7sus4"] = [0, 5, 7, 10], ["m7b5"] = [0, 3, 6, 10],
        ["9"] = [0, 2, 4, 7, 10], ["m9"] = [0, 2, 3, 7, 10], ["maj9"] = [0, 2, 4, 7, 11], ["9sus4"] = [0, 2, 5, 7, 10],
    };

    public static bool TryNote(string name, out int key)
    {
        key = 0;
        var rest = name.AsSpan();
        if (!TakeLetter(ref rest, char.IsAsciiLetterLower, out var tone) || !int.TryParse(rest, NumberStyles.None, CultureInfo.InvariantCulture, out var octave))
            return false;
        key = 12 * (octave + 1) + tone;
        return octave < 10;
    }

    public static bool TryChord(string name, out Chord chord)
    {
        chord = new Chord([], 0);
        var rest = name.AsSpan();
        if (!TakeLetter(ref rest, char.IsAsciiLetterUpper, out var root))
            return false;
        var bass = root;
        var slash = rest.IndexOf('/');
        if (slash >= 0)
        {
            var below = rest[(slash + 1)..];
            if (!TakeLetter(ref below, char.IsAsciiLetterUpper, out bass) || below.Length > 0)
                return false;
            rest = rest[..slash];
        }
        if (!Kinds.TryGetValue(rest.ToString(), out var tones))
            return false;
        chord = new Chord(Array.ConvertAll(tones, tone => (root + tone) % 12), bass % 12);
        return true;
    }

    private static bool TakeLetter(ref ReadOnlySpan<char> text, Func<char, bool> fits, out int tone)
    {
        tone = text.Length > 0 && fits(text[0]) ? Letters.IndexOf(char.ToLowerInvariant(text[0])) : -1;
        if (tone < 0)
            return false;
        text = text[1..];
        if (text is ['#', ..] or ['b', ..])
        {
            tone += text[0] == '#' ? 1 : -1;
            text = text[1..];
        }
        tone = (tone + 12) % 12;
        return true;
    }
}

/// <summary>The tones of a chord, each from 0 to 11, and the one that lies below them.</summary>
internal readonly record struct Chord(int[] Tones, int Bass)
{
    /// <summary>One of the chord's tones, counted upwards from a key: 1 is the first at or above it, 0 the bass.</summary>
    public int Key(int number, int from)
    {
        if (number == 0)
            return AtOrAbove(Bass, from);
        var voicing = Voicing(from);
        return voicing[(number - 1) % voicing.Length] + 12 * ((number - 1) / voicing.Length);
    }

    /// <summary>All tones from a key upwards. Where two would rub against each other, the lower one moves up an octave.</summary>
    public int[] Voicing(int from)
    {
        var keys = Array.ConvertAll(Tones, tone => AtOrAbove(tone, from));
        Array.Sort(keys);
        for (var i = 0; i + 1 < keys.Length; i++)
        {
            if (keys[i + 1] - keys[i] == 1)
                keys[i] += 12;
        }
        Array.Sort(keys);
        return keys;
    }

    private static int AtOrAbove(int tone, int from) => from + (tone - from % 12 + 12) % 12;
}
