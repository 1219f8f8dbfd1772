using System.Numerics;

namespace Tallowmere;

// A step as a stone on a path. What it brings stands on a tag beside it.
public sealed partial class DailyChallengeElement
{
    private const float TagHeight = 76;

    private Node? _tag;

    internal static DailyChallengeElement BuildStone(Node parent, string name)
    {
        var (node, face) = Kit.Body(parent, name, ButtonColor.White, Shape.Round);
        node.CatchesPointer = false;
        return node.Add<DailyChallengeElement>(step =>
        {
            step._Button = node.Get<Button>()!;
            step._LevelText = Kit.Words(face, "Number", "", 56, ButtonColor.White);
            step._LevelText.Node.Stretch();
            step._tag = new Node("Rewards", node) { CatchesPointer = false }.Sized(TagHeight, TagHeight);
            step._tag.Add(new Shape(new ShapeStyle(Palette.Cream.WithAlpha(0.95f)) { Shadow = new Shadow(Palette.Night.WithAlpha(0.28f), 8, 22) }));
            step._tag.Add<Row>(row => (row.Spacing, row.Padding) = (22, new Padding(24, 0)));
            step._tag.Add<SizeFitter>(fitter => fitter.Width = true);
            step.AddRewards(step._tag, 50, 38);
            step._tick = Kit.Tile(node, "Tick", GenericIcons.Submit, ButtonColor.Green, 48).At(1, 1, -8, -8, new Vector2(0.5f));
            step._tick.Active = false;
        });
    }

    /// <summary>The tag hangs on the side where there is more room.</summary>
    internal void PutOnPath(Vector2 place, float size)
    {
        (Node.Position, Node.Size) = (place, new Vector2(size));
        var side = place.X > 0 ? 0 : 1;
        _tag!.At(side, 0.5f, side == 0 ? -36 : 36, 0, new Vector2(1 - side, 0.5f));
    }
}
