using System.Globalization;
using System.IO;
using System.Numerics;
using Kestrelkit.GameServices;

namespace Fernhollow.Game.Tests.Store;

/// <summary>The whole game, in which a test plays levels by naming their words.</summary>
public abstract class LevelTest : IDisposable, IFluxObserver
{
    private readonly TemporaryFolder _folder = new();
    private Tallowmere.Game _game = null!;
    private int _launches;

    protected LevelTest() => Launch();

    /// <summary>The board and its screens are there too. Otherwise a level can be played as soon as it is ready.</summary>
    protected virtual bool ShowsBoard => false;

    /// <summary>The tutorial explains things, as to a new player.</summary>
    protected virtual bool HasLessons => false;

    /// <summary>The address of the game's own server; empty for none.</summary>
    protected virtual string Server => "";

    /// <summary>The language that the machine speaks.</summary>
    protected virtual string Machine => "en-US";

    protected HeadlessHost Host { get; private set; } = null!;

    protected ManualClock Wall { get; } = new(new DateTimeOffset(2026, 3, 14, 12, 0, 0, TimeSpan.Zero));

    protected static GameStore Store => GameStore.Instance;

    protected static Board Board => Store.GetCurrentBoard()!;

    /// <summary>Where notices stay while the game is closed.</summary>
    protected SilentNotifications Notifications { get; } = new();

    /// <summary>Every end of a level that was announced, also in earlier runs.</summary>
    protected List<GameFinishEvent> Ends { get; } = [];

    /// <summary>What the last end of a level was shown with.</summary>
    protected UIScreen.Data? Finish { get; private set; }

    protected static int Progress => Store.SearchCampaignGameManager.LastCompletedLevelNumber;

    protected static int Points => Vor.UserData.GetGamePoints();

    /// <summary>What the words of a board are worth.</summary>
    protected static int Worth(Board board) => board.words.Count * Vor.game_setup_v2.points_per_word_found;

    /// <summary>Holds the player's state.</summary>
    protected string RecordFile => Path.Combine(Folder, "dodere.dat");

    protected string Folder => _folder.PathOf($"{_launches}");

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void Send<T>(T happening) where T : IFluxEvent => Dispatcher.Dispatch(happening);

    /// <summary>Opens a level and waits until letters can be dragged over.</summary>
    protected void Start(int level, StartGameMode mode = StartGameMode.Default) => Open(new StartCampaignGameEvent(level, mode));

    protected void Open<T>(T start) where T : IFluxEvent
    {
        Send(start);
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 12));
    }

    protected static void Find(int words)
    {
        foreach (var word in Board.words.FindAll(word => !Board.foundWords.Contains(word)).GetRange(0, words))
            Store.CurrentGameManager!.OnWordSelected(word);
    }

    protected static void FindAll() => Find(Board.words.Count - Board.foundWords.Count);

    /// <summary>Drags a finger over a word of the board that is shown.</summary>
    protected void DragOver(Board.WordPlacement word)
    {
        var (first, last) = (word.startingPosition, word.LastCell);
        Host.Drag(PlaceOf($"{first.col},{first.row}"), PlaceOf($"{last.col},{last.row}"));
    }

    /// <summary>The middle of something that is seen.</summary>
    protected Vector2 PlaceOf(string name) => Host.Find(name)!.WorldRect.Center;

    /// <summary>Leaves whatever is played and shown, until home is seen again.</summary>
    protected void GoHome()
    {
        Send(new GameCancelEvent());
        UIManager.Instance.QueuePopAll();
        UIManager.Instance.QueuePush(ScreenIDs.HOME_SCREEN);
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN), 5));
    }

    /// <summary>Closes the window and opens the game again.</summary>
    protected void Restart()
    {
        _game.App.Quit();
        Kill();
    }

    /// <summary>Starts the game with what is on the disk now, as after a power cut.</summary>
    protected void Kill()
    {
        Assert.True(Vor.LastSaveSucceeded);
        var before = Folder;
        _launches++;
        PowerCut.CopyFiles(before, Folder);
        _game.Dispose();
        Launch();
    }

    /// <summary>The power fails when everything of a win is written but the player's record, which comes last.</summary>
    protected void KillWhileWinIsSaved()
    {
        Assert.True(Vor.LastSaveSucceeded);
        var record = File.ReadAllBytes(RecordFile);
        Store.TryFinalizeCompletedGameBeforeExitToHome();
        Assert.True(Vor.LastSaveSucceeded);
        File.WriteAllBytes(RecordFile, record);
        Kill();
    }

    private void Launch()
    {
        Directory.CreateDirectory(Folder);
        _game = new Tallowmere.Game(new AppOptions { DataFolder = Folder, WallClock = Wall, Seed = 1 }) { Notifications = Notifications };
        _game.App.Device.Culture = new CultureInfo(Machine);
        // Nobody looks: a small window spares painting the woods, a third of what all tests cost.
        Host = new HeadlessHost(_game.App, 135, 240);
        using var _ = _game.App.Enter();
        Dispatcher.RegisterObserver<GameStore, GameFinishEvent>(this, Ends.Add);
        if (!ShowsBoard)
        {
            foreach (var screen in (UIScreen.ID[])
                [ScreenIDs.GAME_SCREEN, ScreenIDs.GAME_BLOCKS_SCREEN, ScreenIDs.DRAGGABLE_GAME_SCREEN, ScreenIDs.WORD_CONNECT_SCREEN])
                _game.App.Templates.AddScreen(screen, static node => node.Add<EmptyScreen>());
            _game.App.Templates.AddScreen(ScreenIDs.FINISH_SCREEN, node => node.Add(new EmptyScreen { Pushed = data => Finish = data }));
            Dispatcher.RegisterObserver<GameStore, InitializeGameEvent>(this, static _ => Store.CurrentGameManager!.ActiveGameState = GameState.Playing);
            Dispatcher.RegisterObserver<GameStore, InitializeBlocksGameEvent>(this, static _ => Store.CurrentGameManager!.ActiveGameState = GameState.Playing);
        }
        if (Server.Length > 0)
            _game.App.Settings.Set(GameServicesTracker.AddressSetting, Server);
        _game.App.Settings.Set(OnBoardingManager.LessonsSetting, HasLessons ? "on" : "off");
        _game.Start();
        Assert.True(Host.AdvanceUntil(() => IsAtHome || (GameStore.HasInstance && Store.IsGameRunning), 6));
        // A new player is in the first level. Tests begin at home, with nothing played.
        if (!IsAtHome && Notifications.LaunchPayload.Length == 0)
        {
            GoHome();
            Vor.UserData.SavedBoards.Clear();
            Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsManagerReady, 3));
        }
    }

    private static bool IsAtHome => UIManager.Instantiated && UIManager.Instance.ExistsInStack(ScreenIDs.HOME_SCREEN);

    private sealed class EmptyScreen : UIScreen
    {
        public Action<Data?>? Pushed { get; init; }

        public override void OnPush(Data? data)
        {
            Pushed?.Invoke(data);
            PushFinished();
        }

        public override void OnPop() => PopFinished();

        public override void OnBackButton() { }

        protected override void OnSetup() { }
    }
}
