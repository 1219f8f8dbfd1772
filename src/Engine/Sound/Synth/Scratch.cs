using System.Runtime.InteropServices;

namespace Fernhollow.Engine.Synth;

/// <summary>
/// Silent samples to write into. A piece of music needs many megabytes of them for a moment: they come from outside the managed heap, so that
/// they are gone when the piece is done.
/// </summary>
internal readonly unsafe struct Scratch(int length) : IDisposable
{
    private readonly float* _samples = (float*)NativeMemory.AllocZeroed((nuint)length, sizeof(float));

    public Span<float> Samples => new(_samples, length);

    public void Dispose() => NativeMemory.Free(_samples);
}
