namespace Kestrelkit.Localization;

/// <summary>Keeps the label beside it in the language of the game.</summary>
public abstract class LocalizationUpdater : Component
{
    /// <summary>The look of the letters.</summary>
    public FontKeyEnum FontKey { get; set; }

    protected abstract void SetText(Label label);

    protected override void OnStart()
    {
        LocalizationManager.Instance.RegisterCallback(Refresh);
        Refresh();
    }

    protected override void OnDestroy()
    {
        if (LocalizationManager.HasInstance)
            LocalizationManager.Instance.UnregisterCallback(Refresh);
    }

    private void Refresh()
    {
        if (Get<Label>() is { } label)
            SetText(label);
    }
}
