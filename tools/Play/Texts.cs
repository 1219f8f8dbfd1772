using System.Globalization;
using System.Linq;
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Play;

/// <summary>
/// Plays sayings and phrases of the day in every way there is, and leaves each level once before it is won. All the time the page must show what
/// stands in the file, but for the words that are still to be found, and in the end the whole text.
/// </summary>
internal sealed class Texts(Session session, int seed, System.IO.TextWriter output)
{
    private const double LongestMove = 4;
    private const double LongestWait = 10;

    private readonly Random _random = new(seed);
    private readonly Finger _finger = new(session, new Random(seed + 1));

    private static GameStore Store => GameStore.Instance;

    private HeadlessHost Host => session.Host;

    /// <param name="first">From this line of their files on.</param>
    /// <param name="onlyWay">Empty for all.</param>
    public void Play(int first, int last, string onlyWay)
    {
        // All texts of a language take some hours of the game's clock, and midnight would change the phrase. A new day may begin with a gift.
        session.Run(FormattableString.Invariant($"later {25 - Host.App.Clock.Now.TimeOfDay.TotalHours}"));
        GoHome();
        session.Run("try CollectButton");
        var (played, wrong) = (0, 0);
        foreach (var text in WrittenText.Read(Host.App.Content, ConfigData.LanguageOfPlay, first, last))
        {
            foreach (var way in text.Ways.Where(way => onlyWay == "" || way == onlyWay))
            {
                played++;
                try
                {
                    Play(text, way);
                    if (session.TakeComplaint() is { } complaint)
                        throw new PlayException(complaint);
                }
                catch (PlayException problem)
                {
                    wrong++;
                    output.WriteLine($"{text.Place}: {way}: {problem.Message}");
                    GoHome();
                }
            }
        }
        if (played == 0)
            throw new PlayException("There is no such text, or no such way to play one.");
        output.WriteLine($"{ConfigData.LanguageOfPlay}: {played} levels, {wrong} of them wrong");
        if (wrong > 0)
            throw new PlayException("Not all texts can be played as they are written.");
    }

    private void Play(WrittenText text, string way)
    {
        if (FindLevel(text) is not (> 0 and var level))
            throw new PlayException("It never comes.");
        Begin(way, level);
        Check(text, TextPage.WordsToFind);
        var speaker = text.Speaker == BaseQuoteData.ProverbAuthorMarker ? LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.PROVERB) : text.Speaker;
        if (!TextPage.Labels.Contains(speaker, StringComparison.Ordinal))
            throw new PlayException($"The page doesn't say that it is by {speaker}.");
        for (var pause = _random.Next(TextPage.WordsToFind.Count); !Store.HasFoundAllWords(); pause--)
        {
            if (pause == 0)
            {
                var left = TextPage.WordsToFind;
                if (_random.Next(10) == 0)
                    session.Restart();
                GoHome();
                Begin(way, level);
                Check(text, left);
            }
            FindWord();
            Check(text, TextPage.WordsToFind);
        }
        CheckEnd(text);
    }

    /// <summary>The number under which a text can be played; 0 when there is none.</summary>
    private static int FindLevel(WrittenText text)
    {
        var sayings = LevelContent.Current.Quotes;
        if (text.Id == "")
            return Enumerable.Range(1, sayings.GetLastQuotesLevel()).FirstOrDefault(level => sayings.GetQuotesLevel(level)!.Quote == text.Words);
        _ = int.TryParse(text.Id, out var id);
        Vor.DailyPhraseProgressData.DebugAssignToday(ConfigData.LanguageOfPlay, id, GameDay.Today.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        return HiddenPhraseHandler.GetOrAssignTodayEntry()?.Quote == text.Words ? 1 : 0;
    }

    /// <summary>To the home of somebody who has come far enough for phrases.</summary>
    private void GoHome() => session.Run("reach 200");

    private void Begin(string way, int level)
    {
        session.Run($"start {way} {level}");
        if (!Host.AdvanceUntil(static () => Store is { IsGameRunning: true, InputLocked: false }, LongestWait))
            throw new PlayException("It doesn't begin.");
    }

    private void FindWord()
    {
        var left = TextPage.WordsToFind;
        if (!Host.AdvanceUntil(TryFind, LongestWait))
            throw new PlayException($"None of these words can be found: {string.Join(", ", left)}.");

        bool TryFind()
        {
            if (_finger.FindWord() is { } word)
                Host.Drag(word);
            return TextPage.WordsToFind.Count < left.Count;
        }
    }

    /// <summary>What moves on the page may come to rest first.</summary>
    private void Check(WrittenText text, List<string> left)
    {
        var (written, letters, shown) = (TextPage.Plain(text.Words), PlainLetters.Read(Host.App.Content, ConfigData.LanguageOfPlay), "");
        HashSet<string> missing = [.. left.Select(word => letters.Of(TextPage.Plain(word)))];
        if (!Host.AdvanceUntil(IsRight, LongestMove))
            throw new PlayException($"The page shows \"{shown}\". To be found: {(missing.Count > 0 ? string.Join(", ", missing) : "nothing")}.");

        bool IsRight()
        {
            // Behind the last word the page goes.
            shown = TextPage.Words is { Length: > 0 } words ? words : shown;
            var gaps = string.Concat(shown.Zip(written, static (seen, letter) => seen == '_' ? letter : seen == letter ? ' ' : '?'));
            return shown.Length == written.Length && missing.SetEquals(letters.Of(gaps).Split(' ', StringSplitOptions.RemoveEmptyEntries));
        }
    }

    private void CheckEnd(WrittenText text)
    {
        if (!Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), LongestWait))
            throw new PlayException("It doesn't end.");
        var title = UIManager.Instance.GetTopScreen()!.Node.Find("Title")!.Get<Label>()!;
        if (title.Characters != string.Join(' ', text.Words.Split(' ', StringSplitOptions.RemoveEmptyEntries)))
            throw new PlayException($"The last page shows \"{title.Characters}\".");
        if (title.FittedSize < title.Size)
            throw new PlayException("The last page has room for it only in smaller letters.");
    }
}
