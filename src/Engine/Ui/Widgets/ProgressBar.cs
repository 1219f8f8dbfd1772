namespace Fernhollow.Engine;

/// <summary>Shows a share by the width of its fill.</summary>
public sealed class ProgressBar : Component
{
    private float _value;

    public Node Fill { get; set; } = null!;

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

    private void Show()
    {
        if (Fill == null)
            return;
        Fill.AnchorMax = Fill.AnchorMax with { X = _value };
        // A rounded fill narrower than it is high would look broken.
        Fill.Active = _value > 0;
    }
}
