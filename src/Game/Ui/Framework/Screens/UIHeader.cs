namespace Tallowmere;

/// <summary>
/// The title of a screen, with a line below it and a sign beside it. What is not set up is not shown. The texts follow the
/// language.
/// </summary>
public sealed class UIHeader : Component
{
    private Action? _writeTitle;
    private Action? _writeSubtitle;
    private readonly string _firstLanguage = LocalizationManager.Instance.CurrentLanguageCode;
    private Action? _languageCallback;

    public Label? _Title { get; set; }
    public Label? _Subtitle { get; set; }
    public Picture? Icon { get; set; }

    public void SetupTitle(LocalizationKeyEnum titleKey) =>
        Write(_Title, ref _writeTitle, titleKey == LocalizationKeyEnum.None ? null : () => _Title.SetLocalizedText(titleKey));

    /// <summary>A title that is the same in every language.</summary>
    public void SetupTitle(string? textLiteral) =>
        Write(_Title, ref _writeTitle, string.IsNullOrEmpty(textLiteral) ? null : () => _Title.SetLocalizedTextLiteral(textLiteral));

    public void SetupSubtitle(LocalizationKeyEnum subtitleKey, params object?[] args) =>
        Write(_Subtitle, ref _writeSubtitle, subtitleKey == LocalizationKeyEnum.None ? null : () => _Subtitle.SetLocalizedText(subtitleKey, args));

    public void SetupSubtitle(string? textLiteral) =>
        Write(_Subtitle, ref _writeSubtitle, string.IsNullOrEmpty(textLiteral) ? null : () => _Subtitle.SetLocalizedTextLiteral(textLiteral));

    /// <summary>A subtitle with one word coloured.</summary>
    public void SetupSubtitleWithColor(LocalizationKeyEnum subtitleKey, int colorIndex, string color, params object?[] args) =>
        Write(_Subtitle, ref _writeSubtitle, subtitleKey == LocalizationKeyEnum.None
            ? null
            : () => _Subtitle.SetLocalizedTextWithColor(subtitleKey, colorIndex, color, args));

    /// <summary>How large the subtitle's letters may be.</summary>
    public void SetSubtitleFontSize(int maxSize) => _Subtitle?.Size = maxSize;

    /// <summary>The sign beside the title, or none.</summary>
    public void SetupIcon(string? picture)
    {
        Icon?.Name = picture ?? "";
        Icon?.Node.Active = !string.IsNullOrEmpty(picture);
    }

    /// <summary>A text that is no colour changes nothing.</summary>
    public void SetupIconColor(string hex)
    {
        if (Color.TryParse(hex, out var color))
            Icon?.Color = color;
    }

    protected override void OnCreate()
    {
        _languageCallback = () =>
        {
            _writeTitle?.Invoke();
            _writeSubtitle?.Invoke();
        };
        LocalizationManager.Instance.RegisterCallback(_languageCallback);
        // A header can sleep through a change before it is ever seen.
        if (LocalizationManager.Instance.CurrentLanguageCode != _firstLanguage)
            _languageCallback();
    }

    protected override void OnDestroy()
    {
        if (LocalizationManager.HasInstance)
            LocalizationManager.Instance.UnregisterCallback(_languageCallback);
    }

    private static void Write(Label? label, ref Action? kept, Action? write)
    {
        kept = write;
        label?.Node.Active = write != null;
        write?.Invoke();
    }
}
