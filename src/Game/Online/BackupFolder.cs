using System.IO;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Tallowmere;

/// <summary>
/// An account without a service: a folder that the player names in the settings. It may lie on another disk, or be kept alike on several
/// machines by a program of the player's own. Whoever signs in there is the same player everywhere.
/// </summary>
public sealed class BackupFolder : IAccountService, ICloudDocuments, IDisposable
{
    public const string FolderSetting = "BackupFolder";

    private const string UserSetting = "BackupPlayer";
    private const string LastUserSetting = "LastBackupPlayer";
    private const string PlaceSetting = "BackupPlace";
    private const string PlayerFile = "player.txt";
    private const int Attempts = 40;
    private const int PauseBetweenAttempts = 50;

    private readonly App _app = App.Current;
    private readonly string _folder = App.Current.Settings.Get(FolderSetting);

    /// <summary>The folder can be slow, and no frame waits for it. One thing is done after the other.</summary>
    private Task _last = Task.CompletedTask;

    /// <summary>The player has named this folder since the last backup.</summary>
    private bool IsNew => _app.Settings.Get(PlaceSetting) != _folder;

    /// <summary>Null when the player has named no folder.</summary>
    public static BackupFolder? Here => App.Current.Own<BackupFolder>() is { _folder.Length: > 0 } folder ? folder : null;

    public string CurrentUser => _app.Settings.Get(UserSetting);

    /// <summary>The folder itself says who the player is.</summary>
    public void SignIn(string accessToken, Action callback)
    {
        var player = _app.Settings.Get(LastUserSetting);
        Do(files => player = FindPlayer(files, player), hasWorked =>
        {
            if (hasWorked)
                _app.Settings.Set(UserSetting, player);
            callback();
        });
    }

    public void SignOut()
    {
        _app.Settings.Set(LastUserSetting, CurrentUser);
        _app.Settings.Set(UserSetting, "");
    }

    public void Read(string path, Action<CloudText> callback)
    {
        string? text = null;
        var (player, isNew) = (CurrentUser, IsNew);
        Do(files =>
        {
            using var claim = Enter(files, player, isNew);
            text = files.Read($"{path}.json");
        }, hasWorked => callback(new CloudText(hasWorked, text)));
    }

    public void Change(string path, Func<string?, string> change, Action<bool> callback)
    {
        var (player, isNew) = (CurrentUser, IsNew);
        Do(files =>
        {
            using var claim = Enter(files, player, isNew);
            Change(files, $"{path}.json", change);
        }, callback);
    }

    /// <summary>The game ends when its last backup is written.</summary>
    public void Dispose() => _last.Wait(TimeSpan.FromSeconds(5));

    private static void Change(DataFolder files, string name, Func<string?, string> change)
    {
        var old = files.Read(name);
        string text;
        try
        {
            text = change(old);
        }
        catch (InvalidDataException)
        {
            PersistentFileIO.KeepCopy(files.PathOf(name));
            text = change(null);
        }
        if (text != old)
            files.Write(name, text);
    }

    /// <summary>
    /// Who signs in first gets a name that nobody else has, and keeps it: perhaps the disk with the backup isn't there now, and this is only its
    /// empty place.
    /// </summary>
    private static string FindPlayer(DataFolder files, string known)
    {
        Directory.CreateDirectory(files.Folder);
        using var file = Claim(files, FileMode.OpenOrCreate);
        if (file.Length == 0)
        {
            file.Write(Encoding.UTF8.GetBytes(known.Length > 0 ? known : $"{Guid.NewGuid():N}"));
            file.Flush(flushToDisk: true);
        }
        return NameIn(file);
    }

    /// <summary>Where the player's file is missing, the disk or the share is not there now, and what is seen is only its empty place.</summary>
    private static FileStream Enter(DataFolder files, string player, bool isNew)
    {
        if (isNew)
            FindPlayer(files, player);
        var file = Claim(files, FileMode.Open);
        if (NameIn(file) == player)
            return file;
        file.Dispose();
        throw new IOException("It belongs to another player.");
    }

    /// <summary>Whoever holds the player's file is alone in the folder.</summary>
    private static FileStream Claim(DataFolder files, FileMode mode)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return new FileStream(files.PathOf(PlayerFile), mode, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException error) when (attempt < Attempts && error is not (FileNotFoundException or DirectoryNotFoundException))
            {
                Thread.Sleep(PauseBetweenAttempts);
            }
        }
    }

    /// <summary>It becomes part of the names of files, and anybody may have written it.</summary>
    private static string NameIn(FileStream file)
    {
        file.Position = 0;
        var text = new StreamReader(file).ReadToEnd();
        return Guid.TryParse(text, out var player) ? $"{player:N}" : throw new IOException($"'{PlayerFile}' names no player.");
    }

    private void Do(Action<DataFolder> use, Action<bool> callback)
    {
        var before = _last;
        _last = _app.Background.Run(() =>
        {
            before.Wait();
            var hasWorked = Try(use);
            _app.Post(() =>
            {
                if (hasWorked)
                    _app.Settings.Set(PlaceSetting, _folder);
                callback(hasWorked);
            });
        });
    }

    private bool Try(Action<DataFolder> use)
    {
        try
        {
            // Not before: there are names that no folder can have.
            use(new DataFolder(_folder));
            return true;
        }
        catch (Exception error)
        {
            _app.Log.Warning($"The backup folder can't be used: {error.Message}");
            return false;
        }
    }
}
