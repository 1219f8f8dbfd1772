using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

/// <summary>The player chose a language. Everybody who hears it already finds the new one.</summary>
public readonly record struct LanguageChangedEvent(string Code) : IFluxEvent;

// The language that the player reads and plays in.
public sealed partial class GameStore
{
    private const float LeaveDelay = 0.2f;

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

    /// <summary>Goes home from a level in whose language nobody plays any more.</summary>
    public void LeaveLevelForHome()
    {
        var level = GetCurrentExpectedGameScreen();
        Dispatcher.Dispatch(new GameCancelEvent());
        App.Timers.After(LeaveDelay, () =>
        {
            Dispatcher.Dispatch(new SendTransitionToForegroundEvent());
            Dispatcher.Dispatch(new ShowTransitionEvent(StartWithBackground: false));
            App.Timers.After(Vor.TransitionSpeed, GoHome);
        });

        void GoHome()
        {
            AudioManager.Instance.AreEffectsMuted = true;
            UIManager.Instance.QueuePopTo(level, include: true, instant: true);
            UIManager.Instance.QueuePush(ScreenIDs.HOME_SCREEN, callback: static _ =>
            {
                AudioManager.Instance.AreEffectsMuted = false;
                Dispatcher.Dispatch(new HideTransitionEvent(EndWithBackground: false));
            });
        }
    }

    /// <summary>What a level brings belongs to the language that it was played in, also when the player has changed it before the level's end.</summary>
    private void PlayingIn(string language, Action action)
    {
        var present = ConfigData.CurrentLanguage;
        if (language.Length > 0)
            ConfigData.CurrentLanguage = language;
        try
        {
            action();
        }
        finally
        {
            ConfigData.CurrentLanguage = present;
        }
        if (language.Length > 0 && language != present)
            BrainLogicStore.Instance.FollowLanguage();
    }

    private void OnLanguageChanged(LanguageChangedEvent change)
    {
        ChangeLanguage(change.Code);
        Emit(change);
    }

    /// <summary>A new player is greeted and named in a language of the game's choice; later on the player's counts, as long as the game has it.</summary>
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
        if (Vor.UserData.Username.Length == 0)
            Vor.UserData.Username = UsernameProvider.GetUsername();
    }
}
