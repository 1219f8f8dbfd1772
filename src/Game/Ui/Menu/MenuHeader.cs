namespace Tallowmere;

/// <summary>The banner over the menu's panels. It is pale when the menu opens, and takes the colour of each panel.</summary>
public sealed class MenuHeader : Component
{
    /// <summary>So bright that the letters of every panel can be read on it, and on all that lies between it and their colours.</summary>
    private static readonly ShapeStyle Pale = Palette.WhiteButton.Nature;

    private ShapeStyle _from = Pale;
    private ShapeStyle _to = Pale;

    /// <summary>Seconds for which the menu has been open when the first colour comes.</summary>
    public float _HeaderEntryAnimationDelay { get; set; } = 0.5f;

    /// <summary>Seconds in which it comes.</summary>
    public float _HeaderBlendEntrySpeed { get; set; } = 0.4f;

    public Ease _HeaderBlendEntryEase { get; set; } = Eases.InQuad;

    /// <summary>Seconds in which one panel's colour becomes that of another.</summary>
    public float _HeaderBlendSpeed { get; set; } = 0.2f;

    public Shape _HeaderMaterial { get; set; } = null!;
    public Label _HeaderText { get; set; } = null!;
    public ButtonIcon Icon { get; } = new();
    public Particles _HeaderParticle { get; set; } = null!;

    /// <param name="initialize">The menu has just opened.</param>
    public void Show(LocalizationKeyEnum title, GenericIcons icon, ButtonColor color, bool initialize)
    {
        _HeaderText.SetLocalizedText(title);
        var (main, shadow) = IconsProvider.GetSprite(icon);
        Icon.Set(main ?? "", shadow);
        _HeaderText.Color = Palette.OnButton(color);
        Icon._IconMain?.Color = _HeaderText.Color;
        (_from, _to) = (initialize ? Pale : _HeaderMaterial.Style, Palette.Button(color));
        App.Tweens.Stop(this);
        Blend(0);
        if (initialize)
        {
            App.Tweens.Value(0, 1, _HeaderBlendEntrySpeed, Blend).Delay(_HeaderEntryAnimationDelay).Ease(_HeaderBlendEntryEase).On(this);
            return;
        }
        _HeaderParticle.Play();
        App.Tweens.Value(0, 1, _HeaderBlendSpeed, Blend).On(this);
    }

    private void Blend(float share) => _HeaderMaterial.Style = _to with
    {
        Top = Color.Lerp(_from.Top, _to.Top, share), Bottom = Color.Lerp(_from.Bottom, _to.Bottom, share), Edge = Color.Lerp(_from.Edge, _to.Edge, share),
    };
}
