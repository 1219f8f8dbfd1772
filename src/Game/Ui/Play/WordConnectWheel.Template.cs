using System.Numerics;

namespace Tallowmere;

// The round table that the letters lie on, as large as its screen has room for.
public sealed partial class WordConnectWheel
{
    private const float Rim = 0.05f;
    private const float LargestTile = 0.25f;
    private const float TileGap = 0.82f;
    private const float LineWidth = 0.035f;

    /// <summary>The colour of a word that is being drawn.</summary>
    public static readonly Color LineColor = "#3FAE63";

    private Node _SpawnContainer = null!;
    private Line _DragLine = null!;

    public static WordConnectWheel Build(Node parent)
    {
        var node = Kit.Slab(parent, "Wheel", Shape.Round);
        node.Add<HitArea>();
        var line = new Node("Line", node) { CatchesPointer = false }.At(0.5f, 0.5f, pivot: new Vector2(0.5f)).Add(new Line { Color = LineColor });
        var letters = new Node("Letters", node).Stretch();
        return node.Add<WordConnectWheel>(it => (it._SpawnContainer, it._DragLine) = (letters, line));
    }

    /// <summary>Takes its place, also while a finger is on it.</summary>
    public void Place(float x, float y, float size)
    {
        Node.At(0.5f, 0, x, y, new Vector2(0.5f)).Sized(size, size);
        LayOut();
    }

    /// <summary>An odd letter stands at the top; the others follow clockwise.</summary>
    private void LayOut()
    {
        if (_Tiles.Count == 0)
            return;
        var (size, step) = (Node.Width, MathF.Tau / _Tiles.Count);
        var tile = size * Math.Min(LargestTile, TileGap * MathF.Sin(step / 2) * (1 - 2 * Rim - LargestTile / 2));
        if (_Tiles.Count == 1)
            tile = size * LargestTile;
        var radius = size * (0.5f - Rim) - tile / 2;
        for (var place = 0; place < _Tiles.Count; place++)
        {
            var angle = MathF.PI / 2 - step * place + (_Tiles.Count % 2 == 0 ? step / 2 : 0);
            _Tiles[place].Place(radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle)), tile);
        }
        _DragLine.Width = size * LineWidth;
        if (IsDragging)
            UpdateDragLine();
    }
}
