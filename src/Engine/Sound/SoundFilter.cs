namespace Fernhollow.Engine;

/// <summary>
/// Changes the sound of one voice. A filter remembers what went through it, so each voice needs its own.
/// </summary>
public abstract class SoundFilter
{
    /// <summary>How long the filter goes on sounding when nothing more comes in, in seconds.</summary>
    public virtual double Tail => 0;

    /// <summary>Changes stereo samples at the mixer's rate in place. Called by the mixer, never by two threads at once.</summary>
    public abstract void Process(Span<float> stereo);
}
