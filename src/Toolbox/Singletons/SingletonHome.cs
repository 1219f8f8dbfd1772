using System.Reflection;

namespace Kestrelkit.Essentials;

/// <summary>Where the running game keeps its one object of a singleton type.</summary>
internal sealed class SingletonHome<T> where T : Component, new()
{
    public T? Instance { get; set; }

    public bool Destroyed { get; set; }

    public bool HasInstance => Instance.IsAlive();

    /// <summary>Makes the object from the type's template, or on an empty node.</summary>
    public T Make()
    {
        var app = App.Current;
        if (typeof(T).GetCustomAttribute<TemplateAttribute>() is not { Name.Length: > 0 } template)
            return new Node(typeof(T).FullName!).GetOrAdd<T>();
        if (!app.Templates.Has(template.Name))
        {
            throw new InvalidOperationException(
                $"Could not find Template \"{template.Name}\" on ResourceFolder for Singleton of type \"{typeof(T).FullName}\".");
        }
        return app.Templates.Make(template.Name).GetOrAdd<T>();
    }
}
