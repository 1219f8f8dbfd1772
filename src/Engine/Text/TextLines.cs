using System.Numerics;
using System.Runtime.InteropServices;

namespace Fernhollow.Engine;

/// <summary>What a text is laid out with. Spacing is a share of the letter size, line spacing a factor.</summary>
internal readonly record struct TextMeasure(float Size, float Spacing, float LineSpacing, bool Wraps);

/// <summary>Breaks a shaped text into lines of a width.</summary>
internal sealed class TextLines
{
    /// <summary>Distance of two lines, as a share of the letter size.</summary>
    public const float LineHeight = 1.25f;

    // What a size fitter has rounded must not push the last word into a new line.
    private const float Tolerance = 0.5f;

    private readonly List<Line> _lines = [];
    private readonly List<PartMeasure> _parts = [];

    public ReadOnlySpan<Line> All => CollectionsMarshal.AsSpan(_lines);

    public ReadOnlySpan<PartMeasure> Parts => CollectionsMarshal.AsSpan(_parts);

    /// <summary>Width of the widest line and height of all.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>A word was too long for a line and had to be cut.</summary>
    public bool CutsWords { get; private set; }

    public void Break(ShapedText shaped, StyledText text, in TextMeasure measure, float width)
    {
        MeasureParts(text, measure);
        _lines.Clear();
        CutsWords = false;
        var clusters = shaped.Clusters;
        var limit = measure.Wraps ? width + Tolerance : float.PositiveInfinity;
        var (start, pen, ink) = (0, 0f, 0f);
        // Where the line may end, and how far pen and ink are there.
        var (stop, stopPen, stopInk) = (-1, 0f, 0f);
        for (var i = 0; i < clusters.Length; i++)
        {
            ref readonly var cluster = ref clusters[i];
            var part = _parts[cluster.Part];
            var end = pen + part.Advance(cluster);
            if (!cluster.IsSpace && end - part.Spacing > limit && i > start)
            {
                if (stop < 0)
                {
                    CutsWords = true;
                    (stop, stopPen, stopInk) = (i, pen, ink);
                }
                AddLine(clusters, text, start, stop, stopInk);
                end -= stopPen;
                (start, stop) = (stop, -1);
            }
            pen = end;
            if (!cluster.IsSpace)
                ink = pen - part.Spacing;
            if (cluster.Break == LineBreak.Forced)
            {
                AddLine(clusters, text, start, i + 1, ink);
                (start, pen, ink, stop) = (i + 1, 0, 0, -1);
            }
            else if (cluster.Break == LineBreak.Allowed)
            {
                (stop, stopPen, stopInk) = (i + 1, pen, ink);
            }
        }
        AddLine(clusters, text, start, clusters.Length, ink);
        Size = Sum();
    }

    private void MeasureParts(StyledText text, in TextMeasure measure)
    {
        _parts.Clear();
        foreach (var (_, style) in text.Parts)
        {
            var size = Math.Max(1, style.Size?.Of(measure.Size) ?? measure.Size);
            var spacing = style.Spacing?.Of(size) ?? measure.Spacing * size;
            var height = style.LineHeight?.Of(size) ?? size * LineHeight * measure.LineSpacing;
            _parts.Add(new PartMeasure(size, spacing, style.Monospace?.Of(size), height));
        }
    }

    private void AddLine(ReadOnlySpan<Cluster> clusters, StyledText text, int start, int end, float width)
    {
        var (letters, height) = (0f, 0f);
        TextAlign? align = null;
        // An empty line is as high as the letters that would stand in it.
        var first = Math.Min(start, clusters.Length - 1);
        for (var i = first; i < Math.Max(end, first + 1); i++)
        {
            var part = i < 0 ? 0 : clusters[i].Part;
            letters = Math.Max(letters, _parts[part].Size);
            height = Math.Max(height, _parts[part].LineHeight);
            align ??= text.Parts[part].Style.Align;
        }
        _lines.Add(new Line(start, end, width, letters, height, align));
    }

    /// <summary>The first and the last line take the room of their letters, whatever the distance between lines is.</summary>
    private Vector2 Sum()
    {
        var size = new Vector2(0, (_lines[0].Letters + _lines[^1].Letters) * LineHeight / 2);
        for (var i = 0; i < _lines.Count; i++)
        {
            size.X = Math.Max(size.X, _lines[i].Width);
            if (i > 0)
                size.Y += _lines[i].Height;
        }
        return size;
    }

    /// <summary>Clusters of a line, its width without the spaces at its end, its largest letter size and its distance from the line before.</summary>
    public readonly record struct Line(int Start, int End, float Width, float Letters, float Height, TextAlign? Align);

    /// <summary>The lengths of a part's style in units.</summary>
    public readonly record struct PartMeasure(float Size, float Spacing, float? Monospace, float LineHeight)
    {
        public float Advance(in Cluster cluster) => cluster.Advance <= 0 ? 0 : (Monospace ?? cluster.Advance * Size) + Spacing;
    }
}
