using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>A grid to choose from, the gestures of buttons, and things that move by themselves now and then.</summary>
internal static class MovesPage
{
    private static readonly string[] Faces = ["Fox", "Bird", "Hedgehog", "Squirrel", "Rabbit", "Beaver", "Panda", "Koala", "Lion", "Parrot", "Swan", "Turtle"];

    public static void Build(Node parent)
    {
        var panel = Kit.Slab(parent, "Panel").At(0.5f, 1).Sized(1000, 620);
        var grid = Kit.PictureGrid(panel, "Grid", 4, 190);
        grid.Node.Stretch(50, 40, 50, 40);
        var data = new List<GridData>();
        for (var i = 0; i < 60; i++)
            data.Add(new GridData("", $"art/icons/painted/{Faces[i % Faces.Length]}", null, null, i == 6));
        parent.App.Timers.After(0, () =>
        {
            grid.Initialize(data);
            grid.JumpToSelectedData();
        }, grid);

        var gestures = new Node("Gestures", parent).At(0.5f, 1, 0, -670).Sized(1000, 130);
        gestures.Add<Row>(row => row.Spacing = 20);
        Gesture("Shake", ButtonColor.Coral, button => button.PlayShakeAnimation());
        Gesture("Pulse", ButtonColor.Gold, button => button.Node.Pulse());
        Gesture("Twist", ButtonColor.Violet, button => button.Node.Twist());
        Gesture("Return", ButtonColor.Green, button =>
        {
            button.PlayOutroAnimation();
            button.After(0.6f, button.PlayIntroAnimation);
        });

        var butterfly = new Node("Butterfly", parent).At(0.3f, 1, 0, -1000, new Vector2(0.5f)).Sized(200, 200);
        butterfly.Add(new Picture("art/nature/butterfly"));
        butterfly.Add(new AnimationHelper(new Clip("Flap", 0.6f) { Events = [(0, node => node.Pulse(1.2f, 0.6f))] },
            new Clip("Rock", 0.5f) { Events = [(0, node => node.Twist())] }));
        butterfly.Add<AnimationRandomPlayer>();
        var sparks = new Node("Sparks", parent).At(0.7f, 1, 0, -1000, new Vector2(0.5f)).Sized(60, 60);
        sparks.Add(new Particles(new ParticleStyle { Shape = ParticleShape.Glow, Burst = 24, Life = (0.6f, 1.4f), Speed = (80, 260) }, playsAtOnce: false));
        sparks.Add<ParticlePlayer>().PlayParticle();

        void Gesture(string name, ButtonColor color, Action<TextButton> act)
        {
            var button = Kit.TextButton(gestures, name, name, color, 44);
            button.Node.Sized(230, 110);
            button.AddOnClickListener(() => act(button));
        }
    }
}
