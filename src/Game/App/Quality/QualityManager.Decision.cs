namespace Tallowmere;

// What the first start looks at. Memory says most about a machine.
public sealed partial class QualityManager
{
    // In megabytes: with more than this, the machine gets more.
    private const int HighRAMThreshold = 5000;
    private const int MediumRAMThreshold = 3000;
    private const int LowRAMThreshold = 2000;

    // Cheap phones have more memory than their graphics can make use of.
    private const string BudgetGraphicsName = "Mali";
    private const int BudgetMaxRAM = 4000;

    private static QualityLevel DecideLevel(Device device)
    {
        var level = device.MemoryMegabytes switch
        {
            > HighRAMThreshold => QualityLevel.Very_High,
            > MediumRAMThreshold => QualityLevel.Medium,
            > LowRAMThreshold => QualityLevel.Low,
            _ => QualityLevel.Very_Low,
        };
        var most = device.MemoryMegabytes <= BudgetMaxRAM && device.GraphicsName.Contains(BudgetGraphicsName, StringComparison.Ordinal) ? QualityLevel.Low
            // Without a graphics processor, movements stay smooth up to here.
            : device.IsDrawnByProcessor ? QualityLevel.Medium
            : QualityLevel.Very_High;
        return level < most ? level : most;
    }
}
