namespace Fernhollow.Engine;

public sealed partial class Node
{
    /// <summary>Wakes or puts to sleep what a change of switches or of parents touches.</summary>
    private void RefreshActivity()
    {
        var active = _active && (_parent == null || _parent.ActiveInTree);
        if (active == ActiveInTree)
            return;
        var touched = App.Scenes.RentList();
        // A hook may switch nodes over again: who is touched by that has been woken or put to sleep within it.
        if (active)
        {
            MarkActive(touched);
            CallList.Sort(touched);
            foreach (var component in touched)
            {
                if (component.Node.ActiveInTree)
                    component.Wake();
            }
        }
        else
        {
            MarkInactive(touched);
            foreach (var component in touched)
            {
                if (!component.Node.ActiveInTree)
                    component.Sleep();
            }
        }
        App.Scenes.ReturnList(touched);
    }

    private void MarkActive(List<Component> touched)
    {
        ActiveInTree = true;
        touched.AddRange(_components);
        foreach (var child in _children)
        {
            if (child._active)
                child.MarkActive(touched);
        }
    }

    private void MarkInactive(List<Component> touched)
    {
        ActiveInTree = false;
        _sleeps++;
        touched.AddRange(_components);
        foreach (var child in _children)
        {
            if (child.ActiveInTree)
                child.MarkInactive(touched);
        }
    }
}
