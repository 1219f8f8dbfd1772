/*
 * Puts a brain figure on a node and changes its eyes and mouth as a share from 0 to 1 grows. Build
 * dresses it in the first face; WakeUp then picks the face for each share and restarts the figure
 * only when that changes. BuildInClearing adds a shade and two ferns around it.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>The mascot, which wakes up by and by.</summary>
internal sealed class SleepyMascot : Component
{
    private static readonly (float From, string Eyes, string Mouth)[] Faces =
    [
        (0, "eyes-closed", "mouth-sleepy"),
        (0.5f, "eyes", "mouth-talking"),
        (0.75f, "eyes", "mouth-smile"),
        (0.95f, "eyes-glad", "mouth-happy"),
    ];

    private BrainFigure _figure = null!;
    private int _face;

    public static SleepyMascot Build(Node node)
    {
        // WakeUp skips the face already set, and _face starts at 0, so the first one must be put
        // on here.
        var mascot = new SleepyMascot { _figure = BrainFigure.Build(node, BrainFigure.InTheOpen) };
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
        // The last threshold reached wins, so Faces must stay in rising order: 0.8 gives index 2.
        // A share below 0 would give -1, on which Show fails; UpdateLoadingBar clamps it first.
        var face = Array.FindLastIndex(Faces, face => share >= face.From);
        if (face == _face)
            return;
        _face = face;
        Show();
        _figure.Start();
    }

    private void Show() => _figure.Wear(Faces[_face].Eyes, Faces[_face].Mouth);
}
