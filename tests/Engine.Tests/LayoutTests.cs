using System.Numerics;

namespace Fernhollow.Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly App _app = new();

    public void Dispose() => _app.Dispose();

    [Fact]
    public void Anchors_offsets_scale_and_rotation_place_a_node()
    {
        var parent = new Node("Parent").Sized(400, 200);
        var child = new Node("Child", parent).Stretch(10, 20, 30, 40);
        Assert.Equal(new Vector2(360, 140), child.Size);
        Assert.Equal(new Vector2(-10, 10), child.WorldPosition);

        parent.Scale = new Vector2(2);
        parent.Rotation = 90;
        Assert.Equal(-20, child.WorldPosition.X, 3);
        Assert.Equal(-20, child.WorldPosition.Y, 3);
        var point = child.ToLocal(child.ToWorld(new Vector2(7, 5)));
        Assert.Equal(7, point.X, 3);

        child.SetParent(_app.Scenes.Current.Root, keepPlace: true);
        Assert.Equal(-20, child.WorldPosition.X, 3);
    }

    [Fact]
    public void A_row_shares_its_room_and_a_column_fits_its_content()
    {
        var column = new Node("Column").Sized(500, 10);
        column.Add<Column>(it =>
        {
            it.Padding = new Padding(20, 10);
            it.Spacing = 5;
            it.StretchAcross = true;
        });
        column.Add<SizeFitter>(it => it.Height = true);
        var row = new Node("Row", column).Sized(0, 60);
        row.Add<Row>(it => it.Spacing = 10);
        var icon = new Node("Icon", row).Sized(60, 60);
        var text = new Node("Text", row).Sized(0, 60);
        text.Add<LayoutElement>(it => it.FlexibleWidth = 1);
        new Node("Hidden", column, active: false).Sized(100, 100);
        var last = new Node("Last", column).Sized(10, 40);

        _app.Step();
        Assert.Equal(10 + 60 + 5 + 40 + 10, column.Height);
        Assert.Equal(460, row.Width);
        Assert.Equal(460 - 70, text.Width);
        Assert.Equal(row.WorldRect.X, icon.WorldRect.X);
        Assert.Equal(column.WorldRect.Y + 10, last.WorldRect.Y, 3);
    }

    [Fact]
    public void A_grid_puts_what_is_left_for_its_last_row_into_the_middle()
    {
        var grid = new Node("Grid").Sized(220, 120);
        grid.Add<Grid>(it => (it.Columns, it.CellSize, it.Spacing, it.CentresLastRow) = (2, new Vector2(100, 50), 20, true));
        var cells = Array.ConvertAll(new[] { "One", "Two", "Three" }, name => new Node(name, grid));
        _app.Step();
        Assert.Equal([0, 120, 60], Array.ConvertAll(cells, cell => cell.WorldRect.X - grid.WorldRect.X));
    }

    [Fact]
    public void A_column_at_rest_follows_its_settings_and_the_wishes_of_what_is_in_it()
    {
        var column = new Node("Column").Sized(500, 10);
        var group = column.Add<Column>();
        column.Add<SizeFitter>(it => it.Height = true);
        var wish = new Node("Card", column).Add<LayoutElement>(it => it.PreferredHeight = 40);
        for (var i = 0; i < 3; i++)
            _app.Step();
        Assert.Equal(40, column.Height);

        wish.PreferredHeight = 60;
        _app.Step();
        Assert.Equal(60, column.Height);
        group.Padding = new Padding(10);
        _app.Step();
        Assert.Equal(80, column.Height);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_took_spare_room_gives_it_back_when_the_window_gets_flatter(bool expand)
    {
        var host = new HeadlessHost(_app, 1080, 2400);
        var column = new Node("Column").Stretch();
        column.Add<Column>(it => (it.Expand, it.StretchAcross) = (expand, true));
        var first = new Node("First", column).Sized(300, 200);
        var second = new Node("Second", column).Sized(300, 200);
        if (!expand)
            second.Add<LayoutElement>(it => it.FlexibleHeight = 1);
        _app.Step();
        _app.Step();
        Assert.Equal(expand ? 1200 : 2200, second.Height);

        host.Resize(1600, 1200);
        _app.Step();
        Assert.Equal(1440, first.Height + second.Height);
        Assert.Equal(1440, column.Height);
    }

    [Fact]
    public void A_text_in_a_row_wraps_in_the_room_that_is_left_and_the_row_gets_as_high()
    {
        var panel = new Node("Panel").Sized(1080, 1000);
        var column = new Node("Column", panel).Stretch();
        column.Add<Column>(it => it.StretchAcross = true);
        var row = new Node("Row", column).Sized(0, 10);
        row.Add<Row>(it => it.StretchAcross = true);
        new Node("Icon", row).Sized(880, 60);
        var label = new Node("Text", row).Add(new Label("one two three four five six", 40));
        Layout.Rebuild(panel);
        Assert.InRange(label.Node.Width, 1, 200);
        Assert.Equal(label.PreferredSize(label.Node.Width).Y, row.Height);
        Assert.True(row.Height > 100);
    }

    /// <summary>What moves on in a second frame would be seen to jump, and a still screen would never be still.</summary>
    [Fact]
    public void What_sways_in_a_row_keeps_its_place()
    {
        var row = new Node("Row").Sized(300, 100);
        row.Add<Row>();
        var child = new Node("Child", row).Sized(40, 40);
        _app.Step();
        var place = child.WorldPosition;
        child.Sway = new Vector2(12, -5);
        _app.Step();
        Assert.Equal(place + child.Sway, child.WorldRect.Center);
        Assert.Equal(place, child.WorldPosition);
        child.WorldPosition = place;
        child.Sway = Vector2.Zero;
        Assert.Equal(place, child.WorldRect.Center);
    }

    [Fact]
    public void Layouts_within_layouts_settle_in_one_frame()
    {
        for (var seed = 0; seed < 500; seed++)
        {
            var random = new Random(seed);
            var root = new Node("Root").Sized(random.Next(200, 1080), random.Next(200, 1900));
            Fill(root, random, depth: 0);
            _app.Step();
            var places = root.GetAllBelow<Component>().ConvertAll(component => component.Node.WorldRect);
            _app.Redraw();
            _app.Step();
            Assert.Equal(places, root.GetAllBelow<Component>().ConvertAll(component => component.Node.WorldRect));
            root.DestroyNow();
        }

        static void Fill(Node node, Random random, int depth)
        {
            var (first, second) = (random.Next(2) == 0, random.Next(2) == 0);
            if (random.Next(3) == 0)
                node.Add<SizeFitter>(it => (it.Width, it.Height) = (first, second));
            if (random.Next(4) == 0)
                node.Add<LayoutElement>(it => (it.FlexibleWidth, it.PreferredHeight) = (first ? 1 : -1, second ? 80 : -1));
            switch (depth > 3 ? 3 : random.Next(5))
            {
                case 0: node.Add<Column>(it => (it.Expand, it.StretchAcross, it.Spacing) = (first, second, 7)); break;
                case 1: node.Add<Row>(it => (it.Expand, it.StretchAcross, it.Spacing) = (first, second, 7)); break;
                case 2: node.Add<Grid>(it => (it.Columns, it.CellSize) = (random.Next(3), new Vector2(90, 60))); break;
                case 3: node.Add(new Label("one two three four five six"[..random.Next(3, 27)], 30) { Wraps = first }); return;
            }
            for (var i = random.Next(1, 4); i > 0; i--)
                Fill(new Node("Node", node).Sized(random.Next(20, 300), random.Next(20, 300)), random, depth + 1);
        }
    }

    [Fact]
    public void A_long_list_has_rows_only_for_what_is_seen()
    {
        var view = new Node("View").Sized(400, 500);
        var content = new Node("Content", view).At(0, 1).Sized(400, 0);
        var scroll = view.Add<ScrollView>(it => it.Content = content);
        var filled = new HashSet<int>();
        var list = view.Add<ListView>(it =>
        {
            it.View = scroll;
            it.Count = () => 1000;
            it.LookAhead = 0;
            it.Fill = (_, index) => filled.Add(index);
        });
        _app.Step();
        list.Reload();
        Assert.Equal([0, 1, 2, 3, 4], filled);
        filled.Clear();
        list.JumpTo(500);
        Assert.Equal([500, 501, 502, 503, 504], filled);
        Assert.True(content.Children.Count <= 6);
    }
}
