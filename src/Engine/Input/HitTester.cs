using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>Finds what is under a point, from the nearest to the farthest: the order of drawing, backwards.</summary>
internal sealed class HitTester(App app)
{
    private readonly DrawOrder _order = new(app);
    private Vector2 _point;
    private int _most;

    /// <summary>Up to so many nodes under a point of the world, nearest first.</summary>
    public void Collect(Vector2 point, List<Node> found, int most = int.MaxValue)
    {
        (_point, _most) = (point, most);
        foreach (var scene in app.Scenes.All)
            _order.Add(scene.Root);
        _order.Sort();
        for (var i = _order.Groups.Count - 1; i >= 0; i--)
        {
            if (CanBeMet(_order.Groups[i]))
                Visit(_order.Groups[i].Node, _order.Groups[i].Place, found);
        }
        _order.Clear();
    }

    /// <summary>A lifted subtree keeps the clips of what is above it, and lets the pointer through with it.</summary>
    private bool CanBeMet(in DrawOrder.Group group)
    {
        for (var node = group.Node; node != group.Root;)
        {
            node = node.Parent!;
            if (!node.CatchesPointer || !node.ShowsBelow(_point))
                return false;
        }
        return true;
    }

    private void Visit(Node node, (int Layer, int Order) place, List<Node> found)
    {
        if (!node.ActiveInTree || !node.CatchesPointer || node.Opacity <= 0)
            return;
        var children = node.Children;
        if (children.Count > 0 && node.ShowsBelow(_point))
        {
            for (var i = children.Count - 1; i >= 0 && found.Count < _most; i--)
            {
                if (!_order.IsLifted(children[i], place))
                    Visit(children[i], place, found);
            }
        }
        if (found.Count < _most && IsHit(node))
            found.Add(node);
    }

    private bool IsHit(Node node)
    {
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is IHitArea area && components[i].IsAwake && area.IsHit(node.ToLocal(_point)))
                return true;
        }
        return false;
    }
}
