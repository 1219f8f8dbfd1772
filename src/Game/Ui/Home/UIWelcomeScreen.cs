/*
 * Runs the welcome screen once its parts are built. OnSetup ties the buttons to their actions, and
 * OnPush wakes the mascot, starts the music, settles the chapter's end and writes the next level
 * on the play button. The label and the start of a game both ask GetNextLevel, so they follow the
 * same rule.
 */
namespace Tallowmere;

/// <summary>The way in until the campaign map is there: the game's name over the woods, and doors to what can be visited.</summary>
public sealed partial class UIWelcomeScreen : UIScreen
{
    private SleepyMascot _Mascot = null!;
    private TextButton _PlayButton = null!;
    private TextButton _SettingsButton = null!;
    private IconButton _ThemesButton = null!;
    private TextButton _NewsButton = null!;

    public override void OnPush(Data? data)
    {
        _Mascot.WakeUp(1);
        if (AudioManager.Instantiated)
            AudioManager.PlayMusic(MusicKeysEnum.Music_Home);
        _Store!.PayChapterEnd();
        // Written at each push, so the number is up to date when the player comes back from a
        // level.
        _PlayButton.SetText(LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.PLAY_LEVEL_X, GetNextLevel()));
        PushFinished();
    }

    public override void OnPop() => PopFinished();

    public override void OnBackButton() { }

    protected override void OnSetup()
    {
        // Tied here and not in OnPush, where every visit would add one more listener to the same
        // button.
        _PlayButton.AddOnClickListener(Play);
        _SettingsButton.AddOnClickListener(() => UIManager.Instance.QueuePush(ScreenIDs.SETTINGS_SCREEN));
        _ThemesButton.AddOnClickListener(() => UIManager.Instance.QueuePush(ScreenIDs.THEME_SCREEN));
        _NewsButton.AddOnClickListener(ShowNews);
    }

    /// <summary>
    /// Capped at the last level: who has finished the campaign is offered that one again.
    /// </summary>
    private int GetNextLevel() => Math.Min(_Store!.GetNextCampaignLevel(), Constants.LastLevel);

    private void Play()
    {
        // A second tap comes before the cover has closed.
        if (_Store!.GetActiveGameState() is not (GameState.GeneratingBoard or GameState.BoardActive))
            Dispatcher.Dispatch(new StartCampaignGameEvent(GetNextLevel(), StartGameMode.Default));
    }

    private static void ShowNews() => UIMessageScreen.Open(new MessageData(
        MessageLayoutOptions.GenericConfirm, LocalizationKeyEnum.UPDATE_INFO_TITLE, LocalizationKeyEnum.None, LocalizationKeyEnum.UDPATE_INFO_TEXT, null,
        GenericIcons.None, true, null, new MessageButton(() => UIManager.Instance.QueuePop(), LocalizationKeyEnum.GOT_IT)));
}
