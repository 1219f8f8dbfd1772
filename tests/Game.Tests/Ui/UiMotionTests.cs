using System.Numerics;
using Fernhollow.Engine;
using Tallowmere;

namespace Fernhollow.Game.Tests.Ui;

public sealed class UiMotionTests : GameTest
{
    [Fact]
    public void Things_that_live_by_themselves_play_each_clip_once_before_one_comes_again()
    {
        var played = new List<int>();
        var node = new Node("Bird");
        var helper = node.Add(new AnimationHelper(new Clip("Sing", 0.1f), new Clip("Hop", 0.1f), new Clip("Peck", 0.1f)));
        helper.OnClipPlayed += played.Add;
        var player = node.Add<AnimationRandomPlayer>(it => (it._PlayInterval, it._MaxIterations) = ((0.1f, 0.2f), 6));
        Wait(1);
        player.LoopRandomPlay();
        Wait(5);
        Assert.Equal(6, played.Count);
        Assert.Equal([0, 1, 2], new SortedSet<int>(played[..3]));
        Assert.Equal([0, 1, 2], new SortedSet<int>(played[3..]));
    }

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
