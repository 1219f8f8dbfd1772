namespace Kestrelkit.Localization;

/// <summary>Shows several texts in one label, put together by a format such as "{0} - {1}".</summary>
public sealed class LocalizationCompositeAutoUpdater : LocalizationUpdater
{
    public LocalizationKeyEnum[] KeyList { get; set; } = [];

    public string Format { get; set; } = "";

    protected override void SetText(Label label) =>
        label.SetLocalizedTextLiteral(Format, FontKey, false, Array.ConvertAll(KeyList, key => LocalizationManager.Instance.GetTextValue(key)));
}
