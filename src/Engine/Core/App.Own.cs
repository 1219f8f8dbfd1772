using System.Threading;

namespace Fernhollow.Engine;

public sealed partial class App
{
    private static int _ownedTypes;
    private readonly Lock _owning = new();
    private readonly List<IDisposable> _ownedDisposables = [];
    private readonly Dictionary<int, Lock> _makers = [];
    private object?[] _owned = new object?[64];

    /// <summary>
    /// The one <typeparamref name="T"/> of this app, made at first use. Static doors such as an event bus or a store's
    /// <c>Instance</c> keep their state here instead of in static fields, so that it ends with the app.
    /// </summary>
    public T Own<T>() where T : class, new() => Find<T>() ?? Make(static () => new T());

    /// <summary>
    /// The same for kinds that exist hundredfold, such as a channel for each event: with its maker named, each is compiled before the
    /// program starts.
    /// </summary>
    public T Own<T>(Func<T> make) where T : class => Find<T>() ?? Make(make);

    private T? Find<T>() where T : class
    {
        var (index, owned) = (Slot<T>.Index, _owned);
        return index < owned.Length ? owned[index] as T : null;
    }

    /// <summary>What takes long to make holds up only those who ask for it.</summary>
    private T Make<T>(Func<T> make) where T : class
    {
        var index = Slot<T>.Index;
        lock (MakerOf(index))
        {
            if (Find<T>() is { } found)
                return found;
            var made = make();
            Keep(index, made);
            return made;
        }
    }

    private Lock MakerOf(int index)
    {
        lock (_owning)
            return _makers.TryGetValue(index, out var maker) ? maker : _makers[index] = new Lock();
    }

    private void Keep(int index, object made)
    {
        lock (_owning)
        {
            if (index >= _owned.Length)
                Array.Resize(ref _owned, Math.Max(index + 1, _owned.Length * 2));
            _owned[index] = made;
            if (made is IDisposable disposable)
                _ownedDisposables.Add(disposable);
        }
    }

    private void DisposeOwned()
    {
        for (var i = _ownedDisposables.Count - 1; i >= 0; i--)
            Guard(_ownedDisposables[i].Dispose, _ownedDisposables[i]);
        _ownedDisposables.Clear();
        Array.Clear(_owned);
    }

    private static class Slot<T>
    {
        public static readonly int Index = Interlocked.Increment(ref _ownedTypes);
    }
}
