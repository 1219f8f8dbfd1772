/*
 * Holds an interval and availability conditions for each of five modes, with no logic of its own.
 * The modes have separate classes, though the fields are the same, so one can gain a setting
 * without touching the others.
 */
namespace Tallowmere.ZozeVezari;

/// <summary>The pace of full-screen advertisements in the modes beside the campaign.</summary>
public sealed class RC_AdsInterstitialsMap
{
    public RC_AdsInterstitialsMap_BlocksCampaign blocks_campaign = new();
    public RC_AdsInterstitialsMap_Connect connect = new();
    public RC_AdsInterstitialsMap_Drag drag = new();
    public RC_AdsInterstitialsMap_SearchQuotes search_quotes = new();
    public RC_AdsInterstitialsMap_BlocksQuotes blocks_quotes = new();
}

public sealed class RC_AdsInterstitialsMap_BlocksCampaign
{
    /// <summary>
    /// Stays 0 until a loaded text sets it, as there is no initializer.
    /// </summary>
    public int interval;
    public Availability availability_conditions = new();
}

public sealed class RC_AdsInterstitialsMap_Connect
{
    public int interval;
    public Availability availability_conditions = new();
}

public sealed class RC_AdsInterstitialsMap_Drag
{
    public int interval;
    public Availability availability_conditions = new();
}

public sealed class RC_AdsInterstitialsMap_SearchQuotes
{
    public int interval;
    public Availability availability_conditions = new();
}

public sealed class RC_AdsInterstitialsMap_BlocksQuotes
{
    public int interval;
    /// <summary>
    /// Starts as an object, so a new payload can be read without a null check.
    /// </summary>
    public Availability availability_conditions = new();
}
