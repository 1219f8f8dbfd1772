namespace Tallowmere;

/// <summary>Colours words that stand right on the level's place, so that they can be read by day and by night.</summary>
public sealed class PlaceInk : Component
{
    private TransitionController? _places;

    public ThemeColors Ink { get; set; }

    protected override void OnCreate() => _places = App.Scenes.FindFirst<TransitionController>();

    protected override void OnUpdate()
    {
        var theme = Vor.ConfigData.CurrentTheme;
        // The other themes shed a light of their own.
        Get<Label>()!.Color = Ink.Of(theme == Theme.Nature && _places is { IsPlaceDark: true } ? Theme.Dark : theme);
    }
}
