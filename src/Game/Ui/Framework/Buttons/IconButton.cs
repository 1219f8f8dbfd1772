namespace Tallowmere;

/// <summary>A button with a sign on it, a number and a badge, such as the one that shows the player's coins.</summary>
public sealed class IconButton : UIButton
{
    private const float CountSeconds = 0.5f;

    public Label? _LiteralLabel { get; set; }
    public Node? _BadgeContainer { get; set; }

    public ButtonIcon Icon { get; } = new();

    public Label? LiteralLabel => _LiteralLabel;

    public void SetLiteral(int value, bool plusSign = false) => _LiteralLabel.SetLocalizedTextLiteral(Prefix(plusSign) + ((long)value).Grouped());

    /// <summary>Counts from one number to the other.</summary>
    public void SetLiteralAnimated(int from, int to, bool plusSign = false) =>
        _LiteralLabel?.AnimateIntText(from, to, Prefix(plusSign), "", CountSeconds);

    public void SetIcon(string main, string? shadow = null) => Icon.Set(main, shadow);

    public void ShowBadge() => _BadgeContainer?.Active = true;

    public void HideBadge() => _BadgeContainer?.Active = false;

    protected override bool ShouldAddLanguageCallback() => false;

    private static string Prefix(bool plusSign) => plusSign ? "+ " : "";
}
