namespace Tallowmere;

/// <summary>What a machine had in common with the player's backup at their last exchange. Everything else is new on one of the two.</summary>
[Serializable]
public sealed class BackupMemory
{
    /// <summary>Under which name the backup notes what comes from here.</summary>
    public string machine = "";

    /// <summary>How many exchanges were begun. A backup that has seen more is ahead of this copy, which then comes from an older file.</summary>
    public int exchanges;

    /// <summary>Of the amounts in the wallet, what came from elsewhere, in the order of the backup.</summary>
    public List<int> received = [];

    /// <summary>There was such an exchange, so what follows is known.</summary>
    public bool hasLooks;

    public string username = "";
    public string avatar = "";
    public string theme = "";
    public string difficulty = "";
}
