/*
 * Keeps the sound in a ring one delay long, where each slot is read just before it is overwritten
 * with the new sample plus the decayed old one.
 */
namespace Fernhollow.Engine;

/// <summary>Repeats a sound after <c>delay</c> seconds, each time <c>decay</c> times as loud.</summary>
public sealed class Echo(double delay, float decay = 0.5f, float dry = 1, float wet = 1) : SoundFilter
{
    private const double LongestTail = 10;

    private readonly float[] _line = new float[2 * Math.Clamp((int)(delay * Mixer.Rate), 1, 5 * Mixer.Rate)];
    private readonly float _decay = Math.Clamp(decay, 0, 0.95f);
    private int _at;

    /// <summary>
    /// The time until the repeats fall to a thousandth: with a decay of 0.5 about 11 delays, capped
    /// at 10 seconds.
    /// </summary>
    public override double Tail => Math.Min(LongestTail, delay * (1 + Math.Log(0.001) / Math.Log(Math.Max(_decay, 0.001f))));

    public override void Process(Span<float> stereo)
    {
        for (var i = 0; i < stereo.Length; i++)
        {
            var late = _line[_at];
            _line[_at] = stereo[i] + late * _decay;
            stereo[i] = stereo[i] * dry + late * wet;
            _at = _at + 1 == _line.Length ? 0 : _at + 1;
        }
    }
}
