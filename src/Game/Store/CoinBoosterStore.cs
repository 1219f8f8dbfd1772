namespace Tallowmere.ZozeVezari;

/// <summary>Makes coins count twice for a while. The player's record keeps until when, so a restart changes nothing.</summary>
public sealed class CoinBoosterStore : FluxStore<CoinBoosterStore>
{
    private const int BoosterMultiplier = 2;
    private const float DefaultDurationSeconds = 300;
    private const float ReadSeconds = 1.6f;
    private const string ActiveProperty = "coin_booster_active";

    private readonly RoutineSlot _BoosterTimerHandle = new();

    /// <summary>No booster lasts a day. One that seems to was started while the clock was wrong.</summary>
    public bool IsActive => Deadline - App.Clock.Now.Ticks is > 0 and < TimeSpan.TicksPerDay;

    /// <summary>In ticks of local time; 0 for no booster.</summary>
    private static long Deadline
    {
        get => Vor.Initialized ? Vor.UserData.CoinBoosterDeadlineTicks : 0;
        set => Vor.UserData.CoinBoosterDeadlineTicks = value;
    }

    /// <summary>How often a coin counts now.</summary>
    public int GetCoinMultiplier() => IsActive ? BoosterMultiplier : 1;

    public TimeSpan GetTimeRemaining() => IsActive ? new TimeSpan(Deadline - App.Clock.Now.Ticks) : TimeSpan.Zero;

    protected override void RegisterEvents()
    {
        base.RegisterEvents();
        RegisterEvent<InitializeCoinBoosterEvent>(OnInitializeCoinBooster);
        RegisterEvent<ActivateCoinBoosterEvent>(OnActivateCoinBooster);
    }

    /// <summary>Ends a booster whose time ran out while nobody played, and watches one that still runs.</summary>
    private void OnInitializeCoinBooster(InitializeCoinBoosterEvent _)
    {
        if (Deadline > 0 && !IsActive)
            Expire(isInApp: false);
        SyncBoosterUserProperty();
        RunBoosterLoop();
    }

    /// <summary>Each start takes one item from the wallet, however long it lasts.</summary>
    private void OnActivateCoinBooster(ActivateCoinBoosterEvent evt)
    {
        if (!GameStore.HasInstance || !GameStore.Instance.HasWalletElement(WALLET_TYPE.DOUBLE_COINS))
            return;
        GameStore.Instance.UseWalletElement(WALLET_TYPE.DOUBLE_COINS, 1);
        var duration = evt.DurationSeconds > 0 ? evt.DurationSeconds : DefaultDurationSeconds;
        var milliseconds = (long)Math.Round(duration * 1000.0, MidpointRounding.AwayFromZero);
        Deadline = (IsActive ? Deadline : App.Clock.Now.Ticks) + milliseconds * TimeSpan.TicksPerMillisecond;
        Vor.Save();
        SyncBoosterUserProperty();
        AnalyticsManager.LogCoinBoosterActivated(duration, evt.Source);
        Emit(new CoinBoosterActivatedEvent(Deadline));
        RunBoosterLoop();
    }

    /// <summary>Says what the sign "×2" means.</summary>
    public static void Explain(int minutes)
    {
        if (UIManager.Instantiated)
            GameStore.Instance.ShowQuickMessage(new QuickMessageData(LocalizationKeyEnum.DOUBLE_COINS, minutes) { OnScreenDelay = ReadSeconds });
    }

    private void RunBoosterLoop()
    {
        if (IsActive)
            Run(_BoosterTimerHandle, WatchBooster());
        else
            _BoosterTimerHandle.Stop();
    }

    private IEnumerator<Wait> WatchBooster()
    {
        while (IsActive)
            yield return Wait.Seconds(1);
        Expire(isInApp: true);
    }

    private void Expire(bool isInApp)
    {
        Deadline = 0;
        Vor.Save();
        SyncBoosterUserProperty();
        AnalyticsManager.LogCoinBoosterExpired(isInApp);
        Emit(new CoinBoosterExpiredEvent());
    }

    private void SyncBoosterUserProperty() => AnalyticsManager.SetUserProperty(ActiveProperty, IsActive ? "true" : "false");
}
