namespace Tallowmere;

/// <summary>A picture to press, with a text that is the same in every language.</summary>
public sealed class ImageButton : UIButton
{
    public Label? _LiteralLabel { get; set; }
    public Picture? _Image { get; set; }

    public void Initialize(string literal) => _LiteralLabel.SetLocalizedTextLiteral(literal);

    public void SetSprite(string picture) => _Image?.Name = picture;

    protected override bool ShouldAddLanguageCallback() => false;
}
