namespace Tallowmere;

// The buttons below the words.
public sealed partial class UIGameShuffleScreen
{
    private CommandButton _RevealHints = null!;
    private CommandButton _EliminateDistractors = null!;

    protected override void OnResourceUpdateGameMode(ResourceUpdateEvent change)
    {
        if (change.Name is WALLET_TYPE.SHUFFLE_LETTER or WALLET_TYPE.SHUFFLE_DISTRACTOR)
            UpdateHints();
    }

    private void BuildHints()
    {
        _RevealHints = AddHint(
            "LetterButton", CommandButtonType.Hint, GenericIcons.Letter, ButtonColor.Blue, LocalizationKeyEnum.LETTER, Macros.HINT_DRAG_LETTER);
        _EliminateDistractors = AddHint(
            "EraseButton", CommandButtonType.DeleteDistractors, GenericIcons.Eraser, ButtonColor.Coral, LocalizationKeyEnum.DISTRACTOR_HINT,
            Macros.HINT_DRAG_DISTRACTOR);
    }

    protected override CommandButton? ButtonOf(string? type) => type switch
    {
        Macros.HINT_DRAG_LETTER => _RevealHints,
        Macros.HINT_DRAG_DISTRACTOR => _EliminateDistractors,
        _ => null,
    };

    private void UpdateHints()
    {
        var quotes = ExperimentalGamesManager.Instance;
        UpdateHint(_RevealHints, _Store!.ShouldShowDraggableLetter(), quotes.GetDraggableLetterAvailabilityConditions().levels,
            quotes.GetDraggableLetterCost(), WALLET_TYPE.SHUFFLE_LETTER);
        UpdateHint(_EliminateDistractors, _Store.ShouldShowDraggableDistractor(), quotes.GetDraggableDistractorAvailabilityConditions().levels,
            quotes.GetDraggableDistractorCost(), WALLET_TYPE.SHUFFLE_DISTRACTOR);
    }
}
