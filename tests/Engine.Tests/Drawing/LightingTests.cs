using System.Threading;

namespace Fernhollow.Engine.Tests.Drawing;

public sealed class LightingTests : IDisposable
{
    private readonly App _app = new();

    public LightingTests() => _app.Renderer.Background = "#000000";

    public void Dispose() => _app.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Light_falls_on_all_that_is_below_a_node(bool isStill)
    {
        var scenery = new Node("Scenery") { IsStill = isStill }.Sized(400, 400);
        scenery.Add(new Shape(new ShapeStyle("#FFFFFF"), 0));
        new Node("Tree", scenery).Sized(100, 100).Add(new Shape(new ShapeStyle("#00FF00"), 0));
        Assert.Equal("00FF00", Seen(0));
        scenery.Lighting = new Lighting("#808080", Color.Clear);
        Assert.Equal(("008000", "808080", "000000"), (Seen(0), Seen(150), Seen(250)));
        scenery.Lighting = new Lighting(Color.White, "#0000FF80");
        Assert.Equal("007F80", Seen(0));
        scenery.Lighting = new Lighting(Color.White, Color.Clear) { Deep = "#0000FF", Pale = "#FFFFFF" };
        Assert.Equal(("9696FF", "FFFFFF", "000000"), (Seen(0), Seen(150), Seen(250)));
        scenery.Lighting = Lighting.Plain;
        Assert.Equal("00FF00", Seen(0));

        // Things that stand still are drawn from their picture after some frames.
        string Seen(float x)
        {
            for (var i = 0; i < 4; i++)
                Photo.At(_app, x, 0);
            return Photo.At(_app, x, 0);
        }
    }

    [Fact]
    public void What_was_seen_fades_over_what_has_changed()
    {
        var page = new Node("Page").Sized(400, 400).Add(new Shape(new ShapeStyle("#FFFFFF"), 0));
        Afterimage.Leave(_app, 1);
        page.Style = new ShapeStyle("#000000");
        Assert.Equal("FFFFFF", Photo.At(_app, 0, 0));
        _app.Step(0.3);
        _app.Step(0.2);
        Assert.Equal("808080", Photo.At(_app, 0, 0));

        // A second change begins with what is seen then.
        Afterimage.Leave(_app, 1);
        Assert.Equal("808080", Photo.At(_app, 0, 0));
        _app.Step(1);
        Assert.Equal("000000", Photo.At(_app, 0, 0));
        Assert.Null(_app.Scenes.FindFirst<Afterimage>());
    }

    [Fact]
    public void Each_change_begins_with_what_the_window_shows()
    {
        var page = new Node("Page").Sized(2000, 2000).Add(new Shape(new ShapeStyle("#FFFFFF"), 0));
        // Large enough for several cores to paint it together.
        var host = new HeadlessHost(_app, 600, 600);
        host.Window();
        foreach (var (before, after) in new[] { ("FFFFFF", "FF0000"), ("FF0000", "0000FF"), ("0000FF", "FFFFFF") })
        {
            Afterimage.Leave(_app, 0.1f);
            page.Style = new ShapeStyle($"#{after}");
            Assert.Equal(before, Photo.At(_app, 0, 0));
            host.Advance(0.3);
            host.Window();
        }
    }

    [Fact]
    public void What_was_seen_stays_while_all_are_busy_with_the_new_look()
    {
        var page = new Node("Page").Sized(400, 400).Add(new Shape(new ShapeStyle("#FFFFFF"), 0));
        var host = new HeadlessHost(_app, 200, 200);
        host.Window();
        // The window has not shown this yet.
        page.Style = new ShapeStyle("#FF0000");
        Afterimage.Leave(_app, 0.1f);
        using var isPainted = new ManualResetEventSlim();
        _ = _app.Background.Run(isPainted.Wait);
        _ = _app.Background.Run(isPainted.Wait);
        for (var i = 0; i < 10; i++)
            _app.Step();
        Assert.Equal("FFFFFF", Photo.At(_app, 0, 0));
        isPainted.Set();
        host.Advance(0.2);
        Assert.Equal("FF0000", Photo.At(_app, 0, 0));
    }

    [Fact]
    public void Every_picture_has_a_dark_shadow()
    {
        new Node("Shadow").Sized(400, 400).Add(new Picture("art/coin" + Pictures.ShadowEnding));
        _app.Renderer.Background = "#FFFFFF";
        Assert.Equal(("96A4A3", "FFFFFF"), (Photo.At(_app, 0, 0), Photo.At(_app, 199, 199)));
    }
}
