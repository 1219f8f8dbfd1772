/*
 * Draws a chapter's title above a grid of its places. The list asks HeightFor for the row's height
 * before filling it, so that sum and the layout in Build rest on the same constants. SetData can
 * be called again with another chapter and reuses the tiles that are there.
 */
using System.Numerics;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>The backgrounds of one chapter. It shows only as many places as the chapter has.</summary>
public sealed class BackgroundCellView : Component
{
    private const int Columns = 3;
    private const float TitleHeight = 76;
    private const float Gap = 24;
    private const float Below = 44;
    private static readonly Vector2 PlaceSize = new(285, 214);

    private readonly List<BackgroundSubCell> _Buttons = [];

    private Label _Name = null!;
    private Node _Places = null!;

    /// <summary>
    /// Rounds the places up to whole rows. Seven places give (7 + 2) / 3 = 3 rows, so 76 + 3 × 238
    /// - 24 + 44 = 810; the one Gap is taken off because none follows the last row.
    /// </summary>
    public static float HeightFor(WSChapter chapter) =>
        TitleHeight + (chapter.SubChapters.Count + Columns - 1) / Columns * (PlaceSize.Y + Gap) - Gap + Below;

    internal static Node Build(Node parent)
    {
        var node = new Node("Chapter", parent);
        var name = Kit.Text(node, "Name", "", 42, FontWeight.Bold);
        (name.Align, name.Wraps) = (TextAlign.Left, false);
        (name.Node.AnchorMin, name.Node.AnchorMax, name.Node.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
        (name.Node.OffsetMin, name.Node.OffsetMax) = (new Vector2(14, -60), new Vector2(-14, 0));
        var places = new Node("Places", node).Stretch(14, TitleHeight, 14, 0);
        places.Add<Grid>(grid => (grid.Columns, grid.CellSize, grid.Spacing, grid.Align) = (Columns, PlaceSize, Gap, new Vector2(0, 1)));
        return node.Add<BackgroundCellView>(view => (view._Name, view._Places) = (name, places)).Node;
    }

    public void SetData(WSChapter chapter, Func<string, LevelBackground?> thumbnail)
    {
        var (store, config) = (GameStore.Instance, GameStore.Instance.ConfigData);
        _Name.Text = chapter.Title.GetTitle();
        // Tiles are only ever added. A chapter with fewer places switches the surplus off below
        // instead of destroying it.
        while (_Buttons.Count < chapter.SubChapters.Count)
            _Buttons.Add(PlaceTile.Build<BackgroundSubCell>(_Places, $"Place{_Buttons.Count + 1}", PlaceSize));
        for (var i = 0; i < _Buttons.Count; i++)
        {
            _Buttons[i].Node.Active = i < chapter.SubChapters.Count;
            if (!_Buttons[i].Node.Active)
                continue;
            var place = chapter.SubChapters[i];
            var isLocked = store.IsSubChapterLocked(place);
            // A locked place never asks for its thumbnail. None is marked as selected while
            // backgrounds change by themselves, even if a custom one is still stored.
            _Buttons[i].SetData(
                place, isLocked ? null : thumbnail(place.BackgroundFilename), isLocked,
                !config.DynamicBackgroundOn && place.BackgroundFilename == config.CustomBackgroundIDInUse);
        }
    }
}
