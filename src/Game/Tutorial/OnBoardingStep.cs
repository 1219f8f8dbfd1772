namespace Tallowmere;

/// <summary>
/// One lesson: it darkens the screen around the thing that it is about, says a few words, shows with a hand what to do, and waits until
/// that is done. Some lessons have several parts, one after the other.
/// </summary>
public sealed partial class OnBoardingStep(OnBoardingManager manager, OnBoardingStepSettings settings) : MonoObserver
{
    /// <summary>The letters of the word before have come to rest by then.</summary>
    private const float LandingSeconds = 0.4f;

    /// <summary>After so many tries the player is shown again how it is done.</summary>
    private const int TriesAlone = 2;

    private int _CurrentSubStep;
    private int _triesInVain;
    private bool _ForceClose;
    private (LocalizationKeyEnum Key, Action Callback)? _customButton;

    public OnBoardingManager.STEP_V2 Step => settings.Step;

    public bool IsSingleStep => settings.SubSteps.Count == 0;

    public bool IsShowing { get; private set; }

    /// <summary>One part is over and the next has not begun.</summary>
    public bool IsMidSubStep { get; private set; }

    public bool IsAtLastSubStep => _CurrentSubStep == settings.SubSteps.Count - 1;

    /// <summary>The word that has to be found now; an empty one when any will do.</summary>
    public string ExpectedWord { get; private set; } = "";

    /// <summary>Where that word lies on the search board.</summary>
    public Board.WordPlacement? ExpectedWordPlacement { get; private set; }

    /// <summary>The screen that the step belongs to.</summary>
    internal UIScreen.ID? Screen { get; private set; }

    private OnBoardSubStep Part => IsSingleStep ? settings : settings.SubSteps[_CurrentSubStep];

    private static GameStore Store => GameStore.Instance;

    internal void SetCustomButtonElements(LocalizationKeyEnum key, Action callback) => _customButton = (key, callback);

    internal void StartStep(UIScreen.ID? screen, IReadOnlyList<Node> elementsToHighlight, Node? elementToClick, Action? ownAction)
    {
        Node.Active = true;
        RegisterEvent<GameStore, WordFoundEvent>(found => OnWordFound(found.FoundWord));
        RegisterEvent<GameStore, WordFoundFinishedEvent>(found => TryCloseStep(found.FoundWord));
        RegisterEvent<GameStore, SetSelectedWordEvent>(_ => manager._UIHand.StepAside(Step != OnBoardingManager.STEP_V2.Level01_Quick));
        RegisterEvent<GameStore, ClearSelectedWordEvent>(_ => OnTriedInVain());
        (Screen, IsShowing, IsMidSubStep, _ForceClose, _CurrentSubStep) = (screen, true, false, false, 0);
        TakeElements(elementsToHighlight, elementToClick, ownAction);
        Show();
    }

    /// <summary>Another step lay over this one and has gone.</summary>
    internal void ShowAgain()
    {
        if (IsMidSubStep)
            return;
        CloseMessage();
        Show();
    }

    /// <summary>Ends the step for good, or only its present part when there are more. True when it is over.</summary>
    internal bool CloseStep()
    {
        if (!_ForceClose && !IsSingleStep && !IsAtLastSubStep)
        {
            CloseSubStep();
            return false;
        }
        CutOff();
        Store.CompleteOnBoardingStep((int)Step);
        return true;
    }

    /// <summary>Leaves the screen without having been understood.</summary>
    internal void CutOff()
    {
        (IsShowing, ExpectedWord, ExpectedWordPlacement, _customButton) = (false, "", null, null);
        Dispatcher.ClearObserverBindings(this);
        CloseMessage();
        ReturnElements();
        Node.Active = false;
    }

    /// <summary>The player has pressed letters, and it was no word. Who clicks on them one by one needs to see the hand pull, from its beginning.</summary>
    internal void OnTriedInVain()
    {
        manager._UIHand.StepAside(false);
        if (!IsMidSubStep && ExpectedWordPlacement is { } word && ++_triesInVain % TriesAlone == 0)
            PlaceHandMotionOnWord(word);
    }

    private void Close() => manager.CloseStep(Step);

    private void Show()
    {
        (ExpectedWord, ExpectedWordPlacement, _triesInVain) = ("", null, 0);
        ShowBackground();
        if (!FindWordToShow(out var args))
        {
            _ForceClose = true;
            Close();
            return;
        }
        PointAtElement();
        ShowMessage(args);
    }

    private void CloseSubStep()
    {
        if (IsMidSubStep)
            return;
        IsMidSubStep = true;
        CloseMessage();
        manager._BackgroundRenderer.Hide();
        manager._UIHand.FullHideAll();
        After(LandingSeconds + Constants.OnBoardingStepDelay, AdvanceSubStep);
    }

    private void AdvanceSubStep()
    {
        if (!IsShowing || !IsMidSubStep)
            return;
        IsMidSubStep = false;
        _CurrentSubStep++;
        Show();
    }

    /// <summary>On the board of blocks a word is over only when its letters have fallen.</summary>
    private void OnWordFound(string word)
    {
        if (Step is not (OnBoardingManager.STEP_V2.Blocks_Swipe or OnBoardingManager.STEP_V2.Blocks_Swipe_Short))
            TryCloseStep(word);
    }

    private void TryCloseStep(string word)
    {
        if (Part.CloseOnExpectedWord && !IsMidSubStep && word.IsSameWord(ExpectedWord))
            Close();
    }

    private void ShowBackground()
    {
        var shade = manager._BackgroundRenderer;
        if (settings.Message != OnBoardingMessage.Notice)
            return;
        if (Part.ShowBackground)
            shade.Show();
        else
            shade.Hide();
        shade.LeavesBoard = Part.CloseOnExpectedWord;
    }
}
