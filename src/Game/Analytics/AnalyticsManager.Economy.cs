/*
 * Reports hints used, currency gained, and coin boosters that start or end, with enum values sent
 * by their names. One use of a hint can give two events, the game's own and a Firebase spend
 * event. Payment supplies both hint methods with the same two words for how the hint was paid.
 */
namespace Kestrelkit.Analytics;

// Hints, the wallet, and minutes of double coins.
public sealed partial class AnalyticsManager
{
    public static void LogHintUsed(HINTS hint, bool isPaidWithCoins, int cost, int difficultyDelta)
    {
        LogEvent(
            EVENT_HINT_USED,
            [
                new(PARAM_TYPE, hint.ToString()),
                new(PARAM_PAYMENT, Payment(isPaidWithCoins)),
                new(PARAM_DYNAMIC_DIFFICULTY_DELTA, Text(difficultyDelta)),
            ]);
        // At a cost of zero nothing was spent, so only the hint event above goes out.
        if (cost == 0)
            return;
        // Paid with coins, a BOMB at 50 is told as COINS and 50. Otherwise the hint is its own
        // currency and one unit is spent: BOMB and 1, whatever the nonzero cost.
        LogEvent(
            FIREBASE_EVENT_SPEND_VIRTUAL_CURRENCY,
            [
                new(FIREBASE_PARAM_ITEM_NAME, hint.ToString()),
                new(FIREBASE_PARAM_VIRTUAL_CURRENCY_NAME, isPaidWithCoins ? nameof(WALLET_TYPE.COINS) : hint.ToString()),
                new(FIREBASE_PARAM_VALUE, isPaidWithCoins ? cost : 1),
            ]);
    }

    public static void LogHintClickedWhenLocked(HINTS hint) => LogEvent(EVENT_HINT_LOCKED, [new(PARAM_TYPE, hint.ToString())]);

    public static void LogBlocksHintUsed(BLOCKS_HINT hint, bool isPaidWithCoins) =>
        LogEvent(AnalyticsEvent.BLOCKS_HINT_USED, [new(AnalyticsParam.TYPE, hint.ToString()), new(PARAM_PAYMENT, Payment(isPaidWithCoins))]);

    public static void LogCurrencyEarned(int amount, WALLET_TYPE type) => LogEvent(
        FIREBASE_EVENT_EARN_VIRTUAL_CURRENCY,
        [new(FIREBASE_PARAM_VIRTUAL_CURRENCY_NAME, type.ToString()), new(FIREBASE_PARAM_VALUE, amount)]);

    /// <summary>
    /// Sends the type's text unchanged under enum keys, where the overload above sends a
    /// WALLET_TYPE by name under string constants.
    /// </summary>
    public static void LogCurrencyEarned(int amount, string type) => LogEvent(
        AnalyticsEvent.FIREBASE_EARN_VIRTUAL_CURRENCY,
        [new(AnalyticsParam.FIREBASE_VIRTUAL_CURRENCY_NAME, type), new(AnalyticsParam.FIREBASE_VALUE, amount)]);

    public static void LogCoinBoosterActivated(float seconds, COIN_BOOSTER_SOURCE source) =>
        LogEvent(AnalyticsEvent.COIN_BOOSTER_ACTIVATED, [new(AnalyticsParam.ORIGIN, source.ToString())]);

    /// <param name="isInApp">Whether the player saw it end, instead of being away.</param>
    public static void LogCoinBoosterExpired(bool isInApp) =>
        LogEvent(AnalyticsEvent.COIN_BOOSTER_EXPIRED, [new(AnalyticsParam.RESULT, isInApp ? "IN_APP" : "OUT_OF_APP")]);

    private static string Payment(bool isPaidWithCoins) => isPaidWithCoins ? "coins" : "hints";
}
