using System.Numerics;

namespace Tallowmere;

/// <summary>The hand that shows how something is done. Under its fingertip a ring appears while it presses.</summary>
public sealed partial class OnBoardingHand : Component
{
    private const float FadeSeconds = 0.2f;

    private static readonly Color _BaseColor = Color.White;
    private static readonly Color _AlternativeColor = "#FFE2A8";

    private Timer? _rest;

    /// <summary>Turns and moves with both figures; its middle is the fingertip.</summary>
    private Node _UIHandPivot = null!;

    private Node _Hand = null!;
    private Node _Point = null!;
    private Picture _MainColorElement = null!;

    /// <summary>The hand can be seen, or is just appearing.</summary>
    public bool IsShown { get; private set; }

    public void ShowHand()
    {
        IsShown = true;
        _Hand.FadeTo(1, FadeSeconds);
    }

    public void HideHand()
    {
        IsShown = false;
        _Hand.FadeTo(0, FadeSeconds);
    }

    public void ShowPoint() => _Point.FadeTo(1, FadeSeconds);

    public void HidePoint() => _Point.FadeTo(0, FadeSeconds);

    /// <summary>Gets ready to be shown in another place.</summary>
    public void ShowButHideAnimator()
    {
        _rest?.Stop();
        ForceStopHandMotion();
        _UIHandPivot.Active = true;
        Node.FadeTo(1, 0);
        SetNormalColor();
    }

    /// <summary>Makes room while the player does it.</summary>
    public void StepAside(bool isAside) => Node.FadeTo(isAside ? 0 : 1, FadeSeconds);

    /// <summary>Stops where it is, and can't be seen any more.</summary>
    public void ForceStopHandMotion()
    {
        _motion.Stop();
        _sequence?.Stop();
        (_path, IsShown) = ([], false);
        (_Hand.Opacity, _Point.Opacity) = (0, 0);
        App.Tweens.Stop(_Hand);
        App.Tweens.Stop(_Point);
    }

    /// <summary>Leaves the screen.</summary>
    public void FullHideAll()
    {
        HideHand();
        HidePoint();
        _rest?.Stop();
        _rest = After(FadeSeconds, () =>
        {
            ForceStopHandMotion();
            _UIHandPivot.Active = false;
        });
    }

    public void SetNormalColor() => _MainColorElement.Color = _BaseColor;

    private void FadeToAlternativeColor() =>
        App.Tweens.Value(_BaseColor, _AlternativeColor, 0.25f, color => _MainColorElement.Color = color).On(_MainColorElement, nameof(Visual.Color));

    /// <summary>From 0, in the air, to 1, pressed down.</summary>
    private void Press(float depth) => _Hand.Scale = new Vector2(LargestScale - 0.12f * depth);
}
