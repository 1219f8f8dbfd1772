namespace Tallowmere.ZozeVezari;

/// <summary>The player chose a language. Everybody who hears it already finds the new one.</summary>
public readonly record struct LanguageChangedEvent(string Code) : IFluxEvent;

// The language that the player reads and plays in.
public sealed partial class GameStore
{
    public static string GetCurrentLanguage() =>
        HasInstance && Vor.Initialized && Vor.ConfigData.CurrentLanguage is { Length: > 0 } code ? code : Constants.DefaultLanguageCode;

    /// <summary>Keeps the choice and speaks it from now on. Instead of a language that the game doesn't have, the usual one is kept for the next start.</summary>
    public void ChangeLanguage(string code)
    {
        var isSupported = LocalizationManager.Instance.IsLanguageSupported(code);
        ConfigData.CurrentLanguage = isSupported ? code : Vor.init_language.default_language;
        Vor.Save();
        if (!isSupported)
            return;
        LocalizationManager.Instance.ChangeLanguage(code);
        AnalyticsManager.LogSettingChanged(AnalyticsManager.SETTINGS.LANGUAGE, code);
    }

    private void OnLanguageChanged(LanguageChangedEvent change)
    {
        ChangeLanguage(change.Code);
        Emit(change);
    }
}
