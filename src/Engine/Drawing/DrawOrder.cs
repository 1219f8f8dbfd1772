namespace Fernhollow.Engine;

/// <summary>
/// The order in which trees are seen: by layer, then by order number, then by the place in the tree. It cuts them into groups,
/// each drawn as a whole after the one before it. What is nearest to the player's finger is found by the same rule.
/// </summary>
internal sealed class DrawOrder(App app)
{
    private readonly List<Group> _groups = [];

    /// <summary>From the farthest to the nearest, once they are sorted.</summary>
    public IReadOnlyList<Group> Groups => _groups;

    /// <summary>Adds a tree, with the subtrees that are lifted out of it.</summary>
    public void Add(Node root)
    {
        if (!root.ActiveInTree)
            return;
        var group = new Group(root, PlaceOf(root.Sorting ?? new Sorting(SortingLayers.Default, 0)), _groups.Count, root);
        _groups.Add(group);
        FindLifted(root, group);
    }

    public void Sort() => _groups.Sort(static (a, b) => a.CompareTo(b));

    public void Clear() => _groups.Clear();

    /// <summary>A node that asks for the place where its parent is anyway stays with its parent.</summary>
    public bool IsLifted(Node node, (int Layer, int Order) parentPlace) => node.Sorting is { } sorting && PlaceOf(sorting) != parentPlace;

    private void FindLifted(Node node, in Group group)
    {
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (child.SortedCount == 0 || !child.ActiveInTree || child.Opacity <= 0)
                continue;
            if (IsLifted(child, group.Place))
            {
                var lifted = new Group(child, PlaceOf(child.Sorting!.Value), _groups.Count, group.Root);
                _groups.Add(lifted);
                FindLifted(child, lifted);
            }
            else
            {
                FindLifted(child, group);
            }
        }
    }

    private (int Layer, int Order) PlaceOf(Sorting sorting) => (app.SortingLayers.IndexOf(sorting.Layer), sorting.Order);

    /// <summary>A tree, or a subtree lifted out of one, with what decides its place.</summary>
    public readonly record struct Group(Node Node, (int Layer, int Order) Place, int Sequence, Node Root)
    {
        public int CompareTo(Group other)
        {
            var byPlace = Place.CompareTo(other.Place);
            return byPlace != 0 ? byPlace : Sequence.CompareTo(other.Sequence);
        }
    }
}
