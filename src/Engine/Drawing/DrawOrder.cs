using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>
/// The order in which trees are seen: by layer, then by order number, then by the place in the tree. It cuts them into groups,
/// each drawn as a whole after the one before it. What is nearest to the player's finger is found by the same rule.
/// </summary>
internal sealed class DrawOrder(App app)
{
    // Pixels.
    private const float Rounding = 0.1f;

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

    /// <summary>The first group that is seen: it begins with something opaque that fills the window, or nothing does.</summary>
    public int FindFirstSeen(in Matrix3x2 view, in Rect window)
    {
        for (var i = _groups.Count - 1; i > 0; i--)
        {
            if (HidesAllBehind(_groups[i], view, window))
                return i;
        }
        return 0;
    }

    public void Sort() => _groups.Sort(static (a, b) => a.CompareTo(b));

    /// <summary>Drops the group that a node is in, and all in front of it.</summary>
    public void KeepBehind(Node node)
    {
        Sort();
        for (var lifted = node; lifted != null; lifted = lifted.Parent)
        {
            var at = _groups.FindIndex(group => group.Node == lifted);
            if (at >= 0)
            {
                _groups.RemoveRange(at, _groups.Count - at);
                return;
            }
        }
    }

    public void Clear() => _groups.Clear();

    /// <summary>A node that asks for the place where its parent is anyway stays with its parent.</summary>
    public bool IsLifted(Node node, (int Layer, int Order) parentPlace) => node.Sorting is { } sorting && PlaceOf(sorting) != parentPlace;

    private bool HidesAllBehind(in Group group, in Matrix3x2 view, in Rect window)
    {
        var opacity = 1f;
        for (var above = group.Node; above != group.Root; above = above.Parent!)
        {
            opacity *= above.Parent!.Opacity;
            if (above.Parent.ClipRadius != null)
                return false;
        }
        for (var node = group.Node; node is { Mask: null }; node = node.Children[0])
        {
            opacity *= node.Opacity;
            foreach (var component in node.Components)
            {
                if (component is Visual { IsAwake: true } visual && visual.IsOpaque(opacity) && Fills(window, node, node.World * view))
                    return true;
            }
            if (node.ClipRadius != null || node.Children.Count == 0 || !node.Children[0].ActiveInTree || IsLifted(node.Children[0], group.Place))
                return false;
        }
        return false;
    }

    private static bool Fills(in Rect window, Node node, in Matrix3x2 toPixels) =>
        toPixels is { M12: 0, M21: 0 } && node.LocalRect.Transform(toPixels).Grow(Rounding).Intersect(window) == window;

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
