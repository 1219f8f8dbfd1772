using System.Numerics;

namespace Fernhollow.Engine;

public sealed partial class Label
{
    /// <summary>
    /// Where a character stands, as seen from the node's pivot. The index after the last character answers a narrow rectangle
    /// behind the text: the place of a caret.
    /// </summary>
    public Rect RectOf(int character)
    {
        Settle(Stage.Places, Node.Size);
        var clusters = _shaped.Clusters;
        for (var line = 0; line < _lines.All.Length; line++)
        {
            var (start, end) = (_lines.All[line].Start, _lines.All[line].End);
            for (var i = start; i < end; i++)
            {
                if (character < clusters[i].Start + clusters[i].Length)
                    return ToNode(_placed.Places[i].X, _lines.Parts[clusters[i].Part].Advance(clusters[i]), line);
            }
        }
        var last = _lines.All.Length - 1;
        if (_lines.All[last].End == _lines.All[last].Start)
            return ToNode(_placed.Capitals[last].Left, 0, last);
        ref readonly var final = ref clusters[^1];
        return ToNode(_placed.Places[^1].X + _lines.Parts[final.Part].Advance(final), 0, last);
    }

    /// <summary>The character before which a caret stands when the player touches this point, seen from the node's pivot.</summary>
    public int CharacterAt(Vector2 point)
    {
        var nearest = Characters.Length;
        var least = float.PositiveInfinity;
        for (var i = 0; i <= Characters.Length; i++)
        {
            var rect = RectOf(i);
            // Lines first: a caret never jumps to a nearer letter of another line.
            var distance = Math.Max(0, Math.Abs(point.Y - rect.Center.Y) - rect.Height / 2) * 10000 + Math.Abs(point.X - rect.X);
            if (distance < least)
                (nearest, least) = (i, distance);
        }
        return nearest;
    }

    private Rect ToNode(float x, float width, int line)
    {
        var height = _lines.All[line].Letters * TextLines.LineHeight;
        var middle = Top + _placed.Capitals[line].MidY;
        var upperLeft = new Vector2(-_box.X * Node.Pivot.X, _box.Y * (1 - Node.Pivot.Y));
        return new Rect(upperLeft.X + x, upperLeft.Y - middle - height / 2, width, height);
    }
}
