namespace Kestrelkit.Essentials;

/// <summary>
/// A ring of fixed size, open at both ends. When it is full, a new element takes the place of the one at the other end.
/// A record can store it.
/// </summary>
[Serializable]
public sealed class CircularBuffer<T>
{
    private readonly T[] _Buffer;
    private int _LastIndex;
    private int _Count;
    private int _StartIndex;

    public CircularBuffer(int capacity) : this(capacity, []) { }

    public CircularBuffer(int capacity, T[] items)
    {
        if (capacity < 1)
            throw new ArgumentException("Circular buffer cannot have negative or zero capacity.", nameof(capacity));
        ArgumentNullException.ThrowIfNull(items);
        if (items.Length > capacity)
            throw new ArgumentException("Too many items to fit circular buffer", nameof(items));
        _Buffer = new T[capacity];
        items.CopyTo(_Buffer, 0);
        _Count = items.Length;
        _LastIndex = _Count % capacity;
    }

    public int Capacity => _Buffer.Length;
    public int Count => _Count;
    public bool IsFull => _Count == Capacity;
    public bool IsEmpty => _Count == 0;

    /// <summary>An element by its place, counted from the front.</summary>
    public T this[int index]
    {
        get => _Buffer[SlotOf(index)];
        set => _Buffer[SlotOf(index)] = value;
    }

    public T Front() => _Buffer[Occupied(_StartIndex, "Cannot access an empty buffer.")];

    public T Back() => _Buffer[Occupied(Before(_LastIndex), "Cannot access an empty buffer.")];

    public void PushBack(T item)
    {
        var wasFull = IsFull;
        _Buffer[_LastIndex] = item;
        _LastIndex = After(_LastIndex);
        if (wasFull)
            _StartIndex = _LastIndex;
        else
            _Count++;
    }

    public void PushFront(T item)
    {
        var wasFull = IsFull;
        _StartIndex = Before(_StartIndex);
        _Buffer[_StartIndex] = item;
        if (wasFull)
            _LastIndex = _StartIndex;
        else
            _Count++;
    }

    public void PopBack()
    {
        _LastIndex = Occupied(Before(_LastIndex), "Cannot take elements from an empty buffer.");
        _Buffer[_LastIndex] = default!;
        _Count--;
    }

    public void PopFront()
    {
        _Buffer[Occupied(_StartIndex, "Cannot take elements from an empty buffer.")] = default!;
        _StartIndex = After(_StartIndex);
        _Count--;
    }

    public void Clear() => _StartIndex = _LastIndex = _Count = 0;

    public T[] ToArray()
    {
        var array = new T[_Count];
        for (var i = 0; i < _Count; i++)
            array[i] = this[i];
        return array;
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < _Count; i++)
            yield return this[i];
    }

    private int After(int slot) => slot + 1 == Capacity ? 0 : slot + 1;

    private int Before(int slot) => slot == 0 ? Capacity - 1 : slot - 1;

    private int Occupied(int slot, string error) => _Count > 0 ? slot : throw new InvalidOperationException(error);

    private int SlotOf(int index)
    {
        if (IsEmpty)
            throw new IndexOutOfRangeException($"Cannot access index {index}. Buffer is empty");
        if (index < 0 || index >= _Count)
            throw new IndexOutOfRangeException($"Cannot access index {index}. Buffer size is {_Count}");
        return (_StartIndex + index) % Capacity;
    }
}
