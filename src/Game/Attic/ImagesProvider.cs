namespace Tallowmere;

/// <summary>Base of managers that look their drawings up in tables of their own.</summary>
public abstract class ImagesProvider<T> : Manager<T> where T : ImagesProvider<T>, new()
{
    /// <summary>The name of a key's drawing; null when there is none, or no provider.</summary>
    protected static string? TryGetSprite<TKey>(TKey key, IReadOnlyDictionary<TKey, string>? sprites) where TKey : notnull =>
        Instantiated ? sprites?.GetValueOrDefault(key) : null;
}
