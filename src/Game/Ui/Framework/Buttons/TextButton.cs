namespace Tallowmere;

/// <summary>A button with words on it, and where its template has room for them, a second caption, a number and a sign.</summary>
public sealed class TextButton : UIButton
{
    private const float RefitDelay = 0.1f;

    private LocalizationKeyEnum _LabelKey;
    private LocalizationKeyEnum _SecondLabelKey;
    private FontKeyEnum _LabelFont;
    private FontKeyEnum _SecondLabelFont;
    private FontKeyEnum _LiteralFont;
    private string?[] _LabelArgs = [null];
    private string? _SecondLabelArg;
    private string _LiteralLabelValue = "";
    private string _LabelColor = "";
    private int _LabelColorIndex = -1;
    private bool _LabelStartAtIndex;

    public Label _Label { get; set; } = null!;
    public Label? _SecondLabel { get; set; }
    public Label? _LiteralLabel { get; set; }
    public Node? _SecondLabelContainer { get; set; }
    public Node? _LiteralContainer { get; set; }

    /// <summary>Follows the length of the second caption.</summary>
    public DynamicSize? _SecondLabelSize { get; set; }

    public ButtonIcon Icon { get; } = new();

    public string Text => _Label.Text;

    public void Initialize(LocalizationKeyEnum key, FontKeyEnum font = FontKeyEnum.None, params ReadOnlySpan<string> args) =>
        Initialize(key, font, -1, "", false, args);

    /// <summary>Colours one word, or with <paramref name="startAtIndex"/> every word from there on; −1 is the last word.</summary>
    public void Initialize(LocalizationKeyEnum key, FontKeyEnum font, int colorIndex, string colorCode, bool startAtIndex, params ReadOnlySpan<string> args)
    {
        (_LabelKey, _LabelFont) = (key, font);
        (_LabelColorIndex, _LabelColor, _LabelStartAtIndex) = (colorIndex, colorCode, startAtIndex);
        if (args.Length > 0)
            _LabelArgs = [.. args];
        OnLanguageChanged();
    }

    public void Initialize(LocalizationKeyEnum labelKey, FontKeyEnum labelFont, string literal, FontKeyEnum literalFont)
    {
        (_LabelKey, _LabelFont) = (labelKey, labelFont);
        _LiteralFont = literalFont;
        SetLiteral(literal);
    }

    /// <summary>A caption that is the same in every language.</summary>
    public void InitializeLiteral(string literal, FontKeyEnum font = FontKeyEnum.None)
    {
        _LabelKey = LocalizationKeyEnum.None;
        _Label.SetLocalizedTextLiteral(literal, font);
    }

    public void InitializeSecondLabel(LocalizationKeyEnum secondLabelKey, FontKeyEnum secondLabelFont = FontKeyEnum.None, params ReadOnlySpan<string> args)
    {
        (_SecondLabelKey, _SecondLabelFont) = (secondLabelKey, secondLabelFont);
        if (args.Length > 0)
            _SecondLabelArg = args[0];
        EnableSecondLabel(secondLabelKey != LocalizationKeyEnum.None);
        OnLanguageChanged();
    }

    /// <summary>Says something else until the next change of language.</summary>
    public void SetText(string text) => _Label.Text = text;

    /// <summary>Shows a number beside the words; an empty one takes it away.</summary>
    public void SetLiteral(string literal)
    {
        _LiteralLabelValue = literal;
        EnableLiteral(literal != "");
        OnLanguageChanged();
    }

    /// <summary>A price or a reward for <see cref="SetLiteral"/>, with a coin before it.</summary>
    public static string Coins(string amount) => $"<picture=art/coin> {amount}";

    public void EnableLiteral(bool visible) => _LiteralContainer?.Active = visible;

    public void EnableSecondLabel(bool visible) => _SecondLabelContainer?.Active = visible;

    public void EnableIcon(bool visible) => Icon.Enable(visible);

    /// <summary>Shows a sign beside the words; an empty name takes it away.</summary>
    public void SetIcon(string main, string? shadow = null)
    {
        Icon.Set(main, shadow);
        EnableIcon(main != "");
    }

    protected override void OnLanguageChanged()
    {
        if (_LabelKey != LocalizationKeyEnum.None)
        {
            _Label.SetLocalizedText(_LabelKey, _LabelFont, false, _LabelArgs);
            var text = Utilities.RemoveExtraSpaces(_Label.Text);
            _Label.Text = Colored(LocalizationManager.Instance.CapitalizesButtons ? Utilities.CapitalizeWordsInString(text) : text);
        }
        if (_SecondLabelKey != LocalizationKeyEnum.None)
        {
            _SecondLabel.SetLocalizedText(_SecondLabelKey, _SecondLabelFont, false, _SecondLabelArg);
            if (_SecondLabelSize is { } size)
                After(RefitDelay, size.AdjustRect);
        }
        if (_LiteralLabelValue != "")
            _LiteralLabel.SetLocalizedTextLiteral(_LiteralLabelValue, _LiteralFont);
    }

    private string Colored(string text)
    {
        if (_LabelColor == "" || !text.Contains(' '))
            return text;
        if (_LabelColorIndex < 0)
            return Utilities.FormatLastWordWithColor(text, _LabelColor);
        return _LabelStartAtIndex
            ? Utilities.FormatWordsStartingFromIndexWithColor(text, _LabelColorIndex, _LabelColor)
            : Utilities.FormatWordAtIndexWithColor(text, _LabelColorIndex, _LabelColor);
    }
}
