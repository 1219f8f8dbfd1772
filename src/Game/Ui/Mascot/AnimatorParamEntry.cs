namespace Tallowmere;

public enum AnimatorParamType
{
    Float = 0,
    Int = 1,
    Bool = 2,
    Trigger = 3,
}

/// <summary>One value of a pose. A number can be drawn anew each time.</summary>
public sealed record AnimatorParamEntry(string Name, AnimatorParamType Type)
{
    /// <summary>The number is drawn between its two limits, both included.</summary>
    public bool UseInterval { get; init; }

    public float FloatValue { get; init; }
    public float FloatMin { get; init; }
    public float FloatMax { get; init; }
    public int IntValue { get; init; }
    public int IntMin { get; init; }
    public int IntMax { get; init; }
    public bool BoolValue { get; init; }

    public float ResolveFloat() => UseInterval
        ? App.Current.Random.Range(Math.Min(FloatMin, FloatMax), Math.Max(FloatMin, FloatMax))
        : FloatValue;

    public int ResolveInt() => UseInterval
        ? App.Current.Random.Range(Math.Min(IntMin, IntMax), Math.Max(IntMin, IntMax) + 1)
        : IntValue;
}
