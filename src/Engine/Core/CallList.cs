namespace Fernhollow.Engine;

/// <summary>The awake components that have one of the frame's hooks, in their order of waking within their order number.</summary>
internal sealed class CallList(Hooks hook)
{
    private readonly List<Component> _components = [];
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
            component.ToldSize = null;
    }

    /// <summary>Calls them. False when there was nobody to call.</summary>
    public bool Run(App app)
    {
        if (!_sorted)
            Sort(_components);
        _sorted = true;
        // Components that wake meanwhile are started in this frame, but take part in its other hooks from the next one.
        var count = _components.Count;
        var hasCalled = false;
        for (var i = 0; i < (hook == Hooks.Start ? _components.Count : count); i++)
        {
            var component = _components[i];
            if (component.IsAwake)
                hasCalled |= Call(app, component);
        }
        DropSleepers();
        return hasCalled;
    }

    private bool Call(App app, Component component)
    {
        try
        {
            switch (hook)
            {
                case Hooks.Start: component.CallStart(); break;
                case Hooks.Update: component.CallUpdate(); break;
                case Hooks.LateUpdate: component.CallLateUpdate(); break;
                case Hooks.Resized when component.ToldSize == component.Node.Size: return false;
                case Hooks.Resized:
                    component.ToldSize = component.Node.Size;
                    component.CallResized();
                    break;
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
            if (_components[i].IsAwake && hook != Hooks.Start)
                _components[kept++] = _components[i];
            else
                _components[i].Listed &= ~hook;
        }
        _components.RemoveRange(kept, _components.Count - kept);
    }

    /// <summary>Sorts by order number, those of the same one as they stand: by insertion, since such lists are nearly sorted already.</summary>
    public static void Sort(List<Component> components)
    {
        for (var i = 1; i < components.Count; i++)
        {
            var component = components[i];
            var at = i - 1;
            for (; at >= 0 && components[at].Order > component.Order; at--)
                components[at + 1] = components[at];
            components[at + 1] = component;
        }
    }
}
