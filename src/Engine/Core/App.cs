using System.Threading;

namespace Fernhollow.Engine;

/// <summary>
/// One running program: its clock, its tree of nodes and everything that moves in it.
/// Several can live side by side (every test has its own); <see cref="Current"/> answers the one that the calling code belongs to.
/// </summary>
public sealed partial class App : IDisposable
{
    private static readonly AsyncLocal<App?> Ambient = new();

    private Thread _mainThread = Thread.CurrentThread;
    private readonly MainThreadContext _context;

    public App(AppOptions? options = null)
    {
        Options = options ?? new AppOptions();
        Ambient.Value = this;
        _context = new MainThreadContext(this);
        Clock = new Clock(Options.WallClock);
        Log = new Logger();
        Random = new RandomSource(Options.Seed ?? Environment.TickCount);
        Arranger = new Arranger(this);
        Screen = new Screen(this);
        Content = new Content(this, Options.ContentFolder);
        Data = new DataFolder(Options.DataFolder);
        Settings = new Settings(this);
        Input = new Input(this);
        Routines = new Routines(this);
        Timers = new Timers(this);
        Tweens = new Tweens(this);
        Templates = new Templates(this);
        Scenes = new Scenes(this);
        Pictures = new Pictures(this);
        Typography = new Typography(this);
        Renderer = new Renderer(this);
    }

    /// <summary>The app that the calling code runs in. It follows awaits and work started on other threads.</summary>
    public static App Current => Ambient.Value ?? throw new InvalidOperationException("No app is running here.");

    public static bool HasCurrent => Ambient.Value != null;

    public AppOptions Options { get; }
    public Clock Clock { get; }
    public Logger Log { get; }
    public RandomSource Random { get; }
    public Device Device { get; } = new();
    public Screen Screen { get; }
    public Settings Settings { get; }
    public SortingLayers SortingLayers { get; } = new();
    public Input Input { get; }
    public Background Background { get; } = new();
    public Content Content { get; }
    public DataFolder Data { get; }
    public Routines Routines { get; }
    public Timers Timers { get; }
    public Tweens Tweens { get; }
    public Templates Templates { get; }
    public Scenes Scenes { get; }
    public Pictures Pictures { get; }
    public Typography Typography { get; }
    public Renderer Renderer { get; }
    internal Arranger Arranger { get; }

    public bool IsMainThread => Thread.CurrentThread == _mainThread;
    public bool IsDisposed { get; private set; }

    /// <summary>Runs an action on the main thread at the start of the next frame. Callable from any thread.</summary>
    public void Post(Action action) => _context.Post(static state => ((Action)state!)(), action);

    /// <summary>Something was posted and waits for the next frame.</summary>
    internal bool HasPosts => _context.HasPosts;

    /// <summary>Makes this app the current one until the answer is disposed. Only needed where two apps live in one place.</summary>
    public IDisposable Enter() => new Scope(this);

    /// <summary>Runs a callback whose failure must not stop the others: it is logged with its owner.</summary>
    public void Guard(Action callback, object? owner)
    {
        try
        {
            callback();
        }
        catch (Exception error)
        {
            Log.Exception(error, owner);
        }
    }

    /// <summary>Calls everyone who listens to an event; one that fails is logged and keeps nobody else from hearing.</summary>
    internal void Raise(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(listener, listener.Target);
    }

    internal void Raise<T>(Action<T>? listeners, T what)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(() => listener(what), listener.Target);
    }

    /// <summary>
    /// Ends everything that lives in the app and leaves it as it was when it began, with its window, its builders and its
    /// pictures. Not for the middle of a frame: <see cref="Post"/> it.
    /// </summary>
    public void StartOver()
    {
        using var _ = Enter();
        Scenes.Clear();
        Routines.Clear();
        DisposeOwned();
        Timers.Clear();
        Tweens.Clear();
        Clock.Scale = 1;
    }

    public void Dispose()
    {
        if (IsDisposed)
            return;
        // The loop is over, so whoever ends the app may change its nodes.
        _mainThread = Thread.CurrentThread;
        StartOver();
        Data.Release();
        IsDisposed = true;
        if (Ambient.Value == this)
            Ambient.Value = null;
    }

    private sealed class Scope : IDisposable
    {
        private readonly App? _before = Ambient.Value;

        public Scope(App app) => Ambient.Value = app;

        public void Dispose() => Ambient.Value = _before;
    }
}

/// <summary>What an app is started with.</summary>
public sealed record AppOptions
{
    /// <summary>Folder of the texts, drawings and sounds; found beside the program when not given.</summary>
    public string? ContentFolder { get; init; }

    /// <summary>Folder of the player's files; the user's own application data when not given.</summary>
    public string? DataFolder { get; init; }

    public TimeProvider WallClock { get; init; } = TimeProvider.System;

    /// <summary>Seed of the engine's random source; taken from the clock when not given.</summary>
    public int? Seed { get; init; }
}
