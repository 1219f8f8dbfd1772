using System.Runtime.InteropServices;

namespace Fernhollow.Engine;

/// <summary>Under Linux, freed memory mostly stays with the program, in case it needs it again. Pictures come and go in megabytes, so it is given back.</summary>
internal static partial class Heap
{
    private const int DirectThreshold = -3;
    private const int MostArenas = -8;

    private static readonly bool IsManaged = OperatingSystem.IsLinux();

    /// <summary>Lets large pieces come directly from the system, to which they then go back at once.</summary>
    public static void Prepare() => Try(static () =>
    {
        _ = mallopt(DirectThreshold, 512 * 1024);
        // Each thread would keep a store of its own.
        _ = mallopt(MostArenas, 2);
    });

    public static void GiveBack() => Try(static () => _ = malloc_trim(0));

    private static void Try(Action call)
    {
        if (!IsManaged)
            return;
        try
        {
            call();
        }
        catch (EntryPointNotFoundException)
        {
            // Not every Linux has this way of managing memory.
        }
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int what, int value);

    [LibraryImport("libc")]
    private static partial int malloc_trim(nint kept);
}
