using Fernhollow.Engine;

namespace Kestrelkit.Localization;

/// <summary>Shows one text. For labels that never say anything else.</summary>
public sealed class LocalizationAutoUpdater : LocalizationUpdater
{
    public LocalizationKeyEnum Key { get; set; }

    public bool ToUpper { get; set; }

    /// <summary>Fill the places of the text.</summary>
    public string[] Params { get; set; } = [];

    protected override void SetText(Label label) => label.SetLocalizedText(Key, FontKey, ToUpper, Params);
}
