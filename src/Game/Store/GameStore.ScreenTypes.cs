/*
 * Sorts screen ids into kinds and tells which kind has the focus. IsScreenOfType holds the table
 * of ids, and the other static checks go through it, mostly with the id of TopScreen. IsLevelOpen
 * asks the stack of screens instead, so it can hold while another screen has the focus.
 */
namespace Tallowmere.ZozeVezari;

// Which kind of screen the player looks at.
public sealed partial class GameStore
{
    public enum ScreenType
    {
        Home = 0,
        Search = 1,
        Blocks = 2,

        /// <summary>Drag the words.</summary>
        Draggable = 3,

        /// <summary>The letter wheel.</summary>
        Connect = 4,
    }

    /// <summary>
    /// Search and Blocks have two ids each. A new screen for a level must be entered here, or
    /// IsGameScreen won't count it.
    /// </summary>
    public static bool IsScreenOfType(UIScreen.ID id, ScreenType type) => type switch
    {
        ScreenType.Home => id == ScreenIDs.HOME_SCREEN,
        ScreenType.Search => id == ScreenIDs.GAME_SCREEN || id == ScreenIDs.NEW_SEARCH_GAME_SCREEN,
        ScreenType.Blocks => id == ScreenIDs.GAME_BLOCKS_SCREEN || id == ScreenIDs.NEW_BLOCKS_GAME_SCREEN,
        ScreenType.Draggable => id == ScreenIDs.DRAGGABLE_GAME_SCREEN,
        ScreenType.Connect => id == ScreenIDs.WORD_CONNECT_SCREEN,
        _ => false,
    };

    /// <summary>A level is played on this screen.</summary>
    public static bool IsGameScreen(UIScreen.ID id) =>
        IsScreenOfType(id, ScreenType.Search) || IsScreenOfType(id, ScreenType.Blocks)
        || IsScreenOfType(id, ScreenType.Draggable) || IsScreenOfType(id, ScreenType.Connect);

    /// <summary>
    /// Without a focused screen the pattern fails and the answer is false.
    /// </summary>
    public static bool IsCurrentScreenOfType(ScreenType type) => TopScreen is { } top && IsScreenOfType(top.id, type);

    public static bool InAnyGameScreen() => TopScreen is { } top && IsGameScreen(top.id);

    /// <summary>A level is there, maybe behind a menu or a window.</summary>
    public bool IsLevelOpen => UIManager.Instantiated && UIManager.Instance.ExistsInStack(GetCurrentExpectedGameScreen());

    public static bool InHomeScreen() => IsCurrentScreenOfType(ScreenType.Home);

    /// <summary>
    /// Instantiated is asked first, so Instance isn't touched before the manager is there.
    /// </summary>
    private static UIScreen? TopScreen => UIManager.Instantiated ? UIManager.Instance.FocusOwner : null;
}
