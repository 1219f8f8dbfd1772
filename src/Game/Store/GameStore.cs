using Kestrelkit.GameServices;

namespace Tallowmere.ZozeVezari;

/// <summary>
/// The heart of the game: knows the player and the level in play, keeps the wallet, and tells everyone what happened.
/// Whatever changes the game is dispatched to it; screens and views listen to what it passes on, and ask it.
/// </summary>
public sealed partial class GameStore : FluxStore<GameStore>
{
    /// <summary>Completes what the player's files say. Events are heard before anything else happens.</summary>
    protected override void Initialize()
    {
        base.Initialize();
        ConfigData.Initialize();
        BlocksConfigData = BlocksConfigData.Load(BlocksConfigData.FileName);
        ZivAririziriDozazar.TryMigrate();
        Vor.UserData.Initialize();
        ZivAririziriDozazar.TryRecoverFrom510();
        Vor.AvatarData.Initialize();
        if (StatisticsStore.HasInstance)
            StatisticsStore.Instance.Init();
        ChooseLanguage();
        GameServicesTracker.Initialize(ConfigData.SystemLanguage);
        MakeManagers();
        PlayProgress.Source = this;
        OnRemoteConfigUpdated();
        Vor.RegisterAction(OnRemoteConfigUpdated);
        Every(1, FollowDay);
        new Node("Difficulty", Node).Add<DynamicDifficultyObserver>(difficulty => difficulty.Record = Record);
        InternetChecker.Instance.OnConnectionStatusChanged += OnConnectionStatusChanged;
    }

    protected override void RegisterEvents()
    {
        base.RegisterEvents();
        RegisterEvent<LanguageChangedEvent>(OnLanguageChanged);
        RegisterThemeEvents();
        RegisterEvent<QualityLevelChangedEvent>(OnQualityLevelChanged);
        RegisterSettingEvents();
        RegisterEvent<InviteFriendEvent>(OnInviteFriend);
        RegisterLevelEvents();
        RegisterHintEvents();
        RegisterEvent<StartMapGameEvent>(OnStartMapGame);
        RegisterPassedOnEvents();
    }

    protected override void OnUpdate()
    {
        UpdateCountdown();
        if (App.Input.WasPressed(Key.Escape) && UIManager.Instantiated)
            UIManager.Instance.OnBackButton();
    }

    protected override void OnDestroy()
    {
        if (InternetChecker.HasInstance)
            InternetChecker.Instance.OnConnectionStatusChanged -= OnConnectionStatusChanged;
        base.OnDestroy();
    }
}
