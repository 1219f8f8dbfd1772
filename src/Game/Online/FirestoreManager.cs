using System.IO;

namespace Tallowmere;

/// <summary>Keeps the progress of players who have an account: one backup for each of them.</summary>
[Template(ManagerTemplates.Path + nameof(FirestoreManager))]
public sealed partial class FirestoreManager : Singleton<FirestoreManager>
{
    private const string BackupPath = "backups/";

    private UserData? _backupData;

    /// <summary>The player goes on from a backup.</summary>
    public event Action? OnBackupApplied;

    /// <summary>Where the backups are.</summary>
    public ICloudDocuments Documents { get; set; } = new LocalDocuments();

    public void Initialize()
    {
        if (BackupFolder.Here is { } folder)
            Documents = folder;
    }

    /// <summary>The backup that was found last; null before any was.</summary>
    public UserData? GetUserData() => _backupData;

    public void MarkDataAsApplied() => OnBackupApplied?.Invoke();

    /// <summary>Brings the player's last backup up to date. Calls back with it, or with null when it didn't arrive.</summary>
    /// <param name="user">The player.</param>
    /// <param name="join">Makes the new backup out of the last one; null for the first. It may run on another thread.</param>
    /// <param name="callback">Runs within the frame loop.</param>
    public void UploadBackupData(string user, Func<UserData?, UserData> join, Action<UserData?> callback)
    {
        var now = App.Clock.UtcNow.ToFileTime();
        UserData? joined = null;
        Documents.Change(BackupPath + user, Change, hasArrived => callback(hasArrived ? _backupData = joined : null));

        string Change(string? text, IReadOnlyList<string> copies)
        {
            var last = Gather(text == null ? null : BackupText.Read(text) ?? throw new InvalidDataException("Nothing in it can be read."), copies);
            joined = join(last);
            joined.timestamp = last?.timestamp ?? 0;
            // Whoever has nothing new to tell leaves the backup alone.
            if (Write(joined) == text)
                return text;
            // Clocks differ. A later backup has another time all the same.
            joined.timestamp = Math.Max(now, joined.timestamp + 1);
            return Write(joined);
        }
    }

    /// <summary>Calls back with null for a player who has no backup, or none that can be read now.</summary>
    public void DownloadBackupData(string user, Action<UserData?> callback) => Documents.Read(BackupPath + user, found =>
    {
        var backup = Gather(found.Text == null ? null : ReadAny(found.Text), found.Copies);
        _backupData = backup ?? _backupData;
        callback(backup);
    });

    /// <summary>The text of a backup.</summary>
    public static string Write(UserData backup) => BackupText.Write(backup);

    /// <summary>Adds what stands in copies alone.</summary>
    private static UserData? Gather(UserData? backup, IReadOnlyList<string> copies)
    {
        foreach (var copy in copies)
        {
            if (backup == null)
                backup = ReadAny(copy);
            else
                backup.TakeUp(ReadAny(copy));
        }
        return backup;
    }

    private static UserData ReadAny(string text) => BackupText.Read(text) ?? new UserData { IsDamaged = true };
}
