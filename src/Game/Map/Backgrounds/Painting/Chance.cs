namespace Tallowmere.Backgrounds;

/// <summary>
/// Chance that depends on the place alone: the same spot of the same picture always gets the same tree, however wide the
/// window is that looks at it.
/// </summary>
internal readonly struct Chance(int seed)
{
    /// <summary>A seed from a name, the same on every machine.</summary>
    public static int Seed(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619u;
        return (int)hash;
    }

    /// <summary>Another chance for the things of another kind.</summary>
    public Chance Other(int number) => new((int)Mix((uint)seed ^ (uint)number * 0x9E3779B9u));

    /// <summary>From 0 to 1 for the thing with that number; <paramref name="trait"/> tells its traits apart.</summary>
    public float At(int thing, int trait = 0) => (Mix((uint)seed + (uint)thing * 0x85EBCA6Bu + (uint)trait * 0xC2B2AE35u) >> 8) / (float)(1 << 24);

    public float Between(float least, float most, int thing, int trait = 0) => least + (most - least) * At(thing, trait);

    /// <summary>A soft line through chance heights from -1 to 1, one for each whole number.</summary>
    public float Wave(float x)
    {
        var cell = (int)MathF.Floor(x);
        var t = x - cell;
        t = t * t * (3 - 2 * t);
        return (At(cell) + (At(cell + 1) - At(cell)) * t) * 2 - 1;
    }

    private static uint Mix(uint x)
    {
        x = (x ^ (x >> 16)) * 0x7FEB352Du;
        x = (x ^ (x >> 15)) * 0x846CA68Bu;
        return x ^ (x >> 16);
    }
}
