using System.Numerics;

namespace Tallowmere;

/// <summary>The mascot, which breathes, and wakes up by and by.</summary>
internal sealed class SleepyMascot : Component
{
    private const float BreathSeconds = 1.6f;

    private static readonly (float From, string Eyes, string Mouth)[] Faces =
    [
        (0, "eyes-closed", "mouth-sleepy"),
        (0.5f, "eyes", "mouth-talking"),
        (0.75f, "eyes", "mouth-smile"),
        (0.95f, "eyes-glad", "mouth-happy"),
    ];

    // A face stays bright, also by night.
    private static readonly ThemeColors Skin = new(Color.White, Color.White, "#D3D3F0");

    private Picture _eyes = null!;
    private Picture _mouth = null!;
    private Node _breath = null!;
    private Node _body = null!;
    private int _face;

    public static SleepyMascot Build(Node node)
    {
        var breath = new Node("Breath", node) { Pivot = new Vector2(0.5f, 0) }.Stretch();
        var body = new Node("Body", breath) { Pivot = new Vector2(0.5f, 0) }.Stretch();
        body.Add(new Picture("art/brain-body")).Node.Themed(Skin);
        var mascot = new SleepyMascot { _breath = breath, _body = body, _eyes = Part(body, "Eyes"), _mouth = Part(body, "Mouth") };
        mascot.Show();
        return node.Add(mascot);
    }

    /// <summary>The mascot on the grass of the clearing, between two ferns.</summary>
    public static SleepyMascot BuildInClearing(Node parent)
    {
        Place("Shade", 0, 0, 520, 110).Add(new Glow { Color = Palette.Night.WithAlpha(0.5f) }).Node.Pivot = new Vector2(0.5f);
        var mascot = Build(Place("Mascot", 0, -10, 430, 430));
        Plant("fern-1", -250, -70, 330, 218);
        Plant("fern-2", 235, -39, 380, 178);
        return mascot;

        void Plant(string name, float x, float y, float width, float height)
        {
            var plant = Place(name, x, y, width, height);
            plant.Add(new Picture($"art/nature/{name}"));
            plant.IsStill = true;
            plant.Lit(Woodland.Light);
        }

        Node Place(string name, float x, float y, float width, float height) =>
            new Node(name, parent).At(0.5f, 0.24f, x, y, new Vector2(0.5f, 0)).Sized(width, height);
    }

    /// <summary>0 is fast asleep, 1 is wide awake.</summary>
    public void WakeUp(float share)
    {
        var face = Array.FindLastIndex(Faces, face => share >= face.From);
        if (face == _face)
            return;
        _face = face;
        Show();
        _body.Scale = new Vector2(1.08f, 0.9f);
        _body.ScaleTo(1, 0.3f).Ease(Eases.OutBack);
    }

    /// <summary>By the clock, so that the one on the splash and the one behind it breathe as one.</summary>
    protected override void OnUpdate()
    {
        if (Node.IsResting)
            return;
        var depth = 0.5f - 0.5f * MathF.Cos((float)(App.Clock.Time * Math.Tau / BreathSeconds));
        _breath.Scale = new Vector2(1 + 0.012f * depth, 1 - 0.03f * depth);
    }

    private void Show()
    {
        _eyes.Name = $"art/brain-{Faces[_face].Eyes}";
        _mouth.Name = $"art/brain-{Faces[_face].Mouth}";
    }

    private static Picture Part(Node body, string name) => new Node(name, body).Stretch().Add(new Picture()).Node.Themed(Skin).Get<Picture>()!;
}
