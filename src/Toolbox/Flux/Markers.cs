namespace Kestrelkit.Flux;

/// <summary>A message on the event bus: a small value whose fields are what it tells.</summary>
public interface IFluxEvent;

/// <summary>Owns an area of the game's state: events are dispatched to it, and it emits others to its observers.</summary>
public interface IFluxStore;

/// <summary>Wants to know what a store emits.</summary>
public interface IFluxObserver;
