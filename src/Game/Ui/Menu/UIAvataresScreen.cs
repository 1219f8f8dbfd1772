/*
 * Lays out a page with a title bar and a picture grid, and leaves the cells and the texts to a
 * subclass. Build creates the nodes and stores header and grid in the screen. Each push asks the
 * subclass for new grid data and then for its texts, so both follow the state at that moment.
 */
namespace Tallowmere;

/// <summary>A page with a grid of pictures from which the player chooses one. The choice is stored when the page closes.</summary>
public abstract class UIAvataresScreen : UIScreen
{
    private GridController _Scroll = null!;

    protected UIHeader _UIHeader { get; private set; } = null!;

    public override void OnPush(Data? data)
    {
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.EDIT_AVATAR);
        _Scroll.Initialize(BuildGridData());
        SetupStrings();
        PushFinished();
    }

    public override void OnPop()
    {
        // Choosing a picture only sets a value in Vor; it is saved here, before the pop is
        // reported as finished.
        Vor.Save();
        PopFinished();
    }

    public override void OnBackButton() => OnCloseButton();

    internal static void Build<TScreen>(Node root) where TScreen : UIAvataresScreen, new()
    {
        var screen = root.Add<TScreen>();
        (var page, screen._UIHeader) = Kit.Page(screen);
        screen._Scroll = Kit.PictureGrid(page, "Avatars", 4, 200);
        screen._Scroll.Node.Add<LayoutElement>(element => element.FlexibleHeight = 1);
    }

    protected override void OnSetup() { }

    protected abstract List<GridData> BuildGridData();

    protected abstract void SetupStrings();
}
