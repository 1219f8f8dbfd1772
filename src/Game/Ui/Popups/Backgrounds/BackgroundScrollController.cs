/*
 * Connects the chapters to a list view that makes and fills its rows through callbacks, and owns
 * the thumbnails these rows show.
 */
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>The list of all backgrounds, a row for each chapter.</summary>
public sealed class BackgroundScrollController : Component
{
    private readonly PlaceThumbnails _thumbnails = new();
    private List<WSChapter> _Data = [];

    public ListView _Scroller { get; set; } = null!;

    public void Initialize()
    {
        // The callbacks read _Data whenever they are called, so it is set before Reload. _Scroller
        // must have been assigned by then.
        _Data = LevelContent.Current.SearchData.GetChapters();
        _Scroller.Count = () => _Data.Count;
        _Scroller.HeightOf = row => BackgroundCellView.HeightFor(_Data[row]);
        _Scroller.Make = (_, content) => BackgroundCellView.Build(content);
        _Scroller.Fill = (row, index) => row.Get<BackgroundCellView>()!.SetData(_Data[index], _thumbnails.Get);
        _Scroller.Reload();
    }

    public void RefreshVisibleCells() => _Scroller.Refresh();

    public void Clear() => _thumbnails.Clear();

    protected override void OnDestroy() => Clear();
}
