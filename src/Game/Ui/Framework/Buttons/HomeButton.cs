namespace Tallowmere;

/// <summary>A door of the home screen. It can show how many things wait behind it, how long they wait, and how far something has come.</summary>
public sealed class HomeButton : UIButton
{
    /// <summary>Seconds between two looks at the clock.</summary>
    private const float ClockTick = 0.25f;

    private readonly RoutineSlot _clock = new();

    public ProgressBar? _Fill { get; set; }

    /// <summary>Shines while something can be taken.</summary>
    public Node? _Outline { get; set; }

    /// <summary>The name of what is behind it, where the door itself has only a sign.</summary>
    public Label? _TitleText { get; set; }

    public Node? _BadgeContainer { get; set; }
    public Label? _BadgeText { get; set; }
    public Node? _TimerContainer { get; set; }
    public Label? _TimerText { get; set; }

    public void Initialize()
    {
        HideBadge();
        HideTimer();
    }

    /// <summary>From 0 to 1.</summary>
    public void SetupFill(float value) => _Fill?.Value = value;

    /// <summary>Calls out what can be taken now.</summary>
    public void SetupBadge(int value) => SetupBadge(value, isCalling: true);

    /// <summary>Counts, without a call, what can be played whenever one likes.</summary>
    public void SetupQuietBadge(int value) => SetupBadge(value, isCalling: false);

    public void HideBadge() => SetupBadge(0);

    public void SetupTimer(string text)
    {
        _TimerContainer?.Active = true;
        _TimerText?.Text = text;
    }

    /// <summary>Counts down to something, as long as the door is seen.</summary>
    public void ShowClock(Func<string> time)
    {
        SetupTimer(time());
        Run(_clock, Follow(time), StartMode.Replace);
    }

    public void HideTimer()
    {
        _clock.Stop();
        _TimerContainer?.Active = false;
    }

    private void SetupBadge(int value, bool isCalling)
    {
        _BadgeContainer?.Active = value > 0;
        _Outline?.Active = isCalling && value > 0;
        if (value <= 0)
            return;
        _BadgeText?.Text = $"{value}";
        _BadgeText?.Color = isCalling ? Color.White : Palette.DarkInk;
        _BadgeContainer?.Get<Shape>()?.Style = isCalling ? Kit.CallingBadge : Kit.QuietBadge;
    }

    private IEnumerator<Wait> Follow(Func<string> time)
    {
        while (true)
        {
            yield return Wait.Seconds(ClockTick);
            SetupTimer(time());
        }
    }
}
