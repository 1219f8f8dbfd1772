namespace Tallowmere;

/// <summary>
/// The running game: an app with everything registered that the game is made of. What the game's static doors answer lives
/// in it and ends with it, so several games can run side by side and a test starts a fresh one in milliseconds.
/// </summary>
public sealed class Game : IDisposable
{
    public Game(AppOptions? options = null)
    {
        App = new App(options);
        App.Pictures.KeepIn(App.Data.PathOf("drawings"));
        App.Scenes.Add(Constants.BootstrapScene, BootstrapScene.Build);
        App.Scenes.Add(Constants.GameScene, MainScene.Build);
        RegisterTemplates(App.Templates);
    }

    public App App { get; }

    /// <summary>Shows notices while the game is closed. By default nobody does.</summary>
    public ILocalNotifications Notifications { get; init; } = new SilentNotifications();

    /// <summary>Opens the game as a player sees it: the splash, and behind it all that brings up the first screen.</summary>
    public void Start()
    {
        using var _ = App.Enter();
        App.Own<BootFailure>().Retry = Restart;
        LocalPushManager.Platform = Notifications;
        App.Scenes.Load(Constants.BootstrapScene);
    }

    /// <summary>Ends all that is there and opens the game again, in the same window.</summary>
    public void Restart() => App.Post(() =>
    {
        App.StartOver();
        Start();
    });

    public void Dispose() => App.Dispose();

    private static void RegisterTemplates(Templates templates)
    {
        AppTemplates.Register(templates);
        StoreTemplates.Register(templates);
        ProgressionTemplates.Register(templates);
        MapTemplates.Register(templates);
        WorldGrid.Register(templates);
        BlocksWorldGrid.Register(templates);
        AdsTemplates.Register(templates);
        OnlineTemplates.Register(templates);
        UiTemplates.Register(templates);
    }
}
