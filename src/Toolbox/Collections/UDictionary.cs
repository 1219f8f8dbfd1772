namespace Kestrelkit.Essentials;

/// <summary>The dictionary of all saved data: see <see cref="ListedDictionary{TKey,TValue}"/>.</summary>
public class UDictionary<TKey, TValue> : ListedDictionary<TKey, TValue> where TKey : notnull
{
    /// <summary>The stored keys as last read or written, in stored order; not a view of the table.</summary>
    public new List<TKey> Keys => keys;

    /// <summary>The stored values as last read or written, in stored order; not a view of the table.</summary>
    public new List<TValue> Values => values;

    private protected override bool SkipsNullKeys => true;
}
