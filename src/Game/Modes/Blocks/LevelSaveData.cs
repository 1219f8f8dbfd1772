namespace Quillfeather.RozaVodiru;

/// <summary>A blocks level in play: its words, what was found, and what hints have shown. It is saved field by field.</summary>
[Serializable]
public sealed class LevelSaveData
{
    public List<string> wordsInLevel = [];
    public List<string> foundLevelWords = [];
    public List<string> foundExtraWords = [];

    /// <summary>By word, the place of the last letter that a hint has shown.</summary>
    public UDictionary<string, int> letterHints = [];

    /// <summary>By word, the place of the last tile that a hint has shown.</summary>
    public UDictionary<string, int> tileHints = [];

    /// <summary>The wall as it stands, with exactly the letters of the words still to find.</summary>
    public BoardData boardData = new();

    public int time;
    public bool isDaily;
    public string language = "";

    /// <summary>The size that the board began with; -1 while it has none.</summary>
    public int initialRows = -1;

    public int initialCols = -1;

    /// <summary>The words still to find, each once, in the level's order.</summary>
    public List<string> GetWordsToFind()
    {
        var seen = new HashSet<string>(foundLevelWords, LetterCase.Comparer);
        return wordsInLevel.FindAll(word => word.Length > 0 && seen.Add(word));
    }
}
