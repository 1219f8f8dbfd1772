using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>The widget that the keyboard speaks to. Tab and the arrows move on, Enter presses.</summary>
public sealed class Focus(App app)
{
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
        before?.OnFocusLost();
        to?.OnFocusGained();
        app.Redraw();
    }

    internal bool Take(KeyPress key)
    {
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
        Move((IFocusable)all[index]);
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
            if (other == current || ahead < 1)
                continue;
            var aside = (way - direction * ahead).Length();
            if (ahead + 2 * aside >= least)
                continue;
            least = ahead + 2 * aside;
            best = other;
        }
        if (best == null)
            return false;
        Move((IFocusable)best);
        return true;
    }

    /// <summary>The widgets that a pointer could reach too, in reading order of the tree: nothing under an overlay.</summary>
    private List<Component> Reachable()
    {
        var found = new List<Component>();
        foreach (var candidate in app.Scenes.FindAll<IFocusable>())
        {
            if (!candidate.CanFocus || candidate is not Component component)
                continue;
            var under = app.Input.NearestUnder(component.Node.WorldRect.Center);
            if (under != null && (under == component.Node || under.IsBelow(component.Node)))
                found.Add(component);
        }
        return found;
    }
}
