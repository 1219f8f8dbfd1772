namespace Tallowmere;

// What the first start looks at. Memory says most about a machine; names can be taken into account too.
public sealed partial class QualityManager
{
    private const int HighRAMThreshold = 5000;
    private const int MediumRAMThreshold = 3000;
    private const int LowRAMThreshold = 2000;
    private const string HighGraphicsName = "Adreno";
    private const string MediumGraphicsName = "Mali";
    private const string HighProcessorName = "ARM";
    private const string MediumProcessorName = "x86";

    public bool _GraphicsGPU { get; set; }
    public bool _MemorySize { get; set; } = true;
    public bool _ProcessorArch { get; set; }

    /// <summary>Memory must be enough, whatever the names say. Without this, one good sign is enough.</summary>
    public bool _PrioritizeMemory { get; set; } = true;

    /// <summary>Cheap phones have more memory than their graphics can make use of.</summary>
    public bool _CapBudgetMaliDevices { get; set; } = true;

    public int _BudgetMaliMaxRAM { get; set; } = 4000;
    public QualityLevel _BudgetMaliQualityCap { get; set; } = QualityLevel.Low;

    /// <summary>The most for machines without a graphics processor, whatever their memory: movements stay smooth.</summary>
    public QualityLevel _ProcessorDrawnQualityCap { get; set; } = QualityLevel.Medium;

    internal QualityLevel DecideLevel(Device device)
    {
        var ram = device.MemoryMegabytes;
        var level = QualityLevel.Low;
        if (IsHighQuality(device))
            level = ram < HighRAMThreshold ? QualityLevel.High : QualityLevel.Very_High;
        else if (IsMediumQuality(device))
            level = QualityLevel.Medium;
        if (_MemorySize && ram <= LowRAMThreshold)
            level = QualityLevel.Very_Low;
        var isBudgetDevice = _CapBudgetMaliDevices && ram <= _BudgetMaliMaxRAM && Says(device.GraphicsName, MediumGraphicsName);
        if (isBudgetDevice && level > _BudgetMaliQualityCap)
            level = _BudgetMaliQualityCap;
        return device.IsDrawnByProcessor && level > _ProcessorDrawnQualityCap ? _ProcessorDrawnQualityCap : level;
    }

    private bool IsHighQuality(Device device) => Meets(
        device.MemoryMegabytes > HighRAMThreshold, Says(device.GraphicsName, HighGraphicsName), Says(device.ProcessorType, HighProcessorName));

    private bool IsMediumQuality(Device device) => Meets(
        device.MemoryMegabytes is > MediumRAMThreshold and <= HighRAMThreshold,
        Says(device.GraphicsName, MediumGraphicsName), Says(device.ProcessorType, MediumProcessorName));

    private bool Meets(bool memory, bool graphics, bool processor) => _PrioritizeMemory
        ? _MemorySize && memory && (!_GraphicsGPU || graphics) && (!_ProcessorArch || processor)
        : (_MemorySize && memory) || (_GraphicsGPU && graphics) || (_ProcessorArch && processor);

    private static bool Says(string name, string part) => name.Contains(part, StringComparison.Ordinal);
}
