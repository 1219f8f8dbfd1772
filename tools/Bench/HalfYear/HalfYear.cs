using System.Diagnostics;
using System.Linq;
using System.Threading.Tasks;

namespace Fernhollow.Bench;

/// <summary>
/// Half a year in some minutes: a beginner, somebody steady and somebody keen play the real game every evening, without its pictures, and
/// keep a diary. It shows where the numbers of <c>content/config</c> leave somebody with nothing to look forward to.
/// </summary>
internal static class HalfYear
{
    private const int Days = 182;

    public static void Print()
    {
        var start = Stopwatch.GetTimestamp();
        var diaries = Task.WhenAll(Habits.All.Select(habits => Task.Factory.StartNew(() => Live(habits), TaskCreationOptions.LongRunning)));
        foreach (var diary in diaries.GetAwaiter().GetResult())
            diary.Print(Console.Out);
        Console.WriteLine($"played in {Stopwatch.GetElapsedTime(start).TotalMinutes:0.0} minutes");
    }

    private static Diary Live(Habits habits)
    {
        using var player = new Player(habits);
        for (var day = 1; day <= Days && !player.HasFinished; day++)
            player.LiveDay(day);
        return player.Diary;
    }
}
