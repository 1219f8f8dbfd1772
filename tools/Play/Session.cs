using System.IO;
using System.Linq;

namespace Fernhollow.Play;

/// <summary>A game that a script plays: it runs one command after the other and says plainly what went wrong.</summary>
public sealed partial class Session : IDisposable
{
    private readonly PlayOptions _options;
    private readonly System.IO.TextWriter _out;
    private readonly (string Title, Dictionary<string, Command> Commands)[] _commands;
    private readonly List<LogEntry> _log = [];
    private readonly ManualClock _clock;
    private readonly string _data;
    private readonly TemporaryFolder? _folder;
    private Tallowmere.Game _game = null!;
    private HeadlessHost _host = null!;

    public Session(PlayOptions options, System.IO.TextWriter output)
    {
        _options = options;
        _clock = new ManualClock(options.Clock ?? DateTimeOffset.Now, TimeZoneInfo.Local);
        _out = output;
        _folder = options.Data == null ? new TemporaryFolder() : null;
        _data = options.Data ?? _folder!.FullPath;
        _commands = MakeCommands();
        Start();
    }

    internal HeadlessHost Host => _host;

    /// <summary>Runs a script to its end. False when a command failed.</summary>
    public bool RunAll(TextReader script)
    {
        var isGood = true;
        for (var line = 1; script.ReadLine() is { } text; line++)
        {
            text = text.Trim();
            if (text.Length == 0 || text.StartsWith('#'))
                continue;
            try
            {
                foreach (var command in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
                    Run(command);
            }
            catch (Exception problem) when (problem is PlayException or IOException or UnauthorizedAccessException)
            {
                isGood = false;
                _out.WriteLine($"line {line}: {problem.Message}");
            }
        }
        lock (_log)
        {
            foreach (var entry in _log)
            {
                if (entry.Kind is LogKind.Exception or LogKind.Error)
                    _out.WriteLine($"(not yet seen in the log) {entry.Kind}: {entry.Text}");
            }
        }
        return isGood;
    }

    public void Dispose()
    {
        _game.Dispose();
        _folder?.Dispose();
    }

    internal void Run(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0)
            return;
        var command = _commands.Select(group => group.Commands.GetValueOrDefault(words[0])).FirstOrDefault(static found => found != null)
            ?? throw new PlayException($"'{words[0]}' is not a command. \"help\" lists them.");
        if (_host.App.IsQuitting && words[0] is not ("restart" or "log" or "help"))
            throw new PlayException("The game has ended. \"restart\" starts it again.");
        var arguments = new Arguments(words[0], command.Usage, words[1..]);
        command.Run(arguments);
        arguments.ExpectEnd();
    }

    private void Start()
    {
        _game = new Tallowmere.Game(new AppOptions
        {
            DataFolder = _data,
            Seed = _options.Seed,
            WallClock = _clock,
        });
        _game.App.Log.Written += entry =>
        {
            lock (_log)
                _log.Add(entry);
        };
        _host = new HeadlessHost(_game.App, _options.Width, _options.Height);
        _game.App.Settings.Set(OnBoardingManager.LessonsSetting, _options.Lessons ? "on" : "off");
        if (_options.Gallery)
            Gallery.GalleryScene.Open(_game.App);
        else
            _game.Start();
        _host.Advance(HeadlessHost.FrameSeconds);
    }

    /// <summary>Takes the first thing out of the log that shouldn't be there.</summary>
    internal string? TakeComplaint()
    {
        lock (_log)
        {
            if (_log.FindIndex(static entry => entry.Kind != LogKind.Message) is not (>= 0 and var first))
                return null;
            var complaint = $"{_log[first].Text}\n{_log[first].Stack}".TrimEnd();
            _log.RemoveAt(first);
            return complaint;
        }
    }

    internal void Restart()
    {
        _game.App.Quit();
        _game.Dispose();
        Start();
    }

    /// <summary>Screens often have parts of the same name: the one in front is meant.</summary>
    internal Node? Look(string name) => name switch
    {
        NextGap => Finger.FindGaps().FirstOrDefault()?.Node,
        NextWord => Finger.FindGaps().FirstOrDefault() is { } gap ? Finger.FindWordFor(gap)?.Node : null,
        _ => UIManager.Instantiated && UIManager.Instance.GetTopScreen()?.Node.FindDeep(name) is { ActiveInTree: true } part ? part : _host.Find(name),
    };

    /// <summary>The next start finds the files as they are now.</summary>
    internal void Kill()
    {
        // Time runs faster here than any disk. In life it has written what was saved before the next thing can happen.
        _ = Vor.LastSaveSucceeded;
        var files = new Dictionary<string, byte[]>();
        foreach (var file in Directory.GetFiles(_data, "*", SearchOption.AllDirectories))
        {
            try
            {
                // Also while the game has it flushed.
                using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
                using var copy = new MemoryStream();
                stream.CopyTo(copy);
                files[file] = copy.ToArray();
            }
            catch (IOException)
            {
                // The game holds it, or is just replacing it.
            }
        }
        _game.Dispose();
        foreach (var file in Directory.GetFiles(_data, "*", SearchOption.AllDirectories))
            File.Delete(file);
        foreach (var (file, bytes) in files)
            File.WriteAllBytes(file, bytes);
        Start();
    }

    private Node Find(string name) =>
        Look(name) ?? throw new PlayException($"Nothing active is called '{name}'. \"tree\" lists what is there.");

    /// <summary>While the game opens it still makes its own choice of language and quality. Whatever an advertisement keeps waiting comes behind it.</summary>
    private void WaitForScreens()
    {
        if (!_options.Gallery && !_host.AdvanceUntil(HasScreen, 60))
            throw new PlayException("The game doesn't show its first screen.");

        bool HasScreen()
        {
            if (UIManager.Instantiated && UIManager.Instance.GetTopScreen() != null)
                return true;
            if (_host.Find("CloseAd") is { } close)
                _host.Tap(close);
            return false;
        }
    }
}

/// <summary>A command of a script that can't be done, in words for its writer.</summary>
public sealed class PlayException(string message) : Exception(message);
