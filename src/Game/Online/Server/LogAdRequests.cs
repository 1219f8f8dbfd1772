namespace Kestrelkit.GameServices;

/// <summary>Reports what became of the requests for advertisements.</summary>
public sealed class LogAdRequests(string json, bool isNew = true) : BaseServiceRequest(
    $"/game/{GameServicesTracker.AppID.ToLowerInvariant()}/log/adrequests", TokenType.SESSION | TokenType.USER, json)
{
    public override bool IsKept => isNew;
}
