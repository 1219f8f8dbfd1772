using System.Numerics;

namespace Tallowmere;

/// <summary>The small effects that letters and tiles play, by their number.</summary>
public static class BoardEffects
{
    public const int BombSpin = 0;
    public const int CloudPuff01 = 1;
    public const int CloudPuff02 = 2;
    public const int CloudPuff03 = 3;
    public const int CloudPuff04 = 4;
    public const int HighlightSparkles = 5;
    public const int LeafSpin01 = 6;
    public const int LeafSpin02 = 7;
    public const int PositiveSpin = 8;
    public const int Gust = 9;

    /// <summary>For machines that are spared the other sparkles: a letter that was hinted at must be seen.</summary>
    public const int QuietSparkles = 10;

    public const int CloudPuff05 = 11;
    public const int Burst = 12;
    public const int Whirl = 13;

    private static readonly Color[] Leaves = ["#8FD05A", "#57B66A", "#C9DC5E", "#F6B04C"];
    private static readonly Color[] Gold = ["#FFE79A", "#FFD24A", "#FFF6D8"];

    /// <summary>In the order of the numbers.</summary>
    public static readonly IReadOnlyList<(string Name, ParticleStyle Style)> All =
    [
        (nameof(BombSpin), Spin(["#FFB27A", "#EE6A52", "#FFE07A"])),
        (nameof(CloudPuff01), Puff(45)),
        (nameof(CloudPuff02), Puff(135)),
        (nameof(CloudPuff03), Puff(225)),
        (nameof(CloudPuff04), Puff(315)),
        (nameof(HighlightSparkles), Sparkles(9)),
        (nameof(LeafSpin01), Leaf(60)),
        (nameof(LeafSpin02), Leaf(120)),
        (nameof(PositiveSpin), Spin(["#BDF0B0", "#8FE39A", "#FFF6D8"])),
        (nameof(Gust), new ParticleStyle
        {
            Shape = ParticleShape.Leaf, Burst = 7, Life = (0.5f, 0.9f), Size = (18, 30), Speed = (380, 620), Angle = (-12, 24), Spin = (200, 500), Drag = 1,
            Colors = Leaves,
        }),
        (nameof(QuietSparkles), Sparkles(3)),
        (nameof(CloudPuff05), Puff(90)),
        (nameof(Burst), new ParticleStyle
        {
            Shape = ParticleShape.Confetti, Burst = 12, Life = (0.5f, 0.9f), Size = (14, 24), Speed = (220, 460), Gravity = new Vector2(0, -900), Drag = 1.5f,
            Colors = ["#8FD694", "#9FD0F5", "#FFB27A", "#CDB2F0", "#FFE07A"],
        }),
        (nameof(Whirl), new ParticleStyle
        {
            Shape = ParticleShape.Leaf, Burst = 18, Life = (0.6f, 1), Size = (22, 38), Speed = (260, 520), Spin = (240, 520), Drag = 2,
            Colors = ["#CDB2F0", "#9A76DD", "#FFF6D8", "#8FD694"],
        }),
    ];

    /// <summary>Follows something that flies to its place.</summary>
    internal static readonly ParticleStyle Trail = new()
    {
        Shape = ParticleShape.Star, Rate = 50, Duration = 0.55f, StaysBehind = true, Life = (0.3f, 0.6f), Size = (18, 36), Speed = (10, 60), Colors = Gold,
        Growth = static life => 1 - life,
    };

    /// <summary>A letter comes to light.</summary>
    internal static readonly ParticleStyle Unlock = Spin(Gold) with { Burst = 14 };

    /// <summary>Stars that fly apart and leave a ring of dots.</summary>
    private static ParticleStyle Spin(Color[] colors) => new()
    {
        Shape = ParticleShape.Star, Burst = 10, Life = (0.35f, 0.6f), Size = (20, 38), Speed = (160, 300), Drag = 3, Colors = colors,
        Growth = static life => 1 - life * life,
    };

    /// <summary>A breath of dust to one side.</summary>
    private static ParticleStyle Puff(float angle) => new()
    {
        Shape = ParticleShape.Glow, Burst = 5, Life = (0.35f, 0.6f), Size = (50, 90), Speed = (60, 150), Angle = (angle - 35, angle + 35), Drag = 3,
        Colors = ["#CDE6D6", "#EADFC0"], Growth = static life => 0.6f + 0.6f * life, Opacity = static life => 1 - life,
    };

    private static ParticleStyle Leaf(float angle) => new()
    {
        Shape = ParticleShape.Leaf, Burst = 2, Life = (0.8f, 1.2f), Size = (20, 32), Speed = (140, 240), Angle = (angle - 20, angle + 20), Gravity = new Vector2(0, -260),
        Spin = (-300, 300), Colors = Leaves,
    };

    /// <summary>Twinkles all over a letter until it is taken away.</summary>
    private static ParticleStyle Sparkles(float rate) => new()
    {
        Shape = ParticleShape.Star, Rate = rate, Most = 16, Life = (0.6f, 1), Size = (16, 34), Speed = (0, 20), FromWholeNode = true, Colors = Gold,
        Growth = static life => MathF.Sin(life * MathF.PI), Opacity = static life => MathF.Sin(life * MathF.PI),
    };
}
