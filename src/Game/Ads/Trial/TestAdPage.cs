/*
 * Draws an advertisement over the whole window and tells its caller of an earned reward and of the
 * closing. Open builds the page and keeps both callbacks; for a rewarded one, OnStart then runs
 * the countdown that ends in the reward. The button and Escape both lead to Close, and Close and
 * Remove both end in the base class's Finish, which acts only once.
 */
namespace Kestrelkit.Ads;

/// <summary>An advertisement that fills the window. One with a reward asks for some seconds of patience, and may be left without it.</summary>
internal sealed class TestAdPage : TestOverlay
{
    private const int SecondsToReward = 5;

    /// <summary>
    /// When false, neither the button nor Escape closes the page, and only Remove takes it away.
    /// </summary>
    private bool _closes;
    private Action _onReward = null!;
    private Action _onClosed = null!;
    /// <summary>
    /// This and the bar exist only for a rewarded page. OnStart takes a label here as the sign that
    /// both are there.
    /// </summary>
    private Label? _countdown;
    private ProgressBar? _fill;
    private TextButton _close = null!;

    /// <param name="closes">False for one that can't be closed.</param>
    public static TestAdPage Open(AdFormat format, string description, bool closes, Action onReward, Action onClosed)
    {
        var (page, window) = Build(nameof(TestAdPage), 900);
        Kit.Text(window, "Format", format switch
        {
            AdFormat.REWARDED => "One that brings a reward",
            AdFormat.APPOPEN => "One at the start",
            _ => "One between two levels",
        }, 60, FontWeight.ExtraBold);
        Kit.Text(window, "Source", description, 38, ink: Palette.SecondInk);
        return page.Add<TestAdPage>(it =>
        {
            (it._closes, it._onReward, it._onClosed) = (closes, onReward, onClosed);
            if (format == AdFormat.REWARDED)
            {
                it._countdown = Kit.Text(window, "Countdown", "", 48);
                it._fill = Kit.Bar(window, "Fill");
                it._fill.Node.Sized(700, 30);
            }
            it._close = Kit.TextButton(window, "CloseAd", format == AdFormat.REWARDED ? "Leave Early" : "Close", ButtonColor.White);
            it._close.AddOnClickListener(it.Close);
        });
    }

    /// <summary>Takes it away without a word to anybody.</summary>
    public void Remove()
    {
        // The player may have closed the page already, so its node is checked first. The empty
        // action takes the place of _onClosed, which keeps the caller from hearing of a closing.
        if (Node.IsAlive)
            Finish(static () => { });
    }

    protected override void OnStart()
    {
        if (_countdown != null)
            Run(CountDown(_countdown, _fill!));
    }

    protected override void OnEscape() => Close();

    private IEnumerator<Wait> CountDown(Label countdown, ProgressBar fill)
    {
        fill.Value = 0;
        // Runs evenly over the same five seconds as the loop below, so the bar is full when the
        // text reaches its end.
        App.Tweens.To(() => fill.Value, 1, SecondsToReward, value => fill.Value = value).Ease(Eases.Linear).On(this);
        for (var left = SecondsToReward; left > 0; left--)
        {
            countdown.Text = $"Your reward comes in {left}";
            yield return Wait.Seconds(1);
        }
        countdown.Text = "You have earned your reward";
        _close.SetText("Close");
        // Earning the reward doesn't close the page; the player still does that, with the button
        // that now says "Close".
        _onReward();
    }

    private void Close()
    {
        if (_closes)
            Finish(_onClosed);
    }
}
