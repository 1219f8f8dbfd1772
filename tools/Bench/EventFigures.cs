/*
 * Measures what one dispatched event costs in time and in allocated bytes. Five stores register
 * for the same event, and twenty observers listen to the store of int. DispatchAll sends ten
 * thousand events at a go; a hundred such runs are timed, and one more is measured for garbage.
 */
namespace Fernhollow.Bench;

/// <summary>One event through five stores, each of which tells twenty observers.</summary>
internal static class EventFigures
{
    private const int Events = 10_000;

    public static void Print()
    {
        using var folder = new TemporaryFolder();
        using var app = new App(new AppOptions { DataFolder = folder.FullPath });
        var stores = new Node("Stores");
        stores.Add<Store<int>>();
        stores.Add<Store<long>>();
        stores.Add<Store<float>>();
        stores.Add<Store<double>>();
        stores.Add<Store<char>>();
        for (var i = 0; i < 20; i++)
            _ = new Observer();

        var figures = Figures.Of(100, DispatchAll);
        // Comes after the timed runs, so that what only the first dispatches allocate stays out of
        // the count.
        var before = GC.GetAllocatedBytesForCurrentThread();
        DispatchAll();
        var garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        // The median is in milliseconds for all events together: 5 ms / 10,000 * 1e6 gives 500 ns
        // for one.
        Console.WriteLine(FormattableString.Invariant(
            $"an event to 5 stores and 20 observers: {figures.Median / Events * 1e6:0} ns, {garbage / Events} bytes of garbage"));

        static void DispatchAll()
        {
            for (var i = 0; i < Events; i++)
                Dispatcher.Dispatch(new Tick(i));
        }
    }

    private readonly record struct Tick(int Number) : IFluxEvent;

    /// <summary>
    /// The type parameter only makes each closed type a store class of its own.
    /// </summary>
    private sealed class Store<T> : FluxStore<Store<T>>
    {
        protected override void RegisterEvents() => RegisterEvent<Tick>();
    }

    private sealed class Observer : BaseObserver
    {
        private int _last;

        public Observer() => RegisterEvent<Store<int>, Tick>(tick => _last = tick.Number);
    }
}
