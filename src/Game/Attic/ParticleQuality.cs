namespace Tallowmere;

/// <summary>Thins out an effect of several parts: each needs a level of its own. The part on the component's node needs the minimum.</summary>
public sealed class ParticleQuality : BaseQuality
{
    public List<(QualityLevel Minimum, Particles Part)> _Subsystems { get; } = [];

    protected override void OnQualityUpdate()
    {
        Get<Particles>()?.Enabled = IsEnough(_MinimumQualityLevel);
        foreach (var (minimum, part) in _Subsystems)
            part.Enabled = IsEnough(minimum);
    }
}
