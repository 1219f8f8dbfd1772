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
}
