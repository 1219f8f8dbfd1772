using System.Numerics;

namespace Tallowmere;

public sealed partial class BlocksWorldGridItem
{
    /// <summary>Blocks stand this far apart in the wall's own space, which is scaled as a whole to the room that there is.</summary>
    public const float CellSize = 100;

    private const float Radius = 22;
    private const float LetterSize = 60;

    /// <summary>Toys of pale wood by day, of glass and of slate in the other themes.</summary>
    internal static readonly ThemeStyles Faces = new(
        Block("#FFF8E6", "#F6E2B8", "#C99F5F"), Block("#FFFFFF", "#E8F1F8", "#A4BFD2"), Block("#2F647B", "#1D4859", "#0A222D") with { Shine = 0.1f });

    /// <summary>The same without a shine, for round things and behind small letters.</summary>
    internal static readonly ThemeStyles MatFaces = new(Faces.Nature with { Shine = 0 }, Faces.Light with { Shine = 0 }, Faces.Dark with { Shine = 0 });

    /// <summary>Somebody has paid to see this block.</summary>
    private static readonly ShapeStyle HintedFace = Block("#FFEFB0", "#FFCB4F", "#B5790F");

    /// <summary>A block of another colour.</summary>
    public static ShapeStyle Lit(Color color) => Block(Color.Lerp(color, Color.White, 0.18f), color, Color.Lerp(color, Color.Black, 0.35f));

    internal static void Build(Node node)
    {
        node.At(0, 0, 0, 0, new Vector2(0.5f)).Sized(CellSize, CellSize);
        var light = new Node("Light", node, active: false).Sized(170, 170).Add<Glow>();
        light.Color = Palette.Button(ButtonColor.Gold).Top;
        var block = new Node("Block", node).Sized(CellSize, CellSize);
        var face = new Node("Face", block).At(0.5f, 0.5f, 0, 4).Sized(92, 86).Add(new Shape(Faces.Nature, Radius));
        var text = new Node("Text", block).At(0.5f, 0.5f, 0, 4).Sized(CellSize, CellSize)
            .Add(new Label("", LetterSize, FontWeight.ExtraBold) { Wraps = false, ReadsTags = false });
        node.Add<BlocksWorldGridItem>(it =>
        {
            (it._Text, it._Light, it._Face) = (text, light, face);
            it._AnimationHelper = block.Add(new AnimationHelper(LetterClips.All));
        });
    }

    private static ShapeStyle Block(Color top, Color bottom, Color edge) => new(top, bottom)
    {
        Edge = edge,
        Depth = 9,
        Shine = 0.3f,
        Shadow = new Shadow(Palette.Night.WithAlpha(0.22f), 5, 10),
    };
}
