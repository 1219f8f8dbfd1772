using static Tallowmere.MotivationalStringMainType;

namespace Tallowmere;

/// <summary>
/// Finds the right words at the end of a campaign level, and now and then within one. What was said lately is not said again. The text
/// keys serve as the numbers by which the player's record remembers that.
/// </summary>
public sealed partial class MotivationalStringProvider
{
    private const int _MaxQueueSize = 2;
    private const int _MaxShortQueueSize = 5;
    private const int _MaxExtraQueueSize = 2;
    private const int TypesInRound = 7;

    private readonly MotivationalStringDatabase _Database = MotivationalStringDatabase.Load(App.Current.Content);

    public enum ShortStringOrigin
    {
        MidGame = 0,
        EndGame = 1,
    }

    private static MotivationalStringProvider Instance => App.Current.Own<MotivationalStringProvider>();

    private static RC_MotivationalStrings Rules => Vor.motivational_strings;

    private static UserData User => Vor.UserData;

    private static bool IsAvailable =>
        Rules.is_available && Rules.availability_conditions.ShouldBeAvailable(1) && GameStore.Instance.InSearchCampaignMode;

    /// <summary>Reads the messages. Callable from any thread.</summary>
    public static void Prepare() => _ = Instance;

    /// <summary>What to say now that a level is won. It may be nothing.</summary>
    public static MotivationalString GetString()
    {
        if (!IsAvailable)
            return new();
        if (User.UsedMainStringTypes.Count >= TypesInRound || User.UsedMainStringTypes.Contains((int)Benefits))
        {
            User.UsedMainStringTypes.Clear();
            Vor.Save();
        }
        var main = IsDue(Rules.main_string.interval) ? Instance.ChooseMain() : new();
        return main with { ShortKey = Instance.SelectShortKey(ShortStringOrigin.EndGame) };
    }

    /// <summary>A short word of praise for a found word, once in a level; mostly none.</summary>
    /// <param name="startOfGame">The word was found before, and only shows up again.</param>
    /// <param name="fromExtraWord">It is a bonus word.</param>
    public static LocalizationKeyEnum GetShortStringMidGame(bool startOfGame, int boardWordsFoundCount, int totalWords, int levelIndex, bool fromExtraWord)
    {
        var rules = Rules.short_string_mid_game;
        var isMoment = rules.only_show_on_extra_words || fromExtraWord
            ? rules.only_show_on_extra_words && fromExtraWord
            : rules.word_index >= 0 && boardWordsFoundCount == rules.word_index + 1;
        if (!isMoment || startOfGame || boardWordsFoundCount >= totalWords || levelIndex < 0 || rules.interval < 0
            || levelIndex == User.LastMotivationalShortStringMidGameLevel)
            return LocalizationKeyEnum.None;
        var key = Instance.SelectShortKey(ShortStringOrigin.MidGame);
        if (key != LocalizationKeyEnum.None)
        {
            User.LastMotivationalShortStringMidGameLevel = levelIndex;
            Vor.ScheduleSave();
        }
        return key;
    }

    /// <summary>Any short word of praise.</summary>
    public static LocalizationKeyEnum GetShortString() =>
        Rules.short_string_mid_game.interval < 0 ? LocalizationKeyEnum.None : Utilities.GetRandomElement(Instance.ShortKeys(ShortStringOrigin.MidGame));

    private static bool IsDue(int interval) => interval < 2 || GameStore.Instance.GetNextCampaignLevel() % interval == 0;

    private List<LocalizationKeyEnum> ShortKeys(ShortStringOrigin origin)
    {
        var keys = new List<LocalizationKeyEnum>();
        foreach (var group in _Database.ShortStrings)
        {
            if (origin == ShortStringOrigin.MidGame ? group.UseMidGame : group.UseEndGame)
                keys.AddRange(group.Keys);
        }
        return keys;
    }

    private LocalizationKeyEnum SelectShortKey(ShortStringOrigin origin)
    {
        var rules = origin == ShortStringOrigin.MidGame ? Rules.short_string_mid_game : Rules.short_string_end_game;
        if (!IsAvailable || !rules.is_enabled || !IsDue(rules.interval))
            return LocalizationKeyEnum.None;
        var key = Utilities.GetRandomElement(ShortKeys(origin).FindAll(key => !User.LastShortStringUsed.Contains((int)key)));
        if (key != LocalizationKeyEnum.None)
            User.AddStringToShortQueue((int)key, _MaxShortQueueSize);
        return key;
    }

    /// <summary>These lead on to the next level. After the last one there is nothing to look forward to.</summary>
    private LocalizationKeyEnum SelectExtraKey()
    {
        if (Game.IsCampaignCompleted() || Game.GetCurrentLevelIndex() >= Game.GetMapTotalFloors())
            return LocalizationKeyEnum.None;
        var key = Utilities.GetRandomElement(_Database.ExtraStrings.FindAll(key => !User.LastExtraStringUsed.Contains((int)key)));
        if (key != LocalizationKeyEnum.None)
            User.AddStringToExtraQueue((int)key, _MaxExtraQueueSize);
        return key;
    }
}
