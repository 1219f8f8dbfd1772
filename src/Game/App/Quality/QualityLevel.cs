namespace Tallowmere;

/// <summary>How much splendour the device can carry.</summary>
public enum QualityLevel
{
    /// <summary>Not decided yet: everything is shown.</summary>
    None = 0,
    Very_Low = 1,
    Low = 2,
    Medium = 3,
    High = 4,
    Very_High = 5,
}

/// <summary>The quality was decided or changed.</summary>
public readonly record struct QualityLevelChangedEvent(QualityLevel NewLevel) : IFluxEvent;
