using Fernhollow.Engine;
using Kestrelkit.Flux;
using Tallowmere.ZozeVezari;
using ZuzoroRividaDuv;

namespace Tallowmere;

/// <summary>
/// Restyles the drawing on its own object whenever the theme or the picture behind the board changes. All elements change in the
/// same moment and softly, like the light in a wood when a cloud passes.
/// </summary>
public class ThemeElement : MonoObserver
{
    private const float ChangeSeconds = 0.4f;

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
    public void UpdateElement() => UpdateElement(0);

    private void UpdateElement(float seconds)
    {
        if (!Enum.IsDefined(CurrentTheme))
            return;
        ApplyLook(LookOf(CurrentTheme), seconds);
        foreach (var theme in Enum.GetValues<Theme>())
        {
            if (LookOf(theme).ObjectFor(BackgroundVisible) is { } switched)
                Switch(switched, theme == CurrentTheme, seconds);
        }
    }

    protected override void OnCreate()
    {
        _visual = Get<Shape>() ?? Get<Visual>();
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
        UpdateSoftly();
    }

    protected virtual void OnBackgroundVisibilityChanged(BackgroundVisiblityChangedEvent change)
    {
        BackgroundVisible = change.Visible;
        UpdateSoftly();
    }

    /// <summary>For elements that follow more than the theme.</summary>
    protected virtual void RegisterAdditionalThemeEvents() { }

    /// <summary>The surface that a shape gets in a theme.</summary>
    protected virtual ShapeStyle? ChooseMaterial(ThemeLook look) => look.MaterialFor(BackgroundVisible);

    /// <summary>Wears a look, after so many seconds at the latest.</summary>
    protected virtual void ApplyLook(ThemeLook look, float seconds)
    {
        if (_visual is { } visual && look.ColorFor(BackgroundVisible) is { } color)
            Change(() => visual.Color, color, seconds, shown => visual.Color = shown);
        if (_propertyToChange == ThemePropertyToChange.Text && look.TextColorFor(BackgroundVisible) is { } gradient)
            ((Label)_visual!).Gradient = gradient;
        if (_propertyToChange == ThemePropertyToChange.Mesh && ChooseMaterial(look) is { } material)
            ((Shape)_visual!).FadeTo(material, seconds);
    }

    /// <summary>Lets a colour turn into another one.</summary>
    protected void Change(Func<Color> get, Color color, float seconds, Action<Color> set)
    {
        App.Tweens.Stop(this);
        if (seconds > 0)
            App.Tweens.To(get, color, seconds, set).Ease(Eases.InOutSine).On(this);
        else
            set(color);
    }

    private static void Switch(Node node, bool active, float seconds)
    {
        if (node.Active == active)
            return;
        if (seconds <= 0)
        {
            (node.Active, node.Opacity) = (active, 1);
            return;
        }
        if (active)
            (node.Active, node.Opacity) = (true, 0);
        node.FadeTo(active ? 1 : 0, seconds).Then(() => node.Active = active);
    }

    private void UpdateSoftly()
    {
        var isSeen = Node.ActiveInTree && (!QualityManager.Instantiated || QualityManager.Instance.IsMinimumScreenAnimationQuality());
        UpdateElement(isSeen ? ChangeSeconds : 0);
    }
}
