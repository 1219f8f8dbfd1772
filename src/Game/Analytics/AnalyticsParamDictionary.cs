namespace Kestrelkit.Analytics;

/// <summary>The names under which parameters are sent: their own, and for a few those that everybody uses.</summary>
public sealed class AnalyticsParamDictionary : UDictionary<AnalyticsParam, string>
{
    public AnalyticsParamDictionary()
    {
        foreach (var key in Enum.GetValues<AnalyticsParam>())
            Add(key, key.ToString());
        this[AnalyticsParam.FIREBASE_ITEM_NAME] = AnalyticsManager.FIREBASE_PARAM_ITEM_NAME;
        this[AnalyticsParam.FIREBASE_VIRTUAL_CURRENCY_NAME] = AnalyticsManager.FIREBASE_PARAM_VIRTUAL_CURRENCY_NAME;
        this[AnalyticsParam.FIREBASE_VALUE] = AnalyticsManager.FIREBASE_PARAM_VALUE;
        this[AnalyticsParam.FIREBASE_LEVEL_NAME] = AnalyticsManager.FIREBASE_PARAM_LEVEL_NAME;
        this[AnalyticsParam.FIREBASE_SUCCESS] = AnalyticsManager.FIREBASE_PARAM_SUCCESS;
    }
}
