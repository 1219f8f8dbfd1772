namespace Tallowmere;

// Single assets by one label. What is loaded here stays painted until it is unloaded.
public sealed partial class LabeledAssetManager
{
    private readonly Stack<LevelBackground> _Loaded = new();
    private Node? _InstantiatedObject;

    /// <summary>Hands out everything that carries a label, one by one.</summary>
    public void LoadFolder(AssetGroupLabel label, Action<LevelBackground> onObjectLoadSuccess, Action? onObjectLoadFail = null)
    {
        if (label != AssetGroupLabel.None)
            Run(LoadFolder([label], found => found.ForEach(onObjectLoadSuccess), onObjectLoadFail));
    }

    /// <summary>Loads the first asset that carries a label.</summary>
    public void LoadSingleObject(AssetGroupLabel label, Action<LevelBackground>? onObjectLoadSuccess, Action? onObjectLoadFail = null) =>
        LoadFirst(label, onObjectLoadFail, found =>
        {
            found.Hold();
            _Loaded.Push(found);
            onObjectLoadSuccess?.Invoke(found);
        });

    /// <summary>Loads the first asset that carries a label, and shows it on a new node as large as the play area.</summary>
    public void LoadAndInstantiateObject(AssetGroupLabel label, Action<Node>? onObjectLoadSuccess, Action? onObjectLoadFail = null) =>
        LoadFirst(label, onObjectLoadFail, found =>
        {
            _InstantiatedObject = new Node(found.Name).Stretch();
            _InstantiatedObject.Add<LevelBackgroundView>(view => view.Background = found);
            onObjectLoadSuccess?.Invoke(_InstantiatedObject);
        });

    /// <summary>Unloads all single assets; what is shown on a node stays.</summary>
    public void UnloadAll()
    {
        while (_Loaded.Count > 0)
            UnloadLastObject();
    }

    public void UnloadLastObject()
    {
        if (_Loaded.TryPop(out var last))
            last.LetGo();
    }

    /// <summary>Takes away the node that was made last.</summary>
    public void UnloadInstantiatedObject() => UnloadInstantiatedObject(_InstantiatedObject);

    public static void UnloadInstantiatedObject(Node? obj) => obj?.Destroy();

    private void LoadFirst(AssetGroupLabel label, Action? onFail, Action<LevelBackground> onSuccess)
    {
        if (label != AssetGroupLabel.None)
            Run(Load([label], static _ => true, onSuccess, onFail));
    }
}
