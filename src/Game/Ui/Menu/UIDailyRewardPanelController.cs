/*
 * Runs the seven gifts and the path between them. StartPath reads the store and sets the path
 * going, OnUpdate moves it until it rests and renews the time that is left. A click collects the
 * gift in the store and opens the reward screen with what is owed. When that screen goes, the debt
 * is paid, the coins fly, and a DailyRewardChangeEvent brings control back to StartPath, which
 * lets the path go on. OnPush and OnPop belong together, as they register and clear that observer.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>
/// The gifts of a week along a path that comes a little further every day. A gift that was opened is owed from that moment on, so that the
/// player gets it, and once, whatever happens while it is shown.
/// </summary>
public sealed partial class UIDailyRewardPanelController : Component, IUICompoundPanelLifecycle, IFluxObserver
{
    private const float SolvedDelay = 0.2f;

    private readonly GiftPath _path = new();
    private Purse? _purse;
    private Action? _OnDailyRewardSolved;
    private bool _isMoving;
    /// <summary>
    /// The time that the texts show now, written by SetupStrings and compared in OnUpdate.
    /// </summary>
    private double _secondsLeft;

    private static GameStore Store => GameStore.Instance;

    /// <param name="purse">Where the coins go.</param>
    /// <param name="onDailyRewardSolved">All gifts of the week are open.</param>
    public void OnPush(Purse purse, Action? onDailyRewardSolved)
    {
        (_purse, _OnDailyRewardSolved) = (purse, onDailyRewardSolved);
        // A reset starts the path afresh; any other change lets it go on from where it is.
        Dispatcher.RegisterObserver<GameStore, DailyRewardChangeEvent>(this, changed => StartPath(continues: !changed.Reset));
        StartPath(continues: false);
    }

    public void OnPop()
    {
        Dispatcher.ClearObserverBindings(this);
        _OnDailyRewardSolved = null;
    }

    public void OnFocus(UIScreen.ID? oldScreen)
    {
        // After the reward screen the path is moved by the event from OnReturnFromRewardScreen.
        // Starting it here as well would not let it continue.
        if (oldScreen != ScreenIDs.REWARD_SCREEN)
            StartPath(continues: false);
    }

    public void OnFocusLost(UIScreen.ID? nextScreen) { }

    public void OnLanguageChanged() => SetupStrings();

    /// <summary>
    /// Covers a panel that is destroyed without having been popped.
    /// </summary>
    protected override void OnDestroy() => Dispatcher.ClearObserverBindings(this);

    protected override void OnUpdate()
    {
        if (_isMoving)
        {
            _isMoving = _path.Advance(App.Clock.Delta);
            ShowPath();
        }
        // SetupStrings stores the time it shows, so the texts are built again only when the time
        // has changed since then.
        if (_secondsLeft != GetTimeLeft().TotalSeconds)
            SetupStrings();
    }

    /// <summary>
    /// Once the gift is collected this counts to the next one, before that to the end of the time
    /// for collecting.
    /// </summary>
    private static TimeSpan GetTimeLeft() => Store.IsCurrentDailyCollected() ? Store.GetTimeUntilNextRewardTimeSpan() : Store.GetTimeLeftForNextRewardTimeSpan();

    private void StartPath(bool continues)
    {
        for (var i = 0; i < _StepsContainers.Count; i++)
        {
            // The store counts days from 0. Where it has no day for an index, the step keeps the
            // rewards it shows.
            if (Store.GetDailyRewardLevel(i) is { } day)
                _StepsContainers[i].SetRewards(day.GetRewards());
        }
        // The path counts days from 1, so index 0 is day 1 and index 6 is day 7; ShowPath adds 1
        // for the same reason.
        _path.Start(Vor.UserData.CurrentDailyRewardIndex + 1, Store.IsCurrentDailyCollected(), continues, _StepsContainers.Count);
        // Set even if there is nowhere to go: the next OnUpdate asks the path and clears it again.
        _isMoving = true;
        ShowPath();
        SetupStrings();
    }

    private void ShowPath()
    {
        for (var i = 0; i < _StepsContainers.Count; i++)
            _StepsContainers[i].Show(_path.StateOf(i + 1));
        ShowFill();
    }

    private void SetupStrings()
    {
        var left = GetTimeLeft();
        _secondsLeft = left.TotalSeconds;
        var isCollected = Store.IsCurrentDailyCollected();
        _CollectButton.SetInteractable(!isCollected);
        // Only the time is left to be read there.
        _CollectButton.Node.Scale = new Vector2(isCollected ? 0.6f : 1);
        if (isCollected)
            _CollectButton.InitializeLiteral(Store.GetTimeUntilNextReward());
        else
            _CollectButton.Initialize(LocalizationKeyEnum.COLLECT);
        _PanelHeader.Text = Utilities.AddNewlineAfterChar(
            LocalizationManager.Instance.GetTextValue(
                isCollected ? LocalizationKeyEnum.DAILY_REWARD_TIME_UNTIL : LocalizationKeyEnum.DAILY_REWARD_TIME_LEFT,
                MenuClock.Tell(left, Store.GetDailyRewardCycleTotalSeconds())),
            '!');
        // The gifts begin anew after a missed day: whoever wonders reads why.
        if (!isCollected && Vor.UserData.CurrentDailyRewardIndex == 0)
            _PanelHeader.Text += $"\n<size=84%>{LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.DAILY_REWARD_INSTRUCTIONS)}</size>";
    }

    /// <summary>A gift is opened once, however fast one clicks.</summary>
    private void OnCollectButton()
    {
        if (Store.IsCurrentDailyCollected())
            return;
        // Has to come before GetOwed, which reads what is booked here. From now on the check above
        // also stops a second click.
        Store.CollectDailyReward();
        SetupStrings();
        // The screen gets its own list of what is owed. If the rewards grow there, RaiseOwed books
        // the larger amount, and that is what is paid on return.
        new RewardData
        {
            Rewards = Store.GetOwed(OwedFor.Gift).ConvertAll(static owed => new RewardElement { Type = owed.type, Amount = owed.amount }),
            AutoCollect = true,
            TitleKey = LocalizationKeyEnum.DAILY_REWARD,
            TryShowBonusCollectButton = true,
            OldScreen = ScreenIDs.COMPOUND_SCREEN,
            OnGrown = static rewards => Store.RaiseOwed(OwedFor.Gift, rewards),
            OnScreenPop = _ => OnReturnFromRewardScreen(),
        }.Open();
    }

    private void OnReturnFromRewardScreen()
    {
        Store.PayOwed(OwedFor.Gift);
        // The index is held to the last step: with seven steps, an index of 7 would still use
        // number 6. The week is checked only after the coins and a short delay, and OnPop clears
        // the callback, so a panel closed by then asks for nothing more.
        _purse?.Fill(_StepsContainers[Math.Min(Vor.UserData.CurrentDailyRewardIndex, _StepsContainers.Count - 1)].Node, () => After(SolvedDelay, () =>
        {
            if (Store.IsDailyRewardSolved())
                _OnDailyRewardSolved?.Invoke();
        }));
        Dispatcher.Dispatch(new DailyRewardChangeEvent(Reset: false));
    }
}
