using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>
/// An object of the game's world: a name, a place, ordered children and components. Boards, maps and widgets are all made of it.
/// </summary>
public sealed partial class Node : ILiving
{
    private readonly List<Node> _children = [];
    private readonly List<Component> _components = [];
    private Node? _parent;
    private bool _active;
    private int _sleeps;

    /// <summary>Makes a node under <paramref name="parent"/>, or at the root of the current scene.</summary>
    public Node(string name, Node? parent = null, bool active = true)
    {
        App = parent?.App ?? App.Current;
        Name = name;
        Id = App.Scenes.NextNodeId();
        // What is put on something that is gone has no life of its own: nothing would ever end it.
        IsAlive = parent is not { IsAlive: false };
        _active = active;
        (parent ?? App.Scenes.Current.Root).Take(this, -1);
    }

    /// <summary>The root of a scene: the only node without a parent.</summary>
    internal Node(App app, string name, bool active)
    {
        App = app;
        Name = name;
        _active = active;
        ActiveInTree = active;
    }

    public App App { get; }

    public string Name { get; set; }

    /// <summary>A number that no other node of this app has.</summary>
    public int Id { get; }

    public bool IsAlive { get; private set; } = true;

    Node ILiving.Node => this;

    int ILiving.Sleeps => _sleeps;

    public Node? Parent => _parent;

    public IReadOnlyList<Node> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    /// <summary>The group that the object belongs to, such as the game's own interface.</summary>
    public string Layer { get; set; } = "";

    public string Tag { get; set; } = "";

    /// <summary>The node's own switch. It is really awake only when all above it are active too.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || !IsAlive)
                return;
            StayInLoop();
            _active = value;
            RefreshActivity();
            _parent?.RedrawBelow();
        }
    }

    public bool ActiveInTree { get; private set; }

    /// <summary>Position among the siblings. Later siblings are drawn over earlier ones.</summary>
    public int SiblingIndex
    {
        get => _parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (_parent == null)
                return;
            StayInLoop();
            _parent._children.Remove(this);
            _parent._children.Insert(Math.Clamp(value, 0, _parent._children.Count), this);
            _parent.RedrawBelow();
        }
    }

    /// <summary>Adds a component. On an awake node it is created within this call, after <paramref name="set"/> has given it its settings.</summary>
    public T Add<T>(Action<T>? set = null) where T : Component, new() => Add(new T(), set);

    public T Add<T>(T component, Action<T>? set = null) where T : Component
    {
        StayInLoop();
        component.AttachTo(this);
        _components.Add(component);
        set?.Invoke(component);
        if (ActiveInTree)
            component.Wake();
        Redraw();
        return component;
    }

    /// <summary>The first component of a type (or interface) on this node.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of a type on this node or below it, in tree order.</summary>
    public T? GetBelow<T>(bool alsoInactive = false) where T : class
    {
        if (!alsoInactive && !ActiveInTree)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in _children)
        {
            if (child.GetBelow<T>(alsoInactive) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>All components of a type on this node and below it, in tree order.</summary>
    public List<T> GetAllBelow<T>(bool alsoInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, alsoInactive);
        return found;
    }

    /// <summary>The first component of a type on this node or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node != null; node = node._parent)
        {
            if (node.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Finds a descendant by path ("Header/Title"), inactive ones included.</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var name in path.Split('/'))
        {
            node = node._children.Find(child => child.Name == name);
            if (node == null)
                return null;
        }
        return node;
    }

    /// <summary>Finds the first descendant with a name, however deep.</summary>
    public Node? FindDeep(string name)
    {
        foreach (var child in _children)
        {
            if (child.Name == name)
                return child;
            if (child.FindDeep(name) is { } found)
                return found;
        }
        return null;
    }

    public bool IsBelow(Node other)
    {
        for (var node = _parent; node != null; node = node._parent)
        {
            if (node == other)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Moves the node under another one; under a destroyed one it ends too. Its place within the parent stays, or with
    /// <paramref name="keepPlace"/> its place on the screen.
    /// </summary>
    public void SetParent(Node? parent, bool keepPlace = false, int siblingIndex = -1)
    {
        parent ??= App.Scenes.Current.Root;
        if (parent == this || parent.IsBelow(this))
            throw new InvalidOperationException($"'{Name}' can't go below itself.");
        if (!IsAlive)
            return;
        if (!parent.IsAlive)
        {
            DestroyNow();
            return;
        }
        StayInLoop();
        var place = keepPlace ? WorldPosition : default;
        LeaveParent();
        parent.Take(this, siblingIndex);
        if (keepPlace)
            WorldPosition = place;
    }

    /// <summary>Destroys the node with all below it at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsAlive)
            return;
        StayInLoop();
        App.Doom(this);
    }

    /// <summary>Destroys the node with all below it before this call returns. Safe inside its own creation.</summary>
    public void DestroyNow()
    {
        if (!IsAlive)
            return;
        StayInLoop();
        _active = false;
        RefreshActivity();
        Bury();
        LeaveParent();
    }

    public void DestroyChildren()
    {
        // A hook may destroy or move more than one of them.
        for (var i = _children.Count - 1; i >= 0; i = Math.Min(i, _children.Count) - 1)
            _children[i].DestroyNow();
    }

    public override string ToString() => _parent?._parent == null ? Name : $"{_parent}/{Name}";

    internal void Forget(Component component) => _components.Remove(component);

    private void LeaveParent()
    {
        if (_parent is not { } parent)
            return;
        _parent = null;
        parent._children.Remove(this);
        parent.CountSorted(-SortedCount);
        parent.RedrawBelow();
    }

    private void Take(Node child, int index)
    {
        StayInLoop();
        child._parent = this;
        CountSorted(child.SortedCount);
        if (index < 0 || index >= _children.Count)
            _children.Add(child);
        else
            _children.Insert(index, child);
        child.MovePlace();
        child.RefreshActivity();
        RedrawBelow();
    }

    private void Collect<T>(List<T> found, bool alsoInactive) where T : class
    {
        if (!alsoInactive && !ActiveInTree)
            return;
        foreach (var component in _components)
        {
            if (component is T wanted)
                found.Add(wanted);
        }
        foreach (var child in _children)
            child.Collect(found, alsoInactive);
    }

    private void Bury()
    {
        // A hook may have woken the node again on its way out.
        (IsAlive, ActiveInTree, _active) = (false, false, false);
        IsStill = false;
        for (var i = _children.Count - 1; i >= 0; i--)
        {
            if (i < _children.Count)
                _children[i].Bury();
        }
        for (var i = _components.Count - 1; i >= 0; i--)
        {
            if (i < _components.Count)
                _components[i].DestroyNow();
        }
    }
}
