using System.IO;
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

    private readonly App _app = App.Current;
    private readonly string _folder = App.Current.Settings.Get(FolderSetting);

    /// <summary>The folder can be slow, and no frame waits for it. One thing is done after the other.</summary>
    private Task _last = Task.CompletedTask;

    /// <summary>Null when the player has named no folder.</summary>
    public static BackupFolder? Here => App.Current.Own<BackupFolder>() is { _folder.Length: > 0 } folder ? folder : null;

    public string CurrentUser => _app.Settings.Get(UserSetting);

    /// <summary>How long the folder may take for an answer. A share of which the server sleeps may never give one.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(10);

    /// <summary>
    /// The folder is there, and nobody's: it was emptied, is another one of the same name, or only the empty place of a disk. Signing in makes it the
    /// player's.
    /// </summary>
    public bool IsNobodys { get; private set; }

    /// <summary>The player has named this folder since the last backup.</summary>
    private bool IsNew => _app.Settings.Get(PlaceSetting) != _folder;

    /// <summary>The folder itself says who the player is.</summary>
    public void SignIn(string accessToken, Action callback)
    {
        var player = _app.Settings.Get(LastUserSetting);
        Do(files => player = files.FindPlayer(player), hasWorked =>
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
        var found = new CloudText(false, null, []);
        Enter(files => found = files.Read(path), hasWorked => callback(hasWorked ? found : new CloudText(false, null, [])));
    }

    public void Change(string path, Func<string?, IReadOnlyList<string>, string> change, Action<bool> callback) =>
        Enter(files => files.Change(path, change), callback);

    /// <summary>The game ends when its last backup is written, unless the folder keeps it waiting.</summary>
    public void Dispose() => _last.Wait(TimeSpan.FromSeconds(5));

    /// <summary>
    /// Does something in the player's folder. Two machines may have signed in before their folders were alike: then the one whose name was lost
    /// takes the other's, and has to ask again.
    /// </summary>
    private void Enter(Action<BackupFiles> use, Action<bool> callback)
    {
        var (player, owner, isNew) = (CurrentUser, CurrentUser, IsNew);
        Do(
            files =>
            {
                if (isNew)
                    files.FindPlayer(player);
                using var claim = files.Enter(player, out owner);
                if (owner == player)
                    use(files);
            },
            hasWorked =>
            {
                if (hasWorked && owner != player && CurrentUser == player)
                    _app.Settings.Set(UserSetting, owner);
                callback(hasWorked && owner == player);
            });
    }

    private void Do(Action<BackupFiles> use, Action<bool> callback)
    {
        var patience = new CancellationTokenSource();
        var isAnswered = 0;
        // A thread of its own: it may hang for ever, and others are needed.
        var work = _last = _last.ContinueWith(
            _ => Answer(Try(use, patience.Token)), CancellationToken.None, TaskContinuationOptions.LongRunning, TaskScheduler.Default);
        _app.Background.Run(() =>
        {
            if (work.Wait(Patience))
                return;
            patience.Cancel();
            _app.Log.Warning("The backup folder doesn't answer.");
            Answer(false);
        });

        void Answer(bool hasWorked)
        {
            if (Interlocked.Exchange(ref isAnswered, 1) != 0)
                return;
            _app.Post(() =>
            {
                if (hasWorked)
                    _app.Settings.Set(PlaceSetting, _folder);
                callback(hasWorked);
            });
        }
    }

    private bool Try(Action<BackupFiles> use, CancellationToken patience)
    {
        try
        {
            patience.ThrowIfCancellationRequested();
            // Not before: there are names that no folder can have.
            use(new BackupFiles(_folder, patience));
            IsNobodys = false;
            return true;
        }
        catch (Exception error)
        {
            IsNobodys = error is FileNotFoundException;
            _app.Log.Warning($"The backup folder can't be used: {error.Message}");
            return false;
        }
    }
}
