/*
 * Turns the elapsed share of a movement into the share of the way covered, by a formula or by a
 * curve through keys. Out and InOut build further shapes by mirroring one that starts slowly. A
 * Curve converts to an Ease, so either can shape a tween.
 */
namespace Fernhollow.Engine;

/// <summary>The course of a movement: takes and gives a share from 0 to 1, where the overshooting ones go a little beyond.</summary>
public delegate float Ease(float t);

public static class Eases
{
    private const float Overshoot = 1.70158f;

    public static readonly Ease Linear = t => t;
    public static readonly Ease InQuad = t => t * t;
    /// <summary>
    /// Static fields are set in the order they stand in: InQuad must come first, or Out would
    /// capture null.
    /// </summary>
    public static readonly Ease OutQuad = Out(InQuad);
    public static readonly Ease InOutQuad = InOut(InQuad);
    public static readonly Ease InCubic = t => t * t * t;
    public static readonly Ease OutCubic = Out(InCubic);
    public static readonly Ease InOutCubic = InOut(InCubic);
    public static readonly Ease InQuint = t => t * t * t * t * t;
    public static readonly Ease OutQuint = Out(InQuint);
    public static readonly Ease InOutQuint = InOut(InQuint);
    public static readonly Ease InSine = t => 1 - MathF.Cos(t * MathF.PI / 2);
    public static readonly Ease OutSine = t => MathF.Sin(t * MathF.PI / 2);
    public static readonly Ease InOutSine = t => (1 - MathF.Cos(t * MathF.PI)) / 2;
    public static readonly Ease InBack = t => t * t * ((Overshoot + 1) * t - Overshoot);
    public static readonly Ease OutBack = Out(InBack);
    public static readonly Ease InOutBack = InOut(InBack);

    private static Ease Out(Ease into) => t => 1 - into(1 - t);

    /// <summary>
    /// The second half mirrors the first: InQuad at 0.75 gives 1 - 0.25 / 2 = 0.875.
    /// </summary>
    private static Ease InOut(Ease into) => t => t < 0.5f ? into(2 * t) / 2 : 1 - into(2 - 2 * t) / 2;
}

/// <summary>A course given by key points, with straight lines between them or softened ones.</summary>
public sealed class Curve(params (float Time, float Value)[] keys)
{
    public bool Smooth { get; init; } = true;

    public float Length => keys.Length == 0 ? 0 : keys[^1].Time;

    /// <summary>
    /// Keys must stand in rising time, as nothing sorts them. Two at one time make a jump: the
    /// first's value holds at that time, the second's just after.
    /// </summary>
    public float At(float time)
    {
        if (keys.Length == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            if (time > keys[i].Time)
                continue;
            var (from, to) = (keys[i - 1], keys[i]);
            var share = to.Time > from.Time ? (time - from.Time) / (to.Time - from.Time) : 1;
            if (Smooth)
                share = share * share * (3 - 2 * share);
            return from.Value + (to.Value - from.Value) * share;
        }
        return keys[^1].Value;
    }

    /// <summary>
    /// An Ease is asked for times from 0 to 1, so what a curve holds after 1 isn't reached.
    /// </summary>
    public static implicit operator Ease(Curve curve) => curve.At;
}
