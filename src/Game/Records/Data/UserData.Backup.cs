namespace Tallowmere;

public sealed partial class UserData
{
    private string _BackupOwner = "";
    private long _BackupTime;
    private BackupMemory _Backup = new();

    /// <summary>When the backup was made that this copy has met last.</summary>
    public long BackupTime { get => _BackupTime; set => _BackupTime = value; }

    /// <summary>What this copy remembers of the backup that it shares with others.</summary>
    public BackupMemory Backup => _Backup;

    /// <summary>This copy belongs to a player's backup from now on. What it remembers of another player's doesn't count there.</summary>
    public void JoinBackup(string owner)
    {
        if (_BackupOwner != owner)
            (_BackupOwner, _BackupTime, _Backup) = (owner, 0, new BackupMemory());
    }

    /// <summary>The player's backup has another name now, and remains the same.</summary>
    public void RenameBackup(string owner) => _BackupOwner = owner;

    public bool BelongsToBackup(string owner) => _BackupOwner == owner;
}
