namespace Tallowmere;

/// <summary>One letter of the search board. Boards use the same ones again and again.</summary>
public sealed partial class WorldGridItem : BoardLetter
{
    private static readonly ThemeColors PlainInk = Palette.Ink;
    private static readonly ThemeColors HintLight = new("#FF8A00", "#FF8A00", "#FFD24A");
    private static readonly ThemeColors FoundInk = new("#15362F", "#182F47", "#FFFFFF");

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

    /// <summary>Shines in a colour, darkens, and shines again, then goes out.</summary>
    /// <param name="speed">Seconds between bright and dark.</param>
    public void FlashColor(Color color, float speed)
    {
        _Overlay.Color = color.WithAlpha(1);
        var node = _Overlay.Node;
        node.Active = true;
        App.Tweens.Sequence(this)
            .Then(App.Tweens.Value(1, 0.35f, speed, opacity => node.Opacity = opacity).Ease(Eases.InOutSine))
            .Then(App.Tweens.Value(0.35f, 1, speed, opacity => node.Opacity = opacity).Ease(Eases.InOutSine));
    }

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
