namespace Tallowmere.Utils;

/// <summary>Describes a pool: which template, and how many copies to begin with.</summary>
public class PoolingEntry
{
    public string Name { get; init; } = "";

    /// <summary>Name of the template.</summary>
    public string Object { get; init; } = "";

    public int PoolSize { get; init; } = 1;

    /// <summary>The pool, once a provider has made it.</summary>
    public ObjectPool? Pool { get; set; }

    public string GetPoolName() => Name.Length > 0 ? Name : Object.Length > 0 ? Object : "Undefined";
}
