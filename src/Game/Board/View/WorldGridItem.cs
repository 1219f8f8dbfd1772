using System.Numerics;

namespace Tallowmere;

/// <summary>One letter of the search board. Boards use the same ones again and again.</summary>
public sealed partial class WorldGridItem : BoardLetter
{
    private static readonly ThemeColors PlainInk = Palette.Ink;
    private static readonly ThemeColors HintLight = new("#FF8A00", "#FF8A00", "#FFD24A");
    private static readonly ThemeColors FoundInk = new("#15362F", "#182F47", "#FFFFFF");

    // The bar of a found word is narrower than the disc.
    private const float DiscStart = 0.86f;
    private const float DiscSeconds = 0.2f;

    /// <summary>How dark a disc becomes between two moments of light.</summary>
    private const float Shade = 0.2f;

    /// <summary>What is seen of a letter without a word when nothing is left to find.</summary>
    private const float Pale = 0.3f;

    private Color _discColor;
    private Theme _CurrentTheme;
    private bool _isHighlighted;
    private bool _IsInFloatingText;

    /// <summary>The colour of the letter's word, while the finished board celebrates.</summary>
    public Shape _Overlay { get; set; } = null!;

    /// <summary>Rows of the board.</summary>
    public int BoardDimensions { get; set; }

    public Position Cell => new(Row, Col);

    /// <summary>The letter belongs to a word to find.</summary>
    public bool IsSolution { get; set; }

    /// <summary>The fan has blown the letter away: nobody can draw a line over it.</summary>
    public bool IsDisabled { get; private set; }

    protected override (bool Top, bool Left, bool Bottom, bool Right) OpenSides =>
        (Row == 0, Col == 0, Row == BoardDimensions - 1, Col == BoardDimensions - 1);

    /// <summary>Gives the cell a letter that nobody has found yet.</summary>
    public void SetText(string text)
    {
        _Text.Text = text;
        (_IsInFloatingText, IsDisabled) = (false, false);
        DefaultText();
    }

    public void SetDisabled() => IsDisabled = true;

    public void DefaultText() => SetHighlighted(false);

    public void HighlightText() => SetHighlighted(true);

    /// <summary>The letter belongs to a word that was found, and keeps the look of it.</summary>
    public void SetAsFloatingText()
    {
        ResetAllEffects();
        HighlightText();
        _IsInFloatingText = true;
    }

    public override void UpdateColor()
    {
        _CurrentTheme = Vor.ConfigData.CurrentTheme;
        _Text.Color = (_isHighlighted ? FoundInk : PlainInk).Of(_CurrentTheme);
        _Light.Color = HintLight.Of(_CurrentTheme).WithAlpha(_Light.Color.A);
    }

    public override void ResetAllEffects()
    {
        base.ResetAllEffects();
        _Overlay.Node.Active = false;
    }

    /// <summary>Steps back behind the words that were found.</summary>
    public void TurnPale() => App.Tweens.Value(1, Pale, DiscSeconds, share => _Text.Color = _Text.Color.WithAlpha(share)).On(_Text, nameof(Label.Color));

    /// <summary>A disc in the colour of the letter's word, as wide as the bar that it lies on, grows to fill the cell.</summary>
    public void GrowDisc(Color color)
    {
        _discColor = _Overlay.Color = color.WithAlpha(1);
        var node = _Overlay.Node;
        node.Active = true;
        node.Scale = new Vector2(DiscStart);
        node.ScaleTo(1, DiscSeconds).Ease(Eases.OutBack);
    }

    /// <summary>The disc darkens and shines again.</summary>
    /// <param name="speed">Seconds between bright and dark.</param>
    public void FlashColor(float speed) => App.Tweens.Value(0, Shade, speed, shade => _Overlay.Color = Color.Lerp(_discColor, Color.Black, shade))
        .Ease(Eases.InOutSine).Loop(2, yoyo: true).On(_Overlay, nameof(Shape.Color));

    /// <summary>Makes the cell as good as new, for another board.</summary>
    public void ResetItem()
    {
        IsDisabled = false;
        ResetAllEffects();
        ResetInternalRotate();
        RemoveAdornments();
    }

    /// <summary>Turns the letter upside down within its cell.</summary>
    public void InternalRotate() => Node.RotateTo(180, 0.2f);

    public void ResetInternalRotate()
    {
        Node.StopTweens();
        Node.Rotation = 0;
    }

    private void SetHighlighted(bool isHighlighted)
    {
        if (_IsInFloatingText)
            return;
        _isHighlighted = isHighlighted;
        UpdateColor();
    }
}
