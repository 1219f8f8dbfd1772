using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

// The picture behind the level.
public sealed partial class TransitionController
{
    // Nothing waits longer for a picture. One that comes later is blended in.
    private const float LongestWait = 2;

    /// <summary>What was asked for has come, or nothing is wanted.</summary>
    private bool _BackgroundLoaded = true;

    private bool _QueueBlend;
    private float _blendSeconds;
    private bool _WantsBackground;
    private int _requests;
    private Tween? _BlendTween;

    /// <summary>Seconds in which a picture gives way to another one that the player has chosen.</summary>
    public float _TransitionBlendSpeed { get; set; } = 0.15f;

    /// <summary>Seconds in which the campaign's last place turns into the next one before the player's eyes.</summary>
    public float _JourneySpeed { get; set; } = 1.2f;

    public required LevelBackgroundView _StaticBackgroundImage { get; init; }

    /// <summary>Lies over the other one while it fades in.</summary>
    public required LevelBackgroundView _NewBackgroundImage { get; init; }

    private LevelBackground? _OldGameBackground
    {
        get => _StaticBackgroundImage.Background;
        set => _StaticBackgroundImage.Background = value;
    }

    /// <summary>A level begins: asks for its background.</summary>
    protected override void OnInitializeGame()
    {
        EndBlend();
        _BackgroundLoaded = true;
        _requests++;
        if (!Vor.ConfigData.BackgroundOn)
        {
            ShowBackground(false);
            _OldGameBackground = null;
        }
        else if (Campaign is { InSearchCampaignMode: true } or { InSearchCompetitiveMode: true } && BackgroundNameAt(Campaign.GetCurrentSubChapter()) is { } name)
        {
            LoadBackground(name, IsComingFromPlaceBefore());
        }
        // A level of the campaign that has no place keeps the picture that is there.
        else if (!InSearchCampaignMode)
        {
            InitializeDailyBackground();
        }
    }

    /// <summary>The player's own choice, if there is one, wherever the level lies.</summary>
    private static string? BackgroundNameAt(WSSubChapter? place) =>
        Vor.ConfigData.DynamicBackgroundOn ? place?.BackgroundFilename : Vor.ConfigData.CustomBackgroundIDInUse;

    /// <summary>The player has seen the end of one place, and now begins the next.</summary>
    private bool IsComingFromPlaceBefore() =>
        InSearchCampaignMode && _OldGameBackground is { } old && Campaign!.GetCurrentSubChapter() is { } place
        && Campaign.GetSubChapterForLevel(place.StartLevel - 1)?.BackgroundFilename == old.Name;

    private void InitializeDailyBackground() => LoadBackground(ImagesProvider.Instance.BackgroundDailyName, isJourney: false);

    private void OnForceDailyBackground()
    {
        if (!Vor.ConfigData.BackgroundOn)
            return;
        EndBlend();
        InitializeDailyBackground();
        Run(_ProcessQueuedChange());
    }

    /// <summary>The player chose another background, or switched it on or off.</summary>
    private void OnBackgroundSwitched()
    {
        OnInitializeGame();
        Run(_ProcessQueuedChange());
    }

    private IEnumerator<Wait> _ProcessQueuedChange()
    {
        yield return Wait.Until(() => _BackgroundLoaded);
        if (_WantsBackground && !_StaticBackgroundImage.Node.Active && !_DynamicTransitionImage.Node.Active && _OldGameBackground is { } hidden)
            RunQuickChangeBackground(null, hidden, _TransitionBlendSpeed);
        else
            BlendQueuedBackground();
    }

    /// <param name="isJourney">The player sees one place turn into the next. Otherwise it does so behind the cover, if there is one.</param>
    private void LoadBackground(string name, bool isJourney)
    {
        _BackgroundLoaded = false;
        var request = ++_requests;
        After(LongestWait, () => _BackgroundLoaded |= request == _requests);
        ImagesProvider.Instance.GetBackground(name, found =>
        {
            if (request != _requests)
                return;
            var isLate = _BackgroundLoaded;
            _BackgroundLoaded = true;
            EndBlend();
            if (_OldGameBackground == null || (!isJourney && !_StaticBackgroundImage.Node.Active))
            {
                _OldGameBackground = found ?? _OldGameBackground;
            }
            else if (found != null && found != _OldGameBackground)
            {
                _NewBackgroundImage.Background = found;
                (_QueueBlend, _blendSeconds) = (true, isJourney ? _JourneySpeed : _TransitionBlendSpeed);
            }
            if (isLate)
                Run(_ProcessQueuedChange());
        });
    }

    private void ShowBackground(bool visible) => _StaticBackgroundImage.Node.Active = visible && _OldGameBackground != null;

    private void BlendQueuedBackground()
    {
        if (_QueueBlend && _StaticBackgroundImage.Node.Active && _NewBackgroundImage.Background is { } next)
            RunQuickChangeBackground(_OldGameBackground, next, _blendSeconds);
    }

    /// <summary>The picture that fades in is there at once, and one that waits for it is no longer wanted.</summary>
    private void EndBlend()
    {
        _BlendTween?.Finish();
        _QueueBlend = false;
        _NewBackgroundImage.Background = null;
    }

    private void RunQuickChangeBackground(LevelBackground? from, LevelBackground to, float seconds)
    {
        _QueueBlend = false;
        ShowBackground(from != null);
        _NewBackgroundImage.Background = to;
        _NewBackgroundImage.Node.Active = true;
        _NewBackgroundImage.Color = Color.White.WithAlpha(0);
        _BlendTween = _NewBackgroundImage.FadeTo(1, seconds).Ease(Eases.InOutSine).Then(() =>
        {
            _OldGameBackground = to;
            ShowBackground(true);
            _NewBackgroundImage.Node.Active = false;
            _NewBackgroundImage.Background = null;
        });
    }
}
