/// <summary>A singleton manager that observes stores and saves its data whenever the player may leave.</summary>
public abstract class ManagerObserver<T> : Singleton<T>, IFluxObserver where T : ManagerObserver<T>, new()
{
    /// <summary>Called once by whoever brings the manager up.</summary>
    public virtual void Initialize() => RegisterManagerEvents();

    protected virtual void SaveData() { }

    protected virtual void DeleteData() { }

    protected virtual void RegisterManagerEvents() { }

    protected void RegisterEvent<TStore, TEvent>(Action<TEvent> handler) where TStore : IFluxStore where TEvent : IFluxEvent =>
        Dispatcher.RegisterObserver<TStore, TEvent>(this, handler);

    protected override void OnPause(bool paused)
    {
        if (paused)
            SaveData();
    }

    protected override void OnFocus(bool focused)
    {
        if (!focused)
            SaveData();
    }

    protected override void OnQuit()
    {
        SaveData();
        Dispatcher.ClearObserverBindings(this);
    }

    protected override void OnDestroy()
    {
        Dispatcher.ClearObserverBindings(this);
        base.OnDestroy();
    }
}
