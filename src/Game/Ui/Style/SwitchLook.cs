using System.Numerics;
using Fernhollow.Engine;

namespace Tallowmere;

/// <summary>How a switch or a choice answers: the colour comes in and the knob runs over.</summary>
public sealed class SwitchLook : Component
{
    private Toggle _toggle = null!;

    public Node Fill { get; set; } = null!;
    public Node? Knob { get; set; }

    public float Seconds { get; set; } = 0.2f;

    protected override void OnCreate()
    {
        _toggle = Get<Toggle>()!;
        _toggle.StateChanged += Show;
        MoveTo(_toggle.IsOn ? 1 : 0);
    }

    protected override void OnDestroy() => _toggle.StateChanged -= Show;

    private void Show()
    {
        var goal = _toggle.IsOn ? 1f : 0f;
        if (Fill.Opacity != goal && !App.Tweens.IsMoving(this, $"{goal}"))
        {
            App.Tweens.Stop(this);
            App.Tweens.To(() => Fill.Opacity, goal, Seconds, MoveTo).On(this, $"{goal}");
        }
    }

    private void MoveTo(float share)
    {
        Fill.Opacity = share;
        if (Knob == null)
        {
            Fill.Scale = new Vector2(0.5f + 0.5f * share);
            return;
        }
        Knob.Anchor = new Vector2(share, 0.5f);
        var inset = (Node.Height - Knob.Height) / 2 + Knob.Width / 2;
        Knob.Position = new Vector2(inset * (1 - 2 * share), 0);
    }
}
