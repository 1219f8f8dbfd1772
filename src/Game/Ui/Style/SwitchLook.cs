using System.Numerics;

namespace Tallowmere;

/// <summary>
/// How a switch or a choice answers: the colour comes in and the knob runs over. It follows the toggle beside it, or else the
/// number "State" of the animator, where 0 is on and 1 is off. Under the keyboard it wears a bright rim.
/// </summary>
public sealed class SwitchLook : Component
{
    private Button? _button;
    private Toggle? _toggle;
    private Animator? _animator;

    public Node Fill { get; set; } = null!;
    public Node? Knob { get; set; }

    public float Seconds { get; set; } = 0.2f;

    protected override void OnCreate()
    {
        _button = Get<Button>();
        _button?.StateChanged += ShowFocus;
        _toggle = Get<Toggle>();
        if (_toggle != null)
        {
            _toggle.StateChanged += FollowToggle;
            MoveTo(_toggle.IsOn ? 1 : 0);
            return;
        }
        _animator = Node.GetOrAdd<Animator>();
        _animator.Changed += FollowAnimator;
        FollowAnimator(Constants.FLOAT_STATE);
    }

    protected override void OnDestroy()
    {
        _button?.StateChanged -= ShowFocus;
        _toggle?.StateChanged -= FollowToggle;
        _animator?.Changed -= FollowAnimator;
    }

    private void ShowFocus() => FocusRim.Follow(_button!, Fill.Parent!);

    private void FollowToggle()
    {
        var goal = _toggle!.IsOn ? 1f : 0f;
        if (Fill.Opacity != goal && !App.Tweens.IsMoving(this, $"{goal}"))
        {
            App.Tweens.Stop(this);
            App.Tweens.To(() => Fill.Opacity, goal, Seconds, MoveTo).On(this, $"{goal}");
        }
    }

    private void FollowAnimator(string name)
    {
        if (name == Constants.FLOAT_STATE)
            MoveTo(1 - _animator!.GetFloat(name));
    }

    private void MoveTo(float share)
    {
        Fill.Opacity = share;
        if (Knob == null)
        {
            Fill.Scale = new Vector2(0.5f + 0.5f * share);
            return;
        }
        var groove = Knob.Parent!;
        Knob.Anchor = new Vector2(share, 0.5f);
        var inset = (groove.Height - Knob.Height) / 2 + Knob.Width / 2;
        Knob.Position = new Vector2(inset * (1 - 2 * share), 0);
    }
}
