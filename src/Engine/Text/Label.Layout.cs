using System.Numerics;

namespace Fernhollow.Engine;

public sealed partial class Label
{
    // What a row's rounding takes away must not make letters smaller.
    private const float Tolerance = 0.6f;
    private const int FittingSteps = 7;

    private readonly StyledText _styled = new();
    private readonly ShapedText _shaped = new();
    private readonly TextLines _lines = new();
    private readonly PlacedText _placed = new();

    private Stage _done;
    private int _typographyVersion;
    private Vector2 _box;
    private float _fittedSize;
    private TextLines? _preferredLines;
    private (float Width, Vector2 Size)? _preferred;

    /// <summary>The steps from a text to its picture. A change undoes only what follows from it.</summary>
    private enum Stage
    {
        Nothing,
        Characters,
        Letters,
        Lines,
        Places,
        Pieces,
        Gradients,
    }

    /// <summary>The room that the text needs in its full size, in lines no wider than the given width.</summary>
    public Vector2 PreferredSize(float width = float.PositiveInfinity)
    {
        Settle(Stage.Letters);
        if (_preferred is { } known && known.Width == width)
            return known.Size;
        _preferredLines ??= new TextLines();
        _preferredLines.Break(_shaped, _styled, new TextMeasure(_size, _spacing, _lineSpacing, _wraps), width);
        var size = new Vector2(MathF.Ceiling(_preferredLines.Size.X), MathF.Ceiling(_preferredLines.Size.Y));
        _preferred = (width, size);
        return size;
    }

    private void Set<T>(ref T field, T value, Stage first)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Undo(first);
        Changed();
    }

    private void Undo(Stage first)
    {
        if (_done >= first)
            _done = first - 1;
        if (first <= Stage.Lines)
            _preferred = null;
    }

    /// <summary>Makes sure that everything up to a step is done for the text as it is now.</summary>
    private void Settle(Stage last)
    {
        var typography = App.Typography;
        if (_typographyVersion != typography.Version)
        {
            _typographyVersion = typography.Version;
            Undo(Stage.Characters);
        }
        while (_done < last)
        {
            switch (_done + 1)
            {
                case Stage.Characters:
                    typography.Reader.Read(_text, _readsTags, _styled);
                    break;
                case Stage.Letters:
                    _shaped.Shape(_styled, _font ?? typography.Family, _weight, _italic, _rightToLeft, typography.PictureShape);
                    break;
                case Stage.Lines:
                    BreakLines();
                    if (_balanced)
                        BalanceLines();
                    break;
                case Stage.Places:
                    _placed.Place(_shaped, _lines, _align, _box.X, _rightToLeft);
                    break;
                case Stage.Pieces:
                    _placed.Compose(_shaped, _styled, _lines, _visibleCharacters, _gradient != null);
                    break;
                case Stage.Gradients:
                    PrepareGradients();
                    break;
            }
            _done++;
        }
    }

    private void Settle(Stage last, Vector2 box)
    {
        if (_box != box)
        {
            _box = box;
            if (_done >= Stage.Lines)
                _done = Stage.Lines - 1;
        }
        Settle(last);
    }

    private void BreakLines()
    {
        _fittedSize = _size;
        if (TryBreak(_lines, _size))
            return;
        var (fitting, tooLarge) = (Math.Min(_leastSize ?? _size / 2, _size), _size);
        for (var step = 0; step < FittingSteps && tooLarge - fitting > 0.5f; step++)
        {
            var size = (fitting + tooLarge) / 2;
            if (TryBreak(_lines, size))
                fitting = size;
            else
                tooLarge = size;
        }
        _fittedSize = fitting;
        TryBreak(_lines, fitting);
    }

    /// <summary>Finds the narrowest room that still does with as many lines.</summary>
    private void BalanceLines()
    {
        var count = _lines.All.Length;
        if (count < 2 || _lines.CutsWords)
            return;
        var (narrow, wide) = (_lines.Size.X / 2, _lines.Size.X);
        while (wide - narrow > _fittedSize / 4)
        {
            var width = (narrow + wide) / 2;
            Break(_lines, _fittedSize, width);
            if (_lines.All.Length == count && !_lines.CutsWords)
                wide = width;
            else
                narrow = width;
        }
        Break(_lines, _fittedSize, wide + Tolerance);
    }

    private void Break(TextLines lines, float size, float width) =>
        lines.Break(_shaped, _styled, new TextMeasure(size, _spacing, _lineSpacing, _wraps), width);

    /// <summary>Lays the lines out in a letter size; true when they fit in the box. A side without length doesn't limit them.</summary>
    private bool TryBreak(TextLines lines, float size)
    {
        var width = _box.X > 0 ? _box.X : float.PositiveInfinity;
        Break(lines, size, width);
        // The air above the first line and below the last one may be missing.
        var height = lines.Size.Y - size * (TextLines.LineHeight - 1);
        return !lines.CutsWords && lines.Size.X <= width + Tolerance && (_box.Y <= 0 || height <= _box.Y + Tolerance);
    }

    /// <summary>Way from the box's upper edge to the text's.</summary>
    private float Top => _place switch
    {
        TextPlace.Top => 0,
        TextPlace.Bottom => _box.Y - _lines.Size.Y,
        _ => (_box.Y - _lines.Size.Y) / 2,
    };
}
