namespace Fernhollow.Engine.Synth;

/// <summary>How one kind of note sounds: some layers, and where they stand in the room.</summary>
internal sealed record Instrument(string Name)
{
    public List<Layer> Layers { get; init; } = [];

    /// <summary>How much of it the room answers.</summary>
    public float Room { get; set; }

    public float Pan { get; set; }

    /// <summary>How far the low and the high notes stand apart.</summary>
    public float Spread { get; set; }

    /// <summary>In decibels.</summary>
    public float Volume { get; set; }

    /// <summary>Seconds between the notes of one chord.</summary>
    public float Roll { get; set; }

    /// <summary>Left and right are played apart, which makes wind and strings surround the listener.</summary>
    public bool IsWide { get; set; }

    /// <summary>True when a long note sounds different from a short one, and doesn't just ring on by itself.</summary>
    public bool MindsDuration => Layers.Exists(layer => layer.IsHeld || layer.Bend.Moves || layer.Level.Moves);

    /// <summary>How long a note is heard, in seconds.</summary>
    public double Lasts(float key, double duration)
    {
        var longest = 0.0;
        foreach (var layer in Layers)
            longest = Math.Max(longest, layer.Lasts(key, duration));
        return longest;
    }
}

internal enum LayerKind
{
    /// <summary>Struck wood, metal or glass: partials that die away by themselves.</summary>
    Ring,

    /// <summary>Partials that sound as long as the note is held.</summary>
    Tone,

    /// <summary>A plucked string.</summary>
    Pluck,

    /// <summary>Wind, breath, the tap of a mallet.</summary>
    Noise,
}

/// <summary>One partial: its height as a multiple of the note's, its loudness, and the seconds in which it dies away.</summary>
internal readonly record struct Partial(float Ratio, float Level, float Seconds);

internal sealed record Layer(LayerKind Kind)
{
    private const float MiddleC = 60;

    public List<Partial> Partials { get; } = [];
    public Glide Level { get; set; } = Glide.Still(1);
    public float Attack { get; set; } = 0.001f;
    public float Release { get; set; } = 0.05f;

    /// <summary>Seconds in which the layer dies away by itself; 0 when it is held.</summary>
    public float Decay { get; set; }

    /// <summary>The middle of a noise, in Hz or as a multiple of the note.</summary>
    public Glide Band { get; set; } = Glide.Still(1000);
    public bool BandFollowsNote { get; set; }
    public float Narrowness { get; set; } = 0.7f;

    /// <summary>Semitones away from the note.</summary>
    public Glide Bend { get; set; } = Glide.Still(0);
    public (float Rate, float Depth) Vibrato { get; set; }
    public (float Rate, float Depth) Tremolo { get; set; }

    public bool IsHeld => Kind is LayerKind.Tone or LayerKind.Noise && Decay == 0;

    public static float Frequency(float key) => 440 * MathF.Pow(2, (key - 69) / 12);

    /// <summary>High notes die away sooner than low ones, as on every instrument that is struck.</summary>
    public static float Shortening(float key) => MathF.Pow(2, (MiddleC - key) / 24);

    public double Lasts(float key, double duration)
    {
        if (Kind is LayerKind.Ring or LayerKind.Pluck)
        {
            var longest = Decay;
            foreach (var partial in Partials)
                longest = Math.Max(longest, partial.Seconds);
            return longest * Shortening(key);
        }
        return Decay > 0 ? Attack + Decay : duration + Release;
    }
}
