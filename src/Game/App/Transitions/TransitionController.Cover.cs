namespace Tallowmere;

// The cover: it closes over whatever is on the screen, and opens on what has taken its place.
public sealed partial class TransitionController
{
    private const string _ProgressProperty = "_Progress";
    private const float Closed = 0.5f;

    // Whatever happens behind the cover has been done long before.
    private const float LongestClosed = 10;

    // In front of a level that is left, its background is alone so soon.
    private const float LeavingSeconds = 0.15f;

    private readonly RoutineSlot _HideTransitionHandle = new();
    private readonly RoutineSlot _closed = new();
    private Material? _ActiveTransition;
    private Tween? _CoverTween;

    /// <summary>The background of a level that is left, alone in front of it, while the cover closes.</summary>
    public required LevelBackgroundView _LeftBackgroundImage { get; init; }

    private float CoverProgress => _ActiveTransition?.GetShaderProperty(_ProgressProperty) ?? 0;

    /// <summary>Behind the splash nobody sees it move.</summary>
    private float CoverSeconds => App.IsInHurry ? 0 : Vor.TransitionSpeed;

    private bool IsClosing => _CoverTween is { IsRunning: true } && CoverProgress < Closed;

    /// <summary>A closed cover stays closed, and one that is opening closes from where it is.</summary>
    private void RunShowTransition(bool startWithBackground)
    {
        _HideTransitionHandle.Stop();
        if (!TrySetDynamicMaterial())
        {
            _DynamicTransitionImage.Node.Active = false;
            ShowBackground(startWithBackground);
            return;
        }
        if (startWithBackground && _StaticBackgroundImage.Node.Active)
            ShowLeftBackground();
        var progress = _DynamicTransitionImage.Node.Active ? Math.Min(CoverProgress, 1 - CoverProgress) : 0;
        _DynamicTransitionImage.Node.Active = true;
        MoveCover(progress, Closed, CoverSeconds).Then(() =>
        {
            // Otherwise it would show itself when it is done.
            _BlendTween?.Finish();
            ShowBackground(false);
            _LeftBackgroundImage.Node.Active = false;
            _LeftBackgroundImage.Background = null;
            Run(_closed, _StayClosed(), StartMode.Replace);
        });
    }

    /// <summary>Board and buttons go first: the cover closes over the place in which they stood.</summary>
    private void ShowLeftBackground()
    {
        if (_LeftBackgroundImage.Node.Active)
            return;
        // One place may just be turning into the next, and does so to the end.
        if (_BlendTween is not { IsRunning: true })
            EndBlend();
        var place = _LeftBackgroundImage.Node;
        place.Active = true;
        (place.WorldPosition, place.Scale) = (_StaticBackgroundImage.Node.WorldPosition, _BackgroundContainer.Scale);
        _LeftBackgroundImage.Background = _NewBackgroundImage.Background ?? _OldGameBackground;
        _LeftBackgroundImage.Color = Color.White.WithAlpha(0);
        _LeftBackgroundImage.FadeTo(1, LeavingSeconds);
    }

    /// <summary>
    /// What is new behind the cover is drawn a few times before it is seen, so that the way back is smooth from its first frame on.
    /// When nobody opens the cover, because whoever closed it has failed, it opens by itself.
    /// </summary>
    private IEnumerator<Wait> _StayClosed()
    {
        var patience = App.Clock.Time + LongestClosed;
        while (_DynamicTransitionImage.Node.Active && CoverProgress == Closed)
        {
            App.Redraw();
            yield return Wait.Frame;
            if (App.Clock.Time < patience)
                continue;
            App.Log.Warning("Nobody has opened the cover again.", this);
            RunHideTransition(endWithBackground: true);
            yield break;
        }
    }

    /// <summary>The last one says what is to be seen.</summary>
    private void RunHideTransition(bool endWithBackground) => Run(_HideTransitionHandle, _HideTransition(endWithBackground), StartMode.Replace);

    private IEnumerator<Wait> _HideTransition(bool endWithBackground)
    {
        _WantsBackground = endWithBackground;
        if (endWithBackground)
            yield return Wait.Until(() => _BackgroundLoaded);
        yield return Wait.While(() => IsClosing);
        if (!TrySetDynamicMaterial())
        {
            _DynamicTransitionImage.Node.Active = false;
            ShowBackground(endWithBackground);
            yield break;
        }
        var isCovered = _DynamicTransitionImage.Node.Active;
        if (!isCovered && CoverProgress == 0)
            yield break;
        ShowBackground(endWithBackground);
        // A picture that is drawn for the first time takes longer: that, too, happens out of sight.
        if (isCovered)
            yield return Wait.Frames(2);
        if (!isCovered)
            BlendQueuedBackground();
        else if (CoverProgress <= Closed)
            Uncover(CoverSeconds);
    }

    private void Uncover(float seconds)
    {
        if (IsMinimumQuality)
            _LooseLeaves.Play();
        MoveCover(Closed, 1, seconds).Then(() =>
        {
            _DynamicTransitionImage.Node.Active = false;
            BlendQueuedBackground();
        });
    }

    /// <summary>The way from open to closed takes that many seconds, a part of it less.</summary>
    private Tween MoveCover(float from, float to, float seconds)
    {
        _CoverTween?.Stop();
        _ActiveTransition?.SetShaderProperty(_ProgressProperty, from);
        return _CoverTween = App.Tweens.Value(from, to, seconds * (to - from) / Closed, progress => _ActiveTransition?.SetShaderProperty(_ProgressProperty, progress))
            .Ease(Eases.Linear).With(this);
    }

    /// <summary>Chooses anew each time, so that a change of quality is heeded. The other cover takes over where the last one is.</summary>
    private bool TrySetDynamicMaterial()
    {
        var progress = CoverProgress;
        _ActiveTransition = IsMinimumQuality ? _DynamicTransition : _DynamicFallbackTransition;
        if (_ActiveTransition == null)
            return false;
        _ActiveTransition.SetShaderProperty(_ProgressProperty, progress);
        _DynamicTransitionImage.Material = _ActiveTransition;
        return true;
    }
}
