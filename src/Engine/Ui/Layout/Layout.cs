namespace Fernhollow.Engine;

public static class Layout
{
    /// <summary>Settles the layout of a node and of all below it at once, for code that needs the sizes in this frame.</summary>
    public static void Rebuild(Node node)
    {
        Arranger.Settle(node);
        foreach (var child in node.Children)
        {
            if (child.ActiveInTree)
                Rebuild(child);
        }
    }
}
