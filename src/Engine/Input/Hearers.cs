namespace Fernhollow.Engine;

/// <summary>Finds the awake components that an event is for.</summary>
internal static class Hearers
{
    /// <summary>Those on the nearest node, from this one upwards, that has any; in the order in which they were added.</summary>
    public static List<T> Nearest<T>(Node? node) where T : class
    {
        var found = new List<T>();
        for (; node != null && found.Count == 0; node = node.Parent)
            Add(node, found);
        return found;
    }

    /// <summary>Those on this node and on all above it.</summary>
    public static List<T> Above<T>(Node? node) where T : class
    {
        var found = new List<T>();
        for (; node != null; node = node.Parent)
            Add(node, found);
        return found;
    }

    private static void Add<T>(Node node, List<T> found) where T : class
    {
        foreach (var component in node.Components)
        {
            if (component is T wanted && component.IsAwake)
                found.Add(wanted);
        }
    }
}
