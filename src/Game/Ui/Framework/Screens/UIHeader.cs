namespace Tallowmere;

/// <summary>
/// The title of a screen, with a line below it and signs beside it. What is not set up is not shown. The texts follow the
/// language.
/// </summary>
public sealed class UIHeader : LanguageFollower
{
    private Action? _writeTitle;
    private Action? _writeSubtitle;

    public Label? _Title { get; set; }
    public Label? _Subtitle { get; set; }
    public ButtonIcon LeftIcon { get; } = new();
    public ButtonIcon RightIcon { get; } = new();

    public void SetupTitle(LocalizationKeyEnum titleKey, FontKeyEnum titleFont = FontKeyEnum.None, bool capitalized = false) =>
        Write(_Title, ref _writeTitle, titleKey == LocalizationKeyEnum.None ? null : () => _Title.SetLocalizedText(titleKey, titleFont, capitalized));

    /// <summary>A title that is the same in every language.</summary>
    public void SetupTitle(string? textLiteral, FontKeyEnum titleFont = FontKeyEnum.None, bool capitalized = false) =>
        Write(_Title, ref _writeTitle, string.IsNullOrEmpty(textLiteral) ? null : () => _Title.SetLocalizedTextLiteral(textLiteral, titleFont, capitalized));

    public void SetupSubtitle(LocalizationKeyEnum subtitleKey, FontKeyEnum subtitleFont = FontKeyEnum.None, params object?[] args) =>
        Write(_Subtitle, ref _writeSubtitle, subtitleKey == LocalizationKeyEnum.None ? null : () => _Subtitle.SetLocalizedText(subtitleKey, subtitleFont, false, args));

    public void SetupSubtitle(string? textLiteral, FontKeyEnum subtitleFont = FontKeyEnum.None) =>
        Write(_Subtitle, ref _writeSubtitle, string.IsNullOrEmpty(textLiteral) ? null : () => _Subtitle.SetLocalizedTextLiteral(textLiteral, subtitleFont));

    /// <summary>A subtitle with one word coloured.</summary>
    public void SetupSubtitleWithColor(LocalizationKeyEnum subtitleKey, FontKeyEnum subtitleFont, int colorIndex, string color, params object?[] args) =>
        Write(_Subtitle, ref _writeSubtitle, subtitleKey == LocalizationKeyEnum.None
            ? null
            : () => _Subtitle.SetLocalizedTextWithColor(subtitleKey, subtitleFont, false, colorIndex, color, args));

    /// <summary>How large the subtitle's letters may be.</summary>
    public void SetSubtitleFontSize(int maxSize) => _Subtitle?.Size = maxSize;

    /// <summary>The same sign on both sides.</summary>
    public void SetupIcons(string? main, string? shadow = null)
    {
        SetupLeftIcons(main, shadow);
        SetupRightIcons(main, shadow);
    }

    public void SetupLeftIcons(string? main, string? shadow = null) => Setup(LeftIcon, main, shadow);

    public void SetupRightIcons(string? main, string? shadow = null) => Setup(RightIcon, main, shadow);

    public void SetupLeftIcons(bool enabled) => LeftIcon.Enable(enabled);

    /// <summary>A text that is no colour changes nothing.</summary>
    public void SetupLeftIconColor(string hex)
    {
        if (Color.TryParse(hex, out var color))
            LeftIcon._IconMain?.Color = color;
    }

    protected override void OnLanguageChanged()
    {
        _writeTitle?.Invoke();
        _writeSubtitle?.Invoke();
    }

    private static void Write(Label? label, ref Action? kept, Action? write)
    {
        kept = write;
        label?.Node.Active = write != null;
        write?.Invoke();
    }

    private static void Setup(ButtonIcon icon, string? main, string? shadow)
    {
        icon.Enable(!string.IsNullOrEmpty(main));
        if (!string.IsNullOrEmpty(main))
            icon.Set(main, shadow);
    }
}
