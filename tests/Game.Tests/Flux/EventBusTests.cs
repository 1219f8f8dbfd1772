/*
 * Pins down how events travel from the Dispatcher to stores and from there to observers. Dispatch
 * goes to the stores, and a Shop notes the order and emits it again for those who listen to that
 * store; Emit skips the store and reaches its observers directly. Shops, listeners and windows
 * write into the same list, so its lines show who heard what, and in which order.
 */
using System.Threading;
using Kestrelkit.Essentials;

namespace Fernhollow.Game.Tests.Flux;

public sealed class EventBusTests : GameTest
{
    private readonly List<string> _heard = [];

    [Fact]
    public void Stores_hear_in_order_of_binding_and_their_observers_within_their_turn()
    {
        // This listener is bound before its store is opened, yet is heard after it: the turn of
        // the store decides.
        _ = new Listener<Bakery>("baker's friend", _heard);
        Open<Bakery>();
        Open<Mill>();
        _ = new Listener<Mill>("miller's friend", _heard);

        Dispatcher.Dispatch(new Order(3));

        Assert.Equal(["Bakery 3", "baker's friend 3", "Mill 3", "miller's friend 3"], _heard);
        Assert.Empty(Logged);
    }

    /// <summary>
    /// The order counts too, since both lists are compared item by item.
    /// </summary>
    [Fact]
    public void Every_event_of_the_game_has_a_channel() =>
        Assert.Equal(FluxManager.EventTypes, new List<Type>(FluxManager.Dispatchers).ConvertAll(channel => channel.GetGenericArguments()[0]));

    [Fact]
    public void Who_comes_or_goes_during_a_delivery_counts_from_the_next_one()
    {
        Listener<Bakery>? late = null;
        var first = new Listener<Bakery>("first", _heard);
        var leaving = new Listener<Bakery>("leaving", _heard);
        // Order 1 reaches first, which releases leaving, creates late and emits order 2. That
        // inner delivery finds first and late. Then the outer one goes on with the list it began
        // with, so leaving still hears 1 and late does not.
        first.Then = amount =>
        {
            leaving.Leave();
            // Runs again in the inner delivery, where late already exists and must not be created
            // twice.
            late ??= new Listener<Bakery>("late", _heard);
            // A delivery within the delivery has its own list.
            if (amount == 1)
                Dispatcher.Emit<Bakery, Order>(new Order(2));
        };
        Dispatcher.Emit<Bakery, Order>(new Order(1));
        Assert.Equal(["first 1", "first 2", "late 2", "leaving 1"], _heard);
    }

    [Fact]
    public void A_failing_handler_fails_the_dispatch_and_the_next_one_reaches_all_again()
    {
        var grumpy = new Listener<Bakery>("grumpy", _heard) { Then = _ => throw new InvalidOperationException("no") };
        _ = new Listener<Bakery>("patient", _heard);
        // The exception passes through Emit to the caller and ends the delivery, so patient never
        // hears order 1.
        Assert.Throws<InvalidOperationException>(() => Dispatcher.Emit<Bakery, Order>(new Order(1)));
        grumpy.Then = null;
        Dispatcher.Emit<Bakery, Order>(new Order(2));
        Assert.Equal(["grumpy 1", "grumpy 2", "patient 2"], _heard);
    }

    [Fact]
    public void A_second_store_of_a_type_stays_silent_and_its_end_changes_nothing()
    {
        var first = Open<Bakery>();
        var second = Open<Bakery>();
        // Opening the second bakery is what gets logged, and the first remains the instance.
        Assert.Equal(2, Logged.Count);
        second.Node.DestroyNow();
        Assert.Same(first, Bakery.Instance);
        Dispatcher.Dispatch(new Order(1));
        Assert.Equal(["Bakery 1"], _heard);

        _ = new Listener<Bakery>("friend", _heard);
        first.Node.DestroyNow();
        Assert.False(Bakery.HasInstance);
        // Without a bakery nobody passes the order on, so friend misses order 2. Its binding
        // outlives the store, though, and serves the new bakery with order 3.
        Dispatcher.Dispatch(new Order(2));
        Open<Bakery>();
        Dispatcher.Dispatch(new Order(3));
        Assert.Equal(["Bakery 1", "Bakery 3", "friend 3"], _heard);
    }

    [Fact]
    public void An_observer_hears_an_event_from_one_store_only_and_nothing_after_its_end()
    {
        var node = new Node("Window");
        node.Add<Window>(window => window.Heard = _heard);
        // The window binds Order for Bakery first, so its later binding for Mill is refused with a
        // log entry, and order 1 goes unheard.
        Assert.Contains("already has a binding for Order with store: Mill", Assert.Single(Logged).Text);
        Dispatcher.Emit<Mill, Order>(new Order(1));
        // Here the store is named by a type at run time, and the order reaches the same observers
        // as with Emit.
        Dispatcher.EmitReflection(typeof(Bakery), new Order(2));
        node.DestroyNow();
        Dispatcher.Emit<Bakery, Order>(new Order(3));
        Assert.Equal(["window 2"], _heard);
        Assert.Empty(Dispatcher.ObserverBindings);
    }

    [Fact]
    public void Queued_events_arrive_one_per_frame_even_behind_a_failure()
    {
        // The listener notes the order before it throws, so the failed delivery leaves its line as
        // well.
        _ = new Listener<Bakery>("friend", _heard) { Then = amount => _ = amount == 1 ? throw new InvalidOperationException() : 0 };
        for (var i = 1; i <= 3; i++)
            Dispatcher.QueueEmit<Bakery, Order>(new Order(i));
        Assert.Empty(_heard);
        // The failure does not come out of Step, and it costs only its own event: orders 2 and 3
        // follow in the next two frames.
        App.Step();
        Assert.Equal(["friend 1"], _heard);
        App.Step();
        App.Step();
        Assert.Equal(["friend 1", "friend 2", "friend 3"], _heard);
    }

    [Fact]
    public void Events_from_other_threads_are_refused()
    {
        Open<Bakery>();
        var thread = new Thread(() => Dispatcher.Dispatch(new Order(1)));
        thread.Start();
        // Waits for the other thread, so that the checks cannot run ahead of it.
        thread.Join();
        Assert.Empty(_heard);
        Assert.Contains("Trying to Dispatch a flux event on a background thread", Assert.Single(Logged).Text);
    }

    [Fact]
    public void A_steady_delivery_makes_no_garbage()
    {
        // Shops and listeners are quiet because the lines they would write allocate memory
        // themselves.
        Open<Bakery>().IsQuiet = true;
        for (var i = 0; i < 20; i++)
            _ = new Listener<Bakery>("", _heard) { IsQuiet = true };
        // One dispatch goes ahead of the measurement, so that memory needed only the first time is
        // not counted.
        Dispatcher.Dispatch(new Order(0));
        // A collection that other tests cause shifts the count a little, but not every time.
        var least = long.MaxValue;
        // Up to five rounds of 1000 dispatches are measured, and one without any allocation is
        // enough. Garbage made by each delivery would show in all five.
        for (var attempt = 0; attempt < 5 && least > 0; attempt++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 1000; i++)
                Dispatcher.Dispatch(new Order(i));
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
    }

    private T Open<T>() where T : Shop<T>, new() => new Node(typeof(T).Name).Add<T>(shop => shop.Heard = _heard);

    private readonly record struct Order(int Amount) : IFluxEvent;

    /// <summary>
    /// Each shop passes itself as T, so Bakery and Mill have separate base types and with them
    /// separate instances.
    /// </summary>
    private abstract class Shop<T> : FluxStore<T> where T : Shop<T>
    {
        public List<string> Heard { get; set; } = [];
        public bool IsQuiet { get; set; }

        /// <summary>
        /// The shop writes its line before it emits, which puts it ahead of its observers in the
        /// list.
        /// </summary>
        protected override void RegisterEvents() => RegisterEvent<Order>(order =>
        {
            if (!IsQuiet)
                Heard.Add($"{GetType().Name} {order.Amount}");
            Emit(order);
        });
    }

    private sealed class Bakery : Shop<Bakery>;

    private sealed class Mill : Shop<Mill>;

    private sealed class Listener<TStore> : BaseObserver where TStore : IFluxStore
    {
        /// <summary>
        /// Then and IsQuiet are read at each delivery, so tests can set them after the binding. The
        /// line is written before Then runs and is there even if Then throws.
        /// </summary>
        public Listener(string name, List<string> heard) => RegisterEvent<TStore, Order>(order =>
        {
            if (!IsQuiet)
                heard.Add($"{name} {order.Amount}");
            Then?.Invoke(order.Amount);
        });

        public Action<int>? Then { get; set; }
        public bool IsQuiet { get; set; }

        public void Leave() => Release();
    }

    private sealed class Window : MonoObserver
    {
        public List<string> Heard { get; set; } = [];

        protected override void OnCreate()
        {
            // The order of these two matters: the first binding for Order wins, and the second
            // must never be heard.
            RegisterEvent<Bakery, Order>(order => Heard.Add($"window {order.Amount}"));
            RegisterEvent<Mill, Order>(order => Heard.Add($"wrong window {order.Amount}"));
        }
    }
}
