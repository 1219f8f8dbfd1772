using System.Numerics;

namespace Tallowmere.Utils;

/// <summary>
/// Copies of one template that are used again and again: a copy is free while it is switched off. Handing out switches it on,
/// giving back switches it off.
/// </summary>
public class ObjectPool
{
    private readonly string _Template;
    private readonly Node _Parent;
    private readonly bool _AddTracker;
    private readonly List<Node> _InstantiatedObjects = [];

    /// <param name="template">Name of the template that the copies are made from.</param>
    /// <param name="initialSize">Number of copies that are made at once.</param>
    /// <param name="parent">Where free copies wait.</param>
    /// <param name="addTracker">Lets each copy know its pool.</param>
    public ObjectPool(string template, int initialSize, Node parent, bool addTracker = false)
    {
        _Template = template;
        _Parent = parent;
        _AddTracker = addTracker;
        for (var i = 0; i < initialSize; i++)
            Add(i).Active = false;
    }

    public string Name => _Template;

    /// <summary>A free copy, or a new one when all are in use.</summary>
    public Node GetObject()
    {
        _InstantiatedObjects.RemoveAll(static copy => !copy.IsAlive);
        var free = _InstantiatedObjects.Find(static copy => !copy.Active) ?? Add(_InstantiatedObjects.Count + 1);
        free.Active = true;
        return free;
    }

    /// <summary>A copy under another parent; or, without <paramref name="useSetParent"/>, only at the place it would have there.</summary>
    public Node GetObject(Node? parent, bool useSetParent = true)
    {
        var copy = GetObject();
        if (parent == null)
            return copy;
        if (useSetParent)
            copy.SetParent(parent);
        else
            copy.WorldPosition = parent.ToWorld(copy.WorldPosition);
        return copy;
    }

    public T? GetObject<T>(Node? parent = null) where T : class => GetObject(parent).Get<T>();

    public void ReturnObjectToPool(Node? copy)
    {
        if (!copy.IsAlive())
            return;
        copy.Active = false;
        copy.SetParent(_Parent);
    }

    public void ReturnAllObjectsToPool() => _InstantiatedObjects.ForEach(ReturnObjectToPool);

    public void DestroyAllObjects()
    {
        _InstantiatedObjects.ForEach(static copy => copy.Destroy());
        _InstantiatedObjects.Clear();
    }

    /// <summary>Makes the node under which the free copies of some pools wait.</summary>
    public static Node CreatePoolContainer(Node containerParent, string poolContainerName) =>
        new(poolContainerName, containerParent) { Size = Vector2.Zero };

    protected virtual Node CreateObject()
    {
        var copy = _Parent.App.Templates.Make(_Template, _Parent);
        if (_AddTracker)
            copy.GetOrAdd<ObjectPoolTracker>().ObjectPool = this;
        return copy;
    }

    private Node Add(int number)
    {
        var copy = CreateObject();
        copy.Name = $"{copy.Name}_{number}";
        _InstantiatedObjects.Add(copy);
        return copy;
    }
}
