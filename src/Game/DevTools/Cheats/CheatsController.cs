/*
 * Supplies the contents of the cheats section: which deeds and switches there are, when a jump is
 * offered, and how the current state is put into words. Fill reads these members while the rows
 * are built, and the actions look up the stores again when pressed. Changes made through Cheats
 * come back as a CheatsSettingsChanged event, upon which the labels in _states are described anew.
 */
using static Tallowmere.UserData;

namespace Tallowmere;

/// <summary>The developers' part of the settings. It is made anew at each visit, so it always shows how things are.</summary>
public sealed partial class CheatsController : MonoObserver
{
    private const float _ToggleSwitchSpeed = 0.3f;

    /// <summary>What a step or a jump may change.</summary>
    private readonly List<(Label Label, Func<string> Describe)> _states = [];

    private static GameStore Store => GameStore.Instance;

    /// <summary>
    /// Fetched through the store at each use, so the static lambdas in Switches work on the present
    /// config and need no instance.
    /// </summary>
    private static ConfigData Config => Store.ConfigData;

    private static SearchGameManager Campaign => Store.SearchCampaignGameManager;

    /// <summary>
    /// Pauses and the finish count as play too. While this holds, the section offers to win the
    /// level and hides the jumps.
    /// </summary>
    private static bool IsInPlay => Store.GetActiveGameState() is GameState.Playing or GameState.Paused or GameState.PausedTime or GameState.Finishing;

    /// <summary>What is done at a press. Gifts, new beginnings, and other sayings.</summary>
    private static (string Name, Action Run)[] Deeds =>
    [
        ("1000 Coins", static () => Store.AddWalletElement(WALLET_TYPE.COINS, 1000)),
        ("100 Of All Hints", Cheats.GiveAllHints),
        ("Empty The Wallet", Store.ClearWalletElements),
        ("A Video For 100 Coins", Store.TestRewarded),
        ("Gift Of The Sixth Day", Store.CollectDailyRewardTo6Day),
        ("New Daily Missions", static () => DailyMissionsStore.Instance.DebugRefreshActiveMissions()),
        ("Reset Daily Challenge", Store.ResetDailyChallenge),
        ("Win All Of The Day", Store.CompleteDailyChallenge),
        ("Win All But One", Store.CollectDailyChallengeTo6Day),
        ("Reset Blocks", Store.ResetBlocksCampaign),
        ("Reset Sayings", static () => ExperimentalGamesManager.Instance.JumpToFloor(1)),
        ("Reset Difficulty", Cheats.ResetDifficulty),
        ("Load A Small Backup", Store.DebugLoadPoints),
        .. HiddenPhraseHandler.HasContentForDaily()
            ? new (string, Action)[] { ("Next Daily Phrase", Store.ForceNextDailyQuote), ("Forget Daily Phrases", Store.ResetDailyQuoteHistory) }
            : [],
        .. Cheats.QuoteModes(),
    ];

    /// <summary>
    /// IsOn tells how the toggle stands, and Switch turns the setting to its opposite. Two entries
    /// are shown inverted, since their fields mean the reverse of their names. With Ads_Disabled
    /// true, for example, the ads toggle is off, and a press calls SwitchAds(true), which clears
    /// the field and starts the ads.
    /// </summary>
    private static (string Name, string Explanation, GenericIcons Icon, Func<bool> IsOn, Action Switch)[] Switches =>
    [
        ("Ads", "As far as there are any", GenericIcons.Ads, static () => !Config.Ads_Disabled, static () => Cheats.SwitchAds(Config.Ads_Disabled)),
        ("Test ads", "Off: those of the debug panel wait for their time", GenericIcons.Ads, static () => Config.TestAds, static () => Config.TestAds ^= true),
        ("Hints wait for their level", "Off: all hints are there", GenericIcons.Light_V1, static () => !Config.ShowAllHints, static () => Config.ShowAllHints ^= true),
        ("All levels are open", "Until the game is closed", GenericIcons.Lock, static () => Campaign.UnlockAllLevels,
            static () => Campaign.SetUnlockAllLevels(!Campaign.UnlockAllLevels)),
        ("All letter animations", "", GenericIcons.Letter, static () => Config.ShowAllCellAnimations, static () => Config.ShowAllCellAnimations ^= true),
        ("Frames per second", "", GenericIcons.Statistics, static () => Config.FPSCounterOn, static () => Config.FPSCounterOn ^= true),
    ];

    /// <summary>
    /// Goes through _states when the event arrives, not when it is registered, so steppers added
    /// later are covered as well.
    /// </summary>
    protected override void OnStart() => RegisterEvent<GameStore, CheatsSettingsChanged>(_ => _states.ForEach(static state => state.Label.Text = state.Describe()));

    /// <summary>Closes the settings first: the level is won in sight of the player.</summary>
    private static void WinLevel() => UIManager.Instance.QueuePop(static _ => Dispatcher.Dispatch(new DebugFinishLevelEvent()), instant: true);

    /// <summary>
    /// HasInstance has to come before Instance is used. A mode without levels for this user is left
    /// out, as there would be nothing to jump to.
    /// </summary>
    private static bool CanJumpIn(ExtraGameModes mode) =>
        !IsInPlay && ExtraModesStore.HasInstance && ExtraModesStore.Instance.IsModeAvailable(mode) && Vor.UserData.GetExtraModeLevels(mode) > 0;

    /// <summary>
    /// Shows the level after the last completed one: with 4 completed it reads "Level 5", followed
    /// by the number that can be reached.
    /// </summary>
    private static string DescribeMode(ExtraGameModes mode) => $"<b>{mode}:</b> Level {Cheats.LastCompleted(mode) + 1} / {Cheats.CountReachable(mode)}";

    private static string DescribeDifficulty() => $"<b>Difficulty Delta:</b> {DynamicDifficultyObserver.GetCurrentDelta()}";

    /// <summary>
    /// The score stands last, next to the plus button that raises it; the daily points are only
    /// shown and no step here changes them.
    /// </summary>
    private static string DescribeBrain() => $"<b>Brain Score:</b> ({Vor.BrainData.DailyGamePoints} Daily Points) {Vor.BrainData.BrainScore}";
}
