namespace Kestrelkit.Flux;

/// <summary>The channel of one event type. It checks nothing: the game speaks to <see cref="Dispatcher"/>.</summary>
public static class Dispatcher<TEvent> where TEvent : IFluxEvent
{
    /// <summary>It says how a channel is made: only so are the hundreds of them compiled before the game starts.</summary>
    internal static EventChannel<TEvent> Channel => App.Current.Own(static () => new EventChannel<TEvent>());

    public static void RegisterStore(Action<TEvent> callback) => Channel.AddStore(callback);

    public static void UnRegisterStore(Action<TEvent> callback) => Channel.RemoveStore(callback);

    public static void Dispatch(TEvent evt) => Channel.Dispatch(evt);

    /// <summary>Delivers the event in a later frame, one event per frame.</summary>
    public static void QueueEvent(TEvent evt) => Channel.QueueEvent(evt);

    public static void RegisterObserver(Type storeType, Action<TEvent> callback) => Channel.AddObserver(storeType, callback);

    public static void UnRegisterObserver(Action<TEvent> callback) => Channel.RemoveObserver(callback);

    public static void Emit<TStore>(TEvent evt) where TStore : IFluxStore => Channel.Emit(typeof(TStore), evt);

    /// <summary>Emits the event in a later frame, one event per frame.</summary>
    public static void QueueEmit<TStore>(TEvent evt) where TStore : IFluxStore => Channel.QueueEmit(typeof(TStore), evt);

    public static void Clear() => Channel.Clear();
}
