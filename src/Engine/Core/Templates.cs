namespace Fernhollow.Engine;

/// <summary>Named builders of nodes, such as "Managers/GameStore" or "UIMessageScreen". Making a copy runs the builder.</summary>
public sealed class Templates(App app)
{
    private readonly Dictionary<string, Action<Node>> _builders = new(StringComparer.Ordinal);

    /// <summary>Registers a builder; a later one of the same name replaces it.</summary>
    public void Add(string name, Action<Node> build) => _builders[name] = build;

    public void Remove(string name) => _builders.Remove(name);

    public bool Has(string name) => _builders.ContainsKey(name);

    /// <summary>
    /// Makes a copy under <paramref name="parent"/>. The whole tree is built first; then its components are created,
    /// before this call returns.
    /// </summary>
    public Node Make(string name, Node? parent = null)
    {
        if (!_builders.TryGetValue(name, out var build))
            throw new TemplateMissingException(name);
        var node = new Node(name[(name.LastIndexOf('/') + 1)..], parent ?? app.Scenes.Current.Root, active: false);
        build(node);
        node.Active = true;
        return node;
    }

    public T Make<T>(string name, Node? parent = null) where T : class =>
        Make(name, parent).Get<T>() ?? throw new InvalidOperationException($"The template '{name}' has no {typeof(T).Name}.");
}

public sealed class TemplateMissingException(string name) : Exception($"There is no template named '{name}'.")
{
    public string Template { get; } = name;
}
