using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>
/// Settles the layout of every frame in which something changed: ancestors before descendants, widths before heights.
/// What is already right is left alone, so a still screen stays still.
/// </summary>
internal sealed class Arranger(App app)
{
    private readonly List<LayoutComponent> _components = [];
    private readonly List<(int Depth, Node Node)> _roots = [];

    /// <summary>Something has changed that may give others another size or place.</summary>
    public bool IsNeeded { get; set; } = true;

    public void Add(LayoutComponent component)
    {
        _components.Add(component);
        IsNeeded = true;
    }

    public void Remove(LayoutComponent component) => _components.Remove(component);

    /// <summary>Arranges a node and what its layout reaches: below a node that arranges nothing, other layouts begin.</summary>
    public static void Settle(Node node)
    {
        SettleAxis(node, Axis.Horizontal);
        SettleAxis(node, Axis.Vertical);
    }

    /// <summary>Stores a setting that sizes or places follow from.</summary>
    public static void Store<T>(Component owner, ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (owner.IsAwake)
            owner.App.Arranger.IsNeeded = true;
    }

    public static SizeWish WishOf(Node node, Axis axis)
    {
        float least = -1, preferred = -1, flexible = -1;
        int leastRank = int.MinValue, preferredRank = int.MinValue, flexibleRank = int.MinValue;
        var known = false;
        foreach (var component in node.Components)
        {
            if (component is not ILayoutSource source || !component.IsAwake)
                continue;
            var wish = source.Wish(axis);
            known |= wish.Least >= 0 || wish.Preferred >= 0 || wish.Flexible > 0;
            Take(wish.Least, ref least, ref leastRank);
            Take(wish.Preferred, ref preferred, ref preferredRank);
            Take(wish.Flexible, ref flexible, ref flexibleRank);

            void Take(float value, ref float best, ref int rank)
            {
                if (value < 0 || source.LayoutPriority < rank)
                    return;
                best = source.LayoutPriority > rank ? value : Math.Max(best, value);
                rank = source.LayoutPriority;
            }
        }
        // A node that nobody speaks for keeps the size it was given.
        var own = known ? 0 : GivenLength(node, axis);
        least = Math.Max(least, known ? 0 : own);
        return new SizeWish(least, Math.Max(preferred < 0 ? own : preferred, least), Math.Max(flexible, 0));
    }

    /// <summary>The length that the node had before a layout changed it.</summary>
    public static float GivenLength(Node node, Axis axis)
    {
        var now = Along(node.Size, axis);
        return now == Along(node.LaidOutSize, axis) ? Along(node.GivenSize, axis) : now;
    }

    public static float Along(Vector2 size, Axis axis) => axis == Axis.Horizontal ? size.X : size.Y;

    public void Run()
    {
        if (!IsNeeded)
            return;
        // What moves now may move others in the next frame.
        IsNeeded = false;
        _roots.Clear();
        foreach (var component in _components)
        {
            var node = component.Node;
            if (!IsFirst(component))
                continue;
            if (node.Parent?.Get<LayoutGroup>() is { IsAwake: true } && node.Get<LayoutElement>() is not { IsIgnored: true })
                continue;
            var depth = 0;
            for (var above = node.Parent; above != null; above = above.Parent)
                depth++;
            _roots.Add((depth, node));
        }
        _roots.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        foreach (var (_, node) in _roots)
        {
            try
            {
                Settle(node);
            }
            catch (Exception error)
            {
                app.Log.Exception(error, node);
            }
        }
    }

    /// <summary>A node may have a layout and a size fitter, but is settled once.</summary>
    private static bool IsFirst(LayoutComponent component)
    {
        foreach (var other in component.Node.Components)
        {
            if (other is LayoutComponent { IsAwake: true })
                return other == component;
        }
        return false;
    }

    private static void SettleAxis(Node node, Axis axis)
    {
        foreach (var component in node.Components)
        {
            if (component is SizeFitter { IsAwake: true } fitter)
                fitter.Fit(axis);
        }
        if (node.Get<LayoutGroup>() is not { IsAwake: true } group)
            return;
        group.Arrange(axis);
        foreach (var child in node.Children)
        {
            if (child.ActiveInTree)
                SettleAxis(child, axis);
        }
    }
}
