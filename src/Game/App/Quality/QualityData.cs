namespace Tallowmere;

/// <summary>How much splendour was decided on, kept between launches.</summary>
public sealed class QualityData : PersistentDataHelper<QualityData>
{
    public QualityLevel QualityLevel;

    /// <summary>What the first start found right for the machine. The player's choice doesn't change it.</summary>
    public QualityLevel DefaultLevel;
}
