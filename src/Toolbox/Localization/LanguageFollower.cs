namespace Kestrelkit.Localization;

/// <summary>Base of what follows the language of the game, also when that changed before anybody has seen it.</summary>
public abstract class LanguageFollower : Component
{
    private readonly string _firstLanguage = LocalizationManager.Instance.CurrentLanguageCode;

    /// <summary>Writes all texts anew.</summary>
    protected virtual void OnLanguageChanged() { }

    protected virtual bool ShouldAddLanguageCallback() => true;

    protected override void OnCreate()
    {
        if (!ShouldAddLanguageCallback())
            return;
        LocalizationManager.Instance.RegisterCallback(OnLanguageChanged);
        if (LocalizationManager.Instance.CurrentLanguageCode != _firstLanguage)
            OnLanguageChanged();
    }

    protected override void OnDestroy()
    {
        if (LocalizationManager.HasInstance)
            LocalizationManager.Instance.UnregisterCallback(OnLanguageChanged);
    }
}
