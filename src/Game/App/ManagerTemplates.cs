namespace Tallowmere;

/// <summary>
/// The services that the game brings up by name at its start. Each subsystem registers its own in a class named after it
/// (<c>AdsTemplates</c>, <c>StoreTemplates</c>, …), and <see cref="Game"/> calls them all.
/// </summary>
public static class ManagerTemplates
{
    public const string Path = "Managers/";

    /// <summary>Registers a service under the name of its type, on an object of its own.</summary>
    public static void AddManager<T>(this Templates templates, Action<T>? settings = null) where T : Component, new() =>
        templates.Add(Path + typeof(T).Name, node => node.Add(settings));
}
