namespace Kestrelkit.Essentials;

/// <summary>A queue whose entries have a key, by which each can be found, renewed or taken out at once.</summary>
public sealed class UQueue<K, T> where K : notnull
{
    private readonly Dictionary<K, LinkedListNode<(K Key, T Item)>> _entries = [];
    private readonly LinkedList<(K Key, T Item)> _order = [];

    public int Count => _entries.Count;

    /// <summary>The item of a key, or the type's default value.</summary>
    public T? this[K key] => _entries.TryGetValue(key, out var entry) ? entry.Value.Item : default;

    public bool Contains(K key) => _entries.ContainsKey(key);

    /// <summary>Adds an entry at the end. A known key gets the new item, and moves to the end unless it shall only <paramref name="replace"/> the old one.</summary>
    public void Enqueue(K key, T item, bool replace = false)
    {
        if (_entries.TryGetValue(key, out var entry))
        {
            entry.Value = (key, item);
            if (replace)
                return;
            _order.Remove(entry);
            _order.AddLast(entry);
        }
        else
        {
            _entries[key] = _order.AddLast((key, item));
        }
    }

    /// <summary>Takes out the first item; the type's default value when there is none.</summary>
    public T? Dequeue()
    {
        if (_order.First is not { } first)
            return default;
        Remove(first.Value.Key);
        return first.Value.Item;
    }

    public void Remove(K key)
    {
        if (_entries.Remove(key, out var entry))
            _order.Remove(entry);
    }
}
