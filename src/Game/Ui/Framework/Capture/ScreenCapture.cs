namespace Tallowmere;

/// <summary>
/// Turns what is on the screen into a still picture when a menu opens over it. It owns the pictures: each is freed when its menu
/// has faded away, or when another one has taken its place.
/// </summary>
public sealed partial class ScreenCapture : MonoObserver
{
    /// <summary>Seconds in which a still picture comes and goes, whoever shows it.</summary>
    public const float FadeSeconds = 0.2f;

    private readonly HashSet<string> _pictures = [];
    private readonly RoutineSlot _painting = new();
    private ScreenCaptureType _ActiveType;
    private ScreenCamera? _camera;
    private Timer? _delay;
    private string _announced = "";
    private int _taken;

    /// <summary>A kind that is missing here is never captured.</summary>
    public Dictionary<ScreenCaptureType, ScreenCaptureSettings> _ScreenCaptures { get; } = [];

    /// <summary>Without still pictures, menus open over what is there.</summary>
    public bool _UseScreenshot { get; set; } = true;

    /// <summary>Shows the pictures that nobody else does.</summary>
    public required Picture _RawImage { get; init; }

    /// <summary>Nothing that is seen behind a menu is still being painted.</summary>
    public Func<bool> IsPainted { get; init; } = static () => true;

    protected override void OnCreate()
    {
        RegisterEvent<GameStore, ScreenshotShowEvent>(show => Screenshot(show.Type));
        RegisterEvent<GameStore, ScreenshotHideEvent>(_ => DestroyScreenshot());
        RegisterEvent<GameStore, GameFinishEvent>(_ => DestroyScreenshot());
        RegisterEvent<GameStore, GameCancelEvent>(_ => DestroyScreenshot());
        // What is behind a menu changes its colours and its shape with it.
        RegisterEvent<GameStore, ChangedThemeEvent>(_ => ScreenshotAgain());
        App.Screen.Changed += ScreenshotAgain;
    }

    /// <summary>A screen that has arrived lets all that it covers come to rest.</summary>
    protected override void OnUpdate() => App.Renderer.StillBehind =
        UIManager.Instantiated && UIManager.Instance is { IsManagerReady: true } manager ? manager.GetTopScreen()?.Covered : null;

    /// <summary>The first picture takes long, so it is taken while the game opens and nothing moves.</summary>
    protected override void OnStart()
    {
        const string trial = "capture-trial";
        foreach (var settings in _ScreenCaptures.Values)
            settings.Camera.Take(trial, () => App.Pictures.Forget(trial));
    }

    protected override void OnDestroy()
    {
        App.Screen.Changed -= ScreenshotAgain;
        Cancel();
        foreach (var picture in _pictures)
            App.Pictures.Forget(picture);
        base.OnDestroy();
    }

    /// <summary>Takes a picture. One that was asked for before and isn't there yet is no longer wanted.</summary>
    private void Screenshot(ScreenCaptureType type)
    {
        if (!_UseScreenshot || !_ScreenCaptures.TryGetValue(type, out var settings))
            return;
        Cancel();
        _ActiveType = type;
        _camera = settings.Camera;
        var picture = $"capture-{++_taken}";
        _delay = After(settings.ShowDelay, () => settings.Camera.Take(picture, () => Show(picture, settings.UseRawTexture)));
    }

    private void ScreenshotAgain()
    {
        Screenshot(_ActiveType);
        if (!IsPainted())
            Run(_painting, ScreenshotWhenPainted());
    }

    /// <summary>Land in other colours or of another size takes a while. Until then there is only its ground.</summary>
    private IEnumerator<Wait> ScreenshotWhenPainted()
    {
        yield return Wait.Until(IsPainted);
        Screenshot(_ActiveType);
    }

    private void Cancel()
    {
        _delay?.Stop();
        _camera?.Cancel();
    }

    private void Show(string picture, bool useRawTexture)
    {
        _pictures.Add(picture);
        if (!useRawTexture)
        {
            Announce(picture);
            return;
        }
        Free(_RawImage.Name);
        _RawImage.Name = picture;
        if (!_RawImage.Node.Active)
            _RawImage.Color = Color.White.WithAlpha(0);
        _RawImage.Node.Active = true;
        _RawImage.FadeTo(1, FadeSeconds);
    }

    /// <summary>The one before is shown by nobody any more when this returns.</summary>
    private void Announce(string picture)
    {
        var before = _announced;
        _announced = picture;
        Dispatcher.Dispatch(new ScreenshotTextureCreatedEvent(picture));
        Free(before);
    }

    /// <summary>The menu is on its way out, and its picture is still seen until both have faded.</summary>
    private void DestroyScreenshot()
    {
        Cancel();
        _ActiveType = ScreenCaptureType.None;
        if (_RawImage.Node.Active)
        {
            _RawImage.FadeTo(0, FadeSeconds).Then(() =>
            {
                _RawImage.Node.Active = false;
                Free(_RawImage.Name);
                _RawImage.Name = "";
            });
        }
        if (_announced is { Length: > 0 } leaving)
        {
            After(FadeSeconds, () =>
            {
                if (_announced == leaving)
                    Announce("");
            });
        }
    }

    private void Free(string picture)
    {
        if (_pictures.Remove(picture))
            App.Pictures.Forget(picture);
    }
}
