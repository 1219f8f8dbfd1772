/*
 * Opens the hints of the connect and drag modes and carries out the one that is asked for. The
 * four public checks fetch a gate from ExperimentalGamesManager and pass it to
 * ShouldShowQuoteHint, where ShowAllHints overrules the gate. HintQuote turns a type string into a
 * HintRequest with its item, price and effect, and leaves the rest to TryPay.
 */
namespace Tallowmere.ZozeVezari;

// The hints of the letter wheel and of the words to drag.
public sealed partial class GameStore
{
    private static ExperimentalGamesManager Quotes => ExperimentalGamesManager.Instance;

    public bool ShouldShowConnectLetter() => ShouldShowQuoteHint(Quotes.GetConnectLetterAvailabilityConditions());

    public bool ShouldShowConnectShuffle() => ShouldShowQuoteHint(Quotes.GetConnectShuffleAvailabilityConditions());

    public bool ShouldShowDraggableLetter() => ShouldShowQuoteHint(Quotes.GetDraggableLetterAvailabilityConditions());

    public bool ShouldShowDraggableDistractor() => ShouldShowQuoteHint(Quotes.GetDraggableDistractorAvailabilityConditions());

    /// <summary>The levels of the mode in play open its hints one after the other.</summary>
    private bool ShouldShowQuoteHint(Availability gate) => ConfigData.ShowAllHints || gate.ShouldBeAvailable(1);

    /// <summary>
    /// A type that is unknown, or whose mode isn't in play, gives no request, so nothing is paid
    /// and nothing changes.
    /// </summary>
    private void HintQuote(string type)
    {
        var (connect, drag) = (ConnectQuotesGameManager, ShuffleQuotesGameManager);
        // The manager is read only while a game runs, because && stops before it otherwise.
        var canHelp = IsGameRunning && !CurrentGameManager!.IsLevelCompleted;
        // The cost is read when the request is built, but the wheel is looked up only when the
        // help runs.
        HintRequest? request = type switch
        {
            Macros.HINT_CONNECT_LETTER when InConnectMode =>
                Ask<UseConnectLetterHintEvent>(WALLET_TYPE.CONNECT_LETTER, Quotes.GetConnectLetterCost(), connect.RevealLetter),
            Macros.HINT_CONNECT_SHUFFLE when InConnectMode =>
                Ask<UseConnectShuffleHintEvent>(WALLET_TYPE.CONNECT_SHUFFLE, Quotes.GetConnectShuffleCost(), () => connect.Wheel!.Shuffle()),
            Macros.HINT_DRAG_LETTER when InDraggableMode =>
                Ask<UseDragLetterHintEvent>(WALLET_TYPE.SHUFFLE_LETTER, Quotes.GetDraggableLetterCost(), drag.RevealLetter),
            Macros.HINT_DRAG_DISTRACTOR when InDraggableMode =>
                Ask<UseDragDistractorHintEvent>(WALLET_TYPE.SHUFFLE_DISTRACTOR, Quotes.GetDraggableDistractorCost(), drag.RemoveDistractors),
            _ => null,
        };
        // Removing distractors has a condition of its own, asked only for that type and only when
        // canHelp holds.
        request?.TryPay(this, canHelp && (type != Macros.HINT_DRAG_DISTRACTOR || drag.CanRemoveDistractors()));

        // The level changes first, and then the screen hears that there is something to show.
        HintRequest Ask<THint>(WALLET_TYPE item, int price, Action help) where THint : struct, IFluxEvent =>
            new(type, HintType.Letter, item, price, LocalizationKeyEnum.HINT_FAILED, _ =>
            {
                help();
                Dispatcher.Dispatch(default(THint));
                Record.AddHintUsed();
            });
    }
}
