using static Tallowmere.DailyMissionDifficulty;

namespace Tallowmere;

/// <summary>
/// Chooses the missions of a day by chance: easy, medium and hard ones, and harder ones for those who have completed every set lately.
/// No two are of a kind, as long as there are enough.
/// </summary>
/// <param name="canUse">Whether the player can complete a mission at all.</param>
public sealed class DailyMissionPicker(Predicate<DailyMissionDefinition> canUse)
{
    /// <param name="first">Missions that come in any case.</param>
    /// <param name="others">Those to choose from.</param>
    /// <param name="harderBy">How many sets were completed in a row; 0 when that shall not count.</param>
    public List<DailyMissionDefinition> Pick(List<DailyMissionDefinition> first, List<DailyMissionDefinition> others, int count, int harderBy)
    {
        var picked = first.GetRange(0, Math.Min(count, first.Count));
        SelectMissionsByDifficulty(picked, others, BuildDifficultySlots(count - picked.Count, harderBy));
        FillRemainingFromPool(picked, others, count);
        return picked;
    }

    /// <summary>The difficulties are spread evenly from easy to hard. Every completed set makes one of the easiest harder by a step.</summary>
    public static List<DailyMissionDifficulty> BuildDifficultySlots(int count, int harderBy)
    {
        var slots = new List<DailyMissionDifficulty>();
        for (var i = 0; i < count; i++)
            slots.Add((DailyMissionDifficulty)Math.Min(count < 4 ? i : 3 * i / count, (int)Hard));
        for (var steps = Math.Min(harderBy, count); steps > 0; steps--)
        {
            var easiest = 0;
            for (var i = 1; i < count; i++)
            {
                if (slots[i] < slots[easiest])
                    easiest = i;
            }
            if (slots[easiest] < Hard)
                slots[easiest]++;
        }
        return slots;
    }

    private void SelectMissionsByDifficulty(List<DailyMissionDefinition> picked, List<DailyMissionDefinition> others, List<DailyMissionDifficulty> slots)
    {
        var pools = new Dictionary<DailyMissionDifficulty, List<DailyMissionDefinition>>();
        foreach (var difficulty in (DailyMissionDifficulty[])[Easy, Medium, Hard])
        {
            pools[difficulty] = others.FindAll(mission => mission.Difficulty == difficulty);
            Utilities.Shuffle(pools[difficulty]);
        }
        slots.Sort((a, b) => b.CompareTo(a));
        foreach (var slot in slots)
        {
            // Rather a harder one than an easier one.
            DailyMissionDifficulty[] wishes = slot == Easy ? [Easy, Medium, Hard] : slot == Medium ? [Medium, Hard, Easy] : [Hard, Medium, Easy];
            foreach (var difficulty in wishes)
            {
                if (pools[difficulty].Find(mission => IsOfNewKind(mission, picked) && canUse(mission)) is not { } found)
                    continue;
                picked.Add(found);
                break;
            }
        }
    }

    /// <summary>Where kinds are too few, some may come twice.</summary>
    private void FillRemainingFromPool(List<DailyMissionDefinition> picked, List<DailyMissionDefinition> others, int count)
    {
        if (picked.Count >= count)
            return;
        List<DailyMissionDefinition> rest = [.. others];
        Utilities.Shuffle(rest);
        foreach (var mayRepeatKind in (bool[])[false, true])
        {
            foreach (var mission in rest)
            {
                if (picked.Count < count && !picked.Contains(mission) && (mayRepeatKind || IsOfNewKind(mission, picked)) && canUse(mission))
                    picked.Add(mission);
            }
        }
    }

    private static bool IsOfNewKind(DailyMissionDefinition mission, List<DailyMissionDefinition> picked) =>
        !picked.Exists(other => other.Type == mission.Type);
}
