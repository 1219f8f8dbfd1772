using System.Globalization;

namespace Fernhollow.Engine.Synth;

/// <summary>A value that may move while a note sounds: "0.5", or "400&gt;1800&gt;600" from its start to its end.</summary>
internal sealed class Glide
{
    private readonly float[] _values;

    private Glide(float[] values) => _values = values;

    public bool Moves => _values.Length > 1;

    public static Glide Still(float value) => new([value]);

    public static bool TryRead(string text, out Glide glide)
    {
        var parts = text.Split('>');
        var values = new float[parts.Length];
        glide = new Glide(values);
        for (var i = 0; i < parts.Length; i++)
        {
            if (!float.TryParse(parts[i], CultureInfo.InvariantCulture, out values[i]) || !float.IsFinite(values[i]))
                return false;
        }
        return true;
    }

    /// <summary>The value at a part of the note, from 0 to 1.</summary>
    public float At(float part)
    {
        var place = Math.Clamp(part, 0, 1) * (_values.Length - 1);
        var index = Math.Min((int)place, _values.Length - 2);
        return Moves ? _values[index] + (place - index) * (_values[index + 1] - _values[index]) : _values[0];
    }
}
