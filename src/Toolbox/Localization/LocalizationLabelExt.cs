using System.Globalization;
using System.Text;

namespace Kestrelkit.Localization;

/// <summary>Puts texts on labels by the rules of the current language.</summary>
public static class LocalizationLabelExt
{
    /// <summary>Shows the text of a key. Arguments fill its places.</summary>
    public static void SetLocalizedText(
        this Label? label, LocalizationKeyEnum key, FontKeyEnum fontID = FontKeyEnum.None, bool toUpper = false, params ReadOnlySpan<object?> args)
    {
        if (key == LocalizationKeyEnum.None)
            label?.Text = "[No Translation Assigned]";
        else
            Show(label, LocalizationManager.Instance.GetTextValue(key, args), fontID, toUpper);
    }

    /// <summary>Shows the text of a key given by its name, or the name itself where there is no such text.</summary>
    public static void SetLocalizedText(
        this Label? label, string? key, FontKeyEnum fontID = FontKeyEnum.None, bool toUpper = false, params ReadOnlySpan<object?> args)
    {
        if (string.IsNullOrEmpty(key))
            App.Current.Log.Warning("[GetLocalizationText] key is empty.", label?.Node);
        var text = LocalizationManager.Instance.GetTextValue(key ?? "", args);
        Show(label, text == "" ? key : text, fontID, toUpper);
    }

    /// <summary>Shows a text that is ready, such as a name or a number.</summary>
    public static void SetLocalizedTextLiteral(
        this Label? label, string? text, FontKeyEnum fontID = FontKeyEnum.None, bool toUpper = false, params ReadOnlySpan<object?> args) =>
        Show(label, text == null ? null : LocalizationManager.Instance.Fill(text, args), fontID, toUpper);

    /// <summary>Gives a label the look of a key, without touching its text. <see cref="FontKeyEnum.None"/> leaves it as it is.</summary>
    public static void UpdateLocalizedFont(this Label? label, FontKeyEnum fontID)
    {
        if (label != null && fontID != FontKeyEnum.None)
            LocalizationManager.CurrentFontData.Apply(fontID, label);
    }

    /// <summary>The text with plain letters: é becomes e, ç becomes c.</summary>
    public static string RemoveDiacritics(string text)
    {
        var plain = new StringBuilder(text.Length);
        foreach (var letter in text.Normalize(NormalizationForm.FormD))
        {
            if (CharUnicodeInfo.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark)
                plain.Append(letter);
        }
        return plain.ToString().Normalize(NormalizationForm.FormC);
    }

    private static void Show(Label? label, string? text, FontKeyEnum fontID, bool toUpper)
    {
        if (label == null)
            return;
        var language = LocalizationManager.Instance;
        text = (text ?? "").Replace("\\n", "\n");
        label.RightToLeft = language.IsLanguageRTL();
        label.Text = toUpper ? ToUpper(text, language.GetCulture()) : text;
        label.UpdateLocalizedFont(fontID);
    }

    /// <summary>Upper-cases what is read and leaves the tags between it alone: in Turkish a "size" would not survive it.</summary>
    private static string ToUpper(string text, CultureInfo culture)
    {
        var upper = new StringBuilder(text.Length);
        for (var start = 0; start < text.Length;)
        {
            var tag = text.IndexOf('<', start);
            var end = tag < 0 ? -1 : text.IndexOf('>', tag);
            if (end < 0)
                return upper.Append(text[start..].ToUpper(culture)).ToString();
            upper.Append(text[start..tag].ToUpper(culture)).Append(text, tag, end + 1 - tag);
            start = end + 1;
        }
        return upper.ToString();
    }
}
