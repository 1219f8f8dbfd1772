namespace Kestrelkit.Ads;

/// <summary>At which sums of earnings from one player a report is due.</summary>
public sealed class LTVReportConfig
{
    public List<LTVReportItem> ReportItems = [];
}

/// <summary>One band: a report every so many cents, up to a threshold.</summary>
public sealed class LTVReportItem
{
    public int StepSizeInCents;
    public int CentsThreshold;
}
