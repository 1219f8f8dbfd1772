namespace Fernhollow.Engine;

public enum Axis
{
    Horizontal,
    Vertical,
}

/// <summary>How long something wants to be along one axis. Parts below 0 are left open.</summary>
public readonly record struct SizeWish(float Least = -1, float Preferred = -1, float Flexible = -1);

/// <summary>A component that knows how large its node should be: a text, a row of things, a fixed wish.</summary>
public interface ILayoutSource
{
    /// <summary>A higher one overrules the others on the same node.</summary>
    int LayoutPriority => 0;

    /// <summary>Widths are settled before heights are asked for, so a height may depend on the node's width.</summary>
    SizeWish Wish(Axis axis);
}

/// <summary>Fixes what a node wishes, whatever it holds. Parts below 0 are left to the others.</summary>
public sealed class LayoutElement : Component, ILayoutSource
{
    public float LeastWidth { get; set => Arranger.Store(this, ref field, value); } = -1;
    public float LeastHeight { get; set => Arranger.Store(this, ref field, value); } = -1;
    public float PreferredWidth { get; set => Arranger.Store(this, ref field, value); } = -1;
    public float PreferredHeight { get; set => Arranger.Store(this, ref field, value); } = -1;
    public float FlexibleWidth { get; set => Arranger.Store(this, ref field, value); } = -1;
    public float FlexibleHeight { get; set => Arranger.Store(this, ref field, value); } = -1;
    public int LayoutPriority { get; set => Arranger.Store(this, ref field, value); } = 1;

    /// <summary>The node takes no part in its parent's row, column or grid.</summary>
    public bool IsIgnored { get; set => Arranger.Store(this, ref field, value); }

    public SizeWish Wish(Axis axis) => axis == Axis.Horizontal
        ? new SizeWish(LeastWidth, PreferredWidth, FlexibleWidth)
        : new SizeWish(LeastHeight, PreferredHeight, FlexibleHeight);
}
