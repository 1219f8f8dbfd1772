namespace Kestrelkit.Localization;

/// <summary>Keeps the label beside it in the language of the game. For labels that never say anything else.</summary>
public sealed class LocalizationAutoUpdater : Component
{
    public LocalizationKeyEnum Key { get; set; }

    protected override void OnStart()
    {
        LocalizationManager.Instance.RegisterCallback(SetText);
        SetText();
    }

    protected override void OnDestroy()
    {
        if (LocalizationManager.HasInstance)
            LocalizationManager.Instance.UnregisterCallback(SetText);
    }

    private void SetText() => Get<Label>().SetLocalizedText(Key);
}
