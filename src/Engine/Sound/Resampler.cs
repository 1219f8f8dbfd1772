using System.Runtime.CompilerServices;

namespace Fernhollow.Engine;

/// <summary>Reads a clip at any speed and adds it to a block of sound.</summary>
internal static class Resampler
{
    /// <summary>Adds the clip from frame <paramref name="at"/> on, while the loudness moves from one pair of gains to another.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(
        short[] samples, double at, double step, bool loop, Span<float> into, (float Left, float Right) from, (float Left, float Right) to)
    {
        var frames = into.Length / 2;
        var length = samples.Length / 2;
        var (left, right) = from;
        var leftStep = (to.Left - left) / frames;
        var rightStep = (to.Right - right) / frames;
        if (step == 1 && at == Math.Floor(at) && (int)at + frames <= length)
        {
            var source = samples.AsSpan(2 * (int)at, 2 * frames);
            for (var i = 0; i < source.Length; i += 2)
            {
                into[i] += source[i] * (left += leftStep);
                into[i + 1] += source[i + 1] * (right += rightStep);
            }
            return;
        }
        for (var i = 0; i < frames; i++, at += step)
        {
            var frame = (int)at;
            if (frame >= length)
            {
                if (!loop)
                    return;
                at -= length;
                frame -= length;
            }
            var part = (float)(at - frame);
            int a, b, c, d;
            if (frame >= 1 && frame < length - 2)
            {
                b = 2 * frame;
                (a, c, d) = (b - 2, b + 2, b + 4);
            }
            else
            {
                a = Near(frame - 1, length, loop);
                b = Near(frame, length, loop);
                c = Near(frame + 1, length, loop);
                d = Near(frame + 2, length, loop);
            }
            into[2 * i] += Curve(samples[a], samples[b], samples[c], samples[d], part) * (left += leftStep);
            into[2 * i + 1] += Curve(samples[a + 1], samples[b + 1], samples[c + 1], samples[d + 1], part) * (right += rightStep);
        }
    }

    private static int Near(int frame, int length, bool loop) =>
        2 * (loop ? (frame + length) % length : Math.Clamp(frame, 0, length - 1));

    /// <summary>The value between b and c on a smooth curve through all four.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static float Curve(float a, float b, float c, float d, float part)
    {
        var slope = 0.5f * (c - a);
        var bend = a - 2.5f * b + 2 * c - 0.5f * d;
        var twist = 0.5f * (d - a) + 1.5f * (b - c);
        return ((twist * part + bend) * part + slope) * part + b;
    }
}
