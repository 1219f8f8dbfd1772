using System.Diagnostics;
using Fernhollow.Engine;

namespace Fernhollow.Bench;

/// <summary>Writes down how long the work for each frame takes, up to the moment in which it is shown.</summary>
internal class FrameWatch : Component
{
    private long _start;

    /// <summary>Where the frames are written down now; nowhere when it is null.</summary>
    public Figures? Counted { get; set; }

    protected override void OnStart() => Run(Watch());

    protected override void OnUpdate() => _start = Stopwatch.GetTimestamp();

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            Counted?.Add(Stopwatch.GetElapsedTime(_start));
        }
    }
}
