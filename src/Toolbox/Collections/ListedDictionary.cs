using System.Collections;

namespace Kestrelkit.Essentials;

/// <summary>
/// A hash table that a record can store. Saved files know fields and lists, so its pairs are stored as two lists,
/// <c>keys</c> and <c>values</c>: filled from the table just before writing, and turned into the table again after reading.
/// In between the table counts and the lists are a snapshot.
/// </summary>
public abstract class ListedDictionary<TKey, TValue> : Dictionary<TKey, TValue>, IListedDictionary where TKey : notnull
{
    protected internal readonly List<TKey> keys = [];
    protected internal readonly List<TValue> values = [];

    IList IListedDictionary.Keys => keys;

    IList IListedDictionary.Values => values;

    /// <summary>Puts a pair into the stored form only; it enters the table when that is rebuilt from the lists.</summary>
    public void Add(KeyValuePair<TKey, TValue> pair)
    {
        keys.Add(pair.Key);
        values.Add(pair.Value);
    }

    /// <summary>Runs just before the dictionary is stored.</summary>
    public void CopyToLists()
    {
        keys.Clear();
        values.Clear();
        foreach (var (key, value) in this)
        {
            keys.Add(key);
            values.Add(value);
        }
    }

    /// <summary>Runs just after the lists were read. A dictionary whose lists don't match is refused.</summary>
    public void RebuildFromLists()
    {
        Clear();
        if (keys.Count != values.Count)
        {
            throw new InvalidOperationException(
                $"there are {keys.Count} keys and {values.Count} values after deserialization. Make sure that both key and value types are serializable.");
        }
        for (var i = 0; i < keys.Count; i++)
        {
            if (keys[i] is not null || !SkipsNullKeys)
                Add(keys[i], values[i]);
        }
    }

    /// <summary>Whether a stored pair without a key is passed over instead of failing the whole table.</summary>
    private protected virtual bool SkipsNullKeys => false;
}

/// <summary>Any <see cref="ListedDictionary{TKey,TValue}"/>, for whoever stores it.</summary>
internal interface IListedDictionary
{
    IList Keys { get; }

    IList Values { get; }

    void CopyToLists();

    void RebuildFromLists();
}
