namespace Fernhollow.Engine;

/// <summary>Samples that lie one behind the other in a clip: all of a short one, or a piece of a long one.</summary>
/// <param name="samples">Stereo, left and right in turn.</param>
/// <param name="origin">The frame of the clip that is first in them.</param>
/// <param name="start">The first frame from which on a block can be read.</param>
/// <param name="end">The first frame from which on it can't.</param>
internal sealed class Stretch(short[] samples, int origin, int start, int end)
{
    public short[] Samples { get; } = samples;

    public int Origin { get; } = origin;

    /// <summary>What lies around a piece is in it, so that a block never needs two.</summary>
    public bool IsPiece => Origin != start;

    public bool Holds(int frame) => frame >= start && frame < end;
}
