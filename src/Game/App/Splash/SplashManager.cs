using System.Numerics;

namespace Tallowmere;

/// <summary>
/// What the player sees until the first screen is there: the woods in the morning, and the mascot, which wakes up as the bar
/// fills. It removes itself when it has uncovered the first screen.
/// </summary>
public sealed partial class SplashManager : Manager<SplashManager>
{
    private const float LoadingFadeSeconds = 0.2f;
    private const float BarSeconds = 0.15f;

    private float _progress;
    private bool _isLeaving;

    /// <summary>Seconds in which it gets light.</summary>
    public float _TransitionEntrySpeed { get; set; } = 0.5f;

    /// <summary>Seconds in which the picture uncovers what is behind it.</summary>
    public float _TransitionExitSpeed { get; set; } = 1;

    /// <summary>Lets the morning come over the woods, and answers how long that takes.</summary>
    public float ShowTransition()
    {
        Paint();
        UpdateLoadingBar(0);
        _LoadingCanvas.Opacity = 0;
        _LoadingCanvas.FadeTo(1, LoadingFadeSeconds);
        _Mascot.Node.Scale = new Vector2(0.8f);
        Run(LetMorningCome());
        return _TransitionEntrySpeed;
    }

    /// <summary>Fills the bar to a share. It glides there.</summary>
    public void UpdateLoadingBar(float value)
    {
        _progress = Math.Clamp(value, 0, 1);
        _LoadingBar?.MoveTo(_progress, BarSeconds);
        _Mascot?.WakeUp(_progress);
    }

    /// <summary>The share that the bar was last told to show.</summary>
    public float GetLoadingBarProgress() => _progress;

    public void ClearTexts() => _LoadingText?.Text = "";

    public void SetTexts() => _LoadingText.SetLocalizedText(LocalizationKeyEnum.LOADING);

    /// <summary>Uncovers what is behind the splash, which no longer catches clicks. Answers how long that takes.</summary>
    public float SelfDestruct()
    {
        if (_isLeaving)
            return _TransitionExitSpeed;
        _isLeaving = true;
        App.IsInHurry = false;
        Node.CatchesPointer = false;
        _LoadingCanvas?.FadeTo(0, _TransitionExitSpeed / 2);
        Node.FadeTo(0, _TransitionExitSpeed).Ease(Eases.InOutSine);
        After(_TransitionExitSpeed, Node.Destroy);
        return _TransitionExitSpeed;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Nobody is here to look at the splash.
        App.IsInHurry = true;
    }

    protected override void OnDestroy()
    {
        App.IsInHurry = false;
        base.OnDestroy();
    }

    /// <summary>The first frame with all the woods in it takes longer than any other: the movement waits for it.</summary>
    private IEnumerator<Wait> LetMorningCome()
    {
        yield return Wait.Seconds(0.02f);
        _Dark.FadeTo(0, _TransitionEntrySpeed);
        _Mascot.Node.ScaleTo(1, _TransitionEntrySpeed).Ease(Eases.OutBack);
    }
}
