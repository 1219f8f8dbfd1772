namespace Tallowmere;

/// <summary>A door of the home screen. It can show how many things wait behind it, how long they wait, and how far something has come.</summary>
public sealed class HomeButton : UIButton
{
    public ProgressBar? _Fill { get; set; }

    /// <summary>Shines while something waits.</summary>
    public Node? _Outline { get; set; }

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

    public void SetupBadge(int value)
    {
        _BadgeContainer?.Active = value > 0;
        _Outline?.Active = value > 0;
        if (value > 0)
            _BadgeText?.Text = $"{value}";
    }

    public void HideBadge() => SetupBadge(0);

    public void SetupTimer(string text)
    {
        _TimerContainer?.Active = true;
        _TimerText?.Text = text;
    }

    public void HideTimer() => _TimerContainer?.Active = false;
}
