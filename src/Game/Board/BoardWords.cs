namespace Quillfeather.ZozeVezari;

/// <summary>How words are spelled on a board: ICE-CREAM and ICE CREAM lie there as ICECREAM.</summary>
public static class BoardWords
{
    /// <summary>Marks in texts where a line may break. No board has any.</summary>
    public const string ZeroWidthSpace = "\u200B";

    public static string OnBoard(string word) => word.Replace("-", "").Replace(" ", "").Replace(ZeroWidthSpace, "").Trim();

    /// <summary>True when a board's word is one of a level's, however the level spells it.</summary>
    public static bool Contains(List<string> levelWords, string boardWord)
    {
        var wanted = OnBoard(boardWord);
        return levelWords.Exists(word => OnBoard(word) == wanted);
    }
}
