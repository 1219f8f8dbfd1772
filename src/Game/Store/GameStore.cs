namespace Tallowmere.ZozeVezari;

/// <summary>The heart of the game: starts and ends levels, keeps the wallet, and tells everyone what happened.</summary>
public sealed partial class GameStore : FluxStore<GameStore>
{
    /// <summary>Completes what the player's files say. Events are heard before anything else happens.</summary>
    protected override void Initialize()
    {
        base.Initialize();
        ConfigData.Initialize();
        ZivAririziriDozazar.TryMigrate();
        Vor.UserData.Initialize();
        ZivAririziriDozazar.TryRecoverFrom510();
        if (StatisticsStore.HasInstance)
            StatisticsStore.Instance.Init();
        if (LocalizationManager.HasInstance)
            LocalizationManager.Instance.ChangeLanguage(ConfigData.CurrentLanguage);
        Vor.ScheduleSave();
    }

    protected override void RegisterEvents()
    {
        base.RegisterEvents();
        RegisterEvent<LanguageChangedEvent>(OnLanguageChanged);
        RegisterThemeEvents();
        RegisterEvent<QualityLevelChangedEvent>(OnQualityLevelChanged);
        RegisterSettingEvents();
        RegisterScreenEvents();
    }

    protected override void OnUpdate()
    {
        if (App.Input.WasPressed(Key.Escape) && UIManager.Instantiated)
            UIManager.Instance.OnBackButton();
    }
}
