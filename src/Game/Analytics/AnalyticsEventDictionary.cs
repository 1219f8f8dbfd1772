/*
 * Gives each event the name it is sent under, first its own and then, for six of them, a shared
 * one from AnalyticsManager.
 */
namespace Kestrelkit.Analytics;

/// <summary>The names under which events are sent: their own, and for a few those that everybody uses.</summary>
public sealed class AnalyticsEventDictionary : UDictionary<AnalyticsEvent, string>
{
    public AnalyticsEventDictionary()
    {
        // A new member of the enum gets its entry here without further work.
        foreach (var key in Enum.GetValues<AnalyticsEvent>())
            Add(key, key.ToString());
        // These lines must follow the loop, as they replace names it has entered.
        this[AnalyticsEvent.FIREBASE_SPEND_VIRTUAL_CURRENCY] = AnalyticsManager.FIREBASE_EVENT_SPEND_VIRTUAL_CURRENCY;
        this[AnalyticsEvent.FIREBASE_EARN_VIRTUAL_CURRENCY] = AnalyticsManager.FIREBASE_EVENT_EARN_VIRTUAL_CURRENCY;
        this[AnalyticsEvent.FIREBASE_LEVEL_START] = AnalyticsManager.FIREBASE_EVENT_LEVEL_START;
        this[AnalyticsEvent.FIREBASE_LEVEL_END] = AnalyticsManager.FIREBASE_EVENT_LEVEL_END;
        this[AnalyticsEvent.FIREBASE_TUTORIAL_START] = AnalyticsManager.FIREBASE_EVENT_TUTORIAL_START;
        this[AnalyticsEvent.FIREBASE_TUTORIAL_END] = AnalyticsManager.FIREBASE_EVENT_TUTORIAL_END;
    }
}
