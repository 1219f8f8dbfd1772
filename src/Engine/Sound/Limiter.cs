namespace Fernhollow.Engine;

/// <summary>
/// Keeps the sum of all voices below full scale without a crackle. It holds every block back until it has seen the next one, so
/// that the loudness is already down when a peak arrives, and lets it up again slowly.
/// </summary>
internal sealed class Limiter(int blockLength)
{
    private const float Ceiling = 0.95f;
    private const float Recovery = 0.005f;

    private float[] _held = new float[blockLength];
    private float[] _next = new float[blockLength];
    private float _heldGain = 1;
    private float _gain = 1;

    /// <summary>Takes the next block in and gives the one before it out, in the same place.</summary>
    public void Process(Span<float> block)
    {
        var peak = Math.Max(Ceiling, Samples.Peak(block));
        var allowed = Math.Min(Ceiling / peak, _heldGain + Recovery);
        var next = Math.Min(_heldGain, allowed);
        Samples.Scale(_held, _gain, next);
        _gain = next;
        block.CopyTo(_next);
        _held.CopyTo(block);
        (_held, _next) = (_next, _held);
        _heldGain = allowed;
    }
}
