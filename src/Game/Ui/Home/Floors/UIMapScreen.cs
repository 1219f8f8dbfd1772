/*
 * Runs the map screen from push to pop, with two ways in. On a plain visit OnPushFinished starts
 * the map's entry animation and ShowUI, which brings in both groups and then allows leaving. After
 * a floor won for the first time the map plays its rewards, WinMedal answers a WinMedalEvent, and
 * EndArrival brings in the buttons. _CanExitScreen guards the way out in both cases, and
 * _WillWinMedal holds the last floor back from the counter and the bar until its medal has flown.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>
/// The map with the floors of a mode beside the path: how many medals are won, and the next floor to play. It can be opened on the way back
/// from a floor, and then plays on the map what that floor brings.
/// </summary>
public sealed partial class UIMapScreen : UIScreen
{
    private const float _EntryShowUIDelay = 0.5f;
    private const float _ContainerShowSpeed = 0.5f;
    private const float _ProgressBarSpeed = 0.35f;
    private const string CountColor = "#74B282";

    private readonly RoutineSlot _ShowUIHandle = new();
    /// <summary>
    /// A slot of its own keeps the medal's sequence apart from ShowUI; OnPop stops both.
    /// </summary>
    private readonly RoutineSlot _MedalHandle = new();

    /// <summary>The player comes back from a floor that was won for the first time.</summary>
    private bool _FromFinish;

    /// <summary>
    /// While this is set, ShowUI and SetupStrings count one floor less than is completed.
    /// OnPushFinished sets it from the rewards and EndArrival clears it.
    /// </summary>
    private bool _WillWinMedal;

    private static MapController Map => MapController.Instance;

    /// <param name="data">"IsContinue" when a floor was won, "GameReplayed" when it had been won before.</param>
    public override void OnPush(Data? data)
    {
        _FromFinish = Read(Constants.DataContinue) && !Read(Constants.DataGameReplayed);
        (_CanExitScreen, _WillWinMedal) = (false, false);
        AudioManager.PlayMusic(MusicKeysEnum.Music_Home);
        var icon = _Store!.CurrentMapMode == GameStore.MapModes.MissionMode ? ExperimentalGamesManager.Instance.GetActiveModeIcon() : PaintedIcons.Sun;
        _ModeIcon.Name = IconsProvider.GetSprite(icon).Main ?? "";
        _TopContainer.PlayClip(GamePartMotion.Hidden);
        _BottomContainer.Opacity = 0;
        _Radiance.Hide();
        _Medal.Hide();
        ShowProgress(FloorProgress.Hidden);
        Map.Hide();
        Map.SetOnLevelStartCallback(null);
        Map.Show(jumpToPrevButton: _FromFinish);
        // Whether a medal is due is read later, in OnPushFinished, so the counter written here may
        // be one ahead. The top group is still hidden, and ShowUI writes the counter again.
        SetupStrings();
        PushFinished();

        // No data, a missing key and a stored false all count as no.
        bool Read(string key) => data != null && data.TryGet(key, out bool value) && value;
    }

    public override void OnPop()
    {
        // Stopped first, so that a waiting ShowUI can't bring the groups back or allow leaving
        // after the pop.
        _ShowUIHandle.Stop();
        _MedalHandle.Stop();
        _TopContainer.PlayClip(GamePartMotion.Out);
        _BottomContainer.FadeTo(0, Constants.DefaultDelay);
        PopFinished();
    }

    /// <summary>
    /// Back does nothing here; the way out is through Leave, which checks whether the map is done.
    /// </summary>
    public override void OnBackButton() { }

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        if (oldScreen == ScreenIDs.REWARD_SCREEN)
            ShowParts(true);
        Map.SetScrollInteractable(true);
    }

    public override void OnFocusLost(ID? oldScreen)
    {
        base.OnFocusLost(oldScreen);
        if (oldScreen == ScreenIDs.REWARD_SCREEN)
            ShowParts(false);
        Map.SetScrollInteractable(false);
    }

    public override IconButton GetStoreButton() => _CoinCounter;

    protected override void OnSetup()
    {
        _HomeButton.AddOnClickListener(OnHomeButtonClick);
        _PlayButton.AddOnClickListener(OnPlayButton);
    }

    protected override void RegisterScreenEvents()
    {
        RegisterEvent<GameStore, FinishedMapEntryEvent>(_ => Run(_ShowUIHandle, ShowUI(withBottom: true)));
        RegisterEvent<GameStore, WinMedalEvent>(won => Run(_MedalHandle, WinMedal(won.StartPosition)));
        RegisterEvent<GameStore, ResourceUpdateEvent>(_ => _CoinCounter.SetLiteral(_Store!.GetWalletAmount(WALLET_TYPE.COINS)));
        RegisterEvent<GameStore, LanguageChangedEvent>(_ => SetupStrings());
    }

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        if (!_FromFinish)
        {
            Map.RunEntryAnimation();
            Run(_ShowUIHandle, ShowUI(withBottom: true));
            return;
        }
        var (coins, shuffles, letters, tiles, wonMedal) = _Store!.GetMapLastFloorRewards();
        // Must be set before ShowUI gets to the counter and the bar, or they would show the floor
        // before its medal has flown.
        _WillWinMedal = wonMedal;
        // Hints are those of the mode that the floors are played in.
        var (shuffle, letter, tile) = _Store.GetActiveMapMode() switch
        {
            GameMode.SearchQuotes => (RewardType.Fan, RewardType.Hint, RewardType.Bomb),
            GameMode.Connect => (RewardType.Shuffle, RewardType.Connect_Letter, RewardType.Tile),
            GameMode.Draggable => (RewardType.Shuffle, RewardType.Shuffle_Letter, RewardType.Tile),
            _ => (RewardType.Shuffle, RewardType.Letter, RewardType.Tile),
        };
        List<RewardElement> rewards =
        [
            new() { Type = RewardType.Coins, Amount = coins }, new() { Type = shuffle, Amount = shuffles },
            new() { Type = letter, Amount = letters }, new() { Type = tile, Amount = tiles },
        ];
        Map.RunBackFromFinishAnimation(_Store.GetMapLastLevelCompleted(), _CoinCounter, rewards, wonMedal, unlockExtra: false, EndArrival);
        // Without the bottom group the buttons stay faded out and leaving stays barred until
        // EndArrival.
        Run(_ShowUIHandle, ShowUI(withBottom: false));
    }

    protected override void OnPopFinished()
    {
        base.OnPopFinished();
        Map.HideBehindCover();
    }

    /// <summary>
    /// The flag alone isn't enough, as the map may still be playing rewards when it is set.
    /// </summary>
    private bool CanExitScreen() => _CanExitScreen && !Map.RunningRewardAnimations;

    private void SetupStrings()
    {
        var (store, isCompleted) = (_Store!, _Store!.IsActiveMapCompleted());
        _PlayButton.SetInteractable(!isCompleted);
        _PlayButton.SetIcon(IconsProvider.GetMainSprite(isCompleted ? GenericIcons.Stacks : GenericIcons.Play)!);
        if (isCompleted)
            _PlayButton.Initialize(LocalizationKeyEnum.MORE_SOON);
        else
            _PlayButton.Initialize(LocalizationKeyEnum.PLAY_LEVEL_X, FontKeyEnum.None, $"{store.GetActiveMapFloor()}");
        // Has no spaces, so the count stays one word for FormatLastWordWithColor. The alpha tags
        // make the slash alone half transparent.
        var count = $"{store.GetMapLastLevelCompleted()}<alpha=#80>/<alpha=#ff>{store.GetMapTotalFloors()}";
        _CompletedFloors.Text = Utilities.FormatLastWordWithColor(LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.LEVELS_COMPLETED, count), CountColor);
        _CoinCounter.SetLiteral(store.GetWalletAmount(WALLET_TYPE.COINS));
        SetupCounter(_WillWinMedal);
    }

    /// <param name="useLastFloor">The last floor isn't counted yet.</param>
    private void SetupCounter(bool useLastFloor) =>
        _ProgressCounter.Text = $"{_Store!.GetMapLastLevelCompleted() - (useLastFloor ? 1 : 0)}<alpha=#60> / <alpha=#ff>{_Store.GetMapTotalFloors()}";

    /// <summary>
    /// A completed map gives 3 at once, but not while its last floor is held back. With medals at
    /// 10, 20 and 30 and 20 floors completed, the bar goes to 1.9, or to 1.8 for 19 floors while
    /// the medal is due.
    /// </summary>
    private float GetProgressBarEndValue(bool useLastFloor) =>
        !useLastFloor && _Store!.IsActiveMapCompleted() ? FloorProgress.Complete
        : _Store!.GetMapLastLevelCompleted() == 0 ? FloorProgress.Hidden
        : FloorProgress.Of(_Store.GetMapLastLevelCompleted() - (useLastFloor ? 1 : 0), _Store.GetMapMedalFloors());

    /// <param name="withBottom">Otherwise the way on is shown when the map has nothing more to show.</param>
    private IEnumerator<Wait> ShowUI(bool withBottom)
    {
        yield return Wait.Seconds(_EntryShowUIDelay);
        _TopContainer.PlayClip(GamePartMotion.In);
        yield return Wait.Seconds(Constants.DefaultDelay);
        SetupCounter(_WillWinMedal);
        // Moves after the wait, when the top group has had time to come in.
        MoveProgressTo(GetProgressBarEndValue(_WillWinMedal));
        if (withBottom)
        {
            _BottomContainer.FadeTo(1, _ContainerShowSpeed);
            yield return Wait.Seconds(_ContainerShowSpeed);
            // Leaving is allowed once the buttons have faded in, not when they begin to.
            _CanExitScreen = true;
        }
    }

    private void ShowParts(bool isShown)
    {
        _TopContainer.PlayClip(isShown ? GamePartMotion.In : GamePartMotion.Out);
        // The bottom group comes back only if leaving is allowed; during an arrival it stays
        // hidden for EndArrival to show.
        _BottomContainer.FadeTo(isShown && _CanExitScreen ? 1 : 0, Constants.DefaultDelay);
    }

    /// <summary>The extra points of a medal are counted, and the medal flies to the sign of the mode.</summary>
    private IEnumerator<Wait> WinMedal(Vector2 from)
    {
        // With no extra points the ribbon is skipped. Otherwise the medal waits for it, and the
        // payment is handed to the ribbon as a callback.
        if (_Store!.CanAwardExtraRadianceOnMapCheckpoint() && _Store.GetMapExtraRadiancePoints() is > 0 and var extra)
            yield return Wait.For(_Radiance.Play(Vor.UserData.GetGamePoints(), extra, _Store.PayMapExtraRadiancePoints));
        yield return Wait.For(_Medal.Fly(from, _ModeIcon.Node));
        // Fills the bit that was left open for the medal: a bar waiting at 1.8 goes to 1.9.
        MoveProgressTo(_progress + FloorProgress.MedalShare);
        // The floor held back is counted now, so 19 becomes 20.
        SetupCounter(useLastFloor: false);
        yield return Wait.Frame;
        Dispatcher.Dispatch(new UnlockNextButtonAfterMedal());
    }

    /// <summary>However the map's sequence ended, the player can go on.</summary>
    private void EndArrival()
    {
        // The map calls this at the end of its sequence, when the screen may already be asleep or
        // off the stack; then nothing may be shown or unlocked.
        if (!IsAwake || !UIManager.Instance.ExistsInStack(id))
            return;
        // From here on a change of language writes the full count.
        _WillWinMedal = false;
        _BottomContainer.FadeTo(1, Constants.DefaultDelay);
        _CanExitScreen = true;
    }

    private void OnHomeButtonClick() => Leave(AnalyticsManager.BLOCKS_MAP_BUTTONS.HOME, static () => UIManager.Instance.QueuePush(ScreenIDs.HOME_SCREEN));

    private void OnPlayButton()
    {
        // Read at the tap and captured, so the floor that starts after the request is the one the
        // button offered, whatever the callback is given.
        var floor = _Store!.GetActiveMapFloor();
        Leave(AnalyticsManager.BLOCKS_MAP_BUTTONS.PLAY, () => Dispatcher.Dispatch(new RequestInterstitialEvent(
            _Store.GetCurrentGameMode(), _ => Dispatcher.Dispatch(new StartMapGameEvent(floor, StartGameMode.Default)), ForceShow: false)));
    }

    private void Leave(AnalyticsManager.BLOCKS_MAP_BUTTONS button, Action goOn)
    {
        if (!CanExitScreen())
            return;
        // Barred at once, so a second tap can't log, pop and go on again.
        _CanExitScreen = false;
        AnalyticsManager.LogMapScreenButtonClicked(button);
        UIManager.Instance.QueuePopAll();
        goOn();
    }
}
