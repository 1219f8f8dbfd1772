/*
 * Keeps the callbacks for one event type in a single multicast delegate.
 */
namespace Kestrelkit.Flux;

public interface IFluxEventBinding<T> where T : IFluxEvent
{
    Action<T> OnEvent { get; set; }
}

/// <summary>A chain of callbacks for one event type.</summary>
public class FluxEventBinding<T>(Action<T> onEvent) : IFluxEventBinding<T> where T : IFluxEvent
{
    public Action<T> OnEvent { get; set; } = onEvent;

    public void Add(Action<T> onEvent) => OnEvent += onEvent;

    /// <summary>
    /// Taking away the last callback leaves null, so an empty one replaces it and OnEvent stays
    /// callable.
    /// </summary>
    public void Remove(Action<T> onEvent) => OnEvent = OnEvent - onEvent ?? (static _ => { });
}
