using System.Numerics;

namespace Fernhollow.Engine.Tests.Drawing;

public sealed class RestTests : IDisposable
{
    private readonly App _app = new();

    public void Dispose() => _app.Dispose();

    [Fact]
    public void What_moves_for_ever_behind_a_window_stands_still_and_what_will_arrive_does()
    {
        var page = new Node("Page") { Sorting = new Sorting("UI", 3) };
        var (endless, arriving) = (new Node("Endless", page), new Node("Arriving", page));
        var front = new Node("Front") { Sorting = new Sorting("UI", 5) };
        var fireflies = new Node("Fireflies", page).Add(new Particles(new ParticleStyle { Rate = 60 }));
        foreach (var node in new[] { endless, front })
            node.MoveBy(new Vector2(100, 0), 10).Loop();
        arriving.MoveBy(new Vector2(100, 0), 0.5f);
        _app.Step(0.1);
        var (place, count) = (endless.Position, fireflies.Count);

        _app.Renderer.StillBehind = new Sorting("UI", 4);
        for (var i = 0; i < 10; i++)
            _app.Step(0.1);
        Assert.Equal((place, count), (endless.Position, fireflies.Count));
        Assert.Equal(100, arriving.Position.X);
        Assert.True(front.Position.X > place.X);

        _app.Renderer.StillBehind = null;
        _app.Step(0.1);
        Assert.True(endless.Position.X > place.X && fireflies.Count > count);
    }

    [Fact]
    public void Where_the_processor_draws_what_moves_for_ever_ends_its_turn_and_rests_until_somebody_comes()
    {
        _app.Device.IsDrawnByProcessor = true;
        var swing = new Node("Swing");
        swing.MoveBy(new Vector2(100, 0), 1).Ease(Eases.Linear).Loop(yoyo: true);
        _app.Step(0.05);
        Assert.False(MovesWithin(2.5f, after: 20));
        Assert.True(swing.Position.X is < 5 or > 95);
        _app.Input.Move(Pointer.Mouse, Vector2.One);
        Assert.True(MovesWithin(0.5f, after: 0));

        bool MovesWithin(float seconds, float after)
        {
            for (; after > 0; after -= 0.05f)
                _app.Step(0.05);
            var place = swing.Position;
            var hasMoved = false;
            for (; seconds > 0; seconds -= 0.05f)
            {
                _app.Step(0.05);
                hasMoved |= swing.Position != place;
            }
            return hasMoved;
        }
    }

    [Fact]
    public void Behind_a_picture_that_fills_the_window_nothing_is_drawn()
    {
        var behind = new Node("Behind").Sized(2000, 4000).Add(new Witness());
        var curtain = new Node("Curtain") { Sorting = new Sorting("UI", 1) }.Sized(2000, 4000);
        curtain.Add(new Witness { IsFirm = true });
        Assert.Equal(0, DrawnBehind());
        curtain.Opacity = 0.9f;
        Assert.Equal(1, DrawnBehind());
        (curtain.Opacity, curtain.Width) = (1, 500);
        Assert.Equal(1, DrawnBehind());

        int DrawnBehind()
        {
            behind.Drawn = 0;
            Photo.At(_app, 0, 0);
            return behind.Drawn;
        }
    }

    private sealed class Witness : Visual
    {
        public int Drawn { get; set; }

        public bool IsFirm { get; init; }

        protected override bool IsOpaque(float opacity) => IsFirm && opacity >= 1;

        protected override void Draw(SkiaSharp.SKCanvas canvas, Vector2 size) => Drawn++;
    }
}
