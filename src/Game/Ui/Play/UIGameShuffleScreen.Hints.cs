namespace Tallowmere;

// The buttons below the words.
public sealed partial class UIGameShuffleScreen
{
    private const string LetterHint = "DRAG_LETTER";
    private const string EraseHint = "DRAG_DISTRACTOR";

    private CommandButton _RevealHints = null!;
    private CommandButton _EliminateDistractors = null!;

    protected override void OnResourceUpdateGameMode(ResourceUpdateEvent change)
    {
        if (change.Name is WALLET_TYPE.SHUFFLE_LETTER or WALLET_TYPE.SHUFFLE_DISTRACTOR)
            UpdateHints();
    }

    private void BuildHints()
    {
        _RevealHints = AddCommand("LetterButton", CommandButtonType.Hint, GenericIcons.Letter, ButtonColor.Blue, LocalizationKeyEnum.LETTER);
        _EliminateDistractors = AddCommand("EraseButton", CommandButtonType.DeleteDistractors, GenericIcons.Eraser, ButtonColor.Coral, LocalizationKeyEnum.DISTRACTOR_HINT);
        foreach (var (button, type) in new[] { (_RevealHints, LetterHint), (_EliminateDistractors, EraseHint) })
        {
            button.AddOnClickListener(() => OnHintButtonClicked(type));
            button.SetNotInteractableCallback(static () => AudioManager.PlaySFX(SFXKeysEnum.Button_Click_Locked));
        }
    }

    protected override CommandButton? ButtonOf(string? type) => type switch
    {
        LetterHint => _RevealHints,
        EraseHint => _EliminateDistractors,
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

    private void OnHintButtonClicked(string type)
    {
        if (CanExitScreen())
            Dispatcher.Dispatch(new HintEvent(type));
    }
}
