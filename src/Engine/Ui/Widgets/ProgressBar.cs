namespace Fernhollow.Engine;

/// <summary>Shows a share by the width of its fill.</summary>
public sealed class ProgressBar : Component
{
    private float _value;

    public Node Fill { get; set; } = null!;

    /// <summary>The fill has round ends: it is never narrower than it is high, which would look broken.</summary>
    public bool IsRound { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => _value;
        set
        {
            _value = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    public Tween MoveTo(float value, float seconds) =>
        App.Tweens.To(() => Value, value, seconds, now => Value = now).On(this, nameof(Value));

    protected override void OnStart() => Show();

    protected override void OnResized() => Show();

    private void Show()
    {
        if (Fill == null)
            return;
        var least = IsRound && Node.Width > 0 ? Math.Min(1, Node.Height / Node.Width) : 0;
        Fill.AnchorMax = Fill.AnchorMax with { X = Math.Max(_value, least) };
        Fill.Active = _value > 0;
    }
}
