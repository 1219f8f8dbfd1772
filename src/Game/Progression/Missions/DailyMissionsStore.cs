namespace Tallowmere;

/// <summary>
/// The missions of the day: a few small tasks, new ones on every day (UTC), that pay a little each and something more together. What
/// is played advances them; <see cref="TryCollectMissionReward"/> pays, wherever it is asked for.
/// </summary>
public sealed partial class DailyMissionsStore : FluxStore<DailyMissionsStore>, IFluxObserver
{
    /// <summary>The player has missions.</summary>
    public bool IsAvailable { get; private set; }

    private static DailyMissionsData Data => Vor.DailyMissionsData;

    private static RC_DailyMissions Rules => Vor.daily_missions;

    protected override void RegisterEvents()
    {
        base.RegisterEvents();
        RegisterEvent<GameSceneOpenEvent>(_ => CheckAvailabilityAndRefresh());
        RegisterEvent<GameFinishEvent>(OnGameFinish);
        RegisterEvent<WordFoundEvent>(OnWordFound);
        RegisterEvent<ExtraWordFoundEvent>(OnExtraWordFound);
        // The player may not have come as far in another language.
        Dispatcher.RegisterObserver<GameStore, LanguageChangedEvent>(this, _ => CheckAvailabilityAndRefresh());
        Dispatcher.RegisterObserver<AvatarStore, AvatarRewardUnlockedEvent>(this, OnAvatarRewardUnlocked);
        Dispatcher.RegisterObserver<UIManager, ScreenPushedEvent>(this, OnScreenPushed);
    }

    protected override void OnDestroy()
    {
        Dispatcher.ClearObserverBindings(this);
        base.OnDestroy();
    }

    /// <summary>A window can stay open for days. What is played in the morning counts for the new missions.</summary>
    private void OnScreenPushed(ScreenPushedEvent pushed)
    {
        if (pushed.Screen == ScreenIDs.HOME_SCREEN || GameStore.IsGameScreen(pushed.Screen))
            CheckAvailabilityAndRefresh();
    }
}
