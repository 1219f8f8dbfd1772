namespace Tallowmere;

/// <summary>What the game remembers of its notices, so that they don't repeat themselves.</summary>
public sealed class LocalPushData : PersistentDataHelper<LocalPushData>
{
    /// <summary>The player was asked once. Before that there are no notices.</summary>
    public bool CheckedForPermissions;

    public int LevelWhenSentLocalPushGame;
    public int LevelWhenSentLocalPushGameClue;
    public string LastWordSentOnLocalPushGameClue = "";
}
