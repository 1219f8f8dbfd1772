namespace Tallowmere;

public static class LabelExt
{
    /// <summary>Shows the text of a key with one word coloured; −1 for none. A text without that word is shown plain.</summary>
    public static void SetLocalizedTextWithColor(
        this Label? textElement, LocalizationKeyEnum key, FontKeyEnum fontID, bool toUpper, int colorIndex, string colorHex, params ReadOnlySpan<object?> args)
    {
        textElement.SetLocalizedText(key, fontID, toUpper, args);
        textElement?.Text = Utilities.FormatWordAtIndexWithColor(textElement.Text, colorIndex, colorHex);
    }
}
