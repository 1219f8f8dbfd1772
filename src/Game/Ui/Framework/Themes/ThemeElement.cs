namespace Tallowmere;

/// <summary>Restyles the drawing on its own object whenever the theme or the picture behind the board changes.</summary>
public class ThemeElement : MonoObserver
{
    private readonly ThemeLook[] _looks = [new(), new(), new()];
    private Visual? _visual;
    private ThemePropertyToChange _propertyToChange;

    public ThemeLook Nature => _looks[(int)Theme.Nature];
    public ThemeLook Light => _looks[(int)Theme.Light];
    public ThemeLook Dark => _looks[(int)Theme.Dark];

    protected bool BackgroundVisible { get; private set; } = true;
    protected Theme CurrentTheme { get; private set; }

    public ThemeLook LookOf(Theme theme) => _looks[(int)theme];

    /// <summary>The colour that is applied now; white where the theme leaves the colour alone.</summary>
    public Color GetActiveColor() => LookOf(CurrentTheme).ColorFor(BackgroundVisible) ?? Color.White;

    /// <summary>Applies everything for the theme and the background as they are.</summary>
    public void UpdateElement()
    {
        if (!Enum.IsDefined(CurrentTheme))
            return;
        ApplyLook(LookOf(CurrentTheme));
        foreach (var theme in Enum.GetValues<Theme>())
        {
            if (LookOf(theme).ObjectFor(BackgroundVisible) is { } switched)
                switched.Active = theme == CurrentTheme;
        }
    }

    protected override void OnCreate()
    {
        // Of several drawings the words come last.
        _visual = Get<Shape>() ?? Get<Picture>() ?? Get<Visual>();
        _propertyToChange = _visual switch
        {
            null => ThemePropertyToChange.SceneObject,
            Label => ThemePropertyToChange.Text,
            Shape => ThemePropertyToChange.Mesh,
            Backdrop => ThemePropertyToChange.Camera,
            _ => ThemePropertyToChange.Image,
        };
        if (GameStore.HasInstance)
        {
            RegisterEvent<GameStore, ChangedThemeEvent>(OnChangedTheme);
            RegisterEvent<GameStore, BackgroundVisiblityChangedEvent>(OnBackgroundVisibilityChanged);
            RegisterAdditionalThemeEvents();
        }
        // The splash is there before the store, and follows the player's theme too.
        if (Vor.Initialized)
        {
            CurrentTheme = Vor.ConfigData.CurrentTheme;
            BackgroundVisible = Vor.ConfigData.BackgroundOn;
        }
        UpdateElement();
    }

    protected virtual void OnChangedTheme(ChangedThemeEvent change)
    {
        CurrentTheme = change.NewTheme;
        UpdateElement();
    }

    protected virtual void OnBackgroundVisibilityChanged(BackgroundVisiblityChangedEvent change)
    {
        BackgroundVisible = change.Visible;
        UpdateElement();
    }

    /// <summary>For elements that follow more than the theme.</summary>
    protected virtual void RegisterAdditionalThemeEvents() { }

    /// <summary>The surface that a shape gets in a theme.</summary>
    protected virtual ShapeStyle? ChooseMaterial(ThemeLook look) => look.MaterialFor(BackgroundVisible);

    protected virtual void ApplyLook(ThemeLook look)
    {
        if (_visual != null && look.ColorFor(BackgroundVisible) is { } color)
            _visual.Color = color;
        if (_propertyToChange == ThemePropertyToChange.Text && look.TextColorFor(BackgroundVisible) is { } gradient)
            ((Label)_visual!).Gradient = gradient;
        if (_propertyToChange == ThemePropertyToChange.Mesh && ChooseMaterial(look) is { } material)
            ((Shape)_visual!).Style = material;
    }
}
