namespace Tallowmere;

/// <summary>Shows everything below its node as another machine would, to look at it.</summary>
public sealed class ForceUpdateQuality : Component
{
    public QualityLevel _QualityLevel { get; set; }
    public int _Hour { get; set; }

    public void ForceUpdate()
    {
        if (_QualityLevel == QualityLevel.None)
            return;
        foreach (var quality in Node.GetAllBelow<BaseQuality>())
            quality.ForceUpdate(_QualityLevel, _Hour);
    }
}
