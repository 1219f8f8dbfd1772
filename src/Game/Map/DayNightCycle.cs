namespace Tallowmere;

/// <summary>
/// Lets the air over the map follow the player's clock: it looks at the hour whenever the player comes home, and every half hour while
/// they stay.
/// </summary>
public sealed class DayNightCycle : MonoObserver
{
    private const float _CheckDelaySeconds = 1800;
    private const float FadeSeconds = 0.6f;

    // Hours of the day.
    private const int Evening = 18;
    private const int Dawn = 6;
    private const int Nightfall = 20;
    private const int Morning = 8;

    private Timer? _DayNightHandle;

    public Node _Day { get; set; } = null!;

    public Node _Night { get; set; } = null!;

    public Node _Dusk { get; set; } = null!;

    public Node _BirdsContainer { get; set; } = null!;

    /// <summary>The hour that is shown.</summary>
    public float Hour { get; private set; }

    private static bool IsAtHome => UIManager.Instantiated && UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN);

    protected override void OnCreate()
    {
        RegisterEvent<GameStore, UpdateDayNightCycleEvent>(_ => Show(App.Clock.Now.Hour, instant: false));
        RegisterEvent<GameStore, DebugDayNightCycleEvent>(shown => Show(shown.Hour, shown.Instant));
        RegisterEvent<UIManager, ScreenFocusGainedEvent>(gained => OnFocusGained(gained.Screen));
        RegisterEvent<UIManager, ScreenFocusLostEvent>(_ => _DayNightHandle?.Stop());
    }

    protected override void OnEnable() => Show(App.Clock.Now.Hour, instant: true);

    /// <summary>The player has left home, and the crickets stay there.</summary>
    protected override void OnDisable()
    {
        _DayNightHandle?.Stop();
        if (AudioManager.Instantiated)
            AudioManager.StopAmbient(AmbientKeysEnum.Ambient_Night);
    }

    private void OnFocusGained(UIScreen.ID screen)
    {
        if (screen != ScreenIDs.HOME_SCREEN || !IsAwake)
            return;
        Show(App.Clock.Now.Hour, instant: true);
        _DayNightHandle?.Stop();
        if (QualityManager.Instance.DefaultLevel != QualityLevel.Very_Low)
            _DayNightHandle = Every(_CheckDelaySeconds, static () => Dispatcher.Dispatch(new UpdateDayNightCycleEvent()));
    }

    private void Show(float hour, bool instant)
    {
        Hour = hour;
        var isNight = hour is >= Evening or <= Dawn;
        if (hour < Evening)
            AudioManager.StopAmbient(AmbientKeysEnum.Ambient_Night);
        else if (IsAtHome)
            AudioManager.PlayAmbient(AmbientKeysEnum.Ambient_Night);
        Fade(_Night, isNight, instant);
        Fade(_Dusk, isNight, instant);
        Fade(_Day, !isNight, instant);
        _BirdsContainer.Active = hour is >= Nightfall or <= Morning;
    }

    private static void Fade(Node air, bool isShown, bool instant)
    {
        air.StopTweens();
        if (isShown)
            air.Active = true;
        if (instant)
            (air.Opacity, air.Active) = (isShown ? 1 : 0, isShown);
        else
            air.FadeTo(isShown ? 1 : 0, FadeSeconds).Then(() => air.Active = isShown);
    }
}
