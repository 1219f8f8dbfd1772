namespace Tallowmere;

/// <summary>
/// Explains the game to new players, one thing at a time and when it is first there. Screens and boards ask for a step at its moment,
/// and ask what the player may do while one is shown. A step is over when the player has done what it shows; one that was cut off comes
/// again at its next moment.
/// </summary>
public sealed partial class OnBoardingManager : Manager<OnBoardingManager>
{
    /// <summary>A player's setting: "off" for somebody who needs no lessons.</summary>
    public const string LessonsSetting = "Lessons";

    private readonly List<OnBoardingStep> _Steps = [];

    /// <summary>The steps on the screen, the one that began last at the end.</summary>
    private readonly List<OnBoardingStep> _shown = [];

    private readonly Dictionary<STEP_V2, (Node Element, Action? OwnAction)> _StepElementsToClick = [];
    private readonly Dictionary<STEP_V2, List<Node>> _StepElementsToHighlight = [];
    private readonly Dictionary<STEP_V2, (LocalizationKeyEnum Key, Action Callback)> _customMessageButtons = [];
    internal readonly RoutineSlot _example = new();
    private bool _Enabled = true;

    /// <summary>The letters of the search board that was set up last, row by row.</summary>
    public IReadOnlyList<IReadOnlyList<WorldGridItem>> CharacterItems { get; private set; } = [];

    /// <summary>The wall of blocks that was set up last.</summary>
    public BlocksWorldGrid? BlocksWorldGrid { get; private set; }

    internal TutorialShade _BackgroundRenderer { get; private set; } = null!;

    internal OnBoardingHand _UIHand { get; private set; } = null!;

    private OnBoardingStep? _CurrentStep => _shown.Count > 0 ? _shown[^1] : null;

    private static GameStore Store => GameStore.Instance;

    public override void Initialize()
    {
        SetEnabled(App.Settings.Get(LessonsSetting) != "off");
        base.Initialize();
    }

    /// <summary>Switches all lessons on or off. Without them every step counts as done.</summary>
    public void SetEnabled(bool enabled) => _Enabled = enabled;

    /// <summary>Starts the tutorial of the first level. False when there is nothing to start.</summary>
    public bool StartFirstStepIfNotCompleted(float delay)
    {
        if (!_Enabled)
            return false;
        var mode = Vor.on_boarding.first_on_boarding_mode;
        switch (mode)
        {
            case 1:
                return StartFirstTutorialAndLogEnoughTime(STEP_V2.Level01_SwipeWord, mode);
            case 2:
                return StartFirstTutorialAndLogEnoughTime(STEP_V2.Level01_Quick, mode);
            case UITutorialScreen.Option01Mode or UITutorialScreen.Option02Mode:
                return StartStepIfNotCompleted(STEP_V2.Level01_TutorialPopup, delay);
            default:
                AnalyticsManager.LogTutorialEnoughTime(mode, 0);
                return false;
        }
    }

    /// <summary>Asks for a step that the player may know already. False when it doesn't come.</summary>
    public bool StartStepIfNotCompleted(STEP_V2 step, float delay = 0) => !IsStepDone(step) && StartStep(step, delay);

    /// <summary>Asks for a step, also for one that was done. False when it doesn't belong to what is played, or there is no such step.</summary>
    public bool StartStep(STEP_V2 step, float delay = 0)
    {
        if (!_Enabled || !BelongsToMode(step) || Find(step) is not { IsShowing: false, HasScreen: true } found || !HasElement(found))
            return false;
        var screen = UIManager.Instantiated ? UIManager.Instance.FocusOwner : null;
        if (delay > 0)
            Run(StartLater(found, screen, delay));
        else
            Start(found, screen);
        return true;
    }

    /// <summary>Ends a step, or the part of it that is shown while there are more.</summary>
    public void CloseStep(STEP_V2 step)
    {
        if (Find(step) is not { IsShowing: true } shown || !shown.CloseStep())
            return;
        Leave(shown);
        Dispatcher.Dispatch(new OnBoardingStepClosedEvent(step));
    }

    /// <summary>The player can do what a step explains, whether or not it has been explained yet.</summary>
    public void FinishStep(STEP_V2 step)
    {
        if (IsShowingStep(step))
            CloseStep(step);
        else if (!IsStepDone(step))
            Store.CompleteOnBoardingStep((int)step);
    }

    /// <summary>What has to be pressed in a step, and what that does. It is pressed when the step is over.</summary>
    public void SetStepElementToClick(STEP_V2 step, Node element, Action? ownAction) => _StepElementsToClick[step] = (element, ownAction);

    /// <summary>Something that a step speaks of, but that isn't to be pressed.</summary>
    public void SetStepElementToHighlightNoClick(STEP_V2 step, Node element)
    {
        if (!_StepElementsToHighlight.TryGetValue(step, out var elements))
            _StepElementsToHighlight[step] = elements = [];
        if (!elements.Contains(element))
            elements.Add(element);
    }

    /// <summary>Gives the message of a step a button of its own, the next time that it is shown.</summary>
    public void SetCustomMessageButton(STEP_V2 step, LocalizationKeyEnum key, Action callback) => _customMessageButtons[step] = (key, callback);

    protected override void RegisterManagerEvents()
    {
        RegisterEvent<GameStore, SearchBoardCellsInitialized>(board => CharacterItems = board.CharacterItems);
        RegisterEvent<GameStore, BlocksBoardInitialized>(wall => BlocksWorldGrid = wall.Board);
        RegisterEvent<GameStore, GameCancelEvent>(_ => CutOff(Store.GetCurrentExpectedGameScreen()));
        RegisterEvent<UIManager, ScreenPoppedEvent>(popped => CutOff(popped.Screen));
    }

    private bool StartFirstTutorialAndLogEnoughTime(STEP_V2 step, int mode)
    {
        if (!StartStepIfNotCompleted(step))
            return false;
        AnalyticsManager.LogTutorialInteractiveOpen();
        AnalyticsManager.LogTutorialEnoughTime(mode, 0);
        return true;
    }

    /// <summary>While a saying is played, only the lessons of its mode are given.</summary>
    private static bool BelongsToMode(STEP_V2 step)
    {
        if (!GameStore.HasInstance || Store.GetActiveGameState() is GameState.None or GameState.Finished)
            return true;
        return !Store.InSearchQuotesMode
            && (!Store.InDraggableMode || step is STEP_V2.Draggable_Mode_01 or STEP_V2.Draggable_Mode_02)
            && (!Store.InConnectMode || step is STEP_V2.Connect_Mode);
    }

    /// <summary>Waits for its moment, also while another step is explained or a window lies over the screen that has asked.</summary>
    private IEnumerator<Wait> StartLater(OnBoardingStep step, UIScreen? screen, float delay)
    {
        var wasDone = IsStepDone(step.Step);
        yield return Wait.Seconds(delay);
        if (screen != null)
            yield return Wait.Until(() => (UIManager.Instance.FocusOwner == screen && !IsShowingStep()) || !IsThere(screen));
        if (_Enabled && !step.IsShowing && IsStepDone(step.Step) == wasDone && (screen == null || IsThere(screen)))
            Start(step, screen);

        static bool IsThere(UIScreen screen) => UIManager.Instance.GetScreen(screen.id) == screen;
    }

    private void Start(OnBoardingStep step, UIScreen? screen)
    {
        _shown.Add(step);
        var (element, ownAction) = _StepElementsToClick.GetValueOrDefault(step.Step);
        if (_customMessageButtons.Remove(step.Step, out var button))
            step.SetCustomButtonElements(button.Key, button.Callback);
        step.StartStep(screen?.id, _StepElementsToHighlight.GetValueOrDefault(step.Step) ?? [], element, ownAction);
        // There may have been nothing left to explain.
        if (step.IsShowing)
            Dispatcher.Dispatch(new OnBoardingStepStartedEvent(step.Step));
    }

    /// <summary>A screen leaves with what was being explained on it. The player will hear of it again.</summary>
    private void CutOff(UIScreen.ID screen)
    {
        foreach (var step in _shown.FindAll(step => step.Screen == screen))
        {
            step.CutOff();
            Leave(step);
        }
    }

    private void Leave(OnBoardingStep step)
    {
        _shown.Remove(step);
        if (_CurrentStep is { } other)
        {
            other.ShowAgain();
            return;
        }
        _BackgroundRenderer.Hide();
        _UIHand.FullHideAll();
    }

    /// <summary>A button that isn't there can't be explained. New ways to play can, wherever the player hears of them.</summary>
    private bool HasElement(OnBoardingStep step) => !step.NeedsElement || _StepElementsToClick.GetValueOrDefault(step.Step).Element is { ActiveInTree: true };

    private OnBoardingStep? Find(STEP_V2 step) => _Steps.Find(it => it.Step == step);
}
