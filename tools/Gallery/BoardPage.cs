using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>The look of a board in play: letters, found words and a word being traced.</summary>
internal static class BoardPage
{
    private static readonly string[] Letters = ["SPARROWK", "TLHXMEWO", "AWRENAQL", "RDUOBGIC", "LPSWFPAH", "IYHLTIVN", "NLTGIEDI", "GCAJENOF", "VAPWINGR"];

    public static void Build(Node parent)
    {
        var board = Kit.Slab(parent, "Board", 64).At(0.5f, 1).Sized(1000, 1110);
        Mark(board, 0, 0, 7, vertical: true);
        Mark(board, 2, 1, 4, vertical: false);
        Mark(board, 0, 0, 7, vertical: false);
        for (var row = 0; row < Letters.Length; row++)
        {
            for (var column = 0; column < Letters[row].Length; column++)
            {
                var label = Kit.Text(board, $"{column},{row}", $"{Letters[row][column]}", 76, FontWeight.ExtraBold);
                label.Node.At(0, 1, Middle(column), -Middle(row) + 8, new Vector2(0.5f)).Sized(110, 110);
            }
        }
    }

    private static float Middle(int index) => 30 + 117.5f * (index + 0.5f);

    private static void Mark(Node board, int row, int column, int count, bool vertical)
    {
        var length = 92 + 117.5f * (count - 1);
        var size = vertical ? new Vector2(92, length) : new Vector2(length, 92);
        var node = new Node("Mark", board).At(0, 1, Middle(column) - 46, -Middle(row) + 54, new Vector2(0, 1)).Sized(size.X, size.Y);
        node.Add(new Shape(new ShapeStyle(Color.White)));
        var color = MiscellaneousProvider.Instance.GetRandomColorProfile();
        node.Themed(new ThemeColors(color.Under(Theme.Nature), color.Under(Theme.Light), color.Under(Theme.Dark))).Opacity = 0.8f;
    }
}
