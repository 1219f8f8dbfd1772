namespace Tallowmere;

// Watches for a while whether the machine keeps up, and notes that another level would suit it better.
public sealed partial class QualityManager
{
    private int _FPSCheckTriggeredDecreaseLevel;
    private int _FPSCheckTriggeredIncreaseLevel;
    private bool _ShouldLowerOneLevel;
    private bool _ShouldIncreaseOneLevel;
    private Timer? _FPSCheckHandle;

    public bool _FPSDecreaseCheck { get; set; }
    public bool _FPSIncreaseCheck { get; set; }

    /// <summary>Seconds between two looks.</summary>
    public float _FPSCheckInterval { get; set; } = 5;

    public float _FPSCheckThresholdDecreaseLevel { get; set; } = 35;
    public float _FPSCheckThresholdIncreaseLevel { get; set; } = 58;

    /// <summary>So many looks in a row must say the same.</summary>
    public int _FPSCheckExpectedAmount { get; set; } = 3;

    /// <summary>Frames per second, as of the last frame.</summary>
    public float FPS { get; private set; }

    /// <summary>Starts watching, unless there is nothing to find out.</summary>
    public void InitializeFPSCheck()
    {
        if ((!_FPSDecreaseCheck && !_FPSIncreaseCheck) || QualityLevel == QualityLevel.Very_Low)
            return;
        StopFPSCheck();
        _FPSCheckTriggeredDecreaseLevel = 0;
        _ShouldLowerOneLevel = false;
        _FPSCheckHandle = Every(_FPSCheckInterval, CheckFPSPeriodically);
    }

    public void StopFPSCheck() => _FPSCheckHandle?.Stop();

    /// <summary>Takes the step that watching has found right. The lowest level stays the lowest: below it, everything would be shown.</summary>
    public void ApplyPendingQualityChange()
    {
        if (_ShouldLowerOneLevel && QualityLevel > QualityLevel.Very_Low)
        {
            SetQualityLevel(QualityLevel - 1);
            AnalyticsManager.LogEvent(AnalyticsEvent.QUALITY_AUTO_DECREASED);
        }
        if (_ShouldIncreaseOneLevel && QualityLevel < QualityLevel.Very_High)
        {
            SetQualityLevel(QualityLevel + 1);
            AnalyticsManager.LogEvent(AnalyticsEvent.QUALITY_AUTO_INCREASED);
        }
        _ShouldLowerOneLevel = _ShouldIncreaseOneLevel = false;
    }

    protected override void OnUpdate() => FPS = FPSCounter.GetFPSValue();

    private void CheckFPSPeriodically()
    {
        var average = FPSCounter.GetAverageFPS();
        _ShouldLowerOneLevel |= Count(_FPSDecreaseCheck && average < _FPSCheckThresholdDecreaseLevel, ref _FPSCheckTriggeredDecreaseLevel);
        _ShouldIncreaseOneLevel |= Count(_FPSIncreaseCheck && average > _FPSCheckThresholdIncreaseLevel, ref _FPSCheckTriggeredIncreaseLevel);
    }

    /// <summary>True, and the end of watching, when a look said the same often enough in a row.</summary>
    private bool Count(bool isOutside, ref int times)
    {
        times = isOutside ? times + 1 : 0;
        if (times < _FPSCheckExpectedAmount)
            return false;
        times = 0;
        StopFPSCheck();
        return true;
    }
}
