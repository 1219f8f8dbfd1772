using System.Globalization;

namespace Tallowmere;

/// <summary>Tells that coins count twice now, and for how long.</summary>
public sealed class UICoinBoosterOverlay : MonoObserver
{
    private const string _TimerFormat = "<b><alpha=#FF>{0}<alpha=#88>{1} <alpha=#FF>: <alpha=#FF>{2}<alpha=#88>{3}</b>";
    private const float Fade = 0.2f;

    private readonly RoutineSlot _TimerHandle = new();

    /// <summary>Shown only while coins count twice.</summary>
    private Node _Overlay = null!;

    private Label _TimerText = null!;

    public static UICoinBoosterOverlay Build(Node parent)
    {
        var node = new Node("CoinBooster", parent).Sized(350, 76);
        var badge = new Node("Badge", node, active: false).Stretch();
        badge.Add(new Shape(Palette.Button(ButtonColor.Violet)));
        Kit.Caption(badge, "Times", "×2", 40, Palette.OnButton(ButtonColor.Violet)).Node.At(0, 0.5f, 24, 0).Sized(60, 60);
        new Node("Coin", badge).At(0, 0.5f, 86, 0).Sized(50, 50).Add(new Picture("art/coin"));
        var time = Kit.Words(badge, "Time", "", 32, ButtonColor.Violet);
        time.Wraps = false;
        time.Node.Stretch(140, 4, 22, 4);
        return node.Add(new UICoinBoosterOverlay { _Overlay = badge, _TimerText = time });
    }

    /// <summary>Follows the booster until <see cref="Cleanup"/>.</summary>
    public void RegisterEvents()
    {
        Dispatcher.RegisterObserver<CoinBoosterStore, CoinBoosterActivatedEvent>(this, _ => Show());
        Dispatcher.RegisterObserver<CoinBoosterStore, CoinBoosterExpiredEvent>(this, _ => Show());
    }

    public void Show()
    {
        _TimerHandle.Stop();
        _Overlay.Active = CoinBoosterStore.Instance.IsActive;
        _Overlay.Opacity = 0;
        _Overlay.FadeTo(1, Fade);
        if (CoinBoosterStore.Instance.IsActive)
            Run(_TimerHandle, CountDown());
    }

    public void Hide() => (_Overlay.Active, _Overlay.Opacity) = (false, 0);

    public void Cleanup()
    {
        _TimerHandle.Stop();
        Dispatcher.ClearObserverBindings(this);
    }

    private IEnumerator<Wait> CountDown()
    {
        var texts = LocalizationManager.Instance;
        while (CoinBoosterStore.Instance.GetTimeRemaining() is { Ticks: > 0 } left)
        {
            var (minutes, seconds) = (texts.GetTextValue(LocalizationKeyEnum.MINUTES_ABBR), texts.GetTextValue(LocalizationKeyEnum.SECONDS_ABBR));
            _TimerText.Text = string.Format(CultureInfo.InvariantCulture, _TimerFormat, (int)left.TotalMinutes, minutes, left.Seconds, seconds)
                + Utilities.KeepPlace((int)left.TotalMinutes, left.Seconds);
            yield return Wait.Frame;
        }
        _Overlay.FadeTo(0, Fade).Then(() => _Overlay.Active = CoinBoosterStore.Instance.IsActive);
    }
}
