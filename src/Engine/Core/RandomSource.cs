namespace Fernhollow.Engine;

/// <summary>
/// The engine's random numbers. The map and its scenery are drawn from a seed, so the algorithm (xorshift with a
/// multiplied result, seeded through a splitting mix) never changes.
/// </summary>
public sealed class RandomSource
{
    public RandomSource(int seed) => Seed(seed);

    /// <summary>Everything that decides the following numbers.</summary>
    public ulong State { get; set; }

    /// <summary>A number from 0 to 1, both included.</summary>
    public float Value => (Next() >> 40) / (float)((1 << 24) - 1);

    public void Seed(int seed)
    {
        var mixed = (ulong)(uint)seed + 0x9E3779B97F4A7C15;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        State = (mixed ^ (mixed >> 31)) | 1;
    }

    /// <summary>A whole number from <paramref name="least"/> up to, but not including, <paramref name="end"/>. Equal bounds give that bound.</summary>
    public int Range(int least, int end)
    {
        var draw = Next() >> 32;
        return end <= least ? least : (int)(least + (long)(draw * (ulong)((long)end - least) >> 32));
    }

    /// <summary>A number between two others, both included.</summary>
    public float Range(float least, float most) => least + (most - least) * Value;

    private ulong Next()
    {
        var state = State;
        state ^= state >> 12;
        state ^= state << 25;
        state ^= state >> 27;
        State = state;
        return state * 0x2545F4914F6CDD1D;
    }
}
