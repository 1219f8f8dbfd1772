namespace Tallowmere.Core;

/// <summary>Base of the game's stores on scene objects: they outlive their scene and bind their events in one place.</summary>
public abstract class FluxStore<T> : BaseMonoStore<T> where T : Component, IFluxStore
{
    protected override bool ShouldDestroyOnLoad() => false;

    protected override void Initialize()
    {
        base.Initialize();
        RegisterEvents();
    }

    protected virtual void RegisterEvents() { }
}
