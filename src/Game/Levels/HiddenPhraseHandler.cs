using System.Globalization;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

/// <summary>
/// The phrase of the day: on days that have one, the daily challenge hides some of its words on a board. Each language has its own, and a
/// phrase never comes twice. Days are those of the player's place.
/// </summary>
public static partial class HiddenPhraseHandler
{
    private const uint HashBasis = 2166136261;
    private const uint HashPrime = 16777619;

    public enum DayState
    {
        Unavailable = 0,
        Available = 1,
        CompletedToday = 2,
    }

    private static DailyPhraseDatabase Phrases => LevelContent.Current.Phrases;
    private static DailyPhraseProgressData Progress => Vor.DailyPhraseProgressData;
    private static string Language => ConfigData.LanguageOfPlay;
    private static string Today => GameDay.Today.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>The settings offer phrases to who has come so far.</summary>
    private static bool IsOffered =>
        Vor.daily_challenge_quotes.is_available && Vor.daily_challenge_quotes.availability_conditions.ShouldBeAvailableViaCampaign(1);

    public static DayState GetDayState()
    {
        if (!IsOffered || !Phrases.HasContent(Language))
            return DayState.Unavailable;
        if (Progress.IsCompletedToday(Language, Today))
            return DayState.CompletedToday;
        var entry = Progress.GetAssignedPhraseId(Language, Today) is > 0 and var id
            ? Phrases.GetEntry(Language, id)
            : FindPlayableUnusedEntry();
        return CanBuildLevelFromEntry(entry) ? DayState.Available : DayState.Unavailable;
    }

    public static bool HasContentForDaily() => GetDayState() != DayState.Unavailable;

    /// <summary>Today's phrase, chosen when it is first asked for.</summary>
    public static DailyPhraseEntry? GetOrAssignTodayEntry()
    {
        if (!HasContentForDaily())
            return null;
        if (Progress.GetAssignedPhraseId(Language, Today) is > 0 and var id)
            return Phrases.GetEntry(Language, id);
        if (FindPlayableUnusedEntry() is not { } entry)
            return null;
        Progress.AssignToday(Language, entry.ID, Today);
        Vor.Save();
        return entry;
    }

    /// <summary>Notes that today's phrase is solved, and answers the coins for it: once a day.</summary>
    public static int TryCompleteTodayAndGrantReward()
    {
        Progress.MarkCompletedToday(Language, Today);
        if (!Progress.IsCompletedToday(Language, Today))
            return 0;
        var coins = Progress.TryGrantRewardToday(Language, Today) ? Vor.daily_challenge_quotes.coins_on_complete : 0;
        Vor.Save();
        return Math.Max(0, coins);
    }

    public static void DebugResetToday()
    {
        Progress.DebugResetToday(Language);
        if (Phrases.GetEntries(Language) is { Count: > 0 } entries)
            Progress.DebugReleaseQuote(Language, entries[FirstPlace(entries.Count)].ID);
        Vor.Save();
    }

    public static bool DebugAssignNextUnusedQuote()
    {
        if (FindPlayableUnusedEntry() is not { } entry)
            return false;
        Progress.DebugAssignToday(Language, entry.ID, Today);
        Vor.Save();
        return true;
    }

    public static void DebugClearPlayedQuotes()
    {
        Progress.DebugClearHistory(Language);
        Vor.Save();
    }

    /// <summary>A number that a day and a language always share, and that looks random from day to day.</summary>
    public static int HashDateLanguage(string date, string language)
    {
        var hash = HashBasis;
        foreach (var unit in $"{date}|{language}")
            hash = unchecked((hash ^ unit) * HashPrime);
        return (int)(hash & int.MaxValue);
    }

    /// <summary>The first phrase from the day's place on that is new and can be played.</summary>
    private static DailyPhraseEntry? FindPlayableUnusedEntry()
    {
        var entries = Phrases.GetEntries(Language);
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[(int)(((long)FirstPlace(entries.Count) + i) % entries.Count)];
            if (entry.ID >= 1 && !Progress.IsPlayed(Language, entry.ID) && CanBuildLevelFromEntry(entry))
                return entry;
        }
        return null;
    }

    private static int FirstPlace(int count) => HashDateLanguage(Today, Language) % count;
}
