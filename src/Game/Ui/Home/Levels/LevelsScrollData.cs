using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>A chapter in the list of levels, and how much of it is open.</summary>
public sealed class LevelsScrollData(WSChapter chapter, CategoryColorProfile color)
{
    public const int PartsInLine = 3;
    public const float PartHeight = 170;
    public const float PartGap = 24;
    public const float TitleHeight = 122;
    public const float LevelHeight = 100;
    public const float LevelGap = 30;
    private const float LevelsTitleHeight = 92;
    private const float Below = 50;

    public WSChapter Chapter { get; } = chapter;

    public CategoryColorProfile Color { get; } = color;

    /// <summary>The part whose levels are shown; none while the row is closed.</summary>
    public WSSubChapter? SubChapter { get; set; }

    /// <summary>How far the row is open, from 0 to 1.</summary>
    public float Opening { get; set; }

    /// <summary>Where the levels begin, from the row's upper edge.</summary>
    public float PartsEnd => TitleHeight + Lines(Chapter.SubChapters.Count, PartsInLine) * (PartHeight + PartGap);

    public float Size => PartsEnd - PartGap + Below + LevelsSize * Opening;

    /// <summary>Room for all levels of the open part, two in a line.</summary>
    public float LevelsSize => SubChapter == null
        ? 0
        : LevelsTitleHeight + Lines(SubChapter.GetLevelsInSubCategory(), 2) * (LevelHeight + LevelGap);

    private static int Lines(int count, int inLine) => (count + inLine - 1) / inLine;
}
