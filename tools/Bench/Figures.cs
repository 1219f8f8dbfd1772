using System.Diagnostics;
using System.Linq;

namespace Fernhollow.Bench;

/// <summary>Times of one thing done many times.</summary>
public sealed class Figures
{
    private readonly List<double> _milliseconds = [];

    public int Count => _milliseconds.Count;

    public double Median => At(0.5);

    public double Worst => At(1);

    /// <summary>How many frames a player sees in a second, when each takes so long and none comes before its time.</summary>
    public double FramesASecond => 1000 * Count / _milliseconds.Aggregate(0.0, static (sum, time) => sum + Math.Max(time, 1000 / 60.0));

    /// <summary>Runs an action some times to warm up, then measures it.</summary>
    public static Figures Of(int count, Action action, int warmUp = 3)
    {
        var figures = new Figures();
        for (var i = 0; i < warmUp; i++)
            action();
        for (var i = 0; i < count; i++)
        {
            var start = Stopwatch.GetTimestamp();
            action();
            figures.Add(Stopwatch.GetElapsedTime(start));
        }
        return figures;
    }

    public void Add(TimeSpan time)
    {
        var place = _milliseconds.BinarySearch(time.TotalMilliseconds);
        _milliseconds.Insert(place < 0 ? ~place : place, time.TotalMilliseconds);
    }

    /// <summary>The time that this share of the runs stayed below.</summary>
    public double At(double share) => _milliseconds.Count == 0 ? 0 : _milliseconds[(int)Math.Min(_milliseconds.Count - 1, share * _milliseconds.Count)];

    public string OfFrames() => FormattableString.Invariant($"{FramesASecond:0.0} a second, {this}");

    public override string ToString() => FormattableString.Invariant($"median {Median:0.###} ms, 99 % below {At(0.99):0.###} ms, worst {Worst:0.###} ms");
}
