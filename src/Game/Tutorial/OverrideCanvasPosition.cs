namespace Tallowmere;

/// <summary>Lifts a part of a screen over the shade of the tutorial for a while.</summary>
public sealed class OverrideCanvasPosition : Component
{
    private bool _Applied;
    private Sorting? _before;

    public void Apply(int order)
    {
        if (_Applied)
            return;
        (_Applied, _before) = (true, Node.Sorting);
        Node.Sorting = new Sorting(Constants.UI_SORTING_LAYER, order);
    }

    public void Restore()
    {
        if (!_Applied)
            return;
        _Applied = false;
        Node.Sorting = _before;
    }
}
