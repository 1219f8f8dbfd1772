namespace Tallowmere;

/// <summary>Base of components that show less on weak machines, and follow when another level of quality is chosen.</summary>
public abstract class BaseQuality : MonoObserver
{
    /// <summary>From this level on everything is shown.</summary>
    public QualityLevel _MinimumQualityLevel { get; set; }

    /// <summary>Shows what a level allows, whatever the machine's is.</summary>
    public virtual void ForceUpdate(QualityLevel qualityLevel) => UpdateElements(qualityLevel >= _MinimumQualityLevel);

    /// <summary>The same at a given hour, for what also follows the time of day.</summary>
    public virtual void ForceUpdate(QualityLevel qualityLevel, int hour) => ForceUpdate(qualityLevel);

    protected static bool IsEnough(QualityLevel minimum) => !QualityManager.Instantiated || QualityManager.Instance.IsAtLeastQuality(minimum);

    protected sealed override void OnStart()
    {
        if (!GameStore.HasInstance)
            return;
        RegisterEvent<GameStore, QualityLevelChangedEvent>(_ => OnQualityUpdate());
        RegisterAdditionalQualityEvents();
        OnQualityUpdate();
    }

    /// <summary>For components that follow more than the quality.</summary>
    protected virtual void RegisterAdditionalQualityEvents() { }

    /// <summary>Looks at the machine's level anew.</summary>
    protected virtual void OnQualityUpdate() => UpdateElements(IsEnough(_MinimumQualityLevel));

    /// <summary>Shows everything, or what weak machines get instead.</summary>
    protected virtual void UpdateElements(bool valid) { }
}
