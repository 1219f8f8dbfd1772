using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>The widget that the keyboard speaks to. Tab and the arrows move on, Enter presses.</summary>
public sealed class Focus(App app)
{
    /// <summary>How far aside something may lie, measured by how far ahead it is.</summary>
    private const float Widest = 6;

    private IFocusable? _current;

    public IFocusable? Current => _current is Component { IsAwake: true } or null ? _current : null;

    /// <summary>True while the focus was last moved by keys: only then it is shown.</summary>
    public bool IsVisible { get; private set; }

    public void Move(IFocusable? to, bool byPointer = false)
    {
        IsVisible = !byPointer && to != null;
        var before = Current;
        if (before == to)
            return;
        _current = to;
        if (before != null)
            app.Guard(before.OnFocusLost, before);
        if (to != null)
            app.Guard(to.OnFocusGained, to);
        app.Redraw();
    }

    internal void Type(string text)
    {
        DropCovered();
        Current?.OnText(text);
    }

    internal bool Take(KeyPress key)
    {
        DropCovered();
        if (Current?.OnKey(key) == true)
            return true;
        switch (key.Key)
        {
            case Key.Tab: return Step(key.Shift ? -1 : 1);
            case Key.Left: return Look(-Vector2.UnitX);
            case Key.Right: return Look(Vector2.UnitX);
            case Key.Up: return Look(Vector2.UnitY);
            case Key.Down: return Look(-Vector2.UnitY);
            default: return false;
        }
    }

    private bool Step(int by)
    {
        var all = Reachable();
        if (all.Count == 0)
            return false;
        var index = Current is Component current ? all.IndexOf(current) : -1;
        index = index < 0 && by < 0 ? all.Count - 1 : (index + by + all.Count) % all.Count;
        MoveByKey(all[index]);
        return true;
    }

    /// <summary>Moves to the nearest widget in a direction. Without a focus the arrows are left to the game.</summary>
    private bool Look(Vector2 direction)
    {
        if (Current is not Component current)
            return false;
        var from = current.Node.WorldRect.Center;
        Component? best = null;
        var least = float.MaxValue;
        foreach (var other in Reachable())
        {
            var way = other.Node.WorldRect.Center - from;
            var ahead = Vector2.Dot(way, direction);
            var aside = (way - direction * ahead).Length();
            // What is a little to the right, but at the other end of the screen, isn't what somebody means by "right".
            if (other == current || ahead < 1 || aside > Widest * ahead || ahead + 2 * aside >= least)
                continue;
            least = ahead + 2 * aside;
            best = other;
        }
        if (best == null)
            return false;
        MoveByKey(best);
        return true;
    }

    private void MoveByKey(Component widget)
    {
        Move((IFocusable)widget);
        ScrollView.Reveal(widget.Node, 0.2f);
    }

    /// <summary>What lies under a popup by now must not be pressed by a key any more.</summary>
    private void DropCovered()
    {
        if (Current is Component current && !CanReach(current))
            Move(null);
    }

    /// <summary>The widgets that a pointer could reach too, in reading order of the tree: nothing under an overlay.</summary>
    private List<Component> Reachable()
    {
        var found = new List<Component>();
        foreach (var candidate in app.Scenes.FindAll<IFocusable>())
        {
            if (candidate is Component component && CanReach(component))
                found.Add(component);
        }
        return found;
    }

    private bool CanReach(Component widget)
    {
        if (!widget.IsAwake || !((IFocusable)widget).CanFocus)
            return false;
        // What has scrolled out of sight is as near as its scroll view.
        var node = widget.Node;
        while (ScrollView.HidingFrom(node) is { } view)
            node = view.Node;
        var place = node.WorldRect.Center;
        var under = app.Screen.WindowRect.Contains(place) ? app.Input.NearestUnder(place) : null;
        return under != null && (under == node || under.IsBelow(node));
    }
}
