using System.IO;

namespace Tallowmere;

/// <summary>
/// An account without a service: a folder that the player names in the settings. It may lie on another disk, or be kept alike on several
/// machines by a program of the player's own. Whoever signs in there is the same player everywhere.
/// </summary>
public sealed class BackupFolder : IAccountService, ICloudDocuments, IDisposable
{
    public const string FolderSetting = "BackupFolder";

    private const string UserSetting = "BackupPlayer";
    private const string PlayerFile = "player.txt";

    private readonly App _app = App.Current;
    private readonly DataFolder? _files;

    /// <summary>The folder can be slow, and no frame waits for it.</summary>
    private readonly LatestWork _writes = new("Backup");

    public BackupFolder()
    {
        if (_app.Settings.Get(FolderSetting) is { Length: > 0 } folder)
            _files = new DataFolder(folder);
    }

    /// <summary>Null when the player has named no folder.</summary>
    public static BackupFolder? Here => App.Current.Own<BackupFolder>() is { _files: not null } folder ? folder : null;

    public string CurrentUser => _app.Settings.Get(UserSetting);

    /// <summary>The folder itself says who the player is.</summary>
    public async void SignIn(string accessToken, Action callback)
    {
        if (await _app.Background.Run(FindPlayer) is { } player)
            _app.Settings.Set(UserSetting, player);
        callback();
    }

    public void SignOut() => _app.Settings.Set(UserSetting, "");

    public void Write(string path, string text) => _writes.Do(path, () => Try(files => files.Write($"{path}.json", text)));

    public async void Read(string path, Action<string?> callback) => callback(await _app.Background.Run(() => ReadNow($"{path}.json")));

    /// <summary>The game ends when its last backup is written.</summary>
    public void Dispose() => _writes.Dispose();

    /// <summary>Who signs in first gets a name that nobody else has.</summary>
    private string? FindPlayer()
    {
        if (ReadNow(PlayerFile) == null)
            Try(files => files.Write(PlayerFile, $"{Guid.NewGuid():N}"));
        // It becomes part of the names of files, and anybody may have written it.
        return Guid.TryParse(ReadNow(PlayerFile), out var player) ? $"{player:N}" : null;
    }

    private string? ReadNow(string name)
    {
        string? text = null;
        Try(files => text = files.Read(name));
        return text;
    }

    private void Try(Action<DataFolder> use)
    {
        try
        {
            use(_files!);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            _app.Log.Warning($"The backup folder can't be used: {error.Message}");
        }
    }
}
