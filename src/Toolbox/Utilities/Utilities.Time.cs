namespace Tallowmere.Essentials;

// Texts for times.
public static partial class Utilities
{
    /// <summary>Hours and minutes, "07:05", or with the seconds "07:05:09". Whole days are not shown.</summary>
    public static string FormatTimeSpan(TimeSpan t, bool showSeconds = false)
    {
        t = NotNegative(t);
        return showSeconds ? $"{t.Hours:D2}:{t.Minutes:D2}:{t.Seconds:D2}" : $"{t.Hours:D2}:{t.Minutes:D2}";
    }

    /// <summary>Hours and minutes, and in the last minute "09s".</summary>
    public static string FormatTimeSpanLimited(TimeSpan t)
    {
        t = NotNegative(t);
        return t is { Hours: 0, Minutes: 0 } ? $"{t.Seconds:D2}s" : FormatTimeSpan(t);
    }

    /// <summary>The time left, green in the first third of a cycle, then orange, and red in the last one, or in other colours.</summary>
    public static string FormatTimeSpanWithCountdownTierColor(
        TimeSpan timeLeft, double cycleTotalSeconds, string first = "#00CC44", string second = "#FF791A", string last = "#E53131")
    {
        var seconds = NotNegative(timeLeft).TotalSeconds;
        var third = cycleTotalSeconds / 3;
        var color = cycleTotalSeconds < 1 || seconds <= third ? last : seconds > third * 2 ? first : second;
        return $"<cspace=-0.05em><b><color={color}>{FormatTimeSpan(timeLeft, true)}</b></color></cspace>";
    }

    /// <summary>
    /// For the end of a countdown that stands in the middle: the second digits that its numbers have lost, unseen, so that nothing moves when they go.
    /// </summary>
    public static string KeepPlace(params ReadOnlySpan<int> numbers)
    {
        var lost = 0;
        foreach (var number in numbers)
            lost += number < 10 ? 1 : 0;
        return lost == 0 ? "" : $"<alpha=#00>{new string('0', lost)}";
    }

    public static string FormatDateTime(DateTime dateTime) => $"{dateTime.Day:D2}/{dateTime.Month:D2}/{dateTime.Year:D4}";

    private static TimeSpan NotNegative(TimeSpan time) => time < TimeSpan.Zero ? TimeSpan.Zero : time;
}
