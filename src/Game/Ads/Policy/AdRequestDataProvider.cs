namespace Tallowmere;

/// <summary>Lets the advertisements read and keep what they need among the game's records.</summary>
internal sealed class AdRequestDataProvider : IAdManagerDataProvider
{
    public LTVReportConfig GetLTVConfig() => Vor.LTVReportConfig;

    public AdRequestData GetAdRequestData() => Vor.AdRequestData;

    public string GetAdjustNetworkName() => "";

    public int GetSessionCount() => Vor.StatisticsData.TotalSessions;

    public void Save() => Vor.ScheduleSave();
}
