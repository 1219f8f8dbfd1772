/*
 * Checks the sizes and places that layout components give to nodes against numbers worked out by
 * hand. Each test builds its own nodes, sets the components in motion by a step, a direct call or
 * a resize of the screen, and then reads the result. The last two tests look at plain computed
 * values instead: the height of a list row and the text of a level number.
 */
using System.Numerics;
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Game.Tests.Ui;

public sealed class UiLayoutTests : GameTest
{
    /// <summary>
    /// Cells are square and take the smaller fit: (600 - 2 * 10 - 4 * 4) / 5 = 112.8, which a most
    /// of 90 cuts down and a most of 0 does not. With 4 by 2 cells the width decides, as 600 / 4 is
    /// less than 400 / 2. Without columns the grid keeps its 33.
    /// </summary>
    [Theory]
    [InlineData(600, 600, 5, 5, 10, 4, 0, 112.8f)]
    [InlineData(600, 600, 5, 5, 10, 4, 90, 90)]
    [InlineData(600, 400, 4, 2, 0, 0, 0, 150)]
    [InlineData(600, 400, 0, 2, 0, 0, 0, 33)]
    public void Cells_fill_the_board(float width, float height, int columns, int rows, int padding, int spacing, int most, float cell)
    {
        var board = new Node("Board").Sized(width, height);
        board.Add<Grid>(grid => (grid.CellSize, grid.Padding, grid.Spacing) = (new Vector2(33), new Padding(padding), spacing));
        var sizer = board.Add<SimpleDynamicGrid>(it => (it.col, it.row, it.maxSize) = (columns, rows, most));
        App.Step();
        Assert.Equal(cell, sizer.GetGridSize().X, 0.01f);
        Assert.Equal(cell, sizer.GetGridSize().Y, 0.01f);
    }

    [Fact]
    public void A_window_is_as_high_as_its_texts()
    {
        var window = new Node("Window").Sized(500, 100);
        var (text, hidden) = (new Node("Text", window).Sized(400, 40), new Node("Hidden", window, active: false).Sized(400, 30));
        var inner = new Node("Inner", window).Sized(400, 1);
        inner.Add<DynamicSize>(it => (it.AdjustMode, it.AdjustBasedOnObjects) = (DynamicSize.Adjust_Mode.Height, [new Node("Line", inner).Sized(400, 60)]));
        var size = window.Add<DynamicSize>(it =>
        {
            (it.AdjustMode, it.ExtraHeight) = (DynamicSize.Adjust_Mode.Height, 10);
            it.AdjustBasedOnObjects = [text, hidden, inner];
        });
        size.AdjustRect();
        // 40 + 30 + 60 + 10: the inactive node counts too, and the inner one counts with the 60 of
        // its line.
        Assert.Equal(new Vector2(500, 140), window.Size);
        size.IgnoreHiddenObjectsOnNextAdjust();
        size.AdjustRect();
        Assert.Equal(110, window.Height);
        (size._MinimumHeight, size._MaximumHeight) = (200, 150);
        size.AdjustRect();
        // The maximum wins over a minimum that is greater.
        Assert.Equal(150, window.Height);
    }

    [Fact]
    public void Screens_make_room_for_a_banner_once_and_follow_the_window()
    {
        var room = new Node("Room");
        room.Add<SafeAreaAndBannerAdjuster>();
        Assert.Equal((1920, 0), Look());
        // A banner of 120 takes 150 and one of 200 takes 200, but a smaller one afterwards gives
        // nothing back. The centre rises by half the loss, so the top edge stays.
        foreach (var (banner, left) in new[] { (120, 1770), (0, 1770), (200, 1720), (150, 1720) })
        {
            AdsStore.OnBannerSizeChanged(new Vector2(1080, banner));
            for (var i = 0; i < 15; i++)
                App.Step();
            Assert.Equal((left, (1920 - left) / 2), Look());
        }
        App.Screen.Resize(1080, 2400);
        Assert.Equal((2200, 100), Look());

        (int, int) Look() => ((int)MathF.Round(room.Height), (int)MathF.Round(room.WorldRect.Center.Y));
    }

    /// <summary>
    /// Height by width is 2.17, 1.78, 1.6 and 1.33 here, and a window wider than high counts as
    /// square.
    /// </summary>
    [Theory]
    [InlineData(1080, 2340, "long")]
    [InlineData(1080, 1920, "usual")]
    [InlineData(1200, 1920, "usual")]
    [InlineData(1536, 2048, "square")]
    [InlineData(2400, 1080, "square")]
    public void A_node_is_placed_by_the_shape_of_the_window(int width, int height, string place)
    {
        var node = new Node("Node");
        node.Add<UIRatioFitter>(fitter =>
        {
            fitter._18x9 = it => it.Name = "long";
            fitter._16x9 = it => it.Name = "usual";
            fitter._4x3 = it => it.Name = "square";
        });
        App.Screen.Resize(width, height);
        Assert.Equal(place, node.Name);
    }

    /// <summary>
    /// Two levels share a line, so a seventeenth needs a ninth.
    /// </summary>
    [Theory]
    [InlineData(16, 8)]
    [InlineData(17, 9)]
    public void An_open_part_has_room_for_all_its_levels(int levels, int lines)
    {
        var part = new WSSubChapter("1", new WSTitle("Place"), 1, levels, "1_1");
        var row = new LevelsScrollData(new WSChapter(1, new WSTitle("Chapter"), 1, levels, [part]), new CategoryColorProfile(default, default));
        var closed = row.Size;
        (row.SubChapter, row.Opening) = (part, 1);
        Assert.InRange(row.Size - closed, lines * 130, lines * 130 + 100);
    }

    [Theory]
    [InlineData(7, "007")]
    [InlineData(3900, "3900")]
    public void Levels_have_at_least_three_digits(int level, string shown) =>
        Assert.Equal(shown, SubCategoryLevelButtonView.FormatNumberWithColor(level).Replace("<color=#00000033>", "").Replace("</color>", ""));
}
