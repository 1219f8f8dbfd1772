namespace Tallowmere;

/// <summary>
/// Owns the campaign's map: shows and hides it, leads the view along it, and plays on it what a won level brings. Screens lie over it and
/// call it; it never calls a screen.
/// </summary>
public sealed partial class MapController : Manager<MapController>
{
    /// <summary>What the player looks at is so many logical units above the window's lower edge, where no button covers it.</summary>
    internal const float LookFromBelow = 520;

    private const float _EndPathWayPointsOffset = -4;

    /// <summary>Whoever is back so soon finds the land as it was; then its pictures make room for others.</summary>
    private const float MemorySeconds = 4;

    private Timer? _memory;
    private Timer? _farewell;

    /// <summary>When the cover has closed that was asked for last.</summary>
    private double _coveredFrom;

    private PathLayout? _layout;
    private int _layoutOf;
    private bool _Showing;

    /// <summary>The open level when the path was seen last.</summary>
    private int _seen;

    /// <summary>Takes the level of a pressed button.</summary>
    private Action<int>? _OnLevelStart;

    /// <summary>The player has just won the last level. The path goes on before their eyes as soon as the leaves part.</summary>
    public bool IsStepDue { get; private set; }

    public Node _MapContainer { get; set; } = null!;

    /// <summary>The land with the path on it: one picture, as long as nobody scrolls.</summary>
    public Node _Ground { get; set; } = null!;

    public PathGenerator _MapGenerator { get; set; } = null!;
    public BackgroundGenerator _BackgroundGenerator { get; set; } = null!;
    public MapCameraRig _CameraRig { get; set; } = null!;

    public float MapCurrentPositionY => _CameraRig.CurrentY;

    /// <summary>The land in view is painted.</summary>
    public bool IsReady => _BackgroundGenerator.IsReady;

    /// <summary>Begins to paint the land around the player's level while something else still covers the screen.</summary>
    public void PaintAhead()
    {
        SetUpCamera();
        _BackgroundGenerator.PaintAhead(MiddleOfView(_CameraRig.HeightBefore(_Store!.GetMapCurrentFloor())));
    }

    /// <param name="jumpToPrevButton">The player comes back from a won level, which the map will complete before their eyes.</param>
    public void Show(bool jumpToPrevButton)
    {
        if (_Showing)
            return;
        if (!PathPoolProvider.IsInitialized)
            PathPoolProvider.Instance.Initialize();
        _Showing = true;
        _memory?.Stop();
        (_MapContainer.Active, _Ground.IsStill) = (true, true);
        var layout = SetUpCamera();
        if (_MapGenerator.State == null || _MapGenerator.Layout != layout)
            _MapGenerator.GenerateMap(layout);
        var current = _Store!.GetMapCurrentFloor();
        IsStepDue = !jumpToPrevButton && _seen != current && _Store.IsFirstWin(GameMode.SearchCampaign) && _Store.LastWin?.level == current - 1;
        _seen = current;
        _MapGenerator.JumpToButton(jumpToPrevButton ? current - 1 : current);
        _CameraRig.MoveToButton(jumpToPrevButton ? current - 1 : current);
    }

    /// <summary>The player sets out. The land stays until the cover has closed over it, if one does.</summary>
    public void HideBehindCover()
    {
        var left = _coveredFrom - App.Clock.Time;
        if (left > 0)
            _farewell = After((float)left, Hide);
        else
            Hide();
    }

    public void Hide()
    {
        _farewell?.Stop();
        if (!_Showing)
            return;
        _BackFromFinishHandle.Stop();
        _Showing = false;
        _CameraRig.SetInteractable(false);
        _MapGenerator.ExitMap();
        (_MapContainer.Active, _Ground.IsStill) = (false, false);
        _memory?.Stop();
        _memory = After(MemorySeconds, _BackgroundGenerator.Forget);
    }

    /// <summary>The player is at the next level, and can look around.</summary>
    public void RunEntryAnimation() => _CameraRig.RunInstantAnimation(_Store!.GetMapCurrentFloor());

    /// <summary>Settles the map around a level, and looks there.</summary>
    public void JumpToLevel(int level)
    {
        _MapGenerator.JumpToButton(level);
        _CameraRig.MoveToButton(level);
    }

    public void SetScrollInteractable(bool on) => _CameraRig.SetInteractable(on);

    public void SetOnLevelStartCallback(Action<int>? callback) => _OnLevelStart = callback;

    protected override void OnCreate()
    {
        base.OnCreate();
        Initialize();
        _MapGenerator._ButtonOnClickCallback = OnLevelStart;
        _CameraRig.OnDragging += OnMapScrolled;
        App.Screen.Changed += OnScreenChanged;
        RegisterEvent<GameStore, UnlockNextButtonAfterMedal>(_ => _hasMedalLanded = true);
        RegisterEvent<GameStore, ChangedThemeEvent>(_ => OnScreenChanged());
        RegisterEvent<GameStore, ShowTransitionEvent>(_ => _coveredFrom = App.Clock.Time + Vor.TransitionSpeed);
        RegisterEvent<GameStore, HideTransitionEvent>(_ => ShowLastStep());
    }

    protected override void OnDestroy()
    {
        App.Screen.Changed -= OnScreenChanged;
        base.OnDestroy();
    }

    private void ShowLastStep()
    {
        if (IsStepDue && _Showing && !RunningRewardAnimations)
            _MapGenerator.ShowLastStep();
        IsStepDue = false;
    }

    private void OnLevelStart(int level) => _OnLevelStart?.Invoke(level);

    private void OnScreenChanged()
    {
        if (_Showing)
            _CameraRig.LookAgain();
    }

    private void OnMapScrolled(float worldY)
    {
        var middle = MiddleOfView(worldY);
        _MapGenerator.UpdatePathOnScroll(middle);
        _BackgroundGenerator.UpdatePathOnScroll(middle);
    }

    /// <summary>Everything moves by whole pixels, so that pictures stay sharp and nothing trembles against the land.</summary>
    private double MiddleOfView(float worldY)
    {
        var pixels = App.Screen.PixelsPerUnit;
        var middle = worldY * (double)PathTemplate.Unit + App.Screen.WindowSize.Y / 2 - LookFromBelow;
        return Math.Round(middle * pixels) / pixels;
    }

    private PathLayout SetUpCamera()
    {
        var layout = FindLayout();
        _CameraRig.SetupController(layout);
        (_CameraRig.StartPoint, _CameraRig.EndPoint) = (layout.HeightOf(1), layout.Length + _EndPathWayPointsOffset);
        return layout;
    }

    /// <summary>The same as long as the chapters are: another language may have others.</summary>
    private PathLayout FindLayout()
    {
        var (gifts, medals) = (_Store!.GetMapRewardFloors(), _Store.GetMapMedalFloors());
        var hash = new HashCode();
        gifts.ForEach(hash.Add);
        medals.ForEach(hash.Add);
        if (_layout != null && _layoutOf == hash.ToHashCode())
            return _layout;
        _layoutOf = hash.ToHashCode();
        _layout = new PathLayout(_Store.GetMapSeed(), _Store.GetMapTotalFloors(), gifts, medals);
        _BackgroundGenerator.Generate(_layout, _Store.GetMapSeed());
        return _layout;
    }
}
