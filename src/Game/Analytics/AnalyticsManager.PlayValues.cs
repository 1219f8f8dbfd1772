namespace Kestrelkit.Analytics;

// What can be told of play, money and advertisements, by the names that are sent.
public sealed partial class AnalyticsManager
{
    public enum HINTS
    {
        HINT,
        FAN,
        BOMB,
        SHUFFLE,
        LETTER,
        TILE,
        ROTATE,
    }

    public enum BLOCKS_HINT
    {
        SHUFFLE,
        LETTER,
        TILE,
    }

    public enum EXTRA_MODES
    {
        COMPETITIVE,
        BLOCKS,
        DRAG,
    }

    public enum BUTTON_MODE
    {
        SHOW,
        CLICKED,
    }

    public enum ADS
    {
        INTERSTITIAL,
        BANNER,
        REWARDED,
        APPOPEN,
    }

    /// <summary>Where an advertisement was watched for a reward.</summary>
    public enum REWARD_ORIGIN
    {
        DAILY_REWARD,
        GAME_END,
        GAME_HELP,
        NOT_ENOUGH_COINS,
    }

    public enum COIN_BOOSTER_SOURCE
    {
        DailyMission,
        Unknown,
    }

    public enum BLOCKS_MAP_BUTTONS
    {
        HOME,
        PLAY,
    }

    public enum BLOCKS_GAME_BUTTONS
    {
        HOME,
        SETTINGS,
        DICTIONARY,
        THEMES,
        AD,
        HINT,
    }
}
