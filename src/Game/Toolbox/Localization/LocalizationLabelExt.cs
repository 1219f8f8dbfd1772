namespace Kestrelkit.Localization;

/// <summary>Puts texts on labels by the rules of the current language.</summary>
public static class LocalizationLabelExt
{
    /// <summary>Shows the text of a key. Arguments fill its places.</summary>
    public static void SetLocalizedText(this Label? label, LocalizationKeyEnum key, params ReadOnlySpan<object?> args)
    {
        if (key == LocalizationKeyEnum.None)
            label?.Text = "[No Translation Assigned]";
        else
            Show(label, LocalizationManager.Instance.GetTextValue(key, args));
    }

    /// <summary>Shows a text that is ready, such as a name or a number.</summary>
    public static void SetLocalizedTextLiteral(this Label? label, string? text, params ReadOnlySpan<object?> args) =>
        Show(label, LocalizationManager.Instance.Fill(text ?? "", args));

    /// <summary>Shows the text of a key with one word coloured; −1 for none. A text without that word is shown plain.</summary>
    public static void SetLocalizedTextWithColor(
        this Label? label, LocalizationKeyEnum key, int colorIndex, string colorHex, params ReadOnlySpan<object?> args)
    {
        label.SetLocalizedText(key, args);
        label?.Text = Utilities.FormatWordAtIndexWithColor(label.Text, colorIndex, colorHex);
    }

    private static void Show(Label? label, string text)
    {
        label?.RightToLeft = LocalizationManager.Instance.IsLanguageRTL();
        label?.Text = text.Replace("\\n", "\n");
    }
}
