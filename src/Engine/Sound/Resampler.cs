using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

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
        var gainStep = Vector128.Create(to.Left - from.Left, to.Right - from.Right, 0, 0) / frames;
        var gain = Vector128.Create(from.Left, from.Right, 0, 0);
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
            // The frame before, this one and the two behind it.
            var near = frame >= 1 && frame < length - 2
                ? Vector128.Create<short>(samples.AsSpan(2 * frame - 2, 8))
                : Vector128.Create(
                    Near(samples, frame - 1, loop), Near(samples, frame, loop), Near(samples, frame + 1, loop), Near(samples, frame + 2, loop)).AsInt16();
            gain += gainStep;
            var sound = Curve(near, (float)(at - frame)) * gain;
            into[2 * i] += sound[0];
            into[2 * i + 1] += sound[1];
        }
    }

    /// <summary>Both samples of a frame, beyond the ends too.</summary>
    private static int Near(short[] samples, int frame, bool loop)
    {
        var length = samples.Length / 2;
        var place = 2 * (loop ? (frame + length) % length : Math.Clamp(frame, 0, length - 1));
        return (ushort)samples[place] | (samples[place + 1] << 16);
    }

    /// <summary>Left and right between the second and the third of four frames, on a smooth curve through all.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<float> Curve(Vector128<short> near, float part)
    {
        // How much each frame counts there: a and b for the first two, c and d for the others.
        var first = ((Vector128.Create(-0.5f, -0.5f, 1.5f, 1.5f) * part + Vector128.Create(1, 1, -2.5f, -2.5f)) * part
            + Vector128.Create(-0.5f, -0.5f, 0, 0)) * part + Vector128.Create(0, 0, 1f, 1f);
        var last = ((Vector128.Create(-1.5f, -1.5f, 0.5f, 0.5f) * part + Vector128.Create(2, 2, -0.5f, -0.5f)) * part
            + Vector128.Create(0.5f, 0.5f, 0, 0)) * part;
        var sum = Vector128.ConvertToSingle(Vector128.WidenLower(near)) * first + Vector128.ConvertToSingle(Vector128.WidenUpper(near)) * last;
        return sum + Vector128.Shuffle(sum, Vector128.Create(2, 3, 0, 1));
    }
}
