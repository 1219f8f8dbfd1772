namespace Kestrelkit.Flux;

/// <summary>What the bus needs of a channel without knowing its event type.</summary>
internal interface IEventChannel
{
    void RemoveStore(Delegate callback);
    void RemoveObserver(Delegate callback);
    void Emit(Type store, IFluxEvent evt);
}

/// <summary>
/// Who hears the events of one type in the running game. Deliveries walk a list that never changes: it is replaced when
/// somebody came or went. So a change shows from the next delivery on, nested deliveries don't disturb each other, and a
/// delivery makes no garbage.
/// </summary>
internal sealed class EventChannel<TEvent> : IEventChannel where TEvent : IFluxEvent
{
    private readonly List<Action<TEvent>> _storeBindings = [];
    private readonly List<ObserverBinding> _observerBindings = [];
    private readonly Queue<TEvent> _queuedEvents = new();
    private readonly Queue<(Type Store, TEvent Event)> _queuedEmits = new();
    private readonly RoutineSlot _dispatchLoop = new();
    private readonly RoutineSlot _emitLoop = new();
    private Action<TEvent>[]? _storeSnapshot;
    private ObserverBinding[]? _observerSnapshot;

    public EventChannel() => App.Current.Own<FluxBindings>().Channels[typeof(TEvent)] = this;

    public void AddStore(Action<TEvent> callback)
    {
        _storeBindings.Add(callback);
        _storeSnapshot = null;
    }

    public void RemoveStore(Delegate callback)
    {
        if (_storeBindings.RemoveAll(bound => bound.Equals(callback)) > 0)
            _storeSnapshot = null;
    }

    public void AddObserver(Type store, Action<TEvent> callback)
    {
        _observerBindings.Add(new ObserverBinding(store, callback));
        _observerSnapshot = null;
    }

    public void RemoveObserver(Delegate callback)
    {
        if (_observerBindings.RemoveAll(bound => bound.OnEvent.Equals(callback)) > 0)
            _observerSnapshot = null;
    }

    public void Dispatch(TEvent evt)
    {
        foreach (var callback in _storeSnapshot ??= _storeBindings.ToArray())
            callback(evt);
    }

    public void Emit(Type store, TEvent evt)
    {
        foreach (var binding in _observerSnapshot ??= _observerBindings.ToArray())
        {
            if (binding.Store == store)
                binding.OnEvent(evt);
        }
    }

    public void Emit(Type store, IFluxEvent evt) => Emit(store, (TEvent)evt);

    public void QueueEvent(TEvent evt)
    {
        _queuedEvents.Enqueue(evt);
        App.Current.Routines.Start(_dispatchLoop, OnePerFrame(_queuedEvents, Dispatch));
    }

    public void QueueEmit(Type store, TEvent evt)
    {
        _queuedEmits.Enqueue((store, evt));
        App.Current.Routines.Start(_emitLoop, OnePerFrame(_queuedEmits, emit => Emit(emit.Store, emit.Event)));
    }

    public void Clear()
    {
        _storeBindings.Clear();
        _observerBindings.Clear();
        _queuedEvents.Clear();
        _queuedEmits.Clear();
        _storeSnapshot = null;
        _observerSnapshot = null;
    }

    private static IEnumerator<Wait> OnePerFrame<T>(Queue<T> queue, Action<T> deliver)
    {
        while (queue.Count > 0)
        {
            yield return Wait.Frame;
            if (!queue.TryDequeue(out var next))
                yield break;
            // Nobody waits for this delivery: a failure is logged, and those behind it in the queue still have their turn.
            App.Current.Guard(() => deliver(next), null);
        }
    }

    private readonly record struct ObserverBinding(Type Store, Action<TEvent> OnEvent);
}
