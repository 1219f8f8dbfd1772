namespace Tallowmere;

/// <summary>The dot of one page.</summary>
public sealed class ScrollPaginationToggle : Component
{
    public Node? _On { get; set; }
    public Node? _Off { get; set; }

    public void UpdateToggle(bool on)
    {
        _On?.Active = on;
        _Off?.Active = !on;
    }
}
