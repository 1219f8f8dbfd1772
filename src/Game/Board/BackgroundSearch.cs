using System.Threading.Tasks;

namespace Quillfeather.ZozeVezari;

/// <summary>Looks for one board at a time, beside the frame loop. A new search takes the place of one that still runs.</summary>
internal class BackgroundSearch : IDisposable
{
    private readonly RoutineSlot _slot = new();
    private Task? _search;
    private Action? _stop;

    /// <summary>A search runs, or its answer hasn't been delivered yet.</summary>
    public bool IsWorking => _search != null;

    /// <summary>The search has ended, and its answer is delivered in the next frame.</summary>
    public bool IsFinished => _search is { IsCompleted: true };

    /// <param name="search">Runs on another thread.</param>
    /// <param name="stop">Makes it end soon.</param>
    /// <param name="deliver">Runs on the main thread, in a later frame, unless the search is given up before.</param>
    public void Start(Action search, Action stop, Action deliver)
    {
        GiveUp();
        _stop = stop;
        _search = App.Current.Background.Run(search);
        App.Current.Routines.Start(_slot, Deliver(deliver), StartMode.Replace);
    }

    public void GiveUp()
    {
        _stop?.Invoke();
        _stop = null;
        _search = null;
        _slot.Stop();
    }

    public void Dispose()
    {
        _stop?.Invoke();
        GC.SuppressFinalize(this);
    }

    private IEnumerator<Wait> Deliver(Action deliver)
    {
        do
            yield return Wait.Frame;
        while (!IsFinished);
        if (_search?.Exception is { } error)
            App.Current.Log.Exception(error);
        // Whoever gets the answer may start the next search, which must not find its place taken.
        GiveUp();
        deliver();
    }
}
