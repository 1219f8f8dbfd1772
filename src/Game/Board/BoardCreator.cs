namespace Quillfeather.ZozeVezari;

/// <summary>Makes boards in the background, one at a time.</summary>
public static class BoardCreator
{
    /// <summary>A board has been made, or given up, and is delivered in the next frame.</summary>
    public static bool IsFinished => App.Current.Own<Search>().IsFinished;

    /// <summary>
    /// Starts making a board and returns at once. The callback gets it on the main thread, in a later frame; it gets null when the search
    /// failed. A board still in the making is given up, and its callback never called.
    /// </summary>
    public static void CreateBoard(BoardConfig config, Action<Board?> callback)
    {
        var worker = new BoardCreatorWorker(config);
        App.Current.Own<Search>().Start(worker.Run, worker.Stop, () =>
        {
            if (worker.Error.Length > 0)
                App.Current.Log.Error(worker.Error);
            callback(worker.CompletedBoard);
        });
    }

    public static void Stop() => App.Current.Own<Search>().GiveUp();

    private sealed class Search : BackgroundSearch;
}
