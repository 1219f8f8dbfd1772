namespace Fernhollow.Engine;

/// <summary>The named layers that drawings are sorted into, from the farthest to the nearest.</summary>
public sealed class SortingLayers
{
    public const string Default = "Default";

    private List<string> _names = ["2D Background", Default, "2D Game Effects", "UI", "Overlay Effects"];

    public IReadOnlyList<string> Names
    {
        get => _names;
        set => _names = [.. value];
    }

    /// <summary>The layer's place; an unknown name counts as the default layer.</summary>
    public int IndexOf(string name)
    {
        var index = _names.IndexOf(name);
        return index < 0 ? Math.Max(0, _names.IndexOf(Default)) : index;
    }
}
