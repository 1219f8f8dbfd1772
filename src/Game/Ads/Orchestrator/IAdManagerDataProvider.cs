namespace Kestrelkit.Ads;

/// <summary>What the advertisements need to know of the game, and leave with it.</summary>
public interface IAdManagerDataProvider
{
    LTVReportConfig? GetLTVConfig();

    AdRequestData GetAdRequestData();

    /// <summary>Who has brought the player here, empty when nobody knows.</summary>
    string GetAdjustNetworkName();

    int GetSessionCount();

    void Save();
}
