/*
 * Gathers what happens on the evenings into weeks and prints a row for each. BeginDay has to come
 * first, as Meet, Spend and EndDay write to the latest week and fail when there is none. EndDay
 * replaces the week's standings but adds up its quests. Print is meant to run once, at the end,
 * because it adds the news about avatars to the weeks while it goes through them.
 */
using System.Linq;

namespace Fernhollow.Bench;

/// <summary>What a player has to tell of half a year, a line a week.</summary>
internal sealed class Diary(Habits habits)
{
    private readonly List<Week> _weeks = [];
    /// <summary>
    /// Spans all the weeks, so that a thing is news only in the week in which it is first met.
    /// </summary>
    private readonly HashSet<string> _known = [];
    private readonly Dictionary<string, int> _heard = [];
    private int _evenings;
    private int _completeSets;

    /// <summary>The week that is being lived.</summary>
    private Week Now => _weeks[^1];

    public void BeginDay(int day)
    {
        // Days count from 1, so weeks begin on the days 1, 8, 15 and so on. This is called for
        // missed evenings too, so a week that starts with one still gets its row.
        if (day % 7 == 1)
            _weeks.Add(new Week());
    }

    /// <summary>Something that is worth a line when it happens for the first time.</summary>
    public void Meet(string what)
    {
        if (_known.Add(what))
            Now.News.Add(what);
    }

    public void Hear(string message)
    {
        if (message != "")
            _heard[message] = _heard.GetValueOrDefault(message) + 1;
    }

    public void Spend(int coins) => Now.Spent += coins;

    /// <summary>The player looks at what there is before going to bed.</summary>
    public void EndDay(int level, int coins, int avatars, string rank, string place, List<ActiveDailyMission> quests)
    {
        (Now.Level, Now.Coins, Now.Avatars, Now.Place) = (level, coins, avatars, place);
        // Added up evening by evening, while the standings above keep only the last evening's
        // values: three evenings with 2 of 3 quests done are printed as 6/9.
        Now.Quests += quests.Count(static quest => quest.IsCompleted);
        Now.AllQuests += quests.Count;
        _evenings++;
        // TrueForAll is true for an empty list, so the count is checked first to keep an evening
        // without quests from passing as complete.
        _completeSets += quests.Count > 0 && quests.TrueForAll(static quest => quest.IsCompleted) ? 1 : 0;
        Meet($"the rank “{rank}”");
    }

    public void Print(System.IO.TextWriter output)
    {
        output.WriteLine($"\n{habits.Name}, {habits.Levels} levels an evening");
        output.WriteLine("week  level   coins  spent  avatars  quests  place                    what was new");
        var avatars = 0;
        var quiet = new List<int>();
        for (var i = 0; i < _weeks.Count; i++)
        {
            var week = _weeks[i];
            // Compares with the week before: 5 after 3 adds “2 avatars”. It has to come before the
            // check for quiet weeks, as a new avatar is news as well.
            if (week.Avatars > avatars)
                week.News.Add(week.Avatars == avatars + 1 ? "an avatar" : $"{week.Avatars - avatars} avatars");
            if (week.News.Count == 0)
                quiet.Add(i + 1);
            output.Write($"{i + 1,4} {week.Level,6} {week.Coins,7} {week.Spent,6} {week.Avatars,8} {week.Quests,4}/{week.AllQuests,-2}  ");
            output.WriteLine($"{week.Place,-24} {string.Join(", ", week.News)}");
            avatars = week.Avatars;
        }
        output.WriteLine(quiet.Count == 0 ? "Every week had something new." : $"Nothing was new in the weeks {string.Join(", ", quiet)}.");
        output.WriteLine($"All quests of the day were done on {_completeSets} of {_evenings} evenings.");
        // MaxBy throws when there is no entry to choose from.
        if (_heard.Count == 0)
            return;
        var (wording, times) = _heard.MaxBy(static it => it.Value);
        output.WriteLine($"{_heard.Values.Sum()} messages after levels were worded in {_heard.Count} ways, one of them {times} times: “{wording}”");
    }

    private sealed class Week
    {
        public List<string> News { get; } = [];
        public int Level { get; set; }
        public int Coins { get; set; }
        public int Spent { get; set; }
        public int Avatars { get; set; }
        public int Quests { get; set; }
        public int AllQuests { get; set; }
        public string Place { get; set; } = "";
    }
}
