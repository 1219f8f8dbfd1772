using System.Numerics;

namespace Tallowmere;

/// <summary>
/// Plays the campaign by itself in a real window, with a made-up finger, and closes the game after the last level. What goes wrong
/// meanwhile stands in the log.
/// </summary>
public sealed class GameLoopManager : MonoObserver
{
    private const int StartLevel = 20;
    private const int LevelsToPlay = 20;
    private const int MovesBesideWords = 10;
    private const float CorrectWordShare = 0.55f;
    private const float GameStartDelay = 1;
    private const float DelayBetweenActions = 0.25f;
    private const float DelayBetweenDrags = 0.1f;

    /// <summary>A level that takes longer will never end.</summary>
    private const float LongestLevel = 240;

    private static readonly UIScreen.ID[] _screens = [ScreenIDs.SETTINGS_SCREEN, ScreenIDs.DICTIONARY_SCREEN, ScreenIDs.THEME_SCREEN, ScreenIDs.COMPOUND_SCREEN];

    private bool _FinishedLevel;
    private double _deadline;

    private (int First, int Count) Levels { get; init; }

    /// <summary>Opens a screen after each move.</summary>
    private bool OpensScreens { get; init; }

    private static GameStore Store => GameStore.Instance;

    /// <summary>The words that are still to be found; none while the board is out of sight.</summary>
    private static List<Board.WordPlacement> Words =>
        Store.GetCurrentBoard() is { } board && !GameStore.InHomeScreen() ? board.wordPlacements.FindAll(word => !board.foundWords.Contains(word.word)) : [];

    /// <param name="scenario">A level to play alone, or "screens" to look into other screens meanwhile; anything else just plays.</param>
    public static void Begin(App app, string scenario)
    {
        using var _ = app.Enter();
        new Node(nameof(GameLoopManager), app.Scenes.Kept.Root).Add(new GameLoopManager
        {
            Levels = int.TryParse(scenario, out var level) ? (level, 1) : (StartLevel, LevelsToPlay),
            OpensScreens = scenario == "screens",
        });
    }

    protected override void OnStart() => Run(Play());

    private IEnumerator<Wait> Play()
    {
        yield return Wait.Until(static () => GameStore.HasInstance && UIManager.Instantiated && (Store.IsGameRunning || GameStore.InHomeScreen()));
        RegisterEvent<GameStore, GameFinishEvent>(end => _FinishedLevel = end.Success);
        OnBoardingManager.Instance.SetEnabled(false);
        for (var level = Levels.First; level < Levels.First + Levels.Count; level++)
        {
            (_FinishedLevel, _deadline) = (false, App.Clock.Time + LongestLevel);
            // Some wins lead home by themselves, also when the next level has begun. Then it begins again.
            while (!_FinishedLevel && App.Clock.Time < _deadline)
            {
                if (Store.IsGameRunning)
                    Store.CancelGame();
                UIManager.Instance.QueuePopAll();
                Dispatcher.Dispatch(new StartCampaignGameEvent(level, StartGameMode.Default));
                yield return Until(static () => Store.IsGameRunning);
                yield return Wait.Seconds(GameStartDelay);
                yield return Wait.For(PlayLevel());
                yield return Until(() => GameStore.InHomeScreen() || (_FinishedLevel && UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN)));
            }
            if (!_FinishedLevel)
            {
                App.Log.Error($"The loop could not win level {level}.");
                break;
            }
            App.Log.Message($"The loop has won level {level}.");
        }
        App.Quit();
    }

    private IEnumerator<Wait> PlayLevel()
    {
        for (var left = MovesBesideWords + Words.Count; left > 0 && Words.Count > 0; left--)
        {
            yield return Wait.For(App.Random.Range(0f, 1f) < CorrectWordShare ? FindWord() : DragAnywhere());
            if (OpensScreens && Words.Count > 0)
                yield return Wait.For(LookInto(_screens[App.Random.Range(0, _screens.Length)]));
            yield return Wait.Seconds(DelayBetweenActions);
        }
        while (Words.Count > 0 && App.Clock.Time < _deadline)
        {
            yield return Wait.For(FindWord());
            yield return Wait.Seconds(DelayBetweenActions);
        }
    }

    /// <summary>Any word from either end: some levels want a certain one.</summary>
    private IEnumerator<Wait> FindWord()
    {
        var words = Words;
        var word = words[App.Random.Range(0, words.Count)];
        var (first, last) = (word.CellOf(0), word.CellOf(word.word.Length - 1));
        return App.Random.Range(0, 2) == 0 ? Drag(first, last) : Drag(last, first);
    }

    private IEnumerator<Wait> DragAnywhere()
    {
        var board = Store.GetCurrentBoard()!;
        return Drag(Any(), Any());

        Position Any() => new(App.Random.Range(0, board.rows), App.Random.Range(0, board.cols));
    }

    /// <summary>From letter to letter, as far as there are any.</summary>
    private IEnumerator<Wait> Drag(Position from, Position to)
    {
        var letters = App.Scenes.FindFirst<WorldGrid>()!.CharacterItems;
        var (rows, cols) = (to.row - from.row, to.col - from.col);
        var place = Vector2.Zero;
        for (var i = 0; i <= Math.Max(Math.Abs(rows), Math.Abs(cols)); i++)
        {
            var (row, col) = (from.row + i * Math.Sign(rows), from.col + i * Math.Sign(cols));
            if (row < 0 || row >= letters.Count || col < 0 || col >= letters[row].Count)
                break;
            place = letters[row][col].Node.WorldRect.Center;
            if (i == 0)
                App.Input.Press(Pointer.Mouse, place);
            else
                App.Input.Move(Pointer.Mouse, place);
            yield return Wait.Seconds(DelayBetweenDrags);
        }
        App.Input.Release(Pointer.Mouse, place);
    }

    private IEnumerator<Wait> LookInto(UIScreen.ID screen)
    {
        var screens = UIManager.Instance;
        screens.QueuePush(screen);
        yield return Until(() => screens.IsTopScreen(screen) && screens.IsManagerReady);
        screens.QueuePopTo(screen, include: true);
        yield return Until(() => !screens.IsTopScreen(screen) && screens.IsManagerReady);
    }

    private Wait Until(Func<bool> condition) => Wait.Until(() => condition() || App.Clock.Time > _deadline);
}
