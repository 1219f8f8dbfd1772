namespace Tallowmere;

/// <summary>A storable dictionary that refuses to load a pair without a key.</summary>
public class TLWMDictionary<TKey, TValue> : ListedDictionary<TKey, TValue> where TKey : notnull
{
    public new List<TKey> Keys => keys;

    public new List<TValue> Values => values;
}
