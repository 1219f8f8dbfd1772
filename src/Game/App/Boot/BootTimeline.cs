using System.Diagnostics;
using System.Threading.Tasks;

namespace Tallowmere;

/// <summary>Notes when each part of the start began and ended, for whoever wants to make it faster.</summary>
public sealed class BootTimeline
{
    private readonly List<Part> _parts = [];

    /// <summary>Seconds on a clock that only ever goes on.</summary>
    public static double Now => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    /// <summary>In the order in which they ended.</summary>
    public IReadOnlyList<Part> Parts => _parts;

    /// <summary>The first screen is there and takes clicks.</summary>
    public bool IsComplete { get; private set; }

    public async Task Measure(string name, Func<Task> work)
    {
        var begin = Now;
        try
        {
            await work();
        }
        finally
        {
            _parts.Add(new Part(name, begin, Now));
        }
    }

    /// <summary>Notes a moment.</summary>
    public void Mark(string name) => _parts.Add(new Part(name, Now, Now));

    public void Complete()
    {
        Mark("The first screen takes clicks");
        IsComplete = true;
    }

    public readonly record struct Part(string Name, double Begin, double End);
}
