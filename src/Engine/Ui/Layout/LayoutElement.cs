namespace Fernhollow.Engine;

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
