namespace Kestrelkit.Ads;

/// <summary>What partners would hear of the game. None of them is reached from here, so it goes into the reports on this machine.</summary>
internal static class PartnerReports
{
    public static void Start(string partner, string app, string user) => Event(partner, "start", [new("app", app), new("user", user)]);

    public static void Event(string partner, string name, IReadOnlyList<LoggerParameter> told) => App.Current.Own<Reports>().Event($"{partner}:{name}", told);
}
