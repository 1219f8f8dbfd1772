using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>Room left free inside an edge.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public Padding(float all) : this(all, all, all, all) { }

    public Padding(float sides, float ends) : this(sides, ends, sides, ends) { }

    public float Along(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;
}

/// <summary>Places a node's active children. Those that know their size get it; the others keep theirs.</summary>
public abstract class LayoutGroup : LayoutComponent, ILayoutSource
{
    private readonly List<Node> _members = [];

    public Padding Padding { get; set => Arranger.Store(this, ref field, value); }

    public float Spacing { get; set => Arranger.Store(this, ref field, value); }

    /// <summary>Where the children stand when there is room left: 0 is left and bottom, 1 is right and top.</summary>
    public Vector2 Align { get; set => Arranger.Store(this, ref field, value); } = new(0.5f);

    public abstract SizeWish Wish(Axis axis);

    internal abstract void Arrange(Axis axis);

    /// <summary>The active children that take part, in order.</summary>
    private protected List<Node> Members()
    {
        _members.Clear();
        foreach (var child in Node.Children)
        {
            if (child.Active && child.Get<LayoutElement>() is not { IsIgnored: true })
                _members.Add(child);
        }
        return _members;
    }

    /// <summary>Puts a child's rectangle at a distance from the left or upper edge.</summary>
    private protected static void Place(Node child, Axis axis, float start, float length)
    {
        var given = Arranger.GivenLength(child, axis);
        if (axis == Axis.Horizontal)
        {
            child.GivenSize = child.GivenSize with { X = given };
            child.LaidOutSize = child.LaidOutSize with { X = length };
            child.AnchorMin = child.AnchorMin with { X = 0 };
            child.AnchorMax = child.AnchorMax with { X = 0 };
            child.SizeDelta = child.SizeDelta with { X = length };
            child.Position = child.Position with { X = start + length * child.Pivot.X };
        }
        else
        {
            child.GivenSize = child.GivenSize with { Y = given };
            child.LaidOutSize = child.LaidOutSize with { Y = length };
            child.AnchorMin = child.AnchorMin with { Y = 1 };
            child.AnchorMax = child.AnchorMax with { Y = 1 };
            child.SizeDelta = child.SizeDelta with { Y = length };
            child.Position = child.Position with { Y = -start - length * (1 - child.Pivot.Y) };
        }
    }
}
