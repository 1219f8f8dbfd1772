namespace Tallowmere;

/// <summary>A button with words on it, and where its template has room for them, a second caption, a number and a sign.</summary>
public sealed class TextButton : UIButton
{
    private LocalizationKeyEnum _LabelKey;
    private LocalizationKeyEnum _SecondLabelKey;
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

    public Picture? Icon { get; set; }

    public string Text => _Label.Text;

    public void Initialize(LocalizationKeyEnum key, params ReadOnlySpan<string> args) =>
        Initialize(key, -1, "", false, args);

    /// <summary>Colours one word, or with <paramref name="startAtIndex"/> every word from there on; −1 is the last word.</summary>
    public void Initialize(LocalizationKeyEnum key, int colorIndex, string colorCode, bool startAtIndex, params ReadOnlySpan<string> args)
    {
        _LabelKey = key;
        (_LabelColorIndex, _LabelColor, _LabelStartAtIndex) = (colorIndex, colorCode, startAtIndex);
        if (args.Length > 0)
            _LabelArgs = [.. args];
        OnLanguageChanged();
    }

    /// <summary>A caption that is the same in every language.</summary>
    public void InitializeLiteral(string literal)
    {
        _LabelKey = LocalizationKeyEnum.None;
        _Label.SetLocalizedTextLiteral(literal);
    }

    public void InitializeSecondLabel(LocalizationKeyEnum secondLabelKey, params ReadOnlySpan<string> args)
    {
        _SecondLabelKey = secondLabelKey;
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

    public void EnableIcon(bool visible) => Icon?.Node.Active = visible;

    /// <summary>Shows a sign beside the words; an empty name takes it away.</summary>
    public void SetIcon(string picture)
    {
        Icon?.Name = picture;
        EnableIcon(picture != "");
    }

    protected override void OnLanguageChanged()
    {
        if (_LabelKey != LocalizationKeyEnum.None)
        {
            _Label.SetLocalizedText(_LabelKey, _LabelArgs);
            var text = Utilities.RemoveExtraSpaces(_Label.Text);
            _Label.Text = Colored(LocalizationManager.Instance.CapitalizesButtons ? Utilities.CapitalizeWordsInString(text) : text);
        }
        if (_SecondLabelKey != LocalizationKeyEnum.None)
            _SecondLabel.SetLocalizedText(_SecondLabelKey, _SecondLabelArg);
        if (_LiteralLabelValue != "")
            _LiteralLabel.SetLocalizedTextLiteral(_LiteralLabelValue);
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
