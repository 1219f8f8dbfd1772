using System.Threading.Tasks;

namespace Quillfeather.ZozeVezari;

/// <summary>Makes boards in the background, one at a time.</summary>
public static class BoardCreator
{
    /// <summary>A board has been made, or given up, and is delivered in the next frame.</summary>
    public static bool IsFinished => App.Current.Own<Work>().Search is { IsCompleted: true };

    /// <summary>
    /// Starts making a board and returns at once. The callback gets it on the main thread, in a later frame; it gets null when the search
    /// failed. A board still in the making is given up, and its callback never called.
    /// </summary>
    public static void CreateBoard(BoardConfig config, Action<Board?> callback)
    {
        Stop();
        var app = App.Current;
        var work = app.Own<Work>();
        work.Worker = new BoardCreatorWorker(config);
        work.Search = app.Background.Run(work.Worker.Run);
        app.Routines.Start(work.Slot, Deliver(app, work.Worker, callback), StartMode.Replace);
    }

    public static void Stop()
    {
        var work = App.Current.Own<Work>();
        work.Worker?.Stop();
        work.Worker = null;
        work.Search = null;
        work.Slot.Stop();
    }

    private static IEnumerator<Wait> Deliver(App app, BoardCreatorWorker worker, Action<Board?> callback)
    {
        do
            yield return Wait.Frame;
        while (!IsFinished);
        if (worker.Error.Length > 0)
            app.Log.Error(worker.Error);
        // The callback may start the next board, which must not find its place taken.
        Stop();
        callback(worker.CompletedBoard);
    }

    private sealed class Work : IDisposable
    {
        public RoutineSlot Slot { get; } = new();
        public BoardCreatorWorker? Worker { get; set; }
        public Task? Search { get; set; }

        public void Dispose() => Worker?.Stop();
    }
}
