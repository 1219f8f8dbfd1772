using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

/// <summary>The player chose a language. Everybody who hears it already finds the new one.</summary>
public readonly record struct LanguageChangedEvent(string Code) : IFluxEvent;

// The language that the player reads and plays in.
public sealed partial class GameStore
{
    public static string GetCurrentLanguage() => ConfigData.LanguageOfPlay;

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

    /// <summary>A new player is greeted in a language of the game's choice; later on the player's counts, as long as the game has it.</summary>
    private void ChooseLanguage()
    {
        var texts = LocalizationManager.Instance;
        if (IsFirstSession() || !texts.IsLanguageSupported(ConfigData.CurrentLanguage))
        {
            ConfigData.CurrentLanguage = ConfigData.SystemLanguage = FirstLanguage.Choose(
                NativeTools.GetLanguageCode(), NativeTools.GetLanguageTag(), CountryByIP.Country, language => WSData.HasCampaignIn(App.Content, language),
                Vor.init_language.default_language);
        }
        if (!texts.IsLanguageSupported(ConfigData.CurrentLanguage))
            ConfigData.CurrentLanguage = Constants.DefaultLanguageCode;
        texts.ChangeLanguage(ConfigData.CurrentLanguage);
    }
}
