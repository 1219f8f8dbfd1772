using System.Threading;

namespace Kestrelkit.Essentials;

/// <summary>Keeps the last so many items, for many threads at once.</summary>
public sealed class ConcurrentFixedQueue<T>(uint maxSize)
{
    private readonly Lock _Lock = new();
    private readonly CircularBuffer<T> _Buffer = new((int)maxSize);

    public void Enqueue(T item)
    {
        lock (_Lock)
            _Buffer.PushBack(item);
    }

    /// <summary>The kept items, oldest first.</summary>
    public T[] GetArray()
    {
        lock (_Lock)
            return _Buffer.ToArray();
    }
}
