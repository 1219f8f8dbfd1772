using System.Buffers;

namespace Fernhollow.Engine.Synth;

/// <summary>Silent samples to write into, from memory that is used again and again: fresh memory costs more than the sounds in it.</summary>
internal readonly struct Scratch : IDisposable
{
    private readonly float[] _array;
    private readonly int _length;

    public Scratch(int length)
    {
        _array = ArrayPool<float>.Shared.Rent(length);
        _length = length;
        Samples.Clear();
    }

    public Span<float> Samples => _array.AsSpan(0, _length);

    public void Dispose() => ArrayPool<float>.Shared.Return(_array);
}
