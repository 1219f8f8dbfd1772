namespace Fernhollow.Engine;

/// <summary>Makes a node as large as what it holds wishes.</summary>
public sealed class SizeFitter : LayoutComponent
{
    public bool Width { get; set => Arranger.Store(this, ref field, value); }
    public bool Height { get; set => Arranger.Store(this, ref field, value); }

    /// <summary>Largest width: a text wraps beyond it. 0 is without end.</summary>
    public float MostWidth { get; set => Arranger.Store(this, ref field, value); }

    internal void Fit(Axis axis)
    {
        if (!(axis == Axis.Horizontal ? Width : Height))
            return;
        var length = Arranger.WishOf(Node, axis).Preferred;
        if (axis == Axis.Horizontal)
            Node.Width = MostWidth > 0 ? Math.Min(length, MostWidth) : length;
        else
            Node.Height = length;
    }
}
