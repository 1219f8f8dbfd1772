using System.Globalization;
using System.IO;
using System.Numerics;
using Fernhollow.Engine;
using Kestrelkit.Localization;

namespace Fernhollow.Play;

/// <summary>A game that a script plays: it runs one command after the other and says plainly what went wrong.</summary>
public sealed class Session : IDisposable
{
    private readonly PlayOptions _options;
    private readonly TextWriter _out;
    private readonly Dictionary<string, Command> _commands;
    private readonly List<LogEntry> _log = [];
    private readonly ManualClock _clock;
    private readonly string _data;
    private readonly TemporaryFolder? _folder;
    private Tallowmere.Game _game = null!;
    private HeadlessHost _host = null!;

    public Session(PlayOptions options, TextWriter output)
    {
        _options = options;
        _clock = new ManualClock(options.Clock ?? DateTimeOffset.Now, TimeZoneInfo.Local);
        _out = output;
        _folder = options.Data == null ? new TemporaryFolder() : null;
        _data = options.Data ?? _folder!.FullPath;
        _commands = new Dictionary<string, Command>(StringComparer.Ordinal)
        {
            ["advance"] = new("SECONDS", "let time pass", args => _host.Advance(Number(args, 0, 1))),
            ["wait"] = new("NAME [SECONDS]", "let time pass until something is there", WaitFor),
            ["tap"] = new("NAME | X,Y", "press and release", Tap),
            ["drag"] = new("FROM TO…", "drag a finger through names or places", args => _host.Drag(Places(args))),
            ["hold"] = new("FROM TO…", "the same, but the finger stays down", args => _host.DragAndHold(Places(args))),
            ["release"] = new("", "lift the finger that stayed down", _ => _host.Release()),
            ["wheel"] = new("NAME NOTCHES", "turn the mouse wheel over something", Wheel),
            ["key"] = new("NAME", "press a key, such as Escape", args => _host.PressKey(new KeyPress(ReadKey(Text(args, 0))))),
            ["type"] = new("TEXT", "type into the focused field", args => Type(string.Join(' ', args))),
            ["shot"] = new("FILE.png", "save a picture of the screen", args => _host.SavePicture(Text(args, 0))),
            ["size"] = new("WIDTHxHEIGHT", "resize the window", Resize),
            ["tree"] = new("[NAME]", "list the active nodes", args => PrintTree(args.Length > 0 ? Find(args[0]) : null)),
            ["open"] = new("SCREEN", "ask for a screen by its identifier, such as SETTINGS_SCREEN", OpenScreen),
            ["say"] = new("TEXT_KEY", "show a text of the game for a moment, as hints do", Say),
            ["screens"] = new("", "list the shown screens, those on their way and those that sleep", _ => PrintScreens()),
            ["under"] = new("X,Y", "list what lies under a place, nearest first", args => Under(Place(args, 0))),
            ["heard"] = new("", "list the music and the ambiences that play now", _ => _out.WriteLine(string.Join(' ', Tallowmere.AudioManager.Instance.ListPlaying()))),
            ["language"] = new("CODE", $"change the language; \"{Gallery.TrialLanguage.Code}\" is a long one that nobody speaks", ChangeLanguage),
            ["quality"] = new("LEVEL", "play as on such a machine; from Medium down, screens are kept between visits", ChangeQuality),
            ["theme"] = new("NAME", "wear Nature, Light or Dark", ChangeTheme),
            ["reach"] = new("LEVEL", "complete the campaign up to this level, and come home", Reach),
            ["level"] = new("[FIRST [LAST]]", "print the board in play, or those of campaign levels", PrintLevels),
            ["words"] = new("", "list the words that can be traced on the wall of blocks, and where they begin and end", _ => PrintWords()),
            ["log"] = new("", "print what was logged since the last time", _ => PrintLog()),
            ["set"] = new("NAME VALUE", "store a setting of the program", args => _host.App.Settings.Set(Text(args, 0), Text(args, 1))),
            ["pause"] = new("", "minimise the window", _ => _host.App.NotifyPause(true)),
            ["resume"] = new("", "bring the window back", _ => _host.App.NotifyPause(false)),
            ["focus"] = new("on | off", "give the window the keyboard or take it away", args => _host.App.NotifyFocus(Text(args, 0) == "on")),
            ["start"] = new("MODE [NUMBER]", "start a level: campaign, timed, daily, quote, drag, connect, blocks or blocks-quote", args => Campaign.Start(Text(args, 0), (int)Number(args, 1, 1))),
            ["later"] = new("HOURS", "set the clock on the wall forward", args => _clock.Advance(TimeSpan.FromHours(Number(args, 0, 1)))),
            ["play"] = new("LEVELS [SEED]", "win the next levels by dragging, with interruptions of all kinds", PlayLevels),
            ["find"] = new("[WORDS]", "drag over the next words, one every second; over those first that a lesson asks for", FindWords),
            ["solve"] = new("", "let the game find the words that are left", _ => Kestrelkit.Flux.Dispatcher.Dispatch(new Tallowmere.DebugFinishLevelEvent())),
            ["climb"] = new("LEVELS [SEED]", "win the next floors of blocks, with hints and interruptions", args =>
                new Floors(this, (int)Number(args, 1, _options.Seed), _out).Play((int)Number(args, 0, 1))),
            ["sayings"] = new("NUMBER [SEED]", "win the next sayings of the active mode from home, with hints and interruptions", args =>
                new Sayings(this, (int)Number(args, 1, _options.Seed), _out).Play((int)Number(args, 0, 1))),
            ["days"] = new("NUMBER [SEED]", "open gifts, and win and lose levels of the day, with interruptions", args =>
                new Days(this, (int)Number(args, 1, _options.Seed), _out).Play((int)Number(args, 0, 1))),
            ["wander"] = new("STEPS [SEED]", "touch everything in any order, with interruptions, until the game complains", args =>
                new Wanderer(this, (int)Number(args, 1, _options.Seed)).Wander((int)Number(args, 0, 100))),
            ["traces"] = new("STEPS [SEED]", "play at random, and complain when the window shows what isn't there any more", args =>
                new Traces(this, (int)Number(args, 1, _options.Seed), _out).Play((int)Number(args, 0, 1))),
            ["remote"] = new("JSON", "tune the game as from outside, from the next start on: {\"extra_modes\":{\"always_available\":true}}", args =>
                File.WriteAllText(Path.Combine(_data, ZuzoroRividaDuv.LocalRemoteConfig.OwnFile), $"{{\"values\":{string.Concat(args)}}}")),
            ["facts"] = new("", "print what the player owns, and how far the day is", _ => TellFacts()),
            ["expect"] = new("FACT NUMBER …", "complain unless that is so", CheckFacts),
            ["restart"] = new("", "end the game as a player would and start it again", _ => Restart()),
            ["kill"] = new("", "end the game as a power cut would and start it again", _ => Kill()),
            ["help"] = new("", "list the commands", _ => PrintHelp()),
        };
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
        if (!_commands.TryGetValue(words[0], out var command))
            throw new PlayException($"'{words[0]}' is not a command. These are: {string.Join(", ", _commands.Keys)}.");
        if (_host.App.IsQuitting && words[0] is not ("restart" or "log" or "help"))
            throw new PlayException("The game has ended. \"restart\" starts it again.");
        command.Run(words[1..]);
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
        _game.App.Settings.Set(Tallowmere.OnBoardingManager.LessonsSetting, _options.Lessons ? "on" : "off");
        if (_options.Gallery)
            Gallery.GalleryScene.Open(_game.App);
        else
            _game.Start();
        _host.Advance(HeadlessHost.FrameSeconds);
    }

    /// <summary>The first thing in the log that shouldn't be there.</summary>
    internal string? FindComplaint()
    {
        lock (_log)
            return _log.FindIndex(static entry => entry.Kind != LogKind.Message) is var first and >= 0 ? $"{_log[first].Text}\n{_log[first].Stack}" : null;
    }

    internal void Restart()
    {
        _game.App.Quit();
        _game.Dispose();
        Start();
    }

    /// <summary>Screens often have parts of the same name: the one in front is meant.</summary>
    internal Node? Look(string name) =>
        Tallowmere.UIManager.Instantiated && Tallowmere.UIManager.Instance.GetTopScreen()?.Node.FindDeep(name) is { ActiveInTree: true } part ? part : _host.Find(name);

    /// <summary>The next start finds the files as they are now.</summary>
    internal void Kill()
    {
        // Time runs faster here than any disk. In life it has written what was saved before the next thing can happen.
        _ = ZuzoroRividaDuv.Vor.LastSaveSucceeded;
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

    /// <summary>The middle of a node, or a place in logical units from the middle of the screen.</summary>
    private Vector2 Place(string text)
    {
        if (Look(text) is { } node)
            return node.WorldRect.Center;
        var parts = text.Split(',');
        return parts.Length == 2 && Read(parts[0], out var x) && Read(parts[1], out var y) ? new Vector2(x, y) : Find(text).WorldRect.Center;

        static bool Read(string part, out float number) => float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
    }

    private Vector2 Place(string[] args, int index) => Place(Text(args, index));

    private Vector2[] Places(string[] args) =>
        args.Length > 1 ? Array.ConvertAll(args, Place) : throw new PlayException("A finger is dragged from one place to another.");

    private void Tap(string[] args)
    {
        if (Look(Text(args, 0)) is not { } node)
        {
            _host.Tap(Place(args, 0));
            return;
        }
        // A player would scroll to it first.
        if (ScrollView.HidingFrom(node) != null)
        {
            ScrollView.Reveal(node, 0.1f);
            _host.Advance(0.3);
        }
        if (!_host.Tap(node))
            throw new PlayException($"'{node.Name}' is covered by '{_host.App.Input.NearestUnder(node.WorldRect.Center)}'.");
    }

    /// <summary>While the game opens it still makes its own choice of language and quality.</summary>
    private void WaitForScreens()
    {
        if (!_options.Gallery && !_host.AdvanceUntil(() => Tallowmere.UIManager.Instantiated && Tallowmere.UIManager.Instance.GetTopScreen() != null, 60))
            throw new PlayException("The game doesn't show its first screen.");
    }

    private void ChangeQuality(string[] args)
    {
        if (!Enum.TryParse<Tallowmere.QualityLevel>(Text(args, 0), ignoreCase: true, out var level))
            throw new PlayException($"There is no quality '{args[0]}'. These are: {string.Join(", ", Enum.GetNames<Tallowmere.QualityLevel>())}.");
        WaitForScreens();
        Tallowmere.QualityManager.Instance.SetQualityLevel(level);
    }

    private void ChangeTheme(string[] args)
    {
        if (!Enum.TryParse<Tallowmere.Theme>(Text(args, 0), ignoreCase: true, out var theme))
            throw new PlayException($"There is no theme '{args[0]}'. These are: {string.Join(", ", Enum.GetNames<Tallowmere.Theme>())}.");
        WaitForScreens();
        Kestrelkit.Flux.Dispatcher.Dispatch(new Tallowmere.ChangedThemeEvent(theme));
        _host.Advance(1);
    }

    private void Reach(string[] args)
    {
        WaitForScreens();
        // A level that is just beginning can't be left yet.
        var store = Tallowmere.ZozeVezari.GameStore.Instance;
        _host.AdvanceUntil(() => store.IsGameRunning || Tallowmere.ZozeVezari.GameStore.InHomeScreen(), 5);
        Kestrelkit.Flux.Dispatcher.Dispatch(new Tallowmere.ZozeVezari.GameCancelEvent());
        store.SetCampaignLevel((int)Number(args, 0, 0));
        // At the next start the player would get them anyway, in the middle of what a script counts.
        ZuzoroRividaDuv.Vor.UserData.ProcessBackupPoints(store.SearchCampaignGameManager.GetProgress());
        Tallowmere.UIManager.Instance.QueuePopAll();
        Tallowmere.UIManager.Instance.QueuePush(Tallowmere.ScreenIDs.HOME_SCREEN);
        _host.Advance(2);
    }

    private void OpenScreen(string[] args)
    {
        // Some have no identifier, only a template.
        var screen = typeof(Tallowmere.ScreenIDs).GetField(Text(args, 0))?.GetValue(null) as Tallowmere.UIScreen.ID ?? new Tallowmere.UIScreen.ID(args[0]);
        if (!_host.App.Templates.Has(screen.defaultTemplateName))
            throw new PlayException($"'{args[0]}' is no screen. These are: {string.Join(", ", Array.ConvertAll(typeof(Tallowmere.ScreenIDs).GetFields(), field => field.Name))}.");
        WaitForScreens();
        Tallowmere.UIManager.Instance.QueuePush(screen);
        _host.Advance(1);
        if (!Tallowmere.UIManager.Instance.ExistsInStack(screen))
            throw new PlayException($"{args[0]} has not come. \"log\" tells why.");
    }

    private void Say(string[] args)
    {
        if (!Enum.TryParse<LocalizationKeyEnum>(Text(args, 0), out var key))
            throw new PlayException($"There is no text '{args[0]}'.");
        WaitForScreens();
        Tallowmere.ZozeVezari.GameStore.Instance.ShowQuickMessage(new Tallowmere.QuickMessageData(key));
        _host.Advance(0.5);
    }

    private void ChangeLanguage(string[] args)
    {
        WaitForScreens();
        Gallery.TrialLanguage.Add(_host.App);
        if (!LocalizationManager.Instance.IsLanguageSupported(Text(args, 0)))
            throw new PlayException($"There is no language '{args[0]}'. These are: {string.Join(", ", LocalizationManager.Instance.GetSupportedLanguages())}.");
        // Nobody has written levels in the trial language.
        if (_options.Gallery || args[0] == Gallery.TrialLanguage.Code)
            LocalizationManager.Instance.ChangeLanguage(args[0]);
        else
            Kestrelkit.Flux.Dispatcher.Dispatch(new Tallowmere.ZozeVezari.LanguageChangedEvent(args[0]));
        _host.Advance(HeadlessHost.FrameSeconds);
    }

    private void WaitFor(string[] args)
    {
        var name = Text(args, 0);
        if (!_host.AdvanceUntil(() => Look(name) != null, Number(args, 1, 30)))
            throw new PlayException($"'{name}' did not appear.");
    }

    private void Wheel(string[] args)
    {
        _host.App.Input.Wheel(Place(args, 0), new Vector2(0, (float)Number(args, 1, -1)));
        _host.Advance(0.3);
    }

    private void Type(string text)
    {
        _host.App.Input.TypeText(text);
        _host.Advance(HeadlessHost.FrameSeconds);
    }

    private void Resize(string[] args)
    {
        if (!PlayOptions.ReadSize(Text(args, 0), out var width, out var height))
            throw new PlayException("A size looks like 540x960.");
        _host.Resize(width, height);
        _host.Advance(HeadlessHost.FrameSeconds);
    }

    private void Under(Vector2 place)
    {
        foreach (var node in _host.App.Input.AllUnder(place))
            _out.WriteLine(node);
    }

    private void PrintTree(Node? from)
    {
        foreach (var scene in _host.App.Scenes.All)
        {
            if (from == null)
                Print(scene.Root, 0);
        }
        if (from != null)
            Print(from, 0);

        void Print(Node node, int depth)
        {
            if (!node.ActiveInTree)
                return;
            var rect = node.WorldRect;
            var parts = string.Join(" ", Array.ConvertAll([.. node.Components], component => component.GetType().Name));
            _out.WriteLine(FormattableString.Invariant(
                $"{new string(' ', depth * 2)}{node.Name} [{rect.X:0},{rect.Y:0} {rect.Width:0}x{rect.Height:0}] {parts}"));
            foreach (var child in node.Children)
                Print(child, depth + 1);
        }
    }

    private void PrintScreens()
    {
        if (!Tallowmere.UIManager.Instantiated)
            throw new PlayException("There are no screens yet.");
        var screens = Tallowmere.UIManager.Instance;
        _out.WriteLine($"{screens.DebugPrintStack()}\n{screens.DebugPrintQueue()}\n{screens.DebugPrintCache()}");
    }

    private void PrintWords()
    {
        foreach (var word in Tallowmere.ZozeVezari.GameStore.Instance.GetCurrentBlocksManager()?.SelectableWords ?? [])
        {
            var (first, last) = (word.CellOf(0), word.CellOf(word.word.Length - 1));
            _out.WriteLine($"{word.word}: drag {first.Col},{first.Row} {last.Col},{last.Row}");
        }
    }

    private void PrintLevels(string[] args)
    {
        if (args.Length == 0 && Tallowmere.ZozeVezari.GameStore.Instance?.GetCurrentBoard() is { } board)
        {
            _out.WriteLine(Tallowmere.ZozeVezari.LevelText.Of(board));
            return;
        }
        var first = (int)Number(args, 0, 1);
        for (var index = first; index <= (int)Number(args, 1, first); index++)
            _out.WriteLine(Tallowmere.ZozeVezari.LevelText.OfCampaignLevel(index));
    }

    private void PlayLevels(string[] args) =>
        new Campaign(this, (int)Number(args, 1, _options.Seed), _out).Play((int)Number(args, 0, 1));

    private void TellFacts()
    {
        WaitForScreens();
        _out.WriteLine(Facts.Tell());
    }

    private void CheckFacts(string[] args)
    {
        WaitForScreens();
        Facts.Check(args);
    }

    private void FindWords(string[] args)
    {
        WaitForScreens();
        var finger = new Finger(this, new Random(_options.Seed));
        for (var left = (int)Number(args, 0, 1); left > 0; left--)
        {
            _host.Drag(finger.FindWord() ?? throw new PlayException("There is no word to find."));
            _host.Advance(1);
        }
    }

    private void PrintLog()
    {
        lock (_log)
        {
            foreach (var entry in _log)
                _out.WriteLine(entry.Stack.Length > 0 ? $"{entry.Kind}: {entry.Text}\n{entry.Stack}" : $"{entry.Kind}: {entry.Text}");
            _log.Clear();
        }
    }

    private void PrintHelp()
    {
        foreach (var (name, command) in _commands)
            _out.WriteLine($"{name + " " + command.Arguments,-24} {command.Help}");
    }

    private static Key ReadKey(string name) => Enum.TryParse<Key>(name, ignoreCase: true, out var key) && key != Key.Unknown
        ? key
        : throw new PlayException($"'{name}' is not a key. These are: {string.Join(", ", Enum.GetNames<Key>())}.");

    private static string Text(string[] args, int index) =>
        index < args.Length ? args[index] : throw new PlayException("Something is missing after the command. \"help\" tells what.");

    private static double Number(string[] args, int index, double otherwise) =>
        index >= args.Length ? otherwise
        : double.TryParse(args[index], NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
        : throw new PlayException($"'{args[index]}' is not a number.");

    private sealed record Command(string Arguments, string Help, Action<string[]> Run);
}

/// <summary>A command of a script that can't be done, in words for its writer.</summary>
public sealed class PlayException(string message) : Exception(message);
