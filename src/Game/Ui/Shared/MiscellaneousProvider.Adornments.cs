using System.Numerics;

namespace Tallowmere;

// Leaves, flowers and mushrooms that grow on boards and windows.
public sealed partial class MiscellaneousProvider
{
    private readonly List<ObjectPool> _AdornmentsPool = [];

    /// <summary>Templates of what grows on boards; each has a pool.</summary>
    public List<string> _Adornments { get; } = [];

    /// <summary>Templates of what grows on the middle of a window's upper edge.</summary>
    public List<string> _UICenterAdornments { get; } = [];

    /// <summary>Templates of what grows at a window's left side, and mirrored at its right side.</summary>
    public List<string> _UISideAdornments { get; } = [];

    public int _AdornmentsPoolSize { get; set; } = 3;

    /// <summary>Something for a board, whatever chance gives; null when nothing grows.</summary>
    public Node? GetRandomAdornment() => _AdornmentsPool.Count == 0 ? null : _AdornmentsPool[App.Random.Range(0, _AdornmentsPool.Count)].GetObject();

    public void ReturnAdornmentToPool(Node? adornment) => ReturnToPool(adornment);

    /// <summary>Lets something grow on a window. Places that it doesn't have are passed over.</summary>
    public void PlaceRandomUIAdornment(Node? center, Node? left, Node? right)
    {
        Grow(Pick(_UICenterAdornments, null), center);
        var first = Pick(_UISideAdornments, null);
        Grow(first, left);
        Grow(Pick(_UISideAdornments, first), right)?.Scale = new Vector2(-1, 1);
    }

    private void InitializeAdornments()
    {
        var container = ObjectPool.CreatePoolContainer(Node, "Adornments_Container");
        foreach (var template in _Adornments)
            _AdornmentsPool.Add(new ObjectPool(template, _AdornmentsPoolSize, container, addTracker: true));
    }

    /// <summary>Any but the one that grows there already.</summary>
    private string? Pick(List<string> templates, string? taken)
    {
        var free = templates.FindAll(template => template != taken);
        return free.Count == 0 ? null : free[App.Random.Range(0, free.Count)];
    }

    private Node? Grow(string? template, Node? container) => container == null || template == null ? null : App.Templates.Make(template, container);
}
