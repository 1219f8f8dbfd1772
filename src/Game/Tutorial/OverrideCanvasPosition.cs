namespace Tallowmere;

/// <summary>Lifts a part of a screen over the shade of the tutorial, until everybody who has lifted it lets it go.</summary>
public sealed class OverrideCanvasPosition : Component
{
    private int _holders;
    private Sorting? _before;

    public void Apply(int order)
    {
        if (_holders++ > 0)
            return;
        _before = Node.Sorting;
        Node.Sorting = new Sorting(Constants.UI_SORTING_LAYER, order);
    }

    public void Restore()
    {
        if (_holders == 0 || --_holders > 0)
            return;
        Node.Sorting = _before;
    }
}
