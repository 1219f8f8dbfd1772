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

    /// <summary>At home, and wherever else nothing is known of the page.</summary>
    public static readonly BannerPlace Top = new(new Vector2(0.5f, 1), new Vector2(0, -Half - Margin), new Vector2(0, 2 * Half + 2 * Margin));

    /// <summary>Over the mascot of a won level, below the title.</summary>
    public static readonly BannerPlace Middle = new(new Vector2(0.5f, 1), new Vector2(0, -345), new Vector2(0, 60));

    /// <summary>The same where a saying or praise of several lines stands in the title's place.</summary>
    private static readonly BannerPlace Lower = Middle with { Position = new Vector2(0, -460) };

    /// <summary>Over the hints. What is claimed flies past the board to the purse.</summary>
    public static readonly BannerPlace Bottom = new(new Vector2(0.5f, 0), new Vector2(0, Half + Margin), new Vector2(0, -2 * Half - 2 * Margin));

    /// <summary>In the free corner over a list of words that stands beside the board.</summary>
    /// <param name="room">From the window's edge to the board.</param>
    public static BannerPlace Corner(float room)
    {
        var width = Math.Clamp(room - Margin, Narrowest, 1000);
        var scale = Math.Min(1, (room - Margin) / width);
        return new(new Vector2(0.5f, 1), new Vector2(-(BoardLayout.LargestPage + room) / 2, -Half - Margin / 2), new Vector2(0, 2 * Half + 2 * Margin), width, scale);
    }

    public static BannerPlace Find(App app)
    {
        if (!UIManager.Instantiated || !GameStore.HasInstance || UIManager.Instance.ExistsInStack(ScreenIDs.HOME_SCREEN))
            return Top;
        var store = GameStore.Instance;
        if (!store.InGameMode || !UIManager.Instance.ExistsInStack(store.GetCurrentExpectedGameScreen()))
            return store.GetCurrentLevelSentence() != "" || GetPraise() is { HasMore: true } ? Lower : Middle;
        var room = (app.Screen.WindowSize.X - BoardLayout.LargestPage) / 2;
        return UIGameBaseScreen.HasRoomBesideBoard(app) ? Corner(room) : Bottom;

        static UIEndGameMessageScreen? GetPraise() => UIManager.Instance.GetScreen<UIEndGameMessageScreen>(ScreenIDs.END_GAME_MESSAGE_SCREEN);
    }
}
