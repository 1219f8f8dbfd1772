namespace Tallowmere.ZozeVezari;

/// <summary>Watches for the milestones that attribution reports. There is one for the whole run.</summary>
public sealed class AppsFlyerObserver : IFluxObserver
{
    public static void Initialize() => App.Current.Own<AppsFlyerObserver>();
}
