/*
 * Measures what nodes cost in an app without a window: a frame with many idle ones, the garbage
 * such a frame leaves, and the making and destroying of many at once.
 */
namespace Fernhollow.Bench;

internal static class NodeFigures
{
    public static void Print()
    {
        using var folder = new TemporaryFolder();
        using var app = new App(new AppOptions { DataFolder = folder.FullPath });
        var quiet = new Node("Quiet");
        for (var i = 0; i < 10_000; i++)
            new Node("Node", quiet).Add<HitArea>();
        // Keeps the work of the first frame out of the figures.
        app.Step();
        Console.WriteLine($"a frame with 10,000 quiet nodes: {Figures.Of(200, () => app.Step())}");
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++)
            app.Step();
        // Whole-number division: fewer than 1000 bytes over the 1000 frames show as 0.
        Console.WriteLine($"garbage of a steady frame: {(GC.GetAllocatedBytesForCurrentThread() - before) / 1000} bytes");
        Console.WriteLine($"making and destroying 5,000 nodes: {Figures.Of(30, MakeAndDestroy)}");
    }

    private static void MakeAndDestroy()
    {
        var parent = new Node("Parent");
        for (var i = 0; i < 5000; i++)
            new Node("Node", parent).Add<HitArea>();
        parent.DestroyNow();
    }
}
