namespace Tallowmere;

/// <summary>Brings stretches of land into an order in which the view changes often, and rivers come at even distances.</summary>
internal static class SceneryOrder
{
    public static List<SegmentNature> Arrange(List<SegmentNature> natures, int length, RandomSource random)
    {
        for (var i = 0; i < natures.Count; i++)
        {
            var other = random.Range(i, natures.Count);
            (natures[i], natures[other]) = (natures[other], natures[i]);
        }
        DistributeRivers(natures, length);
        return OrderSegments(natures);
    }

    internal static void DistributeRivers(List<SegmentNature> natures, int length)
    {
        var rivers = natures.FindAll(IsRiver);
        if (rivers.Count < 2)
            return;
        natures.RemoveAll(IsRiver);
        for (var i = 0; i < rivers.Count; i++)
        {
            var target = (int)((i + 0.5f) * (length / rivers.Count));
            var at = 0;
            for (var sum = 0; at < natures.Count && sum < target; at++)
                sum += natures[at].Length;
            natures.Insert(at, rivers[i]);
        }
    }

    /// <summary>The land begins and ends with a river, and neighbours differ as long as that is possible.</summary>
    private static List<SegmentNature> OrderSegments(List<SegmentNature> natures)
    {
        var ordered = new List<SegmentNature>(natures.Count);
        Take(IsRiver, ordered);
        Take(static nature => nature.Type == BackgroundSegmentType.Forest, ordered);
        var end = new List<SegmentNature>(1);
        Take(IsRiver, end);
        while (natures.Count > 0)
        {
            // The next one, not any: rivers stay at their distances.
            var next = natures.FindIndex(nature => ordered.Count == 0 || nature.Type != ordered[^1].Type);
            if (next < 0)
                break;
            ordered.Add(natures[next]);
            natures.RemoveAt(next);
        }
        // What is left is all of one kind: it makes some stretches of that kind longer, all along the way.
        for (var i = 0; i < natures.Count; i++)
        {
            var beside = ordered.FindIndex((i + 1) * ordered.Count / (natures.Count + 1), nature => nature.Type == natures[i].Type);
            ordered.Insert(beside < 0 ? ordered.Count : beside, natures[i]);
        }
        return [.. ordered, .. end];

        void Take(Predicate<SegmentNature> match, List<SegmentNature> into)
        {
            if (natures.FindIndex(match) is >= 0 and var index)
            {
                into.Add(natures[index]);
                natures.RemoveAt(index);
            }
        }
    }

    private static bool IsRiver(SegmentNature nature) => nature.Type == BackgroundSegmentType.River;
}
