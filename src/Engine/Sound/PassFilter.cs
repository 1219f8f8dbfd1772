namespace Fernhollow.Engine;

/// <summary>Lets the low or the high part of a sound through.</summary>
public abstract class PassFilter(float cutoff, float resonance) : SoundFilter
{
    private readonly float _damping = 1 / Math.Clamp(resonance, 0.3f, 10);
    private float _tunedTo;
    private float _g;
    private float _scale;
    private Memory _left;
    private Memory _right;

    /// <summary>Where the filter begins to take away, in Hz. It can be moved while the sound plays.</summary>
    public float Cutoff { get; set; } = cutoff;

    public override void Process(Span<float> stereo)
    {
        if (_tunedTo != Cutoff)
        {
            _tunedTo = Cutoff;
            _g = MathF.Tan(MathF.PI * Math.Clamp(_tunedTo, 10, 22000) / Mixer.Rate);
            _scale = 1 / (1 + _g * (_g + _damping));
        }
        for (var i = 0; i + 1 < stereo.Length; i += 2)
        {
            stereo[i] = Step(stereo[i], ref _left);
            stereo[i + 1] = Step(stereo[i + 1], ref _right);
        }
    }

    protected abstract float Choose(float low, float high);

    private float Step(float sample, ref Memory memory)
    {
        var high = (sample - (_g + _damping) * memory.Band - memory.Low) * _scale;
        var band = _g * high + memory.Band;
        var low = _g * band + memory.Low;
        memory.Band = _g * high + band;
        memory.Low = _g * band + low;
        return Choose(low, high);
    }

    private struct Memory
    {
        public float Band;
        public float Low;
    }
}

/// <summary>Takes the brightness away: a sound behind a door.</summary>
public sealed class LowPass(float cutoff, float resonance = 0.7f) : PassFilter(cutoff, resonance)
{
    protected override float Choose(float low, float high) => low;
}

/// <summary>Takes the depth away: a sound from a small speaker.</summary>
public sealed class HighPass(float cutoff, float resonance = 0.7f) : PassFilter(cutoff, resonance)
{
    protected override float Choose(float low, float high) => high;
}
