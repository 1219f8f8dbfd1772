using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>A part of the world that is loaded and unloaded as a whole.</summary>
public sealed class Scene
{
    internal Scene(App app, string name, bool active)
    {
        Name = name;
        Root = new Node(app, name, active) { SizeDelta = app.Screen.Size };
    }

    public string Name { get; }

    /// <summary>The node above everything in the scene; as large as the play area.</summary>
    public Node Root { get; }
}

/// <summary>The scenes that are loaded beside each other, and those that can be loaded by name.</summary>
public sealed class Scenes
{
    private readonly App _app;
    private readonly Dictionary<string, Func<Node, IEnumerator<Wait>>> _builders = new(StringComparer.Ordinal);
    private readonly List<Scene> _loaded = [];
    private readonly Stack<List<Component>> _lists = new();
    private int _lastNodeId;

    internal Scenes(App app)
    {
        _app = app;
        Current = Kept = AddKept();
    }

    /// <summary>A scene is complete: its objects are awake.</summary>
    public event Action<Scene>? Loaded;

    /// <summary>Objects that outlive every other scene.</summary>
    public Scene Kept { get; private set; }

    /// <summary>Where nodes without a parent go: the scene loaded last.</summary>
    public Scene Current { get; private set; }

    public IReadOnlyList<Scene> All => _loaded;

    /// <summary>Registers a scene's builder. It may be a task: each of its steps is a part of the loading.</summary>
    public void Add(string name, Func<Node, IEnumerator<Wait>> build) => _builders[name] = build;

    public void Add(string name, Action<Node> build) => _builders[name] = root => Once(build, root);

    public Scene? Find(string name) => _loaded.Find(scene => scene.Name == name);

    /// <summary>Loads a scene beside those that are there. Nothing in it wakes before it is complete and allowed to.</summary>
    public SceneLoad Load(string name, bool allowActivation = true)
    {
        if (!_builders.TryGetValue(name, out var build))
            throw new ArgumentException($"There is no scene named '{name}'.", nameof(name));
        var load = new SceneLoad(name) { AllowActivation = allowActivation };
        _app.Routines.Start(Build(load, build));
        return load;
    }

    /// <summary>Destroys a scene with all that is in it.</summary>
    public void Unload(string name)
    {
        if (Find(name) is not { } scene || scene == Kept)
            return;
        _loaded.Remove(scene);
        if (Current == scene)
            Current = _loaded[^1];
        scene.Root.DestroyNow();
    }

    /// <summary>Moves a root object out of its scene, so that it stays when the scene is unloaded. Objects with a parent of their own stay where they are.</summary>
    public void Keep(Node node)
    {
        if (node.Parent is { Parent: null } root && root != Kept.Root)
            node.SetParent(Kept.Root);
    }

    /// <summary>All awake components of a type in the loaded scenes, in the order of the trees.</summary>
    public List<T> FindAll<T>() where T : class
    {
        var found = new List<T>();
        foreach (var scene in _loaded)
            found.AddRange(scene.Root.GetAllBelow<T>());
        return found;
    }

    public T? FindFirst<T>() where T : class
    {
        foreach (var scene in _loaded)
        {
            if (scene.Root.GetBelow<T>() is { } found)
                return found;
        }
        return null;
    }

    internal int NextNodeId() => ++_lastNodeId;

    internal void ResizeRoots(Vector2 size)
    {
        foreach (var scene in _loaded)
            scene.Root.SizeDelta = size;
    }

    internal List<Component> RentList() => _lists.TryPop(out var list) ? list : [];

    internal void ReturnList(List<Component> list)
    {
        list.Clear();
        _lists.Push(list);
    }

    /// <summary>Destroys every scene and begins with an empty one.</summary>
    internal void Clear()
    {
        for (var i = _loaded.Count - 1; i >= 0; i--)
            _loaded[i].Root.DestroyNow();
        _loaded.Clear();
        Current = Kept = AddKept();
    }

    private Scene AddKept()
    {
        var kept = new Scene(_app, "Kept", active: true);
        _loaded.Add(kept);
        return kept;
    }

    private IEnumerator<Wait> Build(SceneLoad load, Func<Node, IEnumerator<Wait>> build)
    {
        var scene = new Scene(_app, load.Name, active: false);
        try
        {
            var steps = build(scene.Root);
            while (steps.MoveNext())
            {
                load.Progress = Math.Min(0.9f, load.Progress + 0.1f);
                yield return steps.Current;
            }
            load.Progress = 0.9f;
            yield return Wait.Until(() => load.AllowActivation);
            scene.Root.SizeDelta = _app.Screen.Size;
            _loaded.Add(scene);
            Current = scene;
            scene.Root.Active = true;
            load.Progress = 1;
            load.IsDone = true;
        }
        finally
        {
            // The builder has failed, or the app ends: nobody else would clear away what is there.
            if (!load.IsDone)
            {
                load.HasFailed = true;
                scene.Root.DestroyNow();
            }
        }
        _app.Raise(Loaded, scene);
    }

    private static IEnumerator<Wait> Once(Action<Node> build, Node root)
    {
        build(root);
        yield break;
    }
}

/// <summary>A scene on its way in.</summary>
public sealed class SceneLoad(string name)
{
    public string Name { get; } = name;

    /// <summary>From 0 to 1. It stands at 0.9 while a complete scene waits to be activated.</summary>
    public float Progress { get; internal set; }

    /// <summary>While false, the complete scene is held back.</summary>
    public bool AllowActivation { get; set; }

    public bool IsDone { get; internal set; }

    /// <summary>It will never be done; the log says why.</summary>
    public bool HasFailed { get; internal set; }
}
