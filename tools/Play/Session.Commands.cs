using System.IO;
using System.Linq;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Nodes;
using SkiaSharp;

namespace Fernhollow.Play;

// What a script can say.
public sealed partial class Session
{
    private const string Introduction = """
        Each line is a command, or several with a ";" between them. A line that begins with "#" is a remark.
        A NAME is that of a part of the screen, or the end of a path to it, such as Header/Coins; "tree" lists them.
        In a saying, NextGap is the first gap that is open, and NextWord what belongs there.
        X,Y is a place, counted from the middle of the screen, which is 1080 wide: 540,0 is its right edge.
        """;

    private const string NextGap = "NextGap";
    private const string NextWord = "NextWord";
    private const string Shortest = "shortest";
    private const string Longest = "longest";

    private (string Title, Dictionary<string, Command> Commands)[] MakeCommands() =>
    [
        ("Fingers and keys", new()
        {
            ["tap"] = new("NAME | X,Y", "press and release", Tap),
            ["try"] = new("NAME", "the same, if it is there: some things come by chance", TryTap),
            ["drag"] = new("FROM TO…", "drag a finger through names or places", it => _host.Drag(Places(it))),
            ["hold"] = new("FROM TO…", "the same, but the finger stays down", it => _host.DragAndHold(Places(it))),
            ["release"] = new("", "lift the finger that stayed down", _ => _host.Release()),
            ["wheel"] = new("NAME [NOTCHES]", "turn the mouse wheel over something, down with a minus", Wheel),
            ["key"] = new("KEY", "press a key, such as Escape", it => _host.PressKey(new KeyPress(it.Name<Key>(0)))),
            ["type"] = new("TEXT", "type into the focused field", Type),
        }),
        ("Time", new()
        {
            ["advance"] = new("[SECONDS]", "let time pass", it => _host.Advance(it.Number(0, 1))),
            ["wait"] = new("NAME [SECONDS]", "let time pass until something is there, and complain when it doesn't come", WaitFor),
            ["later"] = new("[HOURS]", "set the clock on the wall forward", it => _clock.Advance(TimeSpan.FromHours(it.Number(0, 1)))),
        }),
        ("What is there", new()
        {
            ["shot"] = new("FILE.png", "save a picture of the screen", it => _host.SavePicture(it.Text(0))),
            ["drawing"] = new("NAME SIZE FILE.png", "save a drawing, such as art/brain, as a square picture", SaveDrawing),
            ["tree"] = new("[NAME]", "list what is seen, with its places and parts", PrintTree),
            ["under"] = new("NAME | X,Y", "list what lies under a place, nearest first", PrintUnder),
            ["screens"] = new("", "list the shown screens, those on their way and those that sleep", _ => PrintScreens()),
            ["level"] = new("[FIRST [LAST]]", "print the board in play, or those of campaign levels", PrintLevels),
            ["words"] = new("", "list the words that can be traced on the wall of blocks, and where they begin and end", _ => PrintWords()),
            ["heard"] = new("", "list the music and the ambiences that play now", _ => PrintHeard()),
            ["facts"] = new("", "print what the player owns, and how far the day is, under the names that \"expect\" knows", _ => TellFacts()),
            ["expect"] = new("FACT NUMBER…", "complain unless that is so", CheckFacts),
            ["log"] = new("", "print what was logged since the last time", _ => PrintLog()),
        }),
        ("Where to go", new()
        {
            ["open"] = new("SCREEN", "ask for a screen by its identifier, such as SETTINGS_SCREEN", OpenScreen),
            ["say"] = new("TEXT_KEY", "show a text of the game for a moment, as hints do", Say),
            ["reach"] = new("LEVEL", "complete the campaign up to this level, and come home", Reach),
            ["start"] = new("WAY [LEVEL]", $"start a level: {string.Join(", ", Ways.Names)}. Of sayings also the {Shortest} or the {Longest}", StartLevel),
            ["find"] = new("[WORDS [PAUSE]]", "drag over the next words, each followed by a second or PAUSE; over those first that a lesson asks for", FindWords),
            ["solve"] = new("", "let the game find the words that are left", _ => Dispatcher.Dispatch(new DebugFinishLevelEvent())),
        }),
        ("Window and looks", new()
        {
            ["size"] = new("WIDTHxHEIGHT", "resize the window", Resize),
            ["pause"] = new("", "minimise the window", _ => _host.App.NotifyPause(true)),
            ["resume"] = new("", "bring the window back", _ => _host.App.NotifyPause(false)),
            ["focus"] = new("on | off", "give the window the keyboard or take it away", it => _host.App.NotifyFocus(it.Text(0) == "on")),
            ["theme"] = new("NAME", "wear Nature, Light or Dark", ChangeTheme),
            ["language"] = new("CODE", $"change the language; \"{Gallery.TrialLanguage.Code}\" is a long one that nobody speaks", ChangeLanguage),
            ["quality"] = new("LEVEL", "play as on such a machine; from Medium down, screens are kept between visits", ChangeQuality),
        }),
        ("The program", new()
        {
            ["set"] = new("NAME VALUE", "store a setting of the program", it => _host.App.Settings.Set(it.Text(0), it.Text(1))),
            ["remote"] = new("JSON", "tune the game as from outside, from the next start on: {\"extra_modes\":{\"always_available\":true}}", Tune),
            ["restart"] = new("", "end the game as a player would and start it again", _ => Restart()),
            ["kill"] = new("", "end the game as a power cut would and start it again", _ => Kill()),
            ["help"] = new("", "list the commands", _ => PrintHelp()),
        }),
        ("Long plays, with interruptions of all kinds. They complain when anything is lost or paid twice", new()
        {
            ["play"] = new("LEVELS [SEED]", "win the next levels of the campaign", it => new Campaign(this, Seed(it), _out).Play(it.Whole(0, 1))),
            ["climb"] = new("LEVELS [SEED]", "win the next floors of blocks, with hints", it => new Floors(this, Seed(it), _out).Play(it.Whole(0, 1))),
            ["sayings"] = new("NUMBER [SEED]", "win the next sayings of the active mode from home, with hints",
                it => new Sayings(this, Seed(it), _out).Play(it.Whole(0, 1))),
            ["days"] = new("NUMBER [SEED]", "open gifts, and win and lose levels of the day", it => new Days(this, Seed(it), _out).Play(it.Whole(0, 1))),
            ["texts"] = new("[FROM [TO [WAY]]]", "play all sayings and phrases of the day, or those from a line of their files to another, as they are written",
                it => new Texts(this, _options.Seed, _out).Play(it.Whole(0, 1), it.Whole(1, int.MaxValue), it.Count > 2 ? it.Text(2) : "")),
            ["wander"] = new("STEPS [SEED]", "touch everything in any order, until the game complains", it => new Wanderer(this, Seed(it)).Wander(it.Whole(0, 100))),
            ["traces"] = new("STEPS [SEED]", "play at random, and complain when the window shows what isn't there any more",
                it => new Traces(this, Seed(it), _out).Play(it.Whole(0, 1))),
        }),
    ];

    private int Seed(Arguments it) => it.Whole(1, _options.Seed);

    /// <summary>The middle of a node, or a place in logical units from the middle of the screen.</summary>
    private Vector2 Place(string text)
    {
        if (Look(text) is { } node)
            return node.WorldRect.Center;
        var parts = text.Split(',');
        return parts.Length == 2 && Read(parts[0], out var x) && Read(parts[1], out var y) ? new Vector2(x, y) : Find(text).WorldRect.Center;

        static bool Read(string part, out float number) =>
            float.TryParse(part, System.Globalization.NumberStyles.Float, System.Globalization.CultureInfo.InvariantCulture, out number);
    }

    private Vector2[] Places(Arguments it) =>
        it.Count > 1 ? Array.ConvertAll(it.All, Place) : throw new PlayException("A finger is dragged from one place to another.");

    private void TryTap(Arguments it)
    {
        if (Look(it.Text(0)) != null)
            Tap(it);
    }

    private void Tap(Arguments it)
    {
        if (Look(it.Text(0)) is not { } node)
        {
            _host.Tap(Place(it.Text(0)));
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

    private void Wheel(Arguments it)
    {
        _host.App.Input.Wheel(Place(it.Text(0)), new Vector2(0, (float)it.Number(1, -1)));
        _host.Advance(0.3);
    }

    private void Type(Arguments it)
    {
        _host.App.Input.TypeText(string.Join(' ', it.All));
        _host.Advance(HeadlessHost.FrameSeconds);
    }

    private void WaitFor(Arguments it)
    {
        var name = it.Text(0);
        if (!_host.AdvanceUntil(() => Look(name) != null, it.Number(1, 30)))
            throw new PlayException($"'{name}' did not appear.");
    }

    private void OpenScreen(Arguments it)
    {
        // Some have no identifier, only a template.
        var name = it.Text(0);
        var screen = typeof(ScreenIDs).GetField(name)?.GetValue(null) as UIScreen.ID ?? new UIScreen.ID(name);
        if (!_host.App.Templates.Has(screen.defaultTemplateName))
            throw new PlayException($"'{name}' is no screen. These are: {string.Join(", ", Array.ConvertAll(typeof(ScreenIDs).GetFields(), field => field.Name))}.");
        WaitForScreens();
        UIManager.Instance.QueuePush(screen);
        _host.Advance(1);
        if (!UIManager.Instance.ExistsInStack(screen))
            throw new PlayException($"{name} has not come. \"log\" tells why.");
    }

    private void SaveDrawing(Arguments it)
    {
        var art = _host.App.Pictures.Get(it.Text(0));
        if (art.IsPlaceholder)
            throw new PlayException($"There is no drawing '{it.Text(0)}'.");
        using var picture = art.InSquare(it.Whole(1, 256));
        using var file = File.Create(it.Text(2));
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private void Say(Arguments it)
    {
        if (!Enum.TryParse<LocalizationKeyEnum>(it.Text(0), out var key))
            throw new PlayException($"There is no text '{it.Text(0)}'.");
        WaitForScreens();
        GameStore.Instance.ShowQuickMessage(new QuickMessageData(key));
        _host.Advance(0.5);
    }

    private void Reach(Arguments it)
    {
        WaitForScreens();
        // A level that is just beginning can't be left yet.
        var store = GameStore.Instance;
        _host.AdvanceUntil(() => store.IsGameRunning || GameStore.InHomeScreen(), 5);
        Dispatcher.Dispatch(new GameCancelEvent());
        store.SetCampaignLevel(int.Max(it.Whole(0, 0), 0));
        // At the next start the player would get them anyway, in the middle of what a script counts.
        Vor.UserData.ProcessBackupPoints(store.SearchCampaignGameManager.GetProgress());
        UIManager.Instance.QueuePopAll();
        UIManager.Instance.QueuePush(ScreenIDs.HOME_SCREEN);
        _host.Advance(2);
    }

    private void StartLevel(Arguments it)
    {
        WaitForScreens();
        // The buttons of the page that ends a level close it first.
        if (UIManager.Instance.ExistsInStack(ScreenIDs.FINISH_SCREEN))
            UIManager.Instance.QueuePopTo(ScreenIDs.FINISH_SCREEN, include: true);
        Ways.Start(it.Text(0), it.Count > 1 && it.Text(1) is Shortest or Longest ? FindSaying(it.Text(1)) : it.Whole(1, 1));
    }

    /// <summary>Every language has its own sayings.</summary>
    private static int FindSaying(string which)
    {
        var sayings = LevelContent.Current.Quotes;
        var levels = Enumerable.Range(1, sayings.GetLastQuotesLevel());
        return which == Longest ? levels.MaxBy(LengthOf) : levels.MinBy(LengthOf);

        int LengthOf(int level) => sayings.GetQuotesLevel(level)!.Quote!.Length;
    }

    private void FindWords(Arguments it)
    {
        WaitForScreens();
        var finger = new Finger(this, new Random(_options.Seed));
        for (var left = it.Whole(0, 1); left > 0; left--)
        {
            _host.Drag(finger.FindWord() ?? throw new PlayException("There is no word to find."));
            _host.Advance(it.Number(1, 1));
        }
    }

    private void Resize(Arguments it)
    {
        if (!PlayOptions.ReadSize(it.Text(0), out var width, out var height))
            throw new PlayException("A size looks like 540x960.");
        _host.Resize(width, height);
        _host.Advance(HeadlessHost.FrameSeconds);
    }

    private void ChangeTheme(Arguments it)
    {
        var theme = it.Name<Theme>(0);
        WaitForScreens();
        Dispatcher.Dispatch(new ChangedThemeEvent(theme));
        _host.Advance(1);
    }

    private void ChangeLanguage(Arguments it)
    {
        var code = it.Text(0);
        WaitForScreens();
        Gallery.TrialLanguage.Add(_host.App);
        if (!LocalizationManager.Instance.IsLanguageSupported(code))
            throw new PlayException($"There is no language '{code}'. These are: {string.Join(", ", LocalizationManager.Instance.GetSupportedLanguages())}.");
        // Nobody has written levels in the trial language.
        if (_options.Gallery || code == Gallery.TrialLanguage.Code)
            LocalizationManager.Instance.ChangeLanguage(code);
        else
            Dispatcher.Dispatch(new LanguageChangedEvent(code));
        _host.Advance(HeadlessHost.FrameSeconds);
    }

    private void ChangeQuality(Arguments it)
    {
        var level = it.Name<QualityLevel>(0);
        WaitForScreens();
        QualityManager.Instance.SetQualityLevel(level);
    }

    private void Tune(Arguments it)
    {
        var text = string.Join(' ', it.All);
        try
        {
            if (JsonNode.Parse(text) is JsonObject)
            {
                File.WriteAllText(Path.Combine(_data, LocalRemoteConfig.OwnFile), $"{{\"values\":{text}}}");
                return;
            }
        }
        catch (JsonException problem)
        {
            throw new PlayException($"That can't be read: {problem.Message}");
        }
        throw new PlayException("Settings stand in braces, as in {\"extra_modes\":{\"always_available\":true}}.");
    }

    private void CheckFacts(Arguments it)
    {
        WaitForScreens();
        Facts.Check(it.All);
    }

    private sealed record Command(string Usage, string Help, Action<Arguments> Run);
}
