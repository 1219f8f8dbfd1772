using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>A text whose letters have found their places in a box, ready to be drawn. The origin is the first line's upper left.</summary>
internal sealed class PlacedText
{
    private readonly List<Piece> _pieces = [];
    private readonly List<InlinePicture> _pictures = [];
    private readonly List<Vector2> _places = [];
    private readonly List<SKRect> _capitals = [];
    private readonly List<int> _order = [];
    private readonly List<ushort> _ids = [];
    private readonly List<SKPoint> _points = [];

    public ReadOnlySpan<Piece> Pieces => CollectionsMarshal.AsSpan(_pieces);

    public ReadOnlySpan<InlinePicture> Pictures => CollectionsMarshal.AsSpan(_pictures);

    /// <summary>Left end of each cluster on its line's ground line.</summary>
    public ReadOnlySpan<Vector2> Places => CollectionsMarshal.AsSpan(_places);

    /// <summary>For each line the rectangle from its ground line to the top of its capital letters.</summary>
    public ReadOnlySpan<SKRect> Capitals => CollectionsMarshal.AsSpan(_capitals);

    /// <summary>Finds a place for each cluster.</summary>
    public void Place(ShapedText shaped, TextLines lines, TextAlign align, float width, bool rightToLeft)
    {
        CollectionsMarshal.SetCount(_places, shaped.Clusters.Length);
        _capitals.Clear();
        var middle = 0f;
        for (var i = 0; i < lines.All.Length; i++)
        {
            ref readonly var line = ref lines.All[i];
            middle = i == 0 ? line.Letters * TextLines.LineHeight / 2 : middle + line.Height;
            var free = width - line.Width;
            var pen = (line.Align ?? align) switch { TextAlign.Left => 0, TextAlign.Right => free, _ => free / 2 };
            var height = (line.Start < shaped.Clusters.Length ? shaped.Clusters[line.Start].Face.CapHeight : 0) * line.Letters;
            _capitals.Add(SKRect.Create(pen, middle - height / 2, line.Width, height));
            PlaceLine(shaped, lines, line, new Vector2(pen, middle + height / 2), rightToLeft);
        }
    }

    /// <summary>Makes what is drawn out of the letters before a character's index.</summary>
    public void Compose(ShapedText shaped, StyledText text, TextLines lines, int visibleCharacters, bool lineByLine)
    {
        Clear();
        using var builder = new SKTextBlobBuilder();
        var clusters = shaped.Clusters;
        var look = default(Look);
        for (var lineIndex = 0; lineIndex < lines.All.Length; lineIndex++)
        {
            var line = lines.All[lineIndex];
            for (var i = line.Start; i < line.End;)
            {
                // A run of letters of one face and style.
                var (part, face) = (clusters[i].Part, clusters[i].Face);
                var size = lines.Parts[part].Size;
                var style = text.Parts[part].Style;
                for (; i < line.End && clusters[i].Part == part && clusters[i].Face == face; i++)
                {
                    if (clusters[i].Start >= visibleCharacters)
                        continue;
                    if (style.Picture != null)
                        _pictures.Add(new InlinePicture(style.Picture, _places[i], size, style.Alpha));
                    else
                        Collect(shaped, clusters[i], _places[i], size);
                }
                if (_ids.Count == 0)
                    continue;
                var next = new Look(style.Color, style.Alpha, lineByLine ? lineIndex : 0);
                if (next != look)
                    Finish(builder, look);
                look = next;
                using var font = NewFont(face, size);
                builder.AddPositionedRun(CollectionsMarshal.AsSpan(_ids), font, CollectionsMarshal.AsSpan(_points));
                _ids.Clear();
                _points.Clear();
            }
        }
        Finish(builder, look);
    }

    public void Clear()
    {
        foreach (var piece in _pieces)
            piece.Letters.Dispose();
        _pieces.Clear();
        _pictures.Clear();
    }

    private void Finish(SKTextBlobBuilder builder, in Look look)
    {
        if (builder.Build() is { } letters)
            _pieces.Add(new Piece(letters, look));
    }

    private void Collect(ShapedText shaped, in Cluster cluster, Vector2 place, float size)
    {
        var pen = place.X;
        for (var i = cluster.FirstGlyph; i < cluster.FirstGlyph + cluster.GlyphCount; i++)
        {
            var glyph = shaped.Glyphs[i];
            if (!cluster.IsSpace)
            {
                _ids.Add(glyph.Id);
                _points.Add(new SKPoint(pen + glyph.X * size, place.Y + glyph.Y * size));
            }
            pen += glyph.Advance * size;
        }
    }

    private void PlaceLine(ShapedText shaped, TextLines lines, in TextLines.Line line, Vector2 start, bool rightToLeft)
    {
        var clusters = shaped.Clusters;
        var end = line.End;
        while (end > line.Start && clusters[end - 1].IsSpace)
            end--;
        FindOrder(clusters, line.Start, end);
        var pen = start.X;
        foreach (var i in _order)
            pen = Put(i, pen, clusters[i]);
        // Spaces at the end of a line take no room, but a caret can stand behind them.
        for (var i = end; i < line.End; i++)
            pen = Put(i, rightToLeft ? start.X : pen, clusters[i]);

        float Put(int index, float pen, in Cluster cluster)
        {
            var part = lines.Parts[cluster.Part];
            var advance = part.Advance(cluster);
            // In a column of its own a letter stands in the middle.
            var inset = part.Monospace is { } column && cluster.Advance > 0 ? (column - cluster.Advance * part.Size) / 2 : 0;
            _places[index] = new Vector2(pen + inset, start.Y);
            return pen + advance;
        }
    }

    /// <summary>From the order of reading to that on the screen: runs are turned around, the deepest first.</summary>
    private void FindOrder(ReadOnlySpan<Cluster> clusters, int start, int end)
    {
        _order.Clear();
        byte deepest = 0;
        for (var i = start; i < end; i++)
        {
            _order.Add(i);
            deepest = Math.Max(deepest, clusters[i].Level);
        }
        for (var level = deepest; level > 0; level--)
        {
            for (var i = 0; i < _order.Count; i++)
            {
                var first = i;
                while (i < _order.Count && clusters[_order[i]].Level >= level)
                    i++;
                if (i > first)
                    _order.Reverse(first, i - first);
            }
        }
    }

    private static SKFont NewFont(FontFace face, float size) => new(face.Typeface, size)
    {
        Subpixel = true,
        LinearMetrics = true,
        Hinting = SKFontHinting.None,
        Edging = SKFontEdging.Antialias,
    };

    /// <summary>Letters that are drawn in one go.</summary>
    public readonly record struct Piece(SKTextBlob Letters, Look Look);

    /// <summary>How letters are painted. Without a colour they have the label's; the line says which gradient.</summary>
    public readonly record struct Look(Color? Color, float Alpha, int Line);

    /// <summary>A picture on the ground line, beside letters of a size.</summary>
    public readonly record struct InlinePicture(string Name, Vector2 Place, float LetterSize, float Alpha);
}
