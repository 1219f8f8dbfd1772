namespace Kestrelkit.Localization;

/// <summary>Shows one text. For labels that never say anything else.</summary>
public sealed class LocalizationAutoUpdater : LocalizationUpdater
{
    public LocalizationKeyEnum Key { get; set; }

    public bool ToUpper { get; set; }

    /// <summary>Fill the places of the text.</summary>
    public string[] Params { get; set; } = [];

    /// <summary>The label says something only on phones: <see cref="iOSKey"/> or <see cref="AndroidKey"/>.</summary>
    public bool UniquePlatform { get; set; }

    public LocalizationKeyEnum iOSKey { get; set; }

    public LocalizationKeyEnum AndroidKey { get; set; }

    protected override void SetText(Label label)
    {
        if (!UniquePlatform)
            label.SetLocalizedText(Key, FontKey, ToUpper, Params);
        else if (OperatingSystem.IsAndroid())
            label.SetLocalizedText(AndroidKey, FontKey);
        else if (OperatingSystem.IsIOS())
            label.SetLocalizedText(iOSKey, FontKey);
    }
}
