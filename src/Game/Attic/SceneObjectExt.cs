namespace Tallowmere;

/// <summary>Switches the drawing on a node, and leaves the node as it is.</summary>
public static class SceneObjectExt
{
    public static void EnableMeshRenderer(this Node? thisT) => thisT?.Get<Visual>()?.Enabled = true;

    public static void DisableMeshRenderer(this Node? thisT) => thisT?.Get<Visual>()?.Enabled = false;
}
