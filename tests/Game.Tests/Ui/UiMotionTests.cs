/*
 * Lets clips and gestures run over simulated time and checks where they stand on the way and at
 * the end. Each test sets a node moving, waits for part or all of the motion, and compares the
 * values it left behind.
 */
using System.Numerics;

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
        // Six rounds take at most 6 * (0.1 + 0.2) = 1.8 seconds, well within the wait. The list is
        // not emptied after the first second, so a clip played too early would count as well.
        Assert.Equal(6, played.Count);
        // Each half of the six holds all three clips, so none repeats within a round.
        Assert.Equal([0, 1, 2], new SortedSet<int>(played[..3]));
        Assert.Equal([0, 1, 2], new SortedSet<int>(played[3..]));
    }

    [Fact]
    public void A_clip_takes_the_values_of_a_material_along()
    {
        var cell = new Node("Cell").Sized(100, 100).Add(new Surface(new Material(BlendEffect.Instance)));
        var player = cell.Node.Add<AnimationExtension>().AddProfile(
            new Clip("Shine", 0.5f),
            new AnimationNumberParam(cell, BlendEffect.OverlayBrightness, 0.5f, 1, 0),
            new AnimationColorParam(cell, BlendEffect.Overlay, 0.5f, Color.White, Color.Black),
            new AnimationNumberParam(cell, "_Nothing", 0.5f, 0, 1));
        player.PlayClip(0);
        Assert.Equal((0.5f, Color.White), (player.GetCurrentClipLength(), cell.Material!.Color(BlendEffect.Overlay)));
        Wait(0.25);
        // Halfway through 0.5 seconds the number has gone from 1 to 0.5.
        Assert.Equal(0.5f, cell.Material.Number(BlendEffect.OverlayBrightness), 0.05f);
        Wait(0.5);
        // A name that the material does not know is passed over and must not be added to it.
        Assert.Equal((0, Color.Black, false),
            (cell.Material.Number(BlendEffect.OverlayBrightness), cell.Material.Color(BlendEffect.Overlay), cell.Material.Has("_Nothing")));
        player.PlayClip(3);
        Assert.Equal(0, player.GetCurrentClipLength());
        Assert.Contains(Logged, entry => entry.Text == "AnimationClip index 3 in Cell not found");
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
        // The node moves in the midst of the gestures, and the move has to outlast them: 30 + 100
        // = 130.
        node.Position += new Vector2(100, 0);
        Wait(1);
        Assert.Equal(130, node.Position.X, 0.01f);
        Assert.Equal((1, 0), (node.Scale.X, MathF.Round(node.Rotation, 3)));
    }
}
