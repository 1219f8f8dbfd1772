using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>The awake components that have one of the frame's hooks, in their order of waking within their order number.</summary>
internal sealed class CallList(Hooks hook)
{
    private readonly List<Component> _components = [];
    private readonly List<Vector2> _sizes = [];
    private bool _sorted = true;

    public void Add(Component component)
    {
        if ((component.Listed & hook) != 0)
            return;
        component.Listed |= hook;
        if (_components.Count > 0 && _components[^1].Order > component.Order)
            _sorted = false;
        _components.Add(component);
        if (hook == Hooks.Resized)
            _sizes.Add(new Vector2(float.NaN));
    }

    /// <summary>Calls them. False when there was nobody to call.</summary>
    public bool Run(App app)
    {
        if (!_sorted)
            Sort();
        // Components that wake meanwhile are started in this frame, but take part in its other hooks from the next one.
        var count = _components.Count;
        var hasCalled = false;
        for (var i = 0; i < (hook == Hooks.Start ? _components.Count : count); i++)
        {
            var component = _components[i];
            if (component.IsAwake)
                hasCalled |= Call(app, component, i);
        }
        DropSleepers();
        return hasCalled;
    }

    private bool Call(App app, Component component, int index)
    {
        try
        {
            switch (hook)
            {
                case Hooks.Start: component.CallStart(); break;
                case Hooks.Update: component.CallUpdate(); break;
                case Hooks.LateUpdate: component.CallLateUpdate(); break;
                case Hooks.Resized when _sizes[index] != component.Node.Size:
                    _sizes[index] = component.Node.Size;
                    component.CallResized();
                    break;
                case Hooks.Resized: return false;
            }
        }
        catch (Exception error)
        {
            app.Log.Exception(error, component);
        }
        return true;
    }

    private void DropSleepers()
    {
        var kept = 0;
        for (var i = 0; i < _components.Count; i++)
        {
            var component = _components[i];
            if (!component.IsAwake || hook == Hooks.Start)
            {
                component.Listed &= ~hook;
                continue;
            }
            if (kept != i)
            {
                _components[kept] = component;
                if (hook == Hooks.Resized)
                    _sizes[kept] = _sizes[i];
            }
            kept++;
        }
        _components.RemoveRange(kept, _components.Count - kept);
        if (hook == Hooks.Resized)
            _sizes.RemoveRange(kept, _sizes.Count - kept);
    }

    /// <summary>Insertion sort: stable, and the list is nearly sorted already.</summary>
    private void Sort()
    {
        for (var i = 1; i < _components.Count; i++)
        {
            var component = _components[i];
            var size = hook == Hooks.Resized ? _sizes[i] : default;
            var at = i - 1;
            for (; at >= 0 && _components[at].Order > component.Order; at--)
            {
                _components[at + 1] = _components[at];
                if (hook == Hooks.Resized)
                    _sizes[at + 1] = _sizes[at];
            }
            _components[at + 1] = component;
            if (hook == Hooks.Resized)
                _sizes[at + 1] = size;
        }
        _sorted = true;
    }
}
