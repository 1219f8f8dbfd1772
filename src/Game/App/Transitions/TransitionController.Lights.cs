namespace Tallowmere;

// What falls on the picture behind two screens: golden light when a level is won, mist when the all-in-one menu opens.
public sealed partial class TransitionController
{
    private const string _BlendProperty = "_Blend";
    private const string _TextureAProperty = "_Texture_A";

    private Tween? _FinishTransitionTween;
    private Tween? _MenuTransitionTween;

    /// <summary>Seconds in which the golden light comes up.</summary>
    public float _TransitionFinishSpeed { get; set; } = 2;

    /// <summary>Seconds in which the mist comes up.</summary>
    public float _TransitionMenuSpeed { get; set; } = 2;

    public Ease _TransitionMenuEase { get; set; } = Eases.OutQuad;

    /// <summary>Stands over the level's background, with a material that has "_Blend".</summary>
    public required Surface _FinishTransitionImage { get; init; }

    /// <summary>Shows the still picture of what was on the screen.</summary>
    public required Surface _MenuTransitionImage { get; init; }

    private void RunShowFinishTransition() => _FinishTransitionTween = Show(_FinishTransitionImage, _FinishTransitionTween, _TransitionFinishSpeed, Eases.OutQuad);

    private void RunHideFinishTransition()
    {
        if (_FinishTransitionImage.Node.Active)
            _FinishTransitionTween = Hide(_FinishTransitionImage, _FinishTransitionTween, () => _FinishTransitionTween = null);
    }

    private void RunShowMenuTransition()
    {
        _MenuContainer.CatchesPointer = true;
        _MenuTransitionTween = Show(_MenuTransitionImage, _MenuTransitionTween, _TransitionMenuSpeed, _TransitionMenuEase);
    }

    private void RunHideMenuTransition()
    {
        if (!_MenuTransitionImage.Node.Active)
            return;
        // The player is back already: what is still fading takes no press away.
        _MenuContainer.CatchesPointer = false;
        _MenuTransitionTween = Hide(_MenuTransitionImage, _MenuTransitionTween, () =>
        {
            _MenuTransitionTween = null;
            _MenuTransitionImage.Material!.SetPicture(_TextureAProperty, "");
        });
    }

    private void OnScreenshotTextureCreated(ScreenshotTextureCreatedEvent created) =>
        _MenuTransitionImage.Material!.SetPicture(_TextureAProperty, created.Texture);

    private Tween Show(Surface image, Tween? running, float seconds, Ease ease)
    {
        running?.Stop();
        image.Node.Active = true;
        return Blend(image, 0, 1, seconds).Ease(ease);
    }

    private Tween Hide(Surface image, Tween? running, Action hidden)
    {
        running?.Stop();
        return Blend(image, image.Material!.GetShaderProperty(_BlendProperty), 0, ScreenCapture.FadeSeconds).Then(() =>
        {
            image.Node.Active = false;
            hidden();
        });
    }

    private Tween Blend(Surface image, float from, float to, float seconds)
    {
        var material = image.Material!;
        material.SetShaderProperty(_BlendProperty, from);
        return App.Tweens.Value(from, to, seconds, strength => material.SetShaderProperty(_BlendProperty, strength)).With(this);
    }
}
