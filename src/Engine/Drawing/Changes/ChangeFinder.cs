using System.Numerics;
using System.Runtime.InteropServices;

namespace Fernhollow.Engine;

/// <summary>
/// Remembers what the last frame showed, drawing by drawing, and finds where the next one looks different. Where each pixel costs
/// the processor's time, only that is painted.
/// </summary>
internal sealed class ChangeFinder
{
    // What has changed is painted a few times more: some drawings are quicker, and a shade different, once they have come to rest.
    private const int RestlessFrames = 5;

    private readonly Dictionary<object, int> _indices = new(ReferenceEqualityComparer.Instance);
    private readonly List<Rect> _outline = [];
    private readonly List<(Picture, Matrix3x2)> _newPictures = [];
    private List<Seen> _before = [];
    private List<Seen> _now = [];
    private List<Rect> _placesBefore = [];
    private List<Rect> _places = [];
    private ChangedAreas _changed = null!;
    private DrawOrder _order = null!;
    private Matrix3x2 _view;

    // What stands before it in the last frame has been found again, or is gone.
    private int _next;

    /// <summary>Something may look a little different when it is painted again, though nothing changes any more.</summary>
    public bool IsRestless { get; private set; }

    /// <summary>The pictures that weren't there in the frame before, with the way from their nodes to the pixels.</summary>
    public IReadOnlyList<(Picture Picture, Matrix3x2 ToPixels)> NewPictures => _newPictures;

    /// <summary>Adds all that looks different from the frame before.</summary>
    public void Find(DrawOrder order, int firstGroup, in Matrix3x2 view, ChangedAreas changed)
    {
        (_order, _view, _changed, _next, IsRestless) = (order, view, changed, 0, false);
        (_before, _now) = (_now, _before);
        (_placesBefore, _places) = (_places, _placesBefore);
        _now.Clear();
        _places.Clear();
        _newPictures.Clear();
        for (var i = firstGroup; i < order.Groups.Count; i++)
            WatchGroup(order.Groups[i], changed.Window);
        PassOver(_before.Count);
        _indices.Clear();
    }

    private void WatchGroup(in DrawOrder.Group group, Rect visible)
    {
        var look = new Look(1, 0);
        if (group.Node != group.Root)
        {
            for (var above = group.Node.Parent; above != null; above = above.Parent)
            {
                look = look.Below(above);
                visible = Clip(above, visible);
                if (above == group.Root)
                    break;
            }
        }
        Watch(group.Node, group.Place, look, visible);
    }

    private void Watch(Node node, (int Layer, int Order) place, Look look, Rect visible)
    {
        look = look.Below(node);
        if (look.Opacity <= 0)
            return;
        if (node.StillPicture is { IsReady: true })
        {
            _outline.Add(node.LocalRect);
            Compare(node, node, HashCode.Combine(look.Hash, node.Changes), visible);
            return;
        }
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Visual { IsAwake: true } visual)
                continue;
            visual.MarkPlaces(_outline);
            Compare(visual, node, HashCode.Combine(look.Hash, node.Looks), visible);
        }
        visible = Clip(node, visible);
        if (visible is not { Width: > 0, Height: > 0 })
            return;
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].ActiveInTree && !_order.IsLifted(children[i], place))
                Watch(children[i], place, look, visible);
        }
    }

    private Rect Clip(Node node, Rect visible) =>
        node.ClipRadius == null ? visible : visible.Intersect(node.ClippingRect.Transform(node.World * _view));

    /// <summary>Looks whether a thing was there before, in front of the same things, and looked the same.</summary>
    private void Compare(object thing, Node node, int look, Rect visible)
    {
        var matrix = node.World * _view;
        var first = _places.Count;
        foreach (ref readonly var shape in CollectionsMarshal.AsSpan(_outline))
        {
            if (shape.Transform(matrix).Intersect(visible) is { Width: > 0, Height: > 0 } place)
                _places.Add(place);
        }
        _outline.Clear();
        look = HashCode.Combine(look, matrix, node.Size, visible);
        var calm = 0;
        var index = IndexBefore(thing);
        if (index >= _next)
        {
            PassOver(index);
            var before = _before[index];
            _next = index + 1;
            if (before.Look == look)
                calm = Math.Min(before.Calm + 1, RestlessFrames);
            else
                AddPlaces(_placesBefore, before);
        }
        else if (index < 0 && thing is Picture picture && _places.Count > first)
        {
            _newPictures.Add((picture, matrix));
        }
        var seen = new Seen(thing, look, first, _places.Count - first, calm);
        _now.Add(seen);
        if (calm == RestlessFrames)
            return;
        IsRestless = true;
        AddPlaces(_places, seen);
    }

    private int IndexBefore(object thing)
    {
        if (_next < _before.Count && _before[_next].Thing == thing)
            return _next;
        if (_indices.Count == 0)
        {
            for (var i = 0; i < _before.Count; i++)
                _indices[_before[i].Thing] = i;
        }
        return _indices.GetValueOrDefault(thing, -1);
    }

    /// <summary>Things that are gone, or have another place in the order.</summary>
    private void PassOver(int end)
    {
        for (; _next < end; _next++)
            AddPlaces(_placesBefore, _before[_next]);
    }

    private void AddPlaces(List<Rect> places, in Seen seen)
    {
        foreach (ref readonly var place in CollectionsMarshal.AsSpan(places).Slice(seen.First, seen.Count))
            _changed.Add(place);
    }

    /// <summary>One drawing in a frame, and since how many frames it has looked like that.</summary>
    private readonly record struct Seen(object Thing, int Look, int First, int Count, int Calm);

    /// <summary>What a drawing gets from the nodes above it.</summary>
    private readonly record struct Look(float Opacity, int Hash)
    {
        public Look Below(Node node)
        {
            var mask = node.Mask is { } found ? found.CutsOut ? 2 : 1 : 0;
            var opacity = Opacity * node.Opacity;
            return new Look(opacity, HashCode.Combine(Hash, opacity, node.Lighting, node.ClipRadius, node.ClipFade, mask));
        }
    }
}
