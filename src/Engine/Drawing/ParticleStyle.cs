using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>What a particle looks like, when it is no picture.</summary>
public enum ParticleShape
{
    Dot,
    Glow,
    Star,
    Ring,
    Leaf,

    /// <summary>A slip of paper that tumbles.</summary>
    Confetti,
}

/// <summary>A value drawn anew for each particle.</summary>
public readonly record struct Spread(float Least, float Most)
{
    public float At(float share) => Least + (Most - Least) * share;

    public static implicit operator Spread(float value) => new(value, value);

    public static implicit operator Spread((float Least, float Most) pair) => new(pair.Least, pair.Most);
}

/// <summary>How an effect of many small things behaves. Lengths are units, times seconds, angles degrees against the clock from the right.</summary>
public sealed record ParticleStyle
{
    public ParticleShape Shape { get; init; }

    /// <summary>A picture from the content instead of a <see cref="Shape"/>.</summary>
    public string? Picture { get; init; }

    /// <summary>How many come at once when the effect starts.</summary>
    public int Burst { get; init; }

    /// <summary>How many come in a second after that.</summary>
    public float Rate { get; init; }

    /// <summary>How long new ones come; without an end until the effect is stopped.</summary>
    public float Duration { get; init; } = float.PositiveInfinity;

    /// <summary>No more than this live at a time.</summary>
    public int Most { get; init; } = 200;

    public Spread Life { get; init; } = (0.6f, 1.2f);
    public Spread Size { get; init; } = (14, 26);
    public Spread Speed { get; init; } = (200, 500);
    public Spread Angle { get; init; } = (0, 360);

    /// <summary>Degrees a second.</summary>
    public Spread Spin { get; init; } = (-180, 180);

    public Vector2 Gravity { get; init; }

    /// <summary>Share of the speed that air takes away in a second, roughly.</summary>
    public float Drag { get; init; }

    /// <summary>They begin anywhere in the node's rectangle instead of at its pivot.</summary>
    public bool FromWholeNode { get; init; }

    /// <summary>They stay where they are when the node moves on.</summary>
    public bool StaysBehind { get; init; }

    /// <summary>Each particle takes one of these.</summary>
    public Color[] Colors { get; init; } = [Color.White];

    /// <summary>Size over the life, from 0 to 1, as a factor.</summary>
    public Ease Growth { get; init; } = static _ => 1;

    /// <summary>Opacity over the life, from 0 to 1.</summary>
    public Ease Opacity { get; init; } = static life => Math.Min(1, 4 * (1 - life));

    /// <summary>The colour that all of them turn into with age.</summary>
    public Color? LastColor { get; init; }
}
