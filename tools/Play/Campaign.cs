using System.Linq;

namespace Fernhollow.Play;

/// <summary>
/// A player who goes through the campaign with taps and drags alone, and whom life interrupts at any moment. After each level it asks whether
/// progress, points and statistics are what they should be.
/// </summary>
internal sealed class Campaign(Session session, int seed, System.IO.TextWriter output)
{
    private readonly Random _random = new(seed);
    private readonly Life _life = new(session, new Random(seed + 1));
    private readonly Finger _finger = new(session, new Random(seed + 2));
    private int _words;
    private int _points;
    private int _won;

    private static GameStore Store => GameStore.Instance;

    /// <summary>The last completed level; -1 as long as the game is only starting.</summary>
    private static int Progress => GameStore.HasInstance ? Store.SearchCampaignGameManager.LastCompletedLevelNumber : -1;

    /// <summary>A win that the last run left behind is registered when the game has started.</summary>
    private static bool IsWon(int level) => Progress >= level && Vor.UserData.WonLevel == null;

    private static bool IsPlaying => GameStore.HasInstance && Store.IsGameRunning;

    private static bool IsAtHome => UIManager.Instantiated && UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN);

    private HeadlessHost Host => session.Host;

    public void Play(int levels)
    {
        _life.WaitFor(() => IsAtHome || IsPlaying || _life.IsAsked || _life.CanTap("NextGameButton"), "the game");
        if (IsPlaying && !Store.InSearchCampaignMode)
        {
            _life.TryTap("HomeButton");
            _life.WaitFor(() => IsAtHome, "the way home");
        }
        (_words, _points, _won) = (Vor.UserData.WordsFound, Vor.UserData.GetGamePoints(), Vor.StatisticsData.TotalCampaignGamesWon);
        for (var i = 0; i < levels; i++)
            PlayLevel(Progress + 1);
    }

    private void PlayLevel(int level)
    {
        _life.Forget();
        var coins = Life.Coins + WorthOf(level);
        var words = Store.GetWordsForLevel(level).Count;
        while (!IsWon(level))
        {
            _life.WaitFor(() => IsWon(level) || IsPlaying || _life.IsAsked || _life.CanTap("PlayButton") || _life.CanTap("NextGameButton"), "a way on");
            if (_life.TryAnswer())
                Host.Advance(0.3);
            else if (IsPlaying && !Store.HasFoundAllWords())
                FindWord();
            else if (!_life.TryTap("PlayButton") && !_life.TryTap("NextGameButton"))
                Host.Advance(0.1);
            MaybeInterrupt();
        }
        if (_random.Next(2) == 0)
        {
            // The celebration is as good a moment as any.
            Host.Advance(_random.NextDouble() * 6);
            _life.Interrupt();
            _life.WaitFor(() => IsWon(level), "the win");
        }
        _words += words;
        _points += words * Vor.game_setup_v2.points_per_word_found;
        _won++;
        Check("level", level, Progress);
        Check("words", _words, Vor.UserData.WordsFound);
        Check("points", _points, Vor.UserData.GetGamePoints() + Store.GetMapExtraRadiancePoints());
        // Words with hidden letters bring coins of their own.
        if (GameVariantResolver.GetActiveVariant(level) != GameVariant.HiddenWords)
            Check("coins", coins, Life.Coins);
        Check("levels won", _won, Vor.StatisticsData.TotalCampaignGamesWon);
        Check("levels played", _won, Vor.StatisticsData.TotalCampaignGamesPlayed);
        output.WriteLine($"{level}: {words} words{(_life.Story.Length > 0 ? ", " : "")}{_life.Story}");

        void Check(string what, int expected, int actual) => _life.Check($"Level {level}", what, expected, actual);
    }

    /// <summary>The coins that a level brings when it is won for the first time.</summary>
    internal static int WorthOf(int level) =>
        Store.GetSubChapterForLevel(level)?.EndLevel != level ? 0
        : Vor.game_setup_v2.coins_per_category_win + (Store.GetChapterForLevel(level)?.EndLevel == level ? 0 : 10);

    private void FindWord()
    {
        Host.DragAndHold(_finger.FindWord() ?? throw _life.Wrong("There are no letters."));
        if (_random.Next(12) == 0)
            _life.Interrupt();
        else
            Host.Release();
    }

    private void MaybeInterrupt()
    {
        if (_random.Next(4) > 0)
            return;
        Host.Advance(_random.NextDouble() * 2);
        _life.Interrupt();
    }
}
