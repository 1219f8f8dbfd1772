using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>Where a subtree is drawn: a named layer, then a number within it. Higher is nearer to the player.</summary>
public readonly record struct Sorting(string Layer, int Order);

public sealed partial class Node
{
    private float _opacity = 1;
    private Lighting _lighting = Lighting.Plain;
    private Sorting? _sorting;
    private float? _clipRadius;
    private Vector2 _clipSlack;
    private Padding _clipFade;

    /// <summary>Opacity of the node with all below it, as one picture.</summary>
    public float Opacity
    {
        get => _opacity;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (Change(ref _opacity, value))
                RedrawAround(movesLayouts: false);
        }
    }

    /// <summary>The light on the node and all below it. Scenery that stands still keeps its picture when the light changes.</summary>
    public Lighting Lighting
    {
        get => _lighting;
        set
        {
            if (Change(ref _lighting, value))
                (_parent ?? this).RedrawBelow(movesLayouts: false);
        }
    }

    /// <summary>Lifts the subtree out of the order of the tree. Without it a node is drawn with its parent.</summary>
    public Sorting? Sorting
    {
        get => _sorting;
        set
        {
            var more = (value == null ? 0 : 1) - (_sorting == null ? 0 : 1);
            if (!Change(ref _sorting, value))
                return;
            CountSorted(more);
            RedrawAround();
        }
    }

    /// <summary>How many nodes have a <see cref="Sorting"/> of their own: this one and all below it.</summary>
    internal int SortedCount { get; private set; }

    /// <summary>What moves for ever in this node stands still, because it lies behind <see cref="Renderer.StillBehind"/>.</summary>
    public bool IsResting
    {
        get
        {
            if (App.Renderer.StillBehind is not { } limit)
                return false;
            var place = new Sorting(SortingLayers.Default, 0);
            for (var node = this; node != null; node = node._parent)
            {
                if (node._sorting is not { } sorting)
                    continue;
                place = sorting;
                break;
            }
            var (own, other) = (App.SortingLayers.IndexOf(place.Layer), App.SortingLayers.IndexOf(limit.Layer));
            return own < other || (own == other && place.Order < limit.Order);
        }
    }

    /// <summary>Cuts off what the children draw outside this node's rectangle, whose corners have this radius.</summary>
    public float? ClipRadius
    {
        get => _clipRadius;
        set
        {
            if (Change(ref _clipRadius, value))
                Redraw();
        }
    }

    /// <summary>How much is still seen beyond the clipping rectangle's sides: room for shadows where nothing scrolls out of sight.</summary>
    public Vector2 ClipSlack
    {
        get => _clipSlack;
        set
        {
            if (Change(ref _clipSlack, value))
                Redraw();
        }
    }

    /// <summary>Where the children of a node that clips them are seen, from its pivot.</summary>
    internal Rect ClippingRect => new(LocalRect.Min - _clipSlack, Size + 2 * _clipSlack);

    /// <summary>How far from each side of the clipping rectangle the children fade away, to show that they go on beyond it.</summary>
    public Padding ClipFade
    {
        get => _clipFade;
        set
        {
            if (Change(ref _clipFade, value))
                Redraw();
        }
    }

    /// <summary>
    /// For scenery: while nothing in the subtree changes, it is drawn from a picture of it. What sticks out of the node's
    /// rectangle is cut off.
    /// </summary>
    public bool IsStill
    {
        get => StillPicture != null;
        set
        {
            if (value == IsStill)
                return;
            StillPicture?.Dispose();
            StillPicture = value ? new StillPicture(this) : null;
        }
    }

    internal StillPicture? StillPicture { get; private set; }

    /// <summary>The one that is awake.</summary>
    internal Mask? Mask { get; set; }

    /// <summary>Grows with each change of what is seen in the node's own space.</summary>
    internal int Changes { get; private set; }

    /// <summary>Grows when the node's own drawings look different.</summary>
    internal int Looks { get; private set; }

    /// <summary>What is drawn in this node's rectangle has changed.</summary>
    public void Redraw() => Redraw(movesLayouts: true);

    /// <param name="movesLayouts">False when it takes the same room as before.</param>
    internal void Redraw(bool movesLayouts)
    {
        Looks++;
        RedrawBelow(movesLayouts);
    }

    /// <summary>Something in this node has changed that nobody sees before it wakes: a picture of it from before is of no use then.</summary>
    internal void ChangeAsleep()
    {
        Looks++;
        for (var node = this; node is { ActiveInTree: false }; node = node._parent)
            node.Changes++;
    }

    private void CountSorted(int more)
    {
        for (var node = this; node != null && more != 0; node = node._parent)
            node.SortedCount += more;
    }

    /// <summary>Something in this node is seen in another way or place, or is gone.</summary>
    private void RedrawBelow(bool movesLayouts = true)
    {
        StayInLoop();
        for (var node = this; node != null; node = node._parent)
            node.Changes++;
        App.RedrawSome();
        if (movesLayouts)
            App.Arranger.IsNeeded = true;
    }

    /// <summary>The node is seen in another way or place, but what is in it looks the same.</summary>
    private void RedrawAround(bool movesLayouts = true)
    {
        if (ActiveInTree)
            (_parent ?? this).RedrawBelow(movesLayouts);
        else
            _parent?.ChangeAsleep();
    }

    /// <summary>Stores a value that is seen. False when it was the same before.</summary>
    private bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        StayInLoop();
        field = value;
        return true;
    }

    /// <summary>Nodes belong to the frame loop: a change from beside it would break what is being drawn, somewhere else and later.</summary>
    private void StayInLoop()
    {
        if (!App.IsMainThread)
            throw new InvalidOperationException($"'{this}' can only be changed within the frame loop. Await the work that runs beside it, or use App.Post.");
    }
}
