namespace Tallowmere;

/// <summary>
/// The generator of everything that must come out the same for the same seed: boards, level sizes, category picks.
/// A linear congruential generator whose bounded values are remainders; a test freezes its numbers.
/// </summary>
public sealed class DeterministicRandom
{
    private const long m = 4294967296;
    private const long a = 1664525;
    private const long c = 1013904223;
    private const long DefaultStaticSeed = 123456789;

    private long _last;
    private long _seed;

    /// <summary>Seeds from the current time.</summary>
    public DeterministicRandom() : this((App.HasCurrent ? App.Current.Clock.Now : DateTime.Now).Ticks % m) { }

    public DeterministicRandom(long seed) => ResetSeed(seed);

    /// <summary>With <paramref name="useDefault"/> the sequence is always the same one, else it is seeded from the current time.</summary>
    public DeterministicRandom(bool useDefault) : this()
    {
        if (useDefault)
            ResetSeed(m);
    }

    /// <summary>The running game's shared generator, for the main thread only.</summary>
    private static DeterministicRandom Shared => App.Current.Own<SharedGenerator>().Generator;

    public static long Next_static() => Shared.Next();

    public static long Next_static(long maxValue) => Shared.Next(maxValue);

    public static int NextInt_static(int maxValue) => Shared.NextInt(maxValue);

    public static int Range_static(int minValue, int maxValue) => Shared.Range(minValue, maxValue);

    public static void ResetSeed_static() => ResetSeedTo_static(DefaultStaticSeed);

    public static void ResetSeedTo_static(long seed) => Shared.ResetSeed(seed);

    public long Next()
    {
        // The remainder keeps the sign, so negative seeds give negative numbers.
        _last = unchecked(_last * a + c) % m;
        return _last;
    }

    /// <summary>A number below <paramref name="maxValue"/>; a maximum of 0 gives the whole drawn number.</summary>
    public long Next(long maxValue) => Remainder(Next(), maxValue);

    public int NextInt(int maxValue) => unchecked((int)Remainder(Next(), maxValue));

    /// <summary>A number from <paramref name="minValue"/> up to, but not including, <paramref name="maxValue"/>. The bounds must differ.</summary>
    public int Range(int minValue, int maxValue) => unchecked(minValue + (int)Remainder(Next(), maxValue - minValue));

    /// <summary>
    /// A number between two others: the remainder of the drawn whole number by the width. A whole width gives only whole steps,
    /// and equal bounds give no number.
    /// </summary>
    public float Range(float minValue, float maxValue) => Next() % (maxValue - minValue) + minValue;

    /// <summary>Starts the sequence again.</summary>
    public void ResetSeed() => _last = _seed;

    public void ResetSeed(long seed) => _last = _seed = seed;

    private static long Remainder(long value, long divisor) => divisor switch
    {
        0 => value,
        -1 => 0,
        _ => value % divisor,
    };

    private sealed class SharedGenerator
    {
        public DeterministicRandom Generator { get; } = new(DefaultStaticSeed);
    }
}
