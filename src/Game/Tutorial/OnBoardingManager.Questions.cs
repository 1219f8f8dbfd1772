namespace Tallowmere;

// What boards and screens ask while they are played.
public sealed partial class OnBoardingManager
{
    /// <summary>The campaign level at which a step comes.</summary>
    public int GetStepLevel(STEP_V2 step) =>
        Vor.on_boarding.steps.Find(entry => entry.id.Equals(step.ToString(), StringComparison.OrdinalIgnoreCase))?.level ?? 1;

    public bool IsStepDone(STEP_V2 step) => !_Enabled || Vor.UserData.OnBoardingSteps[(int)step];

    public bool IsAnyStepDone(IReadOnlyList<STEP_V2>? steps) => steps?.Any(IsStepDone) == true;

    public bool IsShowingStep() => _Enabled && _CurrentStep != null;

    public bool IsShowingStep(STEP_V2 step) => _Enabled && Find(step) is { IsShowing: true };

    public bool IsAtLastSubStep(STEP_V2 step) => _Enabled && _CurrentStep is { IsAtLastSubStep: true } current && current.Step == step;

    /// <summary>Letters may be dragged over now: not in the moment between two parts of a step.</summary>
    public bool CanInteractWithGame() => !_Enabled || _CurrentStep is not { IsMidSubStep: true };

    /// <summary>The word that the step in progress waits for, and where it lies; an empty one when any will do.</summary>
    public (string Word, Board.WordPlacement? Placement) GetCurrentStepExpectedWord() =>
        _CurrentStep is { } step ? (step.ExpectedWord, step.ExpectedWordPlacement) : ("", null);

    /// <summary>The player has pressed a letter that the step in progress doesn't ask for.</summary>
    public void RefuseLetter() => _CurrentStep?.OnTriedInVain();

    /// <summary>The step in progress waits for a press on this.</summary>
    public bool IsStepElementToClick(Node element) =>
        _CurrentStep?.WaitsFor(element) == true;

    /// <summary>The first level begins by showing four words by itself.</summary>
    public bool WillRunFirstTutorialFast() => _Enabled && Vor.on_boarding.first_on_boarding_mode == 2;
}
