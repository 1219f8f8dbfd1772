namespace Tallowmere;

/// <summary>The banner over the menu's panels. It takes the colour of each of them.</summary>
public sealed class MenuHeader : Component
{
    private ShapeStyle _from = Palette.Button(ButtonColor.Violet);
    private ShapeStyle _to = Palette.Button(ButtonColor.Violet);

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
        (_from, _to) = (_HeaderMaterial.Style, Palette.Button(color));
        App.Tweens.Stop(this);
        if (initialize)
        {
            Blend(1);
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
