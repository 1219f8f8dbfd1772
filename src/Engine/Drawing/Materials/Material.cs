namespace Fernhollow.Engine;

/// <summary>
/// Named values that an effect is drawn with: numbers, colours and pictures of the content. Code that moves a value need not
/// know the effect; it asks whether there is a value of that name.
/// </summary>
public sealed class Material
{
    private readonly Dictionary<string, float> _numbers = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Color> _colors = new(StringComparer.Ordinal);
    private readonly Dictionary<string, string> _pictures = new(StringComparer.Ordinal);

    public Material(MaterialEffect effect)
    {
        Effect = effect;
        effect.Prepare(this);
    }

    public event Action? Changed;

    public MaterialEffect Effect { get; }

    public bool Has(string name) => _numbers.ContainsKey(name) || _colors.ContainsKey(name) || _pictures.ContainsKey(name);

    internal bool IsColor(string name) => _colors.ContainsKey(name);

    /// <summary>A number, 0 when there is none of that name.</summary>
    public float Number(string name) => _numbers.GetValueOrDefault(name);

    /// <summary>A colour, white when there is none of that name.</summary>
    public Color Color(string name) => _colors.GetValueOrDefault(name, Engine.Color.White);

    /// <summary>Name of a picture, empty when there is none of that name.</summary>
    public string Picture(string name) => _pictures.GetValueOrDefault(name, "");

    public Material Set(string name, float value) => Set(_numbers, name, value);

    public Material Set(string name, Color value) => Set(_colors, name, value);

    public Material SetPicture(string name, string picture) => Set(_pictures, name, picture);

    /// <summary>A material with the same effect and values that goes its own way from here.</summary>
    public Material Copy()
    {
        var copy = new Material(Effect);
        foreach (var (name, value) in _numbers)
            copy._numbers[name] = value;
        foreach (var (name, value) in _colors)
            copy._colors[name] = value;
        foreach (var (name, value) in _pictures)
            copy._pictures[name] = value;
        return copy;
    }

    private Material Set<T>(Dictionary<string, T> values, string name, T value)
    {
        if (values.TryGetValue(name, out var before) && EqualityComparer<T>.Default.Equals(before, value))
            return this;
        values[name] = value;
        Changed?.Invoke();
        return this;
    }
}
