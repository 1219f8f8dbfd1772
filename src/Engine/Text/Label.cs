using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// A text in its node's rectangle. Tags (<c>&lt;b&gt;</c>, <c>&lt;color=#2F9458&gt;</c>, <c>&lt;size=80%&gt;</c> …) give parts of it a
/// style of their own. What doesn't fit gets smaller letters, down to <see cref="LeastSize"/>.
/// </summary>
public sealed partial class Label : Visual, ILayoutSource
{
    private string _text = "";
    private bool _readsTags = true;
    private FontFamily? _font;
    private FontWeight _weight = FontWeight.Bold;
    private bool _italic;
    private float _size = 40;
    private float? _leastSize;
    private float _spacing;
    private float _lineSpacing = 1;
    private bool _wraps = true;
    private bool _balanced;
    private bool _rightToLeft;
    private TextAlign _align = TextAlign.Center;
    private TextPlace _place = TextPlace.Middle;
    private int _visibleCharacters = int.MaxValue;
    private TextOutline? _outline;
    private Shadow? _shadow;
    private TextGradient? _gradient;

    public Label() { }

    public Label(string text, float size = 40, FontWeight weight = FontWeight.Bold)
    {
        (_text, _size, _weight) = (text, size, weight);
    }

    public string Text
    {
        get => _text;
        set => Set(ref _text, value ?? "", Stage.Characters);
    }

    /// <summary>Off for whatever a player or a writer has typed: then it is shown as it is.</summary>
    public bool ReadsTags
    {
        get => _readsTags;
        set => Set(ref _readsTags, value, Stage.Characters);
    }

    /// <summary>A font of its own; without one the app's.</summary>
    public FontFamily? Font
    {
        get => _font;
        set => Set(ref _font, value, Stage.Letters);
    }

    public FontWeight Weight
    {
        get => _weight;
        set => Set(ref _weight, value, Stage.Letters);
    }

    public bool Italic
    {
        get => _italic;
        set => Set(ref _italic, value, Stage.Letters);
    }

    /// <summary>Letter size in units: the largest one, where the text has to get smaller to fit.</summary>
    public float Size
    {
        get => _size;
        set => Set(ref _size, value, Stage.Lines);
    }

    /// <summary>How small the letters may get to fit. Half of <see cref="Size"/> when not given; the same as that keeps them as they are.</summary>
    public float? LeastSize
    {
        get => _leastSize;
        set => Set(ref _leastSize, value, Stage.Lines);
    }

    /// <summary>More (or less) room between letters, as a share of their size.</summary>
    public float Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value, Stage.Lines);
    }

    /// <summary>Distance between lines: 1 is normal.</summary>
    public float LineSpacing
    {
        get => _lineSpacing;
        set => Set(ref _lineSpacing, value, Stage.Lines);
    }

    /// <summary>Goes on in a new line where the rectangle ends.</summary>
    public bool Wraps
    {
        get => _wraps;
        set => Set(ref _wraps, value, Stage.Lines);
    }

    /// <summary>Makes the lines about equally long, without making more of them. For titles and short messages.</summary>
    public bool Balanced
    {
        get => _balanced;
        set => Set(ref _balanced, value, Stage.Lines);
    }

    /// <summary>The text as a whole runs from the right, as in Arabic and Hebrew.</summary>
    public bool RightToLeft
    {
        get => _rightToLeft;
        set => Set(ref _rightToLeft, value, Stage.Letters);
    }

    public TextAlign Align
    {
        get => _align;
        set => Set(ref _align, value, Stage.Places);
    }

    public TextPlace Place
    {
        get => _place;
        set => Set(ref _place, value);
    }

    /// <summary>Shows only the first characters; the others keep their room. For texts that appear letter by letter.</summary>
    public int VisibleCharacters
    {
        get => _visibleCharacters;
        set => Set(ref _visibleCharacters, value, Stage.Pieces);
    }

    public TextOutline? Outline
    {
        get => _outline;
        set => Set(ref _outline, value);
    }

    public Shadow? Shadow
    {
        get => _shadow;
        set => Set(ref _shadow, value);
    }

    /// <summary>Colours that blend over each line, instead of the one <see cref="Visual.Color"/>.</summary>
    public TextGradient? Gradient
    {
        get => _gradient;
        set => Set(ref _gradient, value, Stage.Pieces);
    }

    /// <summary>The text as it is read, without tags.</summary>
    public string Characters
    {
        get
        {
            Settle(Stage.Characters);
            return _styled.Characters;
        }
    }

    /// <summary>The letter size that the text really has, when it had to get smaller to fit.</summary>
    public float FittedSize
    {
        get
        {
            Settle(Stage.Lines, Node.Size);
            return _fittedSize;
        }
    }

    /// <summary>Width and height of the lines as they stand in the node's rectangle.</summary>
    public Vector2 TextSize
    {
        get
        {
            Settle(Stage.Lines, Node.Size);
            return _lines.Size;
        }
    }

    protected internal override float Reach => _size * 0.5f + (_outline?.Width ?? 0) + (_shadow?.Reach ?? 0);

    // Letters over their own outline or shadow would show them through.
    protected internal override bool FadesItself => _outline == null && _shadow == null;

    public SizeWish Wish(Axis axis)
    {
        var size = PreferredSize(axis == Axis.Vertical && _wraps ? Node.Width : float.PositiveInfinity);
        return new SizeWish(0, axis == Axis.Horizontal ? size.X : size.Y);
    }

    protected override void OnDestroy()
    {
        _placed.Clear();
        DropGradients();
    }
}
