namespace Fernhollow.Engine;

/// <summary>Base of what takes part in settling the layout.</summary>
public abstract class LayoutComponent : Component
{
    protected override void OnEnable() => App.Arranger.Add(this);

    protected override void OnDisable() => App.Arranger.Remove(this);
}
