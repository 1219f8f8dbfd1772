using System.Threading;

namespace Fernhollow.Engine;

public sealed partial class App
{
    private static int _ownedTypes;
    private readonly Lock _owning = new();
    private readonly List<IDisposable> _ownedDisposables = [];
    private object?[] _owned = new object?[64];

    /// <summary>
    /// The one <typeparamref name="T"/> of this app, made at first use. Static doors such as an event bus or a store's
    /// <c>Instance</c> keep their state here instead of in static fields, so that it ends with the app.
    /// </summary>
    public T Own<T>() where T : class, new()
    {
        var index = Slot<T>.Index;
        var owned = _owned;
        return index < owned.Length && owned[index] is T found ? found : MakeOwned<T>(index);
    }

    private T MakeOwned<T>(int index) where T : class, new()
    {
        lock (_owning)
        {
            if (index < _owned.Length && _owned[index] is T found)
                return found;
            var made = new T();
            if (index >= _owned.Length)
                Array.Resize(ref _owned, Math.Max(index + 1, _owned.Length * 2));
            _owned[index] = made;
            if (made is IDisposable disposable)
                _ownedDisposables.Add(disposable);
            return made;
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
