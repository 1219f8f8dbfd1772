using System.Numerics;
using Fernhollow.Engine;

namespace Tallowmere;

/// <summary>The mascot, which breathes, and wakes up by and by.</summary>
internal sealed class SleepyMascot : Component
{
    private static readonly (float From, string Eyes, string Mouth)[] Faces =
    [
        (0, "eyes-closed", "mouth-sleepy"),
        (0.35f, "eyes", "mouth-talking"),
        (0.6f, "eyes", "mouth-smile"),
        (0.95f, "eyes-glad", "mouth-happy"),
    ];

    private Picture _eyes = null!;
    private Picture _mouth = null!;
    private Node _body = null!;
    private int _face;

    public static SleepyMascot Build(Node node)
    {
        var breath = new Node("Breath", node) { Pivot = new Vector2(0.5f, 0) }.Stretch();
        breath.ScaleTo(new Vector2(1.012f, 0.97f), 0.7f).Ease(Eases.InOutSine).Loop(-1, yoyo: true);
        var body = new Node("Body", breath) { Pivot = new Vector2(0.5f, 0) }.Stretch();
        body.Add(new Picture("art/brain-body"));
        return node.Add(new SleepyMascot { _body = body, _eyes = Part(body, "Eyes"), _mouth = Part(body, "Mouth") }, mascot => mascot.Show());
    }

    /// <summary>The mascot on the grass of the clearing, between two ferns.</summary>
    public static SleepyMascot BuildInClearing(Node parent)
    {
        Place("Shade", 0, 0, 520, 110).Add(new Glow { Color = Palette.Night.WithAlpha(0.5f) }).Node.Pivot = new Vector2(0.5f);
        var mascot = Build(Place("Mascot", 0, -10, 430, 430));
        Place("Fern", -250, -50, 330, 205).Add(new Picture("art/nature/fern-1"));
        Place("Fern", 235, -50, 380, 236).Add(new Picture("art/nature/fern-2"));
        return mascot;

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

    private void Show()
    {
        _eyes.Name = $"art/brain-{Faces[_face].Eyes}";
        _mouth.Name = $"art/brain-{Faces[_face].Mouth}";
    }

    private static Picture Part(Node body, string name) => new Node(name, body).Stretch().Add(new Picture());
}
