using System.Text.Json;

namespace Tallowmere;

/// <summary>Keeps the progress of players who have an account: one backup for each of them.</summary>
[Template(ManagerTemplates.Path + nameof(FirestoreManager))]
public sealed partial class FirestoreManager : Singleton<FirestoreManager>
{
    private const string BackupPath = "backups/";

    private static readonly JsonSerializerOptions Format = new() { IncludeFields = true };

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

    /// <summary>Puts a backup in the place of the player's last one.</summary>
    public void UploadBackupData(string user, UserData backup)
    {
        backup.timestamp = App.Clock.UtcNow.ToFileTime();
        Documents.Write(BackupPath + user, JsonSerializer.Serialize(backup, Format));
    }

    /// <summary>Calls back with null for a player who has no backup, or none that can be read.</summary>
    public void DownloadBackupData(string user, Action<UserData?> callback) => Documents.Read(BackupPath + user, text =>
    {
        var found = text == null ? null : Read(text);
        _backupData = found ?? _backupData;
        callback(found);
    });

    private UserData? Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<UserData>(text, Format);
        }
        catch (JsonException error)
        {
            App.Log.Warning($"The backup of the player's progress can't be read: {error.Message}");
            return null;
        }
    }
}
