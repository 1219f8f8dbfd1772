using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Fernhollow.Engine.Synth;

/// <summary>The inner loops of the synthesiser, eight samples at a time. Lengths are multiples of <see cref="Grain"/>.</summary>
internal static class Waves
{
    /// <summary>The smallest piece in which a sound is made: what moves during a note moves from piece to piece.</summary>
    public const int Grain = 64;

    private const int LongestRun = 1024;

    /// <summary>
    /// Adds a sine wave whose loudness is multiplied by <paramref name="fall"/> with each sample. Phase and level go on where they ended.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void AddSine(Span<float> into, double turn, double fall, ref double phase, ref double level)
    {
        Span<float> sines = stackalloc float[8];
        Span<float> cosines = stackalloc float[8];
        var fallOfEight = Math.Pow(fall, 8);
        var turnRe = Vector256.Create((float)(fallOfEight * Math.Cos(8 * turn)));
        var turnIm = Vector256.Create((float)(fallOfEight * Math.Sin(8 * turn)));
        while (into.Length > 0)
        {
            var run = into[..Math.Min(into.Length, LongestRun)];
            var size = level;
            for (var i = 0; i < 8; i++, size *= fall)
            {
                var (sine, cosine) = Math.SinCos(phase + i * turn);
                sines[i] = (float)(size * sine);
                cosines[i] = (float)(size * cosine);
            }
            var im = Vector256.Create<float>(sines);
            var re = Vector256.Create<float>(cosines);
            var target = MemoryMarshal.Cast<float, Vector256<float>>(run);
            for (var i = 0; i < target.Length; i++)
            {
                target[i] += im;
                (re, im) = (re * turnRe - im * turnIm, re * turnIm + im * turnRe);
            }
            phase = (phase + run.Length * turn) % Math.Tau;
            level *= Math.Pow(fall, run.Length);
            into = into[run.Length..];
        }
    }

    /// <summary>Adds <paramref name="from"/> at some loudness.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(Span<float> into, ReadOnlySpan<float> from, float level)
    {
        var target = MemoryMarshal.Cast<float, Vector256<float>>(into[..from.Length]);
        var source = MemoryMarshal.Cast<float, Vector256<float>>(from);
        var levels = Vector256.Create(level);
        for (var i = 0; i < source.Length; i++)
            target[i] += source[i] * levels;
        for (var i = 8 * source.Length; i < from.Length; i++)
            into[i] += from[i] * level;
    }

    /// <summary>The largest distance from silence.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static float Peak(ReadOnlySpan<float> samples)
    {
        var peaks = Vector256<float>.Zero;
        foreach (var eight in MemoryMarshal.Cast<float, Vector256<float>>(samples))
            peaks = Vector256.Max(peaks, Vector256.Abs(eight));
        var peak = 0f;
        for (var i = 0; i < 8; i++)
            peak = Math.Max(peak, peaks[i]);
        foreach (var sample in samples[(samples.Length & ~7)..])
            peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }

    /// <summary>Multiplies by a loudness that moves evenly from one value to another.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Shape(Span<float> samples, float from, float to)
    {
        var step = (to - from) / samples.Length;
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= from + i * step;
    }
}
