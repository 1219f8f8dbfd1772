namespace Tallowmere;

/// <summary>One letter of the search board. Boards use the same ones again and again.</summary>
public sealed partial class WorldGridItem : Component
{
    private static readonly ThemeColors PlainInk = Palette.Ink;
    private static readonly ThemeColors FoundInk = new("#15362F", "#182F47", "#FFFFFF");

    private Theme _CurrentTheme;
    private bool _isHighlighted;
    private bool _IsInFloatingText;

    public AnimationHelper _AnimationHelper { get; set; } = null!;

    public Label _Text { get; set; } = null!;

    /// <summary>Rows of the board.</summary>
    public int BoardDimensions { get; set; }

    public int Row { get; set; }

    public int Col { get; set; }

    public Position Cell => new(Row, Col);

    /// <summary>The letter belongs to a word to find.</summary>
    public bool IsSolution { get; set; }

    /// <summary>The letter raises dust when it comes in.</summary>
    public bool PlayIntroParticles { get; set; }

    public string Text => _Text.Text;

    /// <summary>The fan has blown the letter away: nobody can draw a line over it.</summary>
    public bool IsDisabled { get; private set; }

    /// <summary>Plays one of the <see cref="LetterClips"/> and answers how many seconds it takes.</summary>
    public float PlayAnimation(int index)
    {
        _AnimationHelper.PlayClip(index);
        return _AnimationHelper.GetCurrentClipLength();
    }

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

    /// <summary>Takes the colour of the player's theme.</summary>
    public void UpdateColor()
    {
        _CurrentTheme = Vor.ConfigData.CurrentTheme;
        _Text.Color = (_isHighlighted ? FoundInk : PlainInk).Of(_CurrentTheme);
    }

    /// <summary>Ends what glows and sparkles on this letter.</summary>
    public void ResetAllEffects()
    {
        ResetHighlightParticles();
        StopGlow();
    }

    /// <summary>Makes the cell as good as new, for another board.</summary>
    public void ResetItem()
    {
        IsDisabled = false;
        ResetAllEffects();
        ResetInternalRotate();
        RemoveAdornments();
    }

    public void ShowRenderers() => SetVisible(true);

    public void HideRenderers() => SetVisible(false);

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

    private void SetVisible(bool isVisible)
    {
        _AnimationHelper.Node.Active = isVisible;
        _Light.Node.Active = isVisible && _Light.Color.A > 0;
        foreach (var adornment in _Adornments)
            adornment.Active = isVisible && _AdornmentsVisible;
    }
}
