using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Walks trees and draws what is awake in them: one pass, whose lists are kept for the next one.</summary>
internal sealed class TreePainter(App app)
{
    private readonly DrawOrder _order = new(app);
    private readonly SKPaint _layerPaint = new();
    private readonly SKPaint _stencilPaint = new() { BlendMode = SKBlendMode.DstIn };
    private readonly SKPaint _cutPaint = new() { BlendMode = SKBlendMode.DstOut };
    private readonly SoftEdges _softEdges = new();
    private readonly SKRoundRect _roundClip = new();
    private readonly Dictionary<Lighting, SKColorFilter> _lights = [];
    private readonly List<Rect> _places = [];

    private SKCanvas _canvas = null!;
    private Matrix3x2 _view;
    private Rect _visible;
    private ChangedAreas? _changed;
    private (int Layer, int Order) _place;

    /// <summary>Puts a tree into the pass, with the subtrees that are lifted out of it.</summary>
    public void Add(Node root) => _order.Add(root);

    /// <summary>Drops what is drawn at a node's place and in front of it.</summary>
    public void KeepBehind(Node node) => _order.KeepBehind(node);

    /// <summary>Finds where the frame will look different from the last one. The next painting is confined to that.</summary>
    public void FindChanges(ChangeFinder finder, in Matrix3x2 view, ChangedAreas changed)
    {
        _order.Sort();
        finder.Find(_order, _order.FindFirstSeen(view, changed.Window), view, changed);
        _changed = changed;
    }

    /// <summary>Drops what was added, because it need not be painted.</summary>
    public void Clear()
    {
        _order.Clear();
        _changed = null;
    }

    public void Paint(SKCanvas canvas, in Matrix3x2 view, Vector2 pixels)
    {
        (_canvas, _view) = (canvas, view);
        var window = new Rect(Vector2.Zero, pixels);
        _order.Sort();
        for (var i = _order.FindFirstSeen(view, window); i < _order.Groups.Count; i++)
        {
            var group = _order.Groups[i];
            _visible = window;
            _place = group.Place;
            // The clips of one group are not for the next.
            var saved = canvas.Save();
            PaintGroup(group);
            canvas.RestoreToCount(saved);
        }
        Clear();
        _canvas = null!;
    }

    private bool IsSeen(in Rect bounds) => bounds.Overlaps(_visible) && _changed?.Touches(bounds) != false;

    /// <summary>Draws a subtree without what is lifted out of it, its node at full opacity.</summary>
    public void PaintContent(Node node, (int Layer, int Order) place, SKCanvas canvas, in Matrix3x2 view, Vector2 pixels)
    {
        (_canvas, _view, _place) = (canvas, view, place);
        _visible = new Rect(Vector2.Zero, pixels);
        PaintContent(node, 1);
        _canvas = null!;
    }

    /// <summary>Draws one thing where it stands, whatever hides it.</summary>
    public void PaintAlone(Visual visual, SKCanvas canvas, in Matrix3x2 view)
    {
        (_canvas, _view) = (canvas, view);
        PaintVisual(visual.Node, visual, 1);
        _canvas = null!;
    }

    /// <summary>A lifted subtree keeps the opacity and the clips of what is above it.</summary>
    private void PaintGroup(in DrawOrder.Group group)
    {
        var opacity = 1f;
        if (group.Node != group.Root)
        {
            for (var above = group.Node.Parent; above != null; above = above.Parent)
            {
                opacity *= above.Opacity;
                if (above.ClipRadius is { } radius)
                    Clip(above, radius);
                if (above == group.Root)
                    break;
            }
        }
        PaintNode(group.Node, opacity);
    }

    private void PaintNode(Node node, float above)
    {
        var opacity = above * node.Opacity;
        if (opacity <= 0)
            return;
        if (node.StillPicture is { } still)
        {
            if (!IsSeen(Bounds(node, 0)))
                return;
            _canvas.SetMatrix(MatrixOf(node).ToSkia());
            if (app.Renderer.TrustsStills ? still.TryDraw(_canvas, _place, opacity) : still.TryDrawAnew(_canvas, _place, opacity))
                return;
        }
        var isLit = node.Lighting != Lighting.Plain;
        if (opacity >= 1 && !isLit)
        {
            PaintContent(node, 1);
            return;
        }
        var (visuals, children) = Count(node, out var fadesItself);
        if (visuals + children == 0)
            return;
        if (!isLit && visuals + children == 1 && (children == 1 || fadesItself))
        {
            PaintContent(node, opacity);
            return;
        }
        var bounds = SubtreeBounds(node);
        if (!IsSeen(bounds))
            return;
        _canvas.ResetMatrix();
        _layerPaint.ColorF = new SKColorF(0, 0, 0, opacity);
        _layerPaint.ColorFilter = isLit ? FilterOf(node.Lighting) : null;
        _canvas.SaveLayer(bounds.Grow(1).ToSkia(), _layerPaint);
        _layerPaint.ColorFilter = null;
        PaintContent(node, 1);
        _canvas.Restore();
    }

    /// <summary>A game has few lights, so each filter is kept.</summary>
    private SKColorFilter FilterOf(Lighting lighting)
    {
        if (!_lights.TryGetValue(lighting, out var filter))
            _lights.Add(lighting, filter = lighting.CreateFilter());
        return filter;
    }

    private void PaintContent(Node node, float opacity)
    {
        if (node.Mask is { } mask)
        {
            PaintMasked(node, mask, opacity);
            return;
        }
        PaintVisuals(node, opacity);
        PaintChildren(node, opacity);
    }

    private void PaintMasked(Node node, Mask mask, float opacity)
    {
        _layerPaint.ColorF = new SKColorF(0, 0, 0, opacity);
        _canvas.SaveLayer(_layerPaint);
        PaintChildren(node, 1);
        _canvas.SaveLayer(mask.CutsOut ? _cutPaint : _stencilPaint);
        PaintVisuals(node, 1);
        _canvas.Restore();
        _canvas.Restore();
    }

    private void PaintChildren(Node node, float opacity)
    {
        var children = node.Children;
        if (children.Count == 0)
            return;
        var visibleBefore = _visible;
        var saved = -1;
        if (node.ClipRadius is { } radius)
        {
            saved = _canvas.Save();
            Clip(node, radius);
        }
        if (_visible is { Width: > 0, Height: > 0 })
        {
            var isSoft = saved >= 0 && node.ClipFade != default;
            if (isSoft)
                _canvas.SaveLayer();
            for (var i = 0; i < children.Count; i++)
            {
                var child = children[i];
                if (child.ActiveInTree && !_order.IsLifted(child, _place))
                    PaintNode(child, opacity);
            }
            if (isSoft)
            {
                _canvas.SetMatrix(MatrixOf(node).ToSkia());
                _softEdges.Draw(_canvas, ClipOf(node), node.ClipFade);
            }
        }
        if (saved >= 0)
            _canvas.RestoreToCount(saved);
        _visible = visibleBefore;
    }

    private void PaintVisuals(Node node, float opacity)
    {
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Visual { IsAwake: true } visual && IsSeen(node, visual))
                PaintVisual(node, visual, opacity);
        }
    }

    private bool IsSeen(Node node, Visual visual)
    {
        if (!IsSeen(Bounds(node, visual.Reach)))
            return false;
        if (_changed == null || !float.IsPositiveInfinity(visual.Reach))
            return true;
        // What may reach anywhere tells where it is now.
        _places.Clear();
        visual.MarkPlaces(_places);
        var matrix = node.World * _view;
        foreach (var place in _places)
        {
            if (_changed.Touches(place.Transform(matrix)))
                return true;
        }
        return _places.Count == 0;
    }

    private void PaintVisual(Node node, Visual visual, float opacity)
    {
        var saved = _canvas.Save();
        try
        {
            _canvas.SetMatrix(MatrixOf(node).ToSkia());
            visual.Fade = opacity;
            visual.Draw(_canvas, node.Size);
        }
        catch (Exception error)
        {
            // It would fail again in every frame, so it rests.
            app.Log.Exception(error, visual);
            visual.Enabled = false;
            app.Renderer.CleanBrush();
        }
        _canvas.RestoreToCount(saved);
    }

    private void Clip(Node node, float radius)
    {
        _canvas.SetMatrix(MatrixOf(node).ToSkia());
        var rect = ClipOf(node);
        if (radius > 0)
        {
            _roundClip.SetRect(rect, radius, radius);
            _canvas.ClipRoundRect(_roundClip, SKClipOperation.Intersect, true);
        }
        else
        {
            _canvas.ClipRect(rect, SKClipOperation.Intersect, true);
        }
        _visible = _visible.Intersect(Bounds(node, Math.Max(node.ClipSlack.X, node.ClipSlack.Y)));
    }

    private static SKRect ClipOf(Node node)
    {
        var (size, slack) = (node.Size, node.ClipSlack);
        return new SKRect(-slack.X, -slack.Y, size.X + slack.X, size.Y + slack.Y);
    }

    /// <summary>From the node's rectangle, seen from its upper left corner with y down, to the pixels.</summary>
    private Matrix3x2 MatrixOf(Node node)
    {
        var rect = node.LocalRect;
        return new Matrix3x2(1, 0, 0, -1, rect.X, rect.Y + rect.Height) * node.World * _view;
    }

    private Rect Bounds(Node node, float reach)
    {
        if (float.IsPositiveInfinity(reach))
            return _visible;
        return node.LocalRect.Grow(reach).Transform(node.World * _view);
    }

    private Rect SubtreeBounds(Node node)
    {
        var bounds = default(Rect);
        Extend(node, ref bounds);
        return bounds.Intersect(_visible);
    }

    private void Extend(Node node, ref Rect bounds)
    {
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Visual { IsAwake: true } visual)
                bounds = bounds.Union(Bounds(node, visual.Reach));
        }
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].ActiveInTree && !_order.IsLifted(children[i], _place))
                Extend(children[i], ref bounds);
        }
    }

    private (int Visuals, int Children) Count(Node node, out bool fadesItself)
    {
        var (visuals, drawn) = (0, 0);
        fadesItself = false;
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Visual { IsAwake: true } visual)
                continue;
            visuals++;
            fadesItself = visual.FadesItself;
        }
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].ActiveInTree && !_order.IsLifted(children[i], _place))
                drawn++;
        }
        return (visuals, drawn);
    }
}
