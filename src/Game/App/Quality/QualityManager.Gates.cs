namespace Tallowmere;

// Who wants to show something costly asks here. As long as nothing is decided, everything is shown.
public sealed partial class QualityManager
{
    public QualityLevel _MinimumAdornmentsLevel { get; set; }
    public QualityLevel _MinimumCellLevel { get; set; }
    public QualityLevel _MinimumIntroParticlesLevel { get; set; }
    public QualityLevel _MinimumParticlesLevel { get; set; }
    public QualityLevel _MinimumScreenAnimationsLevel { get; set; }
    public QualityLevel _MinimumTransitionLevel { get; set; }
    public QualityLevel _MinimumCategoryTweenLevel { get; set; }
    public QualityLevel _MinimumNoCacheAllScreensLevel { get; set; }

    public bool IsAtLeastQuality(QualityLevel minimumLevel) => IsEnough(QualityLevel, minimumLevel);

    public bool IsAtLeastDefaultQuality(QualityLevel minimumLevel) => IsEnough(DefaultLevel, minimumLevel);

    public bool IsMinimumAdornmentsQuality() => IsAtLeastQuality(_MinimumAdornmentsLevel);

    public bool IsMinimumCellQuality() => IsAtLeastQuality(_MinimumCellLevel);

    public bool IsMinimumParticlesQuality() => IsAtLeastQuality(_MinimumParticlesLevel);

    /// <summary>For the particles of a board's entry.</summary>
    public bool IsMinimumIntroParticlesQuality() => IsAtLeastQuality(_MinimumIntroParticlesLevel);

    /// <summary>For the movements with which screens come and go.</summary>
    public bool IsMinimumScreenAnimationQuality() => IsAtLeastQuality(_MinimumScreenAnimationsLevel);

    /// <summary>For the curtain between two screens.</summary>
    public bool IsMinimumTransitionQuality() => IsAtLeastQuality(_MinimumTransitionLevel);

    public bool IsMinimumCategoryTweenQuality(bool useDefaultValue) =>
        IsEnough(useDefaultValue ? DefaultLevel : QualityLevel, _MinimumCategoryTweenLevel);

    /// <summary>Strong machines build a screen anew each time; the others keep it.</summary>
    public bool IsMinimumNoCacheAllScreensQuality() => IsAtLeastQuality(_MinimumNoCacheAllScreensLevel);

    private static bool IsEnough(QualityLevel level, QualityLevel minimum) => level == QualityLevel.None || level >= minimum;
}
