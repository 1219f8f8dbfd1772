using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>Texts of the main screens can be read in every theme, by older eyes too.</summary>
public sealed class ContrastTests : LevelTest
{
    private static readonly UIScreen.ID[] Windows =
    [
        ScreenIDs.SETTINGS_SCREEN, ScreenIDs.AVATAR_SELECTION_SCREEN, ScreenIDs.LEVELS_SCREEN, ScreenIDs.DAILY_CHALLENGE_SCREEN, ScreenIDs.LANGUAGE_SCREEN,
        ScreenIDs.THEME_SCREEN,
    ];

    private readonly List<string> _weak = [];

    protected override bool ShowsBoard => true;

    [Fact]
    public void Every_text_stands_out_from_its_ground()
    {
        Store.SetCampaignLevel(45);
        GoHome();
        Host.Resize(540, 960);
        Host.Advance(1);
        Check("home");
        foreach (var window in Windows)
            Visit(window);
        foreach (var tab in Enum.GetValues<CompoundTab>())
            Visit(ScreenIDs.COMPOUND_SCREEN, $"{tab}Tab");

        Start(10);
        Find(2);
        Host.Advance(1.5);
        Check("level");
        var (first, last) = (Board.wordPlacements[^1].startingPosition, Board.wordPlacements[^1].LastCell);
        Check("word on its way", before: () => Host.DragAndHold(PlaceOf($"{first.col},{first.row}"), PlaceOf($"{last.col},{last.row}")), after: Host.Release);
        Visit(ScreenIDs.GAME_WORDS_SCREEN);
        Visit(ScreenIDs.DICTIONARY_SCREEN);
        Send(new DebugFinishLevelEvent());
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.ExistsInStack(ScreenIDs.FINISH_SCREEN), 20));
        Host.Advance(5);
        Check("end of a level");
        Play("timed", new StartSearchCompetitiveGameEvent(1, StartGameMode.Default));
        Play("blocks", new StartBlocksCampaignGameEvent(1, StartGameMode.Default));
        Play("words to drag", new StartShuffleQuotesGameEvent(1, StartGameMode.Default));
        Play("wheel", new StartConnectQuotesGameEvent(1, StartGameMode.Default));
        Assert.True(_weak.Count == 0, string.Join('\n', _weak));
    }

    private void Play<T>(string name, T start) where T : IFluxEvent
    {
        GoHome();
        Open(start);
        Host.Advance(1);
        Check(name);
    }

    private void Visit(UIScreen.ID window, string? tab = null)
    {
        Check(tab ?? window.ToString(), window, Open, Close);

        void Open()
        {
            UIManager.Instance.QueuePush(window);
            Host.Advance(0.5);
            if (tab != null)
                Host.Tap(Host.Find(tab)!);
            Host.Advance(0.4);
        }

        void Close()
        {
            UIManager.Instance.QueuePop();
            Host.Advance(0.3);
        }
    }

    /// <param name="window">Only what is in it, once it is open.</param>
    private void Check(string screen, UIScreen.ID? window = null, Action? before = null, Action? after = null)
    {
        foreach (var theme in Enum.GetValues<Theme>())
        {
            Send(new ChangedThemeEvent(theme));
            Host.App.Scenes.FindFirst<Afterimage>()?.Node.DestroyNow();
            Host.Advance(0.05);
            before?.Invoke();
            var root = window == null ? null : UIManager.Instance.GetScreen(window)!.Node;
            _weak.AddRange(new TextContrast(Host).FindWeak(root).ConvertAll(text => $"{screen}, {theme}: {text}"));
            after?.Invoke();
        }
    }
}
