using System.Globalization;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>A stretch of the campaign map. Both its first and its last level belong to it.</summary>
public sealed record WSChapter(int Index, WSTitle Title, int StartLevel, int EndLevel, List<WSSubChapter> SubChapters)
{
    public string ID => Index.ToString(CultureInfo.InvariantCulture);

    public bool Contains(int levelIndex) => StartLevel <= levelIndex && levelIndex <= EndLevel;
}

/// <summary>A part of a chapter, with a background of its own. Its id is its number within the chapter, from 1.</summary>
public sealed record WSSubChapter(string ID, WSTitle Title, int StartLevel, int EndLevel, string BackgroundFilename)
{
    public int GetLevelsInSubCategory() => EndLevel - StartLevel + 1;

    public bool Contains(int levelIndex) => StartLevel <= levelIndex && levelIndex <= EndLevel;
}
