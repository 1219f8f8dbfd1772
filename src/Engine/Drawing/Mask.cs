namespace Fernhollow.Engine;

/// <summary>
/// Turns its node's own drawing into a stencil: what is below the node is seen only where the stencil is opaque, or, with
/// <see cref="CutsOut"/>, only where it is not.
/// </summary>
public sealed class Mask : Component
{
    private bool _cutsOut;

    public bool CutsOut
    {
        get => _cutsOut;
        set
        {
            _cutsOut = value;
            if (IsAwake)
                Node.Redraw();
        }
    }

    protected override void OnEnable() => Wear(this);

    protected override void OnDisable() => Wear(null);

    private void Wear(Mask? mask)
    {
        Node.Mask = mask;
        Node.Redraw();
    }
}
