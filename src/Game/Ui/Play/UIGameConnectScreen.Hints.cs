namespace Tallowmere;

// The buttons below the wheel, and what a new player is shown.
public sealed partial class UIGameConnectScreen
{
    private CommandButton _RevealHints = null!;
    private CommandButton _ShuffleHints = null!;

    protected override void OnResourceUpdateGameMode(ResourceUpdateEvent change)
    {
        if (change.Name is WALLET_TYPE.CONNECT_LETTER or WALLET_TYPE.CONNECT_SHUFFLE)
            UpdateHints();
    }

    private void BuildHints()
    {
        _RevealHints = AddHint(
            "LetterButton", CommandButtonType.Hint, GenericIcons.Letter, ButtonColor.Blue, LocalizationKeyEnum.LETTER, Macros.HINT_CONNECT_LETTER);
        _ShuffleHints = AddHint(
            "ShuffleButton", CommandButtonType.Shuffle, GenericIcons.Shuffle, ButtonColor.Violet, LocalizationKeyEnum.SHUFFLE, Macros.HINT_CONNECT_SHUFFLE);
    }

    protected override CommandButton? ButtonOf(string? type) => type switch
    {
        Macros.HINT_CONNECT_LETTER => _RevealHints,
        Macros.HINT_CONNECT_SHUFFLE => _ShuffleHints,
        _ => null,
    };

    private void UpdateHints()
    {
        var quotes = ExperimentalGamesManager.Instance;
        UpdateHint(_RevealHints, _Store!.ShouldShowConnectLetter(), quotes.GetConnectLetterAvailabilityConditions().levels,
            quotes.GetConnectLetterCost(), WALLET_TYPE.CONNECT_LETTER);
        UpdateHint(_ShuffleHints, _Store.ShouldShowConnectShuffle(), quotes.GetConnectShuffleAvailabilityConditions().levels,
            quotes.GetConnectShuffleCost(), WALLET_TYPE.CONNECT_SHUFFLE);
    }

    private void OnLetterHint()
    {
        ShowSaying(Wheel.Shown);
        _QuoteText.Node.Pulse(1.04f);
        CheckIfLevelCompleted();
    }

    /// <summary>A new player is shown the way from letter to letter.</summary>
    protected override void StartTutorial()
    {
        const OnBoardingManager.STEP_V2 step = OnBoardingManager.STEP_V2.Connect_Mode;
        var tutorial = OnBoardingManager.Instance;
        if (tutorial.IsStepDone(step))
            return;
        var places = new List<int>();
        foreach (var letter in Wheel.Answer.ToCapitals())
        {
            var place = Wheel.Letters.IndexOf(letter, StringComparison.Ordinal);
            while (places.Contains(place))
                place = Wheel.Letters.IndexOf(letter, place + 1);
            places.Add(place);
        }
        places.ForEach(place => tutorial.SetStepElementToHighlightNoClick(step, _Wheel.GetTiles()[place].Node));
        if (tutorial.StartStepIfNotCompleted(step, Constants.OnBoardingStepDelay))
            _Wheel.RunSimulatedDrag(() => tutorial._UIHand.DrawingFinger);
    }
}
