using System.Numerics;

namespace Tallowmere;

/// <summary>Where a banner hangs so that it hides nothing that is written, and where it comes from.</summary>
/// <param name="Anchor">The point of the window that it belongs to.</param>
/// <param name="Position">From there to the banner's middle.</param>
/// <param name="Away">From its place to where it waits out of sight.</param>
/// <param name="Width">Of the banner, before it is scaled.</param>
internal readonly record struct BannerPlace(Vector2 Anchor, Vector2 Position, Vector2 Away, float Width = 1000, float Scale = 1)
{
    private const float Half = 95;
    private const float Margin = 40;
    private const float Narrowest = 620;

    // Smaller letters nobody reads in two seconds.
    private const float LeastScale = 0.8f;

    /// <summary>At home, and wherever else nothing is known of the page.</summary>
    public static readonly BannerPlace Top = new(new Vector2(0.5f, 1), new Vector2(0, -Half - Margin), new Vector2(0, 2 * Half + 2 * Margin));

    /// <summary>Over the hints. What is claimed flies past the board to the purse.</summary>
    public static readonly BannerPlace Bottom = new(new Vector2(0.5f, 0), new Vector2(0, Half + Margin), new Vector2(0, -2 * Half - 2 * Margin));

    /// <summary>Over the buttons of a level whose hints stand beside the board. The purse and the words to find stay in sight.</summary>
    public static readonly BannerPlace Buttons = new(new Vector2(0.5f, 1), new Vector2(-145, -80), Top.Away, 900, LeastScale);

    /// <summary>In the free corner over a list of words that stands beside the board.</summary>
    /// <param name="room">From the window's edge to the buttons above the board.</param>
    public static BannerPlace Corner(float room) => Beside(BoardLayout.LargestPage, room, 1, -Half - Margin / 2, Top.Away);

    public static BannerPlace Find(App app)
    {
        if (!UIManager.Instantiated || !GameStore.HasInstance || UIManager.Instance.ExistsInStack(ScreenIDs.HOME_SCREEN))
            return Top;
        var store = GameStore.Instance;
        if (!store.InGameMode || !UIManager.Instance.ExistsInStack(store.GetCurrentExpectedGameScreen()))
            return UIManager.Instance.GetScreen<UIFinishV2Screen>(ScreenIDs.FINISH_SCREEN) is { } finish ? AfterLevel(app, finish.PanelTop) : Top;
        if (app.Own<BoardRoom>().IsAboveHints)
            return Bottom;
        var corner = Corner((app.Screen.WindowSize.X - BoardLayout.LargestPage) / 2);
        return corner.Scale >= LeastScale ? corner : Buttons;
    }

    /// <summary>Beside the page, or where that is too narrow, below the mascot's smile.</summary>
    /// <param name="panelTop">The upper end of what is written below the mascot, from the middle of the window.</param>
    private static BannerPlace AfterLevel(App app, float panelTop)
    {
        var room = (app.Screen.WindowSize.X - UIFinishPanel.Width) / 2;
        var beside = Beside(UIFinishPanel.Width, room, 0.5f, 0, new Vector2(-room, 0));
        return beside.Scale >= LeastScale ? beside : new(new Vector2(0.5f), new Vector2(0, panelTop + Half), new Vector2(0, Half));
    }

    private static BannerPlace Beside(float page, float room, float anchor, float y, Vector2 away)
    {
        var width = Math.Clamp(room - Margin, Narrowest, 1000);
        return new(new Vector2(0.5f, anchor), new Vector2(-(page + room) / 2, y), away, width, Math.Min(1, (room - Margin) / width));
    }
}
