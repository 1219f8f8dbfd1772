using static Tallowmere.OnBoardingManager;

namespace Tallowmere;

// What a new player is shown: a word to pick up, and the gap where it belongs. Taps and drags are both right.
public sealed partial class UIGameShuffleScreen
{
    private const STEP_V2 PickUp = STEP_V2.Draggable_Mode_01;
    private const STEP_V2 PutBack = STEP_V2.Draggable_Mode_02;

    /// <summary>The word that is spoken of, and where it belongs.</summary>
    private WordBlock? _example;
    private DropSlot? _exampleSlot;

    private static OnBoardingManager Tutorial => OnBoardingManager.Instance;

    private void LetTutorialPoint()
    {
        _example = null;
        foreach (var slot in _Table.Slots)
        {
            if (slot.Gap.IsFilled || _Table.FindWordFor(slot) is not { } block)
                continue;
            (_example, _exampleSlot) = (block, slot);
            Tutorial.SetStepElementToClick(PickUp, block.Node, () => _Table.Select(block));
            Tutorial.SetStepElementToHighlightNoClick(PickUp, slot.Node);
            Tutorial.SetStepElementToClick(PutBack, slot.Node, () => _Table.Drop(block, slot));
            // Its home, where the message stays away from, also while a finger carries the word.
            Tutorial.SetStepElementToHighlightNoClick(PutBack, block.Node.Parent!);
            return;
        }
    }

    /// <summary>Who has heard only the first half comes back for the second.</summary>
    protected override void StartTutorial()
    {
        if (!Tutorial.StartStepIfNotCompleted(PickUp, Constants.OnBoardingStepDelay))
            Tutorial.StartStepIfNotCompleted(PutBack, Constants.OnBoardingStepDelay);
    }

    private void OnTutorialStarted(OnBoardingStepStartedEvent started)
    {
        if (started.Step == PickUp)
            _exampleSlot?.SetHighlight(1);
        else if (started.Step == PutBack && _example is { IsCarried: false })
            _Table.Select(_example);
    }

    private void OnTutorialClosed(OnBoardingStepClosedEvent closed)
    {
        if (closed.Step == PickUp)
            Tutorial.StartStepIfNotCompleted(PutBack, Constants.OnBoardingFirstStepDelay);
    }

    private bool CanMove(WordBlock block) =>
        CanExitScreen() || (block == _example && _Store is { IsGameRunning: true, InputLocked: false } && Tutorial.IsShowingStep());

    private void OnWordPickedUp(WordBlock block)
    {
        if (block == _example)
            Tutorial.CloseStep(PickUp);
    }

    /// <summary>Whoever has put a word back needs to be shown no more.</summary>
    private static void EndTutorial()
    {
        Tutorial.FinishStep(PickUp);
        Tutorial.FinishStep(PutBack);
    }
}
