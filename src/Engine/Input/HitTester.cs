using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>Finds what is under a point, in the order in which it is drawn.</summary>
internal sealed class HitTester(App app)
{
    private readonly List<Hit> _hits = [];
    private int _sequence;

    /// <summary>All nodes under a point of the world, nearest first, also those below an overlay.</summary>
    public void Collect(Vector2 point, List<Node> found)
    {
        _hits.Clear();
        _sequence = 0;
        foreach (var scene in app.Scenes.All)
            Visit(scene.Root, point, app.SortingLayers.IndexOf(SortingLayers.Default), 0);
        _hits.Sort(static (a, b) => b.CompareTo(a));
        foreach (var hit in _hits)
            found.Add(hit.Node);
        _hits.Clear();
    }

    private void Visit(Node node, Vector2 point, int layer, int order)
    {
        if (!node.ActiveInTree || !node.CatchesPointer || node.Opacity <= 0)
            return;
        if (node.Sorting is { } sorting)
        {
            layer = app.SortingLayers.IndexOf(sorting.Layer);
            order = sorting.Order;
        }
        var sequence = _sequence++;
        var hasAreas = false;
        foreach (var component in node.Components)
            hasAreas |= component is IHitArea;
        if (hasAreas || node.ClipRadius != null)
        {
            var local = node.ToLocal(point);
            if (node.ClipRadius != null && !node.LocalRect.Contains(local))
                return;
            if (hasAreas && IsHit(node, local))
                _hits.Add(new Hit(node, layer, order, sequence));
        }
        foreach (var child in node.Children)
            Visit(child, point, layer, order);
    }

    private static bool IsHit(Node node, Vector2 local)
    {
        foreach (var component in node.Components)
        {
            if (component.IsAwake && component is IHitArea area && area.IsHit(local))
                return true;
        }
        return false;
    }

    private readonly record struct Hit(Node Node, int Layer, int Order, int Sequence)
    {
        public int CompareTo(Hit other)
        {
            var layer = Layer.CompareTo(other.Layer);
            var order = Order.CompareTo(other.Order);
            return layer != 0 ? layer : order != 0 ? order : Sequence.CompareTo(other.Sequence);
        }
    }
}
