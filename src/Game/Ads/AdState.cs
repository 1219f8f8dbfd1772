namespace Kestrelkit.Ads;

/// <summary>How far the advertisement of a format has come.</summary>
public enum AdState
{
    None = 0,
    Requesting = 1,
    RequestSuccess = 2,
    RequestFailed = 3,
    Ready = 4,
    Showing = 5,
    ShowFailed = 6,
    Timeout = 7,
}
