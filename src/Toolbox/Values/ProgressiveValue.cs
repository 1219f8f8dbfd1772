using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tallowmere;

/// <summary>A staircase of values: each use can lead to the next one, and the last one stays.</summary>
[Serializable]
public sealed class ProgressiveValue<T> : IJsonOnDeserialized
{
    private readonly List<T> values = [];
    private int counter;

    public ProgressiveValue(T value) => values.Add(value);

    /// <summary>For the serializer, which fills the values.</summary>
    private ProgressiveValue() { }

    /// <summary>A saved staircase without a step is none: its owner keeps the one it was made with.</summary>
    void IJsonOnDeserialized.OnDeserialized()
    {
        if (values.Count == 0)
            throw new JsonException("It has no values.");
    }

    public T GetValue() => values[Math.Clamp(counter, 0, values.Count - 1)];

    public void IncrementCounter() => counter++;

    public void ResetCounter() => counter = 0;

    /// <summary>Takes other values and keeps the place. Without any, nothing changes.</summary>
    public void SetValues(List<T>? _values)
    {
        if (_values is not { Count: > 0 })
            return;
        values.Clear();
        values.AddRange(_values);
    }
}
