namespace Fernhollow.Game.Tests;

internal static class Videos
{
    /// <summary>From now on there is one to watch.</summary>
    public static void Bring()
    {
        var loaded = new AdAuctionSystem();
        loaded.Register(new AdOpportunity("", AdFormat.REWARDED, "", 1, 0, "video", 0));
        AdsManager.SetInstance(new AdsManager(loaded));
    }
}
