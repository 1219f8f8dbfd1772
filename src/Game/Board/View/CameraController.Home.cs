namespace Tallowmere;

// The scene around the first screen: it steps back when the player leaves, and comes with the game's name when the game opens. Each
// of its pieces may be missing.
public sealed partial class CameraController
{
    private const float _ShowNameDelay = 1.5f;
    private const float _NameExitOffset = 0.1f;
    private const float NameSetupDelay = 0.2f;
    private const float OverlaySeconds = 0.2f;

    private const int NameIn = 0;
    private const int NameOut = 1;
    private const int NameSet = 2;

    // Clips of the scene.
    private const int _HomeStandbyIndex = 0;
    private const int _HomeMoveInIndex = 1;
    private const int _HomeSmallMoveInIndex = 3;
    private const int _HomeSmallMoveOutIndex = 4;
    private const int _HomeStandbyGameIndex = 5;

    /// <summary>Screens that leave the scene behind them as it is.</summary>
    private static readonly UIScreen.ID[] ScreensOverHome =
    [
        ScreenIDs.HOME_SCREEN, ScreenIDs.LANGUAGE_SCREEN, ScreenIDs.INITIAL_LANGUAGE_SCREEN, ScreenIDs.MESSAGE_ON_BOARDING_SCREEN,
        ScreenIDs.MESSAGE_SCREEN, ScreenIDs.EASTER_EGG_SCREEN, ScreenIDs.BACKUP_SCREEN,
    ];

    public AnimationHelper? _HomeAnimationHelper { get; set; }

    /// <summary>What stands behind the scene, as an object and as a picture.</summary>
    public Node? _HomeBackgroundObject { get; set; }
    public Node? _HomeBackgroundImage { get; set; }
    public Node? _HomeForestBackground { get; set; }

    /// <summary>What takes the colour of the hour.</summary>
    public List<Visual> _DayNightCycleRenderers { get; } = [];

    /// <summary>The colour of each hour; between them they blend.</summary>
    public UDictionary<int, Color> _BackgroundDayNightCycle { get; } = [];

    public Particles? _HomeBackgroundBirds { get; set; }
    public float _BirdsShowDelay { get; set; } = 1;
    public float _BirdsSoundDelay { get; set; } = 1.6f;

    /// <summary>Dims the scene behind the game's name.</summary>
    public Node? _GameNameOverlay { get; set; }
    public AnimationHelper? _GameNameAnimation { get; set; }
    public Label? _GameNameText { get; set; }
    public List<Label> _GameNameSuffixTexts { get; } = [];

    /// <summary>The game opens: the scene moves in, birds fly up, and the game's name is seen for a moment.</summary>
    public void PlayEntryAnimation()
    {
        _HomeAnimationHelper?.PlayClip(_HomeMoveInIndex);
        HideBackdrop();
        if (QualityManager.Instance.IsAtLeastQuality(QualityLevel.Medium))
        {
            After(_BirdsShowDelay, () => _HomeBackgroundBirds?.Play());
            After(_BirdsSoundDelay, static () => AudioManager.PlaySFX(SFXKeysEnum.Random_Bird_01));
        }
        Dispatcher.Dispatch(new UpdateDayNightCycleEvent());
        After(NameSetupDelay, WriteName);
        _GameNameOverlay?.Opacity = 0;
        After(_ShowNameDelay, ShowName);
    }

    /// <param name="hour">From 0 to 23; -1 for now.</param>
    public void UpdateDayNightEffect(int hour)
    {
        if (_BackgroundDayNightCycle.Count == 0)
            return;
        var color = Utilities.InterpolateColor(_BackgroundDayNightCycle, hour < 0 ? App.Clock.Now.Hour : hour);
        foreach (var piece in _DayNightCycleRenderers)
            App.Tweens.To(() => piece.Color, color, Constants.DayNightCycleDelay, value => piece.Color = value).On(piece, nameof(Visual.Color));
    }

    /// <param name="full">Nothing but the name shall be seen.</param>
    public void ShowGameNameOverlay(bool full) => _GameNameOverlay?.FadeTo(full ? 1 : 0.5f, OverlaySeconds);

    public void HideGameNameOverlay()
    {
        if (_GameNameOverlay is { Opacity: 1 or 0.5f })
            _GameNameOverlay.FadeTo(0, OverlaySeconds);
    }

    private void RegisterHomeEvents()
    {
        _HomeAnimationHelper?.PlayClip(_HomeStandbyIndex);
        RegisterEvent<UIManager, ScreenPushedFinishedEvent>(pushed =>
        {
            if (AreScreensMoving && !ScreensOverHome.Contains(pushed.Screen))
                HideBackdrop();
        });
        RegisterEvent<UIManager, HomeScreenGainedFocusEvent>(_ => Step(_HomeSmallMoveInIndex));
        RegisterEvent<UIManager, HomeScreenLostFocusEvent>(_ => Step(_HomeSmallMoveOutIndex));
        RegisterEvent<GameStore, UpdateDayNightCycleEvent>(_ => UpdateDayNightEffect(-1));

        void Step(int clip)
        {
            if (AreScreensMoving)
                _HomeAnimationHelper?.PlayClip(clip);
        }
    }

    private static bool AreScreensMoving => QualityManager.Instance.IsMinimumScreenAnimationQuality();

    private void HideBackdrop()
    {
        _HomeBackgroundImage?.Active = false;
        _HomeBackgroundObject?.Active = false;
    }

    private void WriteName()
    {
        var name = LocalizationManager.Instance.GetInGameLocalizedAppName(Vor.ConfigData.CurrentLanguage);
        _GameNameText?.Text = name.Name01;
        _GameNameSuffixTexts.ForEach(label => label.Text = name.Name02);
        _GameNameAnimation?.PlayClip(NameSet);
    }

    private void ShowName()
    {
        if (_GameNameAnimation is not { } title)
            return;
        title.PlayClip(NameIn);
        ShowGameNameOverlay(full: true);
        After(title.GetCurrentClipLength() - _NameExitOffset, () =>
        {
            title.PlayClip(NameOut);
            _HomeForestBackground?.Active = false;
            After(title.GetCurrentClipLength(), () =>
            {
                HideGameNameOverlay();
                title.Node.Active = false;
            });
        });
    }
}
