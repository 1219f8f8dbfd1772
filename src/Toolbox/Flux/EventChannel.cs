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
/// delivery makes no garbage. There are hundreds of channels: lists hold nothing but objects, so that no list has to be compiled
/// for each event while the game starts.
/// </summary>
internal sealed class EventChannel<TEvent> : IEventChannel where TEvent : IFluxEvent
{
    private readonly List<Action<TEvent>> _storeBindings = [];
    private readonly List<ObserverBinding> _observerBindings = [];
    private readonly Queue<Action> _queuedEvents = new();
    private readonly Queue<Action> _queuedEmits = new();
    private readonly RoutineSlot _dispatchLoop = new();
    private readonly RoutineSlot _emitLoop = new();
    private Action<TEvent>[]? _storeSnapshot;
    private ObserverBinding[]? _observerSnapshot;

    /// <summary>Whoever listens has been found to hear what is sent.</summary>
    private bool _isChecked;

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
        _isChecked = false;
    }

    public void RemoveObserver(Delegate callback)
    {
        if (_observerBindings.RemoveAll(bound => bound.OnEvent.Equals(callback)) > 0)
            _observerSnapshot = null;
    }

    public void Dispatch(TEvent evt)
    {
        if (!_isChecked)
            Check();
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
        _queuedEvents.Enqueue(() => Dispatch(evt));
        App.Current.Routines.Start(_dispatchLoop, OnePerFrame(_queuedEvents));
    }

    public void QueueEmit(Type store, TEvent evt)
    {
        _queuedEmits.Enqueue(() => Emit(store, evt));
        App.Current.Routines.Start(_emitLoop, OnePerFrame(_queuedEmits));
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

    /// <summary>Says once what would be hard to find: somebody waits for an event, and the store that he listens to never hears it.</summary>
    private void Check()
    {
        _isChecked = true;
        var hearing = App.Current.Own<FluxBindings>().OfStores;
        var deaf = _observerBindings.Find(binding => hearing.TryGetValue(binding.Store, out var heard) && !heard.ContainsKey(typeof(TEvent)))?.Store.Name;
        if (deaf != null)
            App.Current.Log.Warning($"{typeof(TEvent).Name} is sent and waited for, but {deaf} doesn't pass it on: it needs RegisterEvent<{typeof(TEvent).Name}>().");
    }

    private static IEnumerator<Wait> OnePerFrame(Queue<Action> queue)
    {
        while (queue.Count > 0)
        {
            yield return Wait.Frame;
            if (!queue.TryDequeue(out var deliver))
                yield break;
            // Nobody waits for this delivery: a failure is logged, and those behind it in the queue still have their turn.
            App.Current.Guard(deliver, null);
        }
    }

    private sealed class ObserverBinding(Type store, Action<TEvent> onEvent)
    {
        public Type Store { get; } = store;
        public Action<TEvent> OnEvent { get; } = onEvent;
    }
}
