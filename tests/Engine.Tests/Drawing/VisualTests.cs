using System.IO;
using System.Numerics;
using System.Threading.Tasks;
using SkiaSharp;

namespace Fernhollow.Engine.Tests.Drawing;

public sealed class VisualTests : IDisposable
{
    private readonly App _app = new();
    private readonly List<string> _log = [];

    public VisualTests()
    {
        _app.Renderer.Background = "#000000";
        _app.Log.Written += entry => _log.Add(entry.Text);
    }

    public void Dispose() => _app.Dispose();

    [Fact]
    public void Several_threads_can_draw_a_picture_in_many_sizes()
    {
        var coin = _app.Pictures.Get("art/coin");
        Parallel.For(1, 300, width => Assert.InRange(coin.ImageFor(width).Width, width, 300));
    }

    [Fact]
    public void A_missing_or_broken_picture_is_logged_once_and_something_is_seen()
    {
        using var folder = new TemporaryFolder();
        folder.Write("broken.svg", "<svg><g></svg>");
        folder.Write("broken.png", "123");
        using var app = new App(new AppOptions { ContentFolder = folder.FullPath });
        app.Renderer.Background = "#000000";
        var log = new List<string>();
        app.Log.Written += entry => log.Add(entry.Text);
        foreach (var name in new[] { "missing", "broken.svg", "broken.png" })
        {
            var node = new Node(name).Sized(200, 200);
            node.Add(new Picture(name));
            Assert.NotEqual("000000", Photo.At(app, 0, 0));
            Assert.NotEqual("000000", Photo.At(app, 0, 0));
            Assert.Contains(name, Assert.Single(log), StringComparison.Ordinal);
            node.DestroyNow();
            log.Clear();
        }
    }

    [Fact]
    public void A_kept_drawing_looks_the_same_and_gives_way_to_a_new_one()
    {
        using var folder = new TemporaryFolder();
        foreach (var color in new[] { "00FF00", "00FF00", "FF0000" })
        {
            folder.Write("leaf.svg", $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='5 5 10 20'><rect x='5' y='5' width='10' height='20' fill='#{color}'/></svg>");
            using var app = new App(new AppOptions { ContentFolder = folder.FullPath });
            app.Pictures.KeepIn(folder.PathOf("kept"));
            new Node("Leaf").Sized(100, 100).Add(new Picture("leaf"));
            Assert.Equal((color, 0.5f), (Photo.At(app, 0, 40), app.Pictures.Get("leaf").Aspect));
            Assert.Single(Directory.GetFiles(folder.PathOf("kept")));
        }
    }

    [Fact]
    public void A_picture_read_in_the_background_appears_by_itself()
    {
        var picture = new Node("Photo").Sized(400, 400).Add(new Picture("art/brain") { InBackground = true });
        Assert.Equal("000000", Photo.At(_app, 0, 0));
        Assert.True(new HeadlessHost(_app, 1080, 1920).AdvanceUntil(() => Photo.At(_app, 0, 0) != "000000", 10));
        Assert.Empty(_log);
        Assert.True(picture.IsAwake);
    }

    [Theory]
    [InlineData(FillFrom.Left, "FFFFFF", "000000")]
    [InlineData(FillFrom.Right, "000000", "FFFFFF")]
    [InlineData(FillFrom.Clock, "000000", "FFFFFF")]
    public void A_picture_can_be_shown_in_part(FillFrom from, string left, string right)
    {
        using var surface = SKSurface.Create(new SKImageInfo(8, 8));
        surface.Canvas.Clear(SKColors.White);
        using var image = surface.Snapshot();
        _app.Pictures.Add("white", image);
        new Node("Bar").Sized(200, 200).Add(new Picture("white") { FillFrom = from, Amount = 0.4f });
        Assert.Equal((left, right), (Photo.At(_app, -60, 60), Photo.At(_app, 60, 60)));
    }

    [Fact]
    public void A_line_can_be_drawn_up_to_a_share_of_its_length()
    {
        var line = new Node("Path").Add<Line>();
        line.SetPoints(new(-100, 0), new(100, 0), new(100, 200));
        line.To = 0.6f;
        Assert.Equal(400, line.Length, 1f);
        Assert.Equal(("FFFFFF", "FFFFFF", "000000"), (Photo.At(_app, 0, 0), Photo.At(_app, 100, 30), Photo.At(_app, 100, 60)));
        Assert.Equal(new Vector2(100, 100), line.At(0.75f).Place);

        line.MovePoint(0, new(-100, 200));
        Assert.Equal("000000", Photo.At(_app, -50, 0));
    }

    [Fact]
    public void A_transparent_line_that_changes_its_colour_is_nowhere_darker_than_it_says()
    {
        var line = new Node("Trace").Add<Line>(it => (it.Width, it.Color, it.EndColor) = (60, "#FFFFFF80", "#FFFFFF7F"));
        line.SetPoints(new(-200, 0), new(200, 0));
        using var photo = new Photo(_app);
        for (var x = -200; x <= 200; x += 10)
            Assert.Contains(photo.At(x, 0)[..2], (string[])["7F", "80"]);
    }

    [Fact]
    public void A_shape_that_was_drawn_before_shows_its_new_look_and_size()
    {
        var shape = new Node("Panel").Sized(200, 200).Add(new Shape(new ShapeStyle("#FF0000") { Edge = "#00FF00" }, 20));
        for (var frame = 0; frame < 3; frame++)
            Assert.Equal(("FF0000", "00FF00", "000000"), Look());

        shape.Sink = 1;
        Assert.Equal("FF0000", Photo.At(_app, 0, -106));
        shape.Sink = 0;
        shape.Style = new ShapeStyle("#0000FF") { Edge = "#00FFFF" };
        shape.Node.Sized(400, 200);
        for (var frame = 0; frame < 3; frame++)
            Assert.Equal(("0000FF", "00FFFF", "0000FF"), Look());

        (shape.Style, shape.Color) = (new ShapeStyle("#FFFFFF") { Edge = "#FFFF00" }, "#800000");
        for (var frame = 0; frame < 3; frame++)
            Assert.Equal(("800000", "800000", "800000"), Look());

        (string, string, string) Look() => (Photo.At(_app, 0, 50), Photo.At(_app, 0, -106), Photo.At(_app, 150, 50));
    }

    [Fact]
    public void Particles_tell_once_that_all_are_gone_and_can_play_again()
    {
        var gone = 0;
        var particles = new Node("Burst").Add(new Particles(new ParticleStyle { Burst = 30, Rate = 100, Duration = 0.2f, Life = 0.3f }));
        particles.Finished += () => gone++;
        _app.Step();
        Assert.True(particles.Count >= 30);
        Run(0.4f);
        Assert.Equal((true, false, 0), (particles.IsPlaying, particles.IsEmitting, gone));
        Run(0.5f);
        Assert.Equal((false, 0, 1), (particles.IsPlaying, particles.Count, gone));

        particles.Play();
        particles.Stop();
        Run(1);
        Assert.Equal(2, gone);
    }

    [Fact]
    public void A_shader_reads_the_materials_values_by_name()
    {
        var effect = new ShaderEffect("uniform float _Share; uniform float2 size; layout(color) uniform half4 _Tone;"
            + "half4 main(float2 p) { return p.x < size.x * _Share ? half4(_Tone.rgb, 1) : half4(0, 0, 0, 1); }");
        var material = new Material(effect).Set("_Share", 0.25f).Set("_Tone", "#FF0000");
        new Node("Board").Sized(400, 100).Add(new Surface(material));
        Assert.Equal(("FF0000", "000000"), (Photo.At(_app, -150, 0), Photo.At(_app, 0, 0)));
        material.Set("_Share", 0.75f);
        Assert.Equal("FF0000", Photo.At(_app, 0, 0));
        Assert.True(material.Has("_Share"));
        Assert.False(material.Has("_Blend"));
    }

    [Fact]
    public void A_hidden_window_gets_its_pictures_before_it_is_seen_and_may_leave_meanwhile()
    {
        var host = new HeadlessHost(_app);
        var window = new Node("Window") { Opacity = 0 }.Sized(400, 400);
        new Node("Title", window).Sized(300, 80).Add(new Label("Ready", 40));
        new Node("Seen", window).Sized(200, 200).Add(new Picture("art/coin"));
        new Node("Below", window).At(0.5f, 0.5f, 0, -5000).Sized(200, 200).Add(new Picture("art/star"));

        var prepared = _app.Routines.Start(_app.Renderer.Prepare(window));
        Assert.True(host.AdvanceUntil(() => !prepared.IsRunning));
        Assert.True(_app.Pictures.IsReady("art/coin"));
        Assert.False(_app.Pictures.IsReady("art/star"));

        var interrupted = _app.Routines.Start(_app.Renderer.Prepare(window));
        host.Advance(0.017);
        window.Destroy();
        Assert.True(host.AdvanceUntil(() => !interrupted.IsRunning));
        Assert.Empty(_log);
    }

    private void Run(float seconds)
    {
        for (var time = 0f; time < seconds; time += 1 / 60f)
            _app.Step();
    }
}
