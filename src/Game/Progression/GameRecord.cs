namespace Tallowmere;

/// <summary>One finished level, as the statistics keep it.</summary>
public struct GameRecord
{
    public string boardID;
    public string categoryID;
    public GameMode gameMode;

    /// <summary>Milliseconds.</summary>
    public int time;
    public bool success;
    public int stars;
    public int hintLetter;
    public int hintBomb;
    public int hintFan;
    public int hintRotate;
}
