namespace Tallowmere.Essentials;

// The tree of scene objects.
public static partial class Utilities
{
    /// <summary>Destroys the children from an index on, at the end of the frame.</summary>
    public static void DestroyAllChildren(Node? parent, int startingIndex = 0)
    {
        for (var i = (parent?.Children.Count ?? 0) - 1; i >= startingIndex; i--)
            parent!.Children[i].Destroy();
    }

    /// <summary>Puts an object with all below it on a layer.</summary>
    public static void SetObjectLayer(Node thisT, string layer)
    {
        thisT.Layer = layer;
        foreach (var child in thisT.Children)
            SetObjectLayer(child, layer);
    }

    public static void ShowChildren(Node thisT, int startIndex = 0) => SetChildrenActive(thisT, startIndex, true);

    public static void HideChildren(Node thisT, int startIndex = 0) => SetChildrenActive(thisT, startIndex, false);

    /// <summary>Whether all children are awake, or all asleep.</summary>
    public static bool CheckAllChildrenVisibility(Node thisT, bool checkIfActive) =>
        thisT.Children.All(child => child.ActiveInTree == checkIfActive);

    /// <summary>How many children are awake, or asleep.</summary>
    public static int CountChildrenVisibility(Node thisT, bool checkIfActive) =>
        thisT.Children.Filter(child => child.ActiveInTree == checkIfActive).ToList().Count;

    /// <summary>The names of all awake objects below one.</summary>
    public static List<string> GetChildrenNames(Node thisT)
    {
        var names = new List<string>();
        foreach (var child in thisT.Children)
        {
            if (!child.ActiveInTree)
                continue;
            names.Add(child.Name);
            names.AddRange(GetChildrenNames(child));
        }
        return names;
    }

    /// <summary>The names from an ancestor down to an object, "Parent/Child/Object".</summary>
    public static string GetObjectFullPath(Node? thisT, Node? parent)
    {
        if (thisT == null || parent == null || !thisT.IsBelow(parent))
            return "";
        var path = thisT.Name;
        for (var node = thisT.Parent!; node != parent; node = node.Parent!)
            path = $"{node.Name}/{path}";
        return $"{parent.Name}/{path}";
    }

    /// <summary>The way from an ancestor down to an object by the places among the siblings, "0/3/".</summary>
    public static string GetIndexPathFromParent(Node thisT, Node parent)
    {
        var path = "";
        if (thisT.IsBelow(parent))
        {
            for (var node = thisT; node != parent; node = node.Parent!)
                path = $"{node.SiblingIndex}/{path}";
        }
        return path;
    }

    /// <summary>Follows a path of <see cref="GetIndexPathFromParent"/>.</summary>
    public static Node? GetSceneObjectromIndexPath(Node parent, string indexPath)
    {
        foreach (var part in indexPath.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!int.TryParse(part, out var index) || index < 0 || index >= parent.Children.Count)
                return null;
            parent = parent.Children[index];
        }
        return parent;
    }

    /// <summary>Finds an object by the names on the way to it: below a parent, or from the top of any scene.</summary>
    public static Node? GetSceneObjectFromPath(Node? parent, string path, bool absolutePath = false)
    {
        if (!absolutePath)
            return parent?.Find(path);
        foreach (var scene in App.Current.Scenes.All)
        {
            if (scene.Root.Find(path.TrimStart('/')) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The nearest object above another one whose name contains a text.</summary>
    public static Node? FindParentWithName(Node parent, string _name)
    {
        for (var node = parent.Parent; node != null; node = node.Parent)
        {
            if (node.Name.Contains(_name, StringComparison.Ordinal))
                return node;
        }
        return null;
    }

    /// <summary>Whether an object has a component. The log names the one that has none.</summary>
    public static bool CheckIfValidComponent<T>(Node obj) where T : class
    {
        if (obj.Get<T>() != null)
            return true;
        App.Current.Log.Warning($"No {typeof(T).Name} component found at {obj.Name}", obj);
        return false;
    }

    private static void SetChildrenActive(Node parent, int from, bool active)
    {
        for (var i = from; i < parent.Children.Count; i++)
            parent.Children[i].Active = active;
    }
}
