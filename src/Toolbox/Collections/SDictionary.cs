namespace Tallowmere;

/// <summary>A storable dictionary that keeps its stored lists to itself.</summary>
public class SDictionary<TKey, TValue> : ListedDictionary<TKey, TValue> where TKey : notnull;
