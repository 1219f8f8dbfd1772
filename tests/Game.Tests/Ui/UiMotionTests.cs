using System.Numerics;

namespace Fernhollow.Game.Tests.Ui;

public sealed class UiMotionTests : GameTest
{
    [Fact]
    public void Gestures_end_where_they_began_however_often_they_are_asked_for()
    {
        var node = new Node("Button").At(0.5f, 0.5f, 30, 40);
        for (var i = 0; i < 5; i++)
        {
            node.Shake();
            node.Pulse();
            node.Twist();
            Wait(0.1);
        }
        node.Position += new Vector2(100, 0);
        Wait(1);
        Assert.Equal(130, node.Position.X, 0.01f);
        Assert.Equal((1, 0), (node.Scale.X, MathF.Round(node.Rotation, 3)));
    }

    private void Wait(double seconds)
    {
        for (var time = 0d; time < seconds; time += 1 / 60d)
            App.Step();
    }
}
