/*
 * Writes the incoming sound into a ring of stereo frames and mixes it with three delayed reads of
 * that ring, whose distance swings with a shared phase. Ring, position and phase carry over from
 * one call to the next, so an instance belongs to one sound.
 */
namespace Fernhollow.Engine;

/// <summary>Three copies of a sound, each a little late and a little out of tune: one singer becomes four.</summary>
public sealed class Chorus(
    double delay = 0.04, float rate = 0.8f, float depth = 0.03f, float dry = 0.5f, float wet1 = 0.5f, float wet2 = 0.5f, float wet3 = 0.5f)
    : SoundFilter
{
    /// <summary>
    /// A power of two, so that a mask wraps positions, negative ones too: -2 becomes 8190.
    /// </summary>
    private const int Size = 8192;

    private readonly float[] _line = new float[2 * Size];
    private readonly float[] _wet = [wet1, wet2, wet3];
    /// <summary>
    /// In frames: 0.04 seconds are 1920. At most 4096, which the widest swing stretches to 7782,
    /// still inside the ring.
    /// </summary>
    private readonly float _delay = (float)Math.Clamp(delay * Mixer.Rate, 8, Size / 2);
    private int _at;
    private float _phase;

    public override double Tail => 0.1;

    public override void Process(Span<float> stereo)
    {
        for (var i = 0; i + 1 < stereo.Length; i += 2)
        {
            // Written before the voices read, as the shortest distance is below one frame.
            _line[2 * _at] = stereo[i];
            _line[2 * _at + 1] = stereo[i + 1];
            var left = stereo[i] * dry;
            var right = stereo[i + 1] * dry;
            for (var voice = 0; voice < 3; voice++)
            {
                var swing = MathF.Sin(_phase + voice * MathF.Tau / 3);
                var back = _delay * (1 + Math.Clamp(depth, 0, 0.9f) * swing);
                // The distance is seldom whole, so the two neighbouring frames are blended;
                // otherwise the swing would move in steps.
                var whole = (int)back;
                var part = back - whole;
                var near = 2 * ((_at - whole) & (Size - 1));
                var far = 2 * ((_at - whole - 1) & (Size - 1));
                left += _wet[voice] * (_line[near] + part * (_line[far] - _line[near]));
                right += _wet[voice] * (_line[near + 1] + part * (_line[far + 1] - _line[near + 1]));
            }
            stereo[i] = left;
            stereo[i + 1] = right;
            _at = (_at + 1) & (Size - 1);
            _phase += MathF.Tau * rate / Mixer.Rate;
            if (_phase > MathF.Tau)
                _phase -= MathF.Tau;
        }
    }
}
