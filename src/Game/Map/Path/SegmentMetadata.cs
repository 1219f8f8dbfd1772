namespace Tallowmere;

/// <summary>A piece of the laid-out path, whether it is on the screen or not.</summary>
/// <param name="Position">The height of its lower end, in units of the map.</param>
/// <param name="StartSlotIndex">Its first place for a button, counted from the foot of the path.</param>
public sealed record SegmentMetadata(PathTemplate Template, int Position, int SegmentIndex, int StartSlotIndex)
{
    public int EndSlotIndex => StartSlotIndex + Template.PathSlotsCount - 1;

    public List<ButtonMetadata> Buttons { get; } = [];

    public List<PathSign> Signs { get; } = [];
}

/// <summary>A level's button on a piece of the path.</summary>
/// <param name="SlotIndex">Its place on the piece.</param>
/// <param name="ButtonNumber">The level, from 1.</param>
public readonly record struct ButtonMetadata(int SlotIndex, int ButtonNumber, PathReward Reward);

/// <summary>Something between the buttons that tells of the way.</summary>
/// <param name="Level">The level that it speaks of.</param>
public readonly record struct PathSign(int SlotIndex, PathSignKind Kind, int Level);

public enum PathSignKind
{
    /// <summary>The name of the part of a chapter that begins after it.</summary>
    Plaque,

    /// <summary>Blooms when the chapter's last level, which it speaks of, is completed.</summary>
    Checkpoint,

    /// <summary>The end of the path.</summary>
    End,
}
