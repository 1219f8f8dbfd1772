/*
 * Adds reverberation to a stereo sound with a network of eight delay lines. Each frame first
 * passes four blurs per side, then enters the lines, whose delayed output is heard, dulled, mixed
 * across all eight and fed back. Lines and blurs keep their contents between calls while the frame
 * count starts again at 0, so one instance belongs to one pass over one sound.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Fernhollow.Engine.Synth;

/// <summary>A room of wood: eight echoes that feed each other until they are one soft tail.</summary>
internal sealed class Reverb
{
    /// <summary>
    /// Frames in each line, a power of two so that At can wrap with a mask. The longest delay must
    /// stay below it: at 48000 it is 3451, and the limit is reached near 56900 frames a second.
    /// </summary>
    private const int Size = 4096;
    private const double SixtyDecibels = 6.907755;
    private const float Brightness = 0.62f;

    private static readonly double[] Lengths = [0.0297, 0.0371, 0.0411, 0.0437, 0.0529, 0.0587, 0.0641, 0.0719];
    private static readonly double[] Blurs = [0.0047, 0.0036, 0.0121, 0.0089];

    /// <summary>
    /// The eight lines interleaved, so that one frame of all of them is a single vector to write.
    /// </summary>
    private readonly float[] _lines = new float[8 * Size];
    private readonly int[] _delays = new int[8];
    private readonly Vector256<float> _keep;
    private readonly Blur[] _left;
    private readonly Blur[] _right;

    public Reverb(double seconds, int rate)
    {
        Span<float> keep = stackalloc float[8];
        for (var i = 0; i < 8; i++)
        {
            _delays[i] = (int)(Lengths[i] * rate) | 1;
            // Longer lines go round less often and so lose more each time, which makes all fall
            // sixty decibels in the same "seconds". With 1.4 s, the shortest keeps 0.86 and the
            // longest 0.70.
            keep[i] = (float)Math.Exp(-SixtyDecibels * Lengths[i] / seconds);
        }
        _keep = Vector256.Create<float>(keep);
        _left = Array.ConvertAll(Blurs, length => new Blur((int)(length * rate)));
        // Seven percent longer than on the left, so the two sides don't smear alike.
        _right = Array.ConvertAll(Blurs, length => new Blur((int)(length * rate * 1.07)));
    }

    /// <summary>Adds what the room answers to <paramref name="left"/> and <paramref name="right"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(ReadOnlySpan<float> leftIn, ReadOnlySpan<float> rightIn, Span<float> left, Span<float> right)
    {
        var toLeft = Vector256.Create(0.35f, 0, -0.35f, 0, 0.35f, 0, -0.35f, 0);
        var toRight = Vector256.Create(0, 0.35f, 0, -0.35f, 0, 0.35f, 0, -0.35f);
        var mellow = Vector256<float>.Zero;
        var lines = _lines;
        int d0 = _delays[0], d1 = _delays[1], d2 = _delays[2], d3 = _delays[3], d4 = _delays[4], d5 = _delays[5], d6 = _delays[6], d7 = _delays[7];
        for (var i = 0; i < left.Length; i++)
        {
            var leftSample = leftIn[i];
            var rightSample = rightIn[i];
            foreach (var blur in _left)
                leftSample = blur.Step(leftSample);
            foreach (var blur in _right)
                rightSample = blur.Step(rightSample);
            // Read before this frame is written. Early on i - d is negative; the mask wraps it to
            // places that are still silent in a new room.
            var late = Vector256.Create(
                lines[At(i - d0)], lines[At(i - d1) + 1], lines[At(i - d2) + 2], lines[At(i - d3) + 3],
                lines[At(i - d4) + 4], lines[At(i - d5) + 5], lines[At(i - d6) + 6], lines[At(i - d7) + 7]);
            left[i] += Vector256.Sum(late * toLeft);
            right[i] += Vector256.Sum(late * toRight);
            // A low-pass in the loop: the heights die away sooner than the depths.
            mellow += (late - mellow) * Brightness;
            // Taking a quarter of the sum from each of eight lines mixes them without changing
            // their total energy, so the tail fades by "keep" and the low-pass alone and can't
            // build up.
            var back = (mellow - Vector256.Create(0.25f * Vector256.Sum(mellow))) * _keep;
            back += Vector256.Create(leftSample, rightSample, leftSample, rightSample, leftSample, rightSample, leftSample, rightSample);
            back.CopyTo(lines, At(i));
        }
    }

    private static int At(int frame) => 8 * (frame & (Size - 1));

    /// <summary>Smears a tap into a breath without changing its colour.</summary>
    private sealed class Blur(int length)
    {
        private const float Amount = 0.6f;

        private readonly float[] _line = new float[Math.Max(1, length)];
        private int _at;

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public float Step(float sample)
        {
            // An all-pass: a single 1 comes out as -0.6, then 0.64 and 0.384 a line's length
            // apart, with the same energy in all.
            var late = _line[_at];
            var fresh = sample + Amount * late;
            _line[_at] = fresh;
            _at = _at + 1 == _line.Length ? 0 : _at + 1;
            return late - Amount * fresh;
        }
    }
}
