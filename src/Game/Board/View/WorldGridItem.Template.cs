using System.Numerics;

namespace Tallowmere;

public sealed partial class WorldGridItem
{
    private const float LetterSize = 66;

    internal static void Build(Node node)
    {
        node.At(0, 1, 0, 0, new Vector2(0.5f)).Sized(100, 100);
        var light = new Node("Light", node, active: false).Sized(150, 150).Add<Glow>();
        var letter = new Node("Letter", node).Sized(100, 100);
        var overlay = new Node("Overlay", letter, active: false).Sized(88, 88).Add(new Shape(new ShapeStyle(Color.White)));
        var text = new Node("Text", letter).Sized(100, 100).Add(new Label("", LetterSize, FontWeight.ExtraBold) { Wraps = false, ReadsTags = false });
        node.Add<WorldGridItem>(it =>
        {
            (it._Text, it._Light, it._Overlay) = (text, light, overlay);
            it._AnimationHelper = letter.Add(new AnimationHelper(LetterClips.All));
        });
    }
}
