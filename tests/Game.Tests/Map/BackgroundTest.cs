/*
 * Sets up a game with tiny background recipes in a temporary folder and an ImagesProvider to ask
 * for pictures. The class is itself the provider's host: it answers whether there is internet and
 * records messages in Said instead of showing them. Derived tests add picture files with
 * WritePictures, ask through Get, and play the player by setting IsOnline and calling
 * CloseMessage.
 */
using System.IO;

namespace Fernhollow.Game.Tests.Map;

/// <summary>Base of tests with a few recipes of their own, and a game store that counts what it is asked to say.</summary>
public abstract class BackgroundTest : IDisposable, IBackgroundsHost
{
    private readonly TemporaryFolder _folder = new();

    protected BackgroundTest()
    {
        // The recipes are written before the App is made. Pictures name "day" and "hill", so both
        // must be defined here.
        Write("lights", "light day\n  sky #CCEEFF #FFFFFF\n");
        Write("places", "place hill\n  ridge at 50\n");
        App = new App(new AppOptions { ContentFolder = _folder.FullPath, DataFolder = _folder.PathOf("data"), WallClock = Wall, Seed = 1 });
        App.Log.Written += entry => Logged.Add(entry.Text);
        Host = new HeadlessHost(App);
        Vor.Initialize(autoRemoteFetch: false);
        Provider = new Node("Provider").Add<ImagesProvider>();
        Provider.Host = this;
    }

    protected App App { get; }
    protected HeadlessHost Host { get; }
    protected ImagesProvider Provider { get; }

    /// <summary>A Wednesday.</summary>
    protected ManualClock Wall { get; } = new(new DateTimeOffset(2026, 3, 11, 12, 0, 0, TimeSpan.Zero));

    protected List<string> Logged { get; } = [];
    protected List<string> Said { get; } = [];
    /// <summary>
    /// What the provider wants called when the last message is closed; null until a message has
    /// come.
    /// </summary>
    protected Action? CloseMessage { get; private set; }
    protected bool IsOnline { get; set; }

    public void Dispose()
    {
        // The App goes first, since its data folder lies inside the temporary one.
        App.Dispose();
        _folder.Dispose();
        GC.SuppressFinalize(this);
    }

    bool IBackgroundsHost.HasInternet() => IsOnline;

    IEnumerator<Wait> IBackgroundsHost.WaitForBoardToFinishInitializing(Action callback)
    {
        // The board counts as ready after one second, so a test has to advance further than that
        // before it looks at Said.
        yield return Wait.Seconds(1);
        callback();
    }

    void IBackgroundsHost.ShowGenericMessagePopup(
        Kestrelkit.Localization.LocalizationKeyEnum title, Kestrelkit.Localization.LocalizationKeyEnum subtitle,
        Kestrelkit.Localization.LocalizationKeyEnum message, Action? onPop, params string[] arguments)
    {
        // Just the message key is kept; title, subtitle and arguments are dropped.
        Said.Add(message.ToString());
        CloseMessage = onPop;
    }

    protected void Write(string file, string text) => _folder.Write($"backgrounds/{file}.txt", text);

    /// <summary>A file with some pictures of one hill.</summary>
    protected void WritePictures(string file, params string[] names) =>
        Write(file, string.Join("", Array.ConvertAll(names, name => $"picture {name}\n  light day\n  place hill\n")));

    /// <summary>Asks for backgrounds and waits for the answer, which has to come once.</summary>
    protected List<LevelBackground?> Get(params string[] names)
    {
        // Collects whole answers, one list per callback. The extra 0.1 s after the first gives a
        // wrongly repeated callback time to arrive, and Single would then fail.
        var answers = new List<List<LevelBackground?>>();
        Provider.GetBackgrounds(names, answers.Add);
        Host.AdvanceUntil(() => answers.Count > 0);
        Host.Advance(0.1);
        return Assert.Single(answers);
    }
}
