using System.Runtime.InteropServices;
using System.Threading;
using System.Threading.Tasks;

namespace Fernhollow.Engine;

/// <summary>Work of many seconds that can wait: it has a thread of its own, which gives way to all that is seen and played.</summary>
internal static partial class SideWork
{
    private const int CallingThread = 0;
    private const int Modest = 10;

    public static Task Run(Action work) => Task.Factory.StartNew(() =>
    {
        GiveWay();
        work();
    }, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    private static void GiveWay()
    {
        // Linux doesn't hear of this one.
        Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
        if (OperatingSystem.IsLinux())
            _ = setpriority(0, CallingThread, Modest);
    }

    [LibraryImport("libc")]
    private static partial int setpriority(int which, int who, int value);
}
