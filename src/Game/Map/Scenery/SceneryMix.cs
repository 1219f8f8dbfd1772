namespace Tallowmere;

/// <summary>Chooses how many stretches of each nature there are, so that together they are exactly as long as they should be.</summary>
internal static class SceneryMix
{
    /// <summary>There is a river at least this often.</summary>
    private const int RiverDistance = 250;

    /// <summary>How often another way to the same length takes the place of the first one.</summary>
    private const float Change = 0.35f;

    public static List<SegmentNature> Choose(int neededLength, IReadOnlyList<SegmentNature> available, RandomSource random)
    {
        // All natures have even lengths.
        var length = neededLength - neededLength % 2;
        var shortest = 0;
        foreach (var nature in available)
        {
            if (nature.Type == BackgroundSegmentType.River && (shortest == 0 || nature.Length < shortest))
                shortest = nature.Length;
        }
        var rivers = shortest == 0 ? 0 : Math.Min(Math.Max(1, (length + RiverDistance - 1) / RiverDistance), length / shortest);
        return TryBuildWithAll(length, available, rivers, random)
            ?? TryBuildExactCombo(length, available, rivers, random)
            ?? CreateClosestCombo(length, available);
    }

    /// <summary>One of each nature, and whatever fills the rest.</summary>
    private static List<SegmentNature>? TryBuildWithAll(int length, IReadOnlyList<SegmentNature> available, int rivers, RandomSource random)
    {
        foreach (var nature in available)
        {
            length -= nature.Length;
            rivers -= nature.Type == BackgroundSegmentType.River ? 1 : 0;
        }
        if (TryBuildExactCombo(length, available, Math.Max(0, rivers), random) is not { } rest)
            return null;
        return [.. available, .. rest];
    }

    /// <summary>Natures that are exactly so long together, with at least so many rivers; null when there are none.</summary>
    internal static List<SegmentNature>? TryBuildExactCombo(int length, IReadOnlyList<SegmentNature> available, int rivers, RandomSource random)
    {
        if (length < 0)
            return null;
        // For each length and number of rivers, the last step on a way to it: a nature and the rivers before it.
        var steps = new (sbyte Nature, short Rivers)[length + 1, rivers + 1];
        for (var at = 0; at <= length; at++)
        {
            for (var had = 0; had <= rivers; had++)
            {
                if (at + had > 0 && steps[at, had].Nature == 0)
                    continue;
                for (sbyte i = 0; i < available.Count; i++)
                {
                    var next = at + available[i].Length;
                    if (next > length)
                        continue;
                    var have = Math.Min(rivers, had + (available[i].Type == BackgroundSegmentType.River ? 1 : 0));
                    if (steps[next, have].Nature == 0 || random.Value < Change)
                        steps[next, have] = ((sbyte)(i + 1), (short)had);
                }
            }
        }
        var found = new List<SegmentNature>();
        for (var left = rivers; length > 0;)
        {
            var (nature, before) = steps[length, left];
            if (nature == 0)
                return null;
            found.Add(available[nature - 1]);
            (length, left) = (length - available[nature - 1].Length, before);
        }
        return found.Count == 0 && rivers > 0 ? null : found;
    }

    /// <summary>The longest that fits, again and again. It may end too early.</summary>
    internal static List<SegmentNature> CreateClosestCombo(int length, IReadOnlyList<SegmentNature> available)
    {
        var found = new List<SegmentNature>();
        while (true)
        {
            var longest = default(SegmentNature);
            foreach (var nature in available)
            {
                if (nature.Length <= length && nature.Length > longest.Length)
                    longest = nature;
            }
            if (longest.Length == 0)
                return found;
            found.Add(longest);
            length -= longest.Length;
        }
    }
}
