using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>A soft shadow. The offset's y points up; the blur says how far the shadow fades out beyond its caster.</summary>
public sealed record Shadow(Color Color, Vector2 Offset, float Blur = 0)
{
    /// <summary>A shadow straight below its caster.</summary>
    public Shadow(Color color, float below, float blur) : this(color, new Vector2(0, -below), blur) { }

    /// <summary>How far it reaches beyond its caster.</summary>
    internal float Reach => Offset.Length() + Blur * 1.5f;
}
