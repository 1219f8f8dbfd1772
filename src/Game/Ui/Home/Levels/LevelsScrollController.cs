/*
 * Drives the list of chapters and the movement when a part is opened or closed. Initialize makes
 * the data for the chapters and gives the ListView its callbacks, which read _Data and _mode
 * whenever they are called. A tap on a part reaches Toggle, which changes Opening step by step,
 * lets the list arrange itself again and shifts the view to match.
 */
using System.Numerics;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>The list of chapters. One of them can be open; what the player has touched keeps its place while others open and close.</summary>
public sealed class LevelsScrollController : Component
{
    private const float OpeningSeconds = 0.25f;

    private readonly PlaceThumbnails _thumbnails = new();
    private List<LevelsScrollData> _Data = [];
    private GameMode _mode;

    public ListView _Scroller { get; set; } = null!;

    public void Initialize(GameMode mode)
    {
        // A movement still running would look for its touched row in the new data, where it no
        // longer is.
        App.Tweens.Stop(this);
        _mode = mode;
        // The random colour is kept with the data, so a row looks the same whenever it is filled
        // again.
        _Data = LevelContent.Current.SearchData.GetChapters()
            .ConvertAll(static chapter => new LevelsScrollData(chapter, MiscellaneousProvider.Instance.GetRandomCategoryColorProfile()));
        _Scroller.Count = () => _Data.Count;
        _Scroller.HeightOf = index => _Data[index].Size;
        _Scroller.Make = (_, content) => CategoryContainerView.Build(content);
        _Scroller.Fill = (row, index) => row.Get<CategoryContainerView>()!.SetData(_Data[index], _mode, _thumbnails, part => Toggle(_Data[index], part));
        _Scroller.Reload();
    }

    public void ClearViews() => _thumbnails.Clear();

    protected override void OnDestroy() => ClearViews();

    /// <summary>Opens a part, changes to another one of the same chapter, or closes the one that is open.</summary>
    private void Toggle(LevelsScrollData touched, WSSubChapter part)
    {
        var closes = touched.SubChapter == part;
        // Rows start from where they are, which need not be 0 or 1.
        var starts = _Data.ConvertAll(static row => row.Opening);
        // When closing, the part stays set until Finish; without it LevelsSize is 0 and the row
        // would snap shut.
        if (!closes)
            touched.SubChapter = part;
        _Scroller.Refresh();
        Dispatcher.Dispatch(new LevelButtonsDisabledEvent());
        if (QualityManager.Instance.IsMinimumCategoryTweenQuality(useDefaultValue: true))
            App.Tweens.Value(0, 1, OpeningSeconds, Move).Ease(Eases.InOutSine).On(this).Then(Finish);
        else
            Finish();

        void Move(float share)
        {
            var before = _Scroller.StartOf(_Data.IndexOf(touched));
            for (var i = 0; i < _Data.Count; i++)
            {
                var goal = _Data[i] == touched && !closes ? 1 : 0;
                // From 1 to 0 at a share of 0.25 this gives 0.75.
                _Data[i].Opening = starts[i] + (goal - starts[i]) * share;
            }
            _Scroller.Rearrange();
            // If a row above loses 40 in this step, the touched row starts 40 higher and the
            // offset drops by 40, so it stays put on the screen.
            _Scroller.View.Offset += new Vector2(0, _Scroller.StartOf(_Data.IndexOf(touched)) - before);
        }

        void Finish()
        {
            // Does the whole change when there is no tween, and otherwise sets the exact end.
            Move(1);
            foreach (var row in _Data)
                row.SubChapter = row.Opening > 0 ? row.SubChapter : null;
            _Scroller.Refresh();
            Dispatcher.Dispatch(new LevelButtonsEnabledEvent());
        }
    }
}
