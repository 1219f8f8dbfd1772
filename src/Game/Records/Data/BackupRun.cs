namespace Tallowmere;

/// <summary>A run of the game that has spoken under a name in the player's backup.</summary>
[Serializable]
public sealed class BackupRun
{
    public string name = "";

    /// <summary>Tells it from every other run, also from those of a copy of this data.</summary>
    public int mark;

    /// <summary>What stood under the name when it began.</summary>
    public List<int> start = [];
}
