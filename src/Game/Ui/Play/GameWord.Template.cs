using System.Numerics;

namespace Tallowmere;

public sealed partial class GameWord
{
    public const string Template = "Words/GameWord";

    internal static void Build(Node node)
    {
        node.Sized(200, 56);
        node.Add<Row>();
        var text = new Node("Text", node).Add(new Label("", 40, FontWeight.Bold) { Wraps = false });
        var line = new Node("Line", text.Node) { AnchorMin = new Vector2(0, 0.5f), AnchorMax = new Vector2(1, 0.5f), SizeDelta = new Vector2(16, 7) };
        var shape = line.Add(new Shape(new ShapeStyle(Color.White)));
        node.Add<GameWord>(it =>
        {
            (it._Text, it._Line) = (text, shape);
            it._FinishedEffect = node.Add(new AnimationHelper(
                new Clip("Strike", 0.35f, (_, t) => Cross(Eases.OutCubic(t), 1 + 0.14f * MathF.Sin(t * MathF.PI))),
                new Clip("Struck", 0, (_, _) => Cross(1, 1)),
                new Clip("Whole", 0, (_, _) => Cross(0, 1))));
        });

        // The line runs from the first letter to the last.
        void Cross(float share, float scale)
        {
            line.AnchorMax = line.AnchorMax with { X = share };
            line.Opacity = share > 0 ? 1 : 0;
            text.Node.Scale = new Vector2(scale);
        }
    }
}
