namespace Kestrelkit.Flux;

/// <summary>A store that is a plain object: live from its construction until it is disposed.</summary>
public abstract class BaseFluxStore<TStore> : PlainStore<TStore>, IDisposable where TStore : class, IFluxStore, new()
{
    protected BaseFluxStore() => FluxManager.RegisterStore(this);

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing) => FluxManager.Release(this);
}
