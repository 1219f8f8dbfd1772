using System.IO;

namespace Fernhollow.Game.Tests.Online;

/// <summary>One of several machines on which the same player plays. Each has its own game and data; what they share is a backup folder.</summary>
internal sealed class Machine : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly ManualClock _wall;
    private readonly string _shared;
    private Tallowmere.Game? _game;
    private HeadlessHost _host = null!;
    private int _launches;

    public Machine(string shared, ManualClock wall)
    {
        (_shared, _wall) = (shared, wall);
        Directory.CreateDirectory(Folder);
    }

    public bool IsOpen => _game != null;

    /// <summary>At its last start it asked whether to go on from a backup that is further. The answer is yes.</summary>
    public bool HasAsked { get; private set; }

    /// <summary>As the network calls it.</summary>
    public string Name { get; set; } = "machine";

    /// <summary>What tells it from others of the same name. Older versions of the game know none.</summary>
    public string Fingerprint { get; set; } = "";

    /// <summary>The backup folder answers in time.</summary>
    public bool HasQuickFolder { get; set; } = true;

    public int Level => Ask(static () => GameStore.Instance.SearchCampaignGameManager.LastCompletedLevelNumber);

    public int Floor => Ask(static () => EventsManager.Instance.GetLastFloorCompleted());

    private string Folder => _folder.PathOf($"{_launches}");

    public void Dispose()
    {
        Kill();
        _folder.Dispose();
    }

    public void Open()
    {
        if (IsOpen)
            return;
        _game = new Tallowmere.Game(new AppOptions { DataFolder = Folder, WallClock = _wall, Seed = 1 });
        _host = new HeadlessHost(_game.App, 135, 240);
        using var _ = _game.App.Enter();
        _game.App.Settings.Set(BackupFolder.FolderSetting, _shared);
        _game.App.Settings.Set(OnBoardingManager.LessonsSetting, "off");
        (_game.App.Device.Name, _game.App.Device.Fingerprint) = (Name, Fingerprint);
        if (!HasQuickFolder)
            BackupFolder.Here!.Patience = TimeSpan.Zero;
        _game.Start();
        Assert.True(_host.AdvanceUntil(static () => GameStore.HasInstance && GameStore.Instance.IsOpen, 10));
        if (!UIManager.Instance.ExistsInStack(ScreenIDs.HOME_SCREEN))
        {
            Dispatcher.Dispatch(new GameCancelEvent());
            UIManager.Instance.QueuePopAll();
            UIManager.Instance.QueuePush(ScreenIDs.HOME_SCREEN);
        }
        HasAsked = Press("RecoverButton");
    }

    /// <summary>Another machine of the same name that begins with a copy of this one's data.</summary>
    /// <param name="shared">Its backup folder.</param>
    public Machine Copy(string shared)
    {
        Close();
        var copy = new Machine(shared, _wall) { Name = Name };
        PowerCut.CopyFiles(Folder, copy.Folder);
        return copy;
    }

    public void Close()
    {
        if (!IsOpen)
            return;
        using (_game!.App.Enter())
            _game.App.Quit();
        End();
    }

    /// <summary>The next start finds what is on the disk now. What is on its way to the backup may still arrive.</summary>
    public void Kill()
    {
        if (!IsOpen)
            return;
        Assert.True(Ask(static () => Vor.LastSaveSucceeded));
        var before = Folder;
        _launches++;
        PowerCut.CopyFiles(before, Folder);
        End();
    }

    /// <summary>Dies while it tells the backup what is new.</summary>
    public void KillWhileTelling()
    {
        Ask(() =>
        {
            _game!.App.NotifyFocus(false);
            return true;
        });
        Kill();
    }

    public void Look(bool isHere) => Do(() => _game!.App.NotifyFocus(isHere));

    public void Win(int levels, int floors) => Do(() =>
    {
        GameStore.Instance.SetCampaignLevel(GameStore.Instance.SearchCampaignGameManager.LastCompletedLevelNumber + levels);
        EventsManager.Instance.CompleteFloor(EventsManager.Instance.GetLastFloorCompleted() + floors, save: true);
    });

    public int Owns(WALLET_TYPE thing) => Ask(() => GameStore.Instance.GetWalletAmount(thing));

    /// <summary>Less than nothing is spent.</summary>
    public void Earn(WALLET_TYPE thing, int amount) => Do(() =>
    {
        if (amount > 0)
            GameStore.Instance.AddWalletElement(thing, amount);
        else
            GameStore.Instance.UseWalletElement(thing, -amount);
    });

    public void SignOut() => Do(() =>
    {
        // It may have something to say about the backup.
        UIManager.Instance.QueuePopTo(ScreenIDs.MESSAGE_SCREEN, include: true);
        GameStore.Instance.ShowLogoutPopup(static () => { });
        Press("First");
    });

    /// <summary>Signs in, and answers the question that may come.</summary>
    public void SignIn(bool goesOn) => Do(() =>
    {
        // The thank-you would be one more thing to count.
        AuthManager.Instance.SetRewardCollected(AuthManager.PLATFORMS.FACEBOOK);
        GameStore.Instance.LogIn(AuthManager.PLATFORMS.FACEBOOK, AuthManager.ORIGIN.SETTINGS, static _ => { });
        _host.Advance(1);
        Press(goesOn ? "RecoverButton" : "CancelButton");
    });

    public T Ask<T>(Func<T> question)
    {
        using var _ = _game!.App.Enter();
        return question();
    }

    /// <summary>Does something in the running game, and gives it a moment.</summary>
    public void Do(Action action)
    {
        using var _ = _game!.App.Enter();
        action();
        _host.Advance(0.2);
    }

    private bool Press(string button)
    {
        _host.Advance(1);
        var isThere = _host.Find(button) is { } found && _host.Tap(found);
        _host.Advance(1);
        return isThere;
    }

    private void End()
    {
        using (_game!.App.Enter())
            _game.Dispose();
        _game = null;
    }
}
