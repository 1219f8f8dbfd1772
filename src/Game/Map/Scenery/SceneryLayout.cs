namespace Tallowmere;

/// <summary>The natures of the land beside the path.</summary>
public enum BackgroundSegmentType
{
    Forest = 0,
    Rocks = 1,
    River = 2,

    /// <summary>Where the land begins, below the path.</summary>
    CapStart = 3,

    /// <summary>Where it ends, above the path.</summary>
    CapFinish = 4,
}

/// <summary>A kind of land.</summary>
/// <param name="Length">How much of the way it lies beside, in units of the map.</param>
public readonly record struct SegmentNature(BackgroundSegmentType Type, int Length);

/// <summary>A stretch of land, from the height at which it begins to where the next one does.</summary>
public readonly record struct BackgroundSegmentMetadata(BackgroundSegmentType Type, int StartY, int Length)
{
    public int EndY => StartY + Length;
}

/// <summary>Which kinds of land follow each other along the path. It is the same whenever the player returns.</summary>
public sealed class SceneryLayout
{
    /// <summary>The land goes on a little after the path.</summary>
    private const int Margin = 15;

    private const int CapLength = 40;

    private static readonly SegmentNature[] Natures =
    [
        new(BackgroundSegmentType.Forest, 50), new(BackgroundSegmentType.Rocks, 20), new(BackgroundSegmentType.River, 16),
    ];

    private readonly List<BackgroundSegmentMetadata> _SegmentMetadata = [];

    /// <param name="totalLength">The length of the path, in units of the map.</param>
    public SceneryLayout(int totalLength, int seed)
    {
        var random = new RandomSource(seed);
        Add(new SegmentNature(BackgroundSegmentType.CapStart, CapLength));
        foreach (var nature in SceneryOrder.Arrange(SceneryMix.Choose(totalLength + Margin, Natures, random), totalLength + Margin, random))
            Add(nature);
        Add(new SegmentNature(BackgroundSegmentType.CapFinish, CapLength));
    }

    public IReadOnlyList<BackgroundSegmentMetadata> Segments => _SegmentMetadata;

    /// <summary>The index of the stretch at a height; the first or last one for heights beyond the land.</summary>
    public int FindIndexAt(float height)
    {
        var (first, last) = (0, _SegmentMetadata.Count - 1);
        while (first < last)
        {
            var middle = (first + last) / 2;
            if (_SegmentMetadata[middle].EndY <= height)
                first = middle + 1;
            else
                last = middle;
        }
        return first;
    }

    private void Add(SegmentNature nature)
    {
        // The first cap ends at height 0.
        var start = _SegmentMetadata.Count == 0 ? -nature.Length : _SegmentMetadata[^1].EndY;
        _SegmentMetadata.Add(new BackgroundSegmentMetadata(nature.Type, start, nature.Length));
    }
}
