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
        InEachTheme(() =>
        {
            Check("home");
            Array.ForEach(Windows, window => Visit(window));
            Array.ForEach(Enum.GetValues<CompoundTab>(), tab => Visit(ScreenIDs.COMPOUND_SCREEN, $"{tab}Tab"));
        });

        Start(10);
        Find(2);
        Host.Advance(1.5);
        var (first, last) = (Board.wordPlacements[^1].startingPosition, Board.wordPlacements[^1].LastCell);
        InEachTheme(() =>
        {
            Host.DragAndHold(PlaceOf($"{first.col},{first.row}"), PlaceOf($"{last.col},{last.row}"));
            Check("level");
            Host.Release();
            Visit(ScreenIDs.GAME_WORDS_SCREEN);
            Visit(ScreenIDs.DICTIONARY_SCREEN);
        });
        Send(new DebugFinishLevelEvent());
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.ExistsInStack(ScreenIDs.FINISH_SCREEN), 20));
        Host.Advance(5);
        InEachTheme(() => Check("end of a level"));
        Play("timed", new StartSearchCompetitiveGameEvent(1, StartGameMode.Default));
        Play("blocks", new StartBlocksCampaignGameEvent(1, StartGameMode.Default));
        Play("words to drag", new StartShuffleQuotesGameEvent(1, StartGameMode.Default));
        Play("wheel", new StartConnectQuotesGameEvent(1, StartGameMode.Default));
        Assert.True(_weak.Count == 0, string.Join('\n', _weak));
    }

    private void InEachTheme(Action look)
    {
        foreach (var theme in Enum.GetValues<Theme>())
        {
            Send(new ChangedThemeEvent(theme));
            Host.App.Scenes.FindFirst<Afterimage>()?.Node.DestroyNow();
            Host.Advance(0.05);
            look();
        }
    }

    private void Play<T>(string name, T start) where T : IFluxEvent
    {
        GoHome();
        Open(start);
        Host.Advance(1);
        InEachTheme(() => Check(name));
    }

    private void Visit(UIScreen.ID window, string? tab = null)
    {
        UIManager.Instance.QueuePush(window);
        Host.Advance(0.5);
        if (tab != null)
        {
            Host.Tap(Host.Find(tab)!);
            Host.Advance(0.4);
        }
        Check(tab ?? window.ToString(), UIManager.Instance.GetScreen(window)!.Node);
        UIManager.Instance.QueuePop();
        Host.Advance(0.3);
    }

    private void Check(string screen, Node? root = null) =>
        _weak.AddRange(new TextContrast(Host).FindWeak(root).ConvertAll(text => $"{screen}, {Vor.ConfigData.CurrentTheme}: {text}"));
}
