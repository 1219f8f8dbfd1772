using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine.Tests.Drawing;

public sealed class RendererTests : IDisposable
{
    private readonly App _app = new();

    public RendererTests() => _app.Renderer.Background = "#000000";

    public void Dispose() => _app.Dispose();

    [Fact]
    public void Layers_go_before_numbers_and_numbers_before_the_tree()
    {
        Box("Red", "#FF0000").Sorting = new Sorting("UI", 1);
        Box("Green", "#00FF00").Sorting = new Sorting("UI", 0);
        Box("Blue", "#0000FF").Sorting = new Sorting("2D Background", 99);
        var white = Box("White", "#FFFFFF");

        Assert.Equal("FF0000", Middle());
        _app.Scenes.Current.Root.Find("Red")!.Active = false;
        Assert.Equal("00FF00", Middle());
        _app.Scenes.Current.Root.Find("Green")!.Sorting = null;
        Assert.Equal("FFFFFF", Middle());
        white.Active = false;
        Assert.Equal("00FF00", Middle());
        _app.Scenes.Current.Root.Find("Green")!.Active = false;
        Assert.Equal("0000FF", Middle());
    }

    [Fact]
    public void A_subtree_fades_as_one_picture_and_what_is_lifted_out_of_it_fades_too()
    {
        var group = new Node("Group") { Opacity = 0.5f };
        Box("Below", "#FF0000", group);
        Box("Above", "#FFFFFF", group);
        Assert.Equal("808080", Middle());

        group.Find("Above")!.Sorting = new Sorting("UI", 0);
        Assert.Equal("BF8080", Middle());
    }

    [Fact]
    public void Clips_cut_children_and_what_is_lifted_out_of_them()
    {
        var frame = new Node("Frame") { ClipRadius = 50 }.Sized(100, 100);
        var child = Box("Child", "#FFFFFF", frame);
        Assert.Equal("FFFFFF", At(0, 0));
        Assert.Equal("000000", At(46, 46));
        Assert.Equal("000000", At(80, 0));

        child.Sorting = new Sorting("UI", 0);
        Assert.Equal("FFFFFF", At(0, 0));
        Assert.Equal("000000", At(46, 46));

        (frame.ClipRadius, frame.ClipSlack) = (0, new Vector2(40, 0));
        Assert.Equal(("FFFFFF", "000000"), (At(80, 0), At(0, 80)));
    }

    [Fact]
    public void A_list_fades_at_the_sides_beyond_which_it_goes_on()
    {
        var view = new Node("View") { ClipRadius = 0 }.Sized(100, 100);
        var content = Box("Content", "#FFFFFF", view).At(0, 1);
        var scroll = view.Add<ScrollView>(it => (it.Content, it.SoftEdge) = (content, 20));
        _app.Step();
        Assert.Equal(("FFFFFF", "FFFFFF"), (At(0, 45), At(45, 0)));
        Assert.InRange(Convert.ToInt32(At(0, -40)[..2], 16), 0x60, 0xA0);
        // Nor does a bright line stay where the side ends within a pixel.
        view.Height = 100.8f;
        _app.Step();
        Assert.InRange(Convert.ToInt32(At(0, -50)[..2], 16), 0, 0x20);
        view.Height = 100;

        scroll.Offset = scroll.Range;
        _app.Step();
        Assert.Equal("FFFFFF", At(0, -45));
        Assert.InRange(Convert.ToInt32(At(0, 40)[..2], 16), 0x60, 0xA0);
    }

    [Theory]
    [InlineData(false, "FFFFFF", "000000")]
    [InlineData(true, "000000", "FFFFFF")]
    public void A_mask_shows_or_cuts_out_what_its_own_drawing_covers(bool cutsOut, string inside, string outside)
    {
        var mask = Box("Mask", "#FF0000");
        mask.Sized(100, 100).Add<Mask>(m => m.CutsOut = cutsOut);
        Box("Child", "#FFFFFF", mask);
        Assert.Equal(inside, At(0, 0));
        Assert.Equal(outside, At(80, 0));
    }

    [Fact]
    public void A_drawing_that_fails_is_logged_once_and_the_others_are_drawn()
    {
        var errors = new List<LogEntry>();
        _app.Log.Written += errors.Add;
        new Node("Broken").Add<Broken>();
        Box("White", "#FFFFFF");
        Assert.Equal("FFFFFF", Middle());
        Assert.Equal("FFFFFF", Middle());
        Assert.Single(errors);
    }

    [Fact]
    public void A_subtree_can_be_drawn_into_a_picture_wherever_it_stands()
    {
        var node = new Node("Photo") { Rotation = 30, Scale = new Vector2(0.5f), Position = new Vector2(5000, 0) }.Sized(200, 100);
        Box("Left", "#FF0000", node).At(0, 0.5f).Sized(100, 100);
        using var image = _app.Renderer.Snapshot(node, 20, 10);
        using var bitmap = SKBitmap.FromImage(image);
        Assert.Equal(SKColors.Red, bitmap.GetPixel(5, 5));
        Assert.Equal(0, bitmap.GetPixel(15, 5).Alpha);
    }

    [Fact]
    public void A_still_subtree_shows_its_changes_and_what_is_lifted_out_of_it()
    {
        var scenery = new Node("Scenery") { IsStill = true }.Sized(300, 300);
        var hill = Box("Hill", "#FF0000", scenery);
        var sign = Box("Sign", "#0000FF", scenery);
        sign.Sorting = new Sorting("UI", 0);
        sign.Position = new Vector2(0, 100);
        sign.Sized(20, 20);
        for (var frame = 0; frame < 6; frame++)
            Assert.Equal(("FF0000", "0000FF"), (Middle(), At(0, 100)));

        hill.Get<Fill>()!.Color = "#00FF00";
        for (var frame = 0; frame < 6; frame++)
            Assert.Equal("00FF00", Middle());

        scenery.Position = new Vector2(400, 0);
        Assert.Equal(("000000", "00FF00"), (Middle(), At(300, 0)));
        hill.Destroy();
        _app.Step();
        Assert.Equal("000000", At(300, 0));
    }

    [Fact]
    public void A_still_subtree_shows_what_changed_in_it_while_it_slept()
    {
        var screen = new Node("Screen");
        var scenery = new Node("Scenery", screen) { IsStill = true }.Sized(300, 300);
        var hill = Box("Hill", "#FF0000", scenery);
        ChangeAsleep("00FF00", () => hill.Get<Fill>()!.Color = "#00FF00");
        ChangeAsleep("000000", () => hill.Position = new Vector2(400, 0));
        ChangeAsleep("00FF00", () => hill.Position = Vector2.Zero);
        ChangeAsleep("000000", () => hill.Get<Fill>()!.Enabled = false);

        void ChangeAsleep(string expected, Action change)
        {
            for (var frame = 0; frame < 6; frame++)
                Middle();
            screen.Active = false;
            change();
            screen.Active = true;
            Assert.Equal(expected, Middle());
        }
    }

    private static Node Box(string name, Color color, Node? parent = null)
    {
        var node = new Node(name, parent).Sized(300, 300);
        node.Add<Fill>(fill => fill.Color = color);
        return node;
    }

    private string Middle() => At(0, 0);

    private string At(float x, float y) => Photo.At(_app, x, y);

    private sealed class Fill : Visual
    {
        protected override void Draw(SKCanvas canvas, Vector2 size)
        {
            using var paint = new SKPaint { ColorF = Color.ToSkia() };
            canvas.DrawRect(0, 0, size.X, size.Y, paint);
        }
    }

    private sealed class Broken : Visual
    {
        protected override void Draw(SKCanvas canvas, Vector2 size) => throw new InvalidOperationException("Out of paint.");
    }
}
