namespace Tallowmere;

/// <summary>Clicks that a nervous finger can't double.</summary>
public static class ButtonExt
{
    private const double _FastClickThreshold = 0.4;

    /// <summary>Calls back on clicks. One that comes a moment after another such button's counts only where it <paramref name="mayFollow"/>.</summary>
    public static void AddOnClickListener(this Button? button, Action? callback, bool clearFirst = false, bool mayFollow = false)
    {
        if (button == null)
            return;
        button.AddListener(
            () =>
            {
                if (mayFollow || AcceptClick())
                    callback?.Invoke();
            },
            clearFirst);
        foreach (var component in button.Node.Components)
            (component as AutoPlay)?.AddPlayEvents();
    }

    /// <summary>False for a click that comes too soon after the last accepted one. It is shared by all buttons.</summary>
    public static bool AcceptClick()
    {
        var guard = App.Current.Own<Guard>();
        var now = App.Current.Clock.RealTime;
        if (now - guard.LastClick <= _FastClickThreshold)
            return false;
        guard.LastClick = now;
        return true;
    }

    private sealed class Guard
    {
        public double LastClick { get; set; } = double.NegativeInfinity;
    }
}
