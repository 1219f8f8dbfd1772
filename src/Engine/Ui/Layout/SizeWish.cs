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
