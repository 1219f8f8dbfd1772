using System.Runtime.CompilerServices;

namespace Fernhollow.Engine.Synth;

/// <summary>
/// Measures how loud people find a sound, in LUFS: the ear hears little of the depths and more of the heights, and the loud moments
/// count, not the rests.
/// </summary>
internal static class Loudness
{
    private const float Floor = -70;

    /// <summary>The loudness of music or of an ambience as a whole; of a short sound, that of its loudest moment.</summary>
    public static float Measure(ReadOnlySpan<float> left, ReadOnlySpan<float> right, int rate, bool whole)
    {
        var hop = rate / 10;
        var energies = new double[left.Length / hop + 4];
        AddEnergies(left, rate, hop, energies);
        AddEnergies(right, rate, hop, energies);
        var blocks = new List<double>();
        var loudest = 0.0;
        for (var i = 0; i + 3 < energies.Length; i++)
        {
            var energy = (energies[i] + energies[i + 1] + energies[i + 2] + energies[i + 3]) / (4 * hop);
            loudest = Math.Max(loudest, energy);
            if (Decibels(energy) > Floor)
                blocks.Add(energy);
        }
        if (!whole || blocks.Count == 0)
            return Decibels(loudest);
        var gate = Average(blocks, 0) / 10;
        return Decibels(Average(blocks, gate));
    }

    private static double Average(List<double> energies, double least)
    {
        var sum = 0.0;
        var count = 0;
        foreach (var energy in energies)
        {
            if (energy >= least)
            {
                sum += energy;
                count++;
            }
        }
        return sum / Math.Max(1, count);
    }

    private static float Decibels(double energy) => (float)(-0.691 + 10 * Math.Log10(energy + 1e-12));

    /// <summary>Two filters after ITU-R BS.1770: a shelf that lifts the heights and a high-pass.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void AddEnergies(ReadOnlySpan<float> samples, int rate, int hop, double[] energies)
    {
        var k = Math.Tan(Math.PI * 1681.974450955533 / rate);
        const double Lift = 1.584864701130855;
        const double LiftRoot = 1.258720930232562;
        var a0 = 1 + k / 0.7071752369554196 + k * k;
        var (b0, b1, b2) = ((float)((Lift + LiftRoot * k / 0.7071752369554196 + k * k) / a0), (float)(2 * (k * k - Lift) / a0),
            (float)((Lift - LiftRoot * k / 0.7071752369554196 + k * k) / a0));
        var (a1, a2) = ((float)(2 * (k * k - 1) / a0), (float)((1 - k / 0.7071752369554196 + k * k) / a0));
        k = Math.Tan(Math.PI * 38.13547087602444 / rate);
        a0 = 1 + k / 0.5003270373238773 + k * k;
        var (h1, h2) = ((float)(2 * (k * k - 1) / a0), (float)((1 - k / 0.5003270373238773 + k * k) / a0));
        float s1 = 0, s2 = 0, t1 = 0, t2 = 0;
        for (var block = 0; block * hop < samples.Length; block++)
        {
            var energy = 0f;
            foreach (var sample in samples.Slice(block * hop, Math.Min(hop, samples.Length - block * hop)))
            {
                var lifted = b0 * sample + s1;
                s1 = b1 * sample - a1 * lifted + s2;
                s2 = b2 * sample - a2 * lifted;
                var heard = lifted + t1;
                t1 = -2 * lifted - h1 * heard + t2;
                t2 = lifted - h2 * heard;
                energy += heard * heard;
            }
            energies[block] += energy;
        }
    }
}
