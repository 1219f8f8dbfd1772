namespace Quillfeather.RozaVodiru;

/// <summary>Builds walls of blocks in the background, one at a time.</summary>
public static class BlocksBoardCreator
{
    public static bool IsWorking => App.Current.Own<Search>().IsWorking;

    /// <summary>
    /// Starts building a wall and returns at once. The callback gets it on the main thread, in a later frame; it gets null when there is none.
    /// A wall still in the making is given up, and its callback never called.
    /// </summary>
    public static void CreateBoardAsync(List<string> words, int preferredRows, int preferredCols, int seed, Action<BoardData?> finishedCallback)
    {
        var search = Prepare(words, preferredRows, preferredCols, seed);
        BoardData? board = null;
        App.Current.Own<Search>().Start(() => board = search.Run(), search.Stop, () =>
        {
            if (board == null)
                App.Current.Log.Error($"No wall of blocks could be built with the words {string.Join(", ", words)}.");
            finishedCallback(board);
        });
    }

    /// <summary>As <see cref="CreateBoardAsync"/>, on the spot: for tools and tests.</summary>
    public static BoardData? Create(List<string> words, int preferredRows, int preferredCols, int seed) =>
        Prepare(words, preferredRows, preferredCols, seed).Run();

    public static void Abort() => App.Current.Own<Search>().GiveUp();

    private static BlocksBoardSearch Prepare(List<string> words, int rows, int cols, int seed) =>
        new(words, rows, cols, seed, LevelContent.Current.SearchData.UnkindWords);

    private sealed class Search : BackgroundSearch;
}
