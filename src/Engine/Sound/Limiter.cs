namespace Fernhollow.Engine;

/// <summary>
/// Keeps the sum of all voices below full scale without a crackle. It holds every block back until it has seen the next one, so
/// that the loudness is already down when a peak arrives, and lets it up again slowly.
/// </summary>
internal sealed class Limiter(int blockLength)
{
    private const float Ceiling = 0.95f;
    private const float Recovery = 0.005f;

    private readonly float[] _held = new float[blockLength];
    private float _heldGain = 1;
    private float _gain = 1;

    /// <summary>Takes the next block in and gives the one before it out, in the same place.</summary>
    public void Process(Span<float> block)
    {
        var peak = Ceiling;
        foreach (var sample in block)
            peak = Math.Max(peak, Math.Abs(sample));
        var allowed = Math.Min(Ceiling / peak, _heldGain + Recovery);
        var next = Math.Min(_heldGain, allowed);
        var step = 2 * (next - _gain) / block.Length;
        for (var i = 0; i + 1 < block.Length; i += 2)
        {
            _gain += step;
            (block[i], _held[i]) = (_held[i] * _gain, block[i]);
            (block[i + 1], _held[i + 1]) = (_held[i + 1] * _gain, block[i + 1]);
        }
        _gain = next;
        _heldGain = allowed;
    }
}
