namespace Kestrelkit.Ads;

/// <summary>What one showing of an advertisement has paid, and who paid it. What is missing is empty.</summary>
public readonly record struct AdRevenueData
{
    public AdRevenueData(
        long amountMicros, string? currency, string? precision, int precisionInt, string? adUnit, string? network, string? groupName,
        string? mediatorId, string? adInstanceId, string? responseId)
    {
        AmountMicros = amountMicros;
        Currency = currency ?? "";
        Precision = precision ?? "";
        PrecisionInt = precisionInt;
        AdUnit = adUnit ?? "";
        Network = network ?? "";
        GroupName = groupName ?? "";
        MediatorId = mediatorId ?? "";
        AdInstanceId = adInstanceId ?? "";
        ResponseId = responseId ?? "";
    }

    /// <summary>Millionths of <see cref="Currency"/>.</summary>
    public long AmountMicros { get; }

    public string Currency { get; }

    /// <summary>How exact the amount is.</summary>
    public string Precision { get; }

    public int PrecisionInt { get; }
    public string AdUnit { get; }

    /// <summary>Whose advertisement it was.</summary>
    public string Network { get; }

    /// <summary>The placement or group it was bought for.</summary>
    public string GroupName { get; }

    public string MediatorId { get; }
    public string AdInstanceId { get; }
    public string ResponseId { get; }
}
