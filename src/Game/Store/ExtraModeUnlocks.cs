using static Tallowmere.UserData;

namespace Tallowmere.ZozeVezari;

/// <summary>
/// Which levels of the campaign unlock a level of an extra mode, and of which. Every mode has a first one of its own; after those,
/// and up to five of them, the modes take turns at even distances for ever.
/// </summary>
public sealed class ExtraModeUnlocks
{
    private const int TableSize = 5;
    private const int UsualDistance = 10;

    /// <summary>Nobody looks further ahead: the campaign ends long before.</summary>
    private const int LastSlot = 3904;

    private readonly List<ExtraGameModes> _modes;
    private readonly List<int> _levels;

    /// <param name="first">The modes that are switched on, each with its first campaign level.</param>
    public ExtraModeUnlocks(params List<(int Level, ExtraGameModes Mode)> first)
    {
        _modes = first.ConvertAll(it => it.Mode);
        _levels = first.ConvertAll(it => it.Level);
        while (_levels.Count is > 0 and < TableSize)
            _levels.Add(_levels[^1] + Distance);
    }

    /// <summary>No mode is switched on.</summary>
    public bool IsEmpty => _modes.Count == 0;

    /// <summary>The modes that are switched on.</summary>
    public IReadOnlyList<ExtraGameModes> Modes => _modes;

    private static int Distance => Vor.extra_modes.unlock_level_every_x_levels is > 0 and var levels ? levels : UsualDistance;

    public ExtraGameModes ModeOf(int slot) => _modes[slot % _modes.Count];

    public int LevelOf(int slot) => slot < TableSize ? _levels[slot] : _levels[^1] + (slot - TableSize + 1) * Distance;

    /// <summary>The place of a campaign level in the order; -1 when it unlocks nothing.</summary>
    public int SlotOf(int level)
    {
        var slot = _levels.IndexOf(level);
        if (slot >= 0 || _levels.Count == 0)
            return slot;
        var (steps, rest) = Math.DivRem(level - _levels[^1], Distance);
        return steps > 0 && rest == 0 ? steps + TableSize - 1 : -1;
    }

    /// <summary>Everything that is unlocked by a progress in the campaign: up to the first level that is not reached yet.</summary>
    public List<(int Level, ExtraGameModes Mode)> UpTo(int progress)
    {
        var unlocked = new List<(int, ExtraGameModes)>();
        for (var slot = 0; !IsEmpty && slot <= LastSlot && LevelOf(slot) <= progress; slot++)
            unlocked.Add((LevelOf(slot), ModeOf(slot)));
        return unlocked;
    }

    /// <summary>The campaign levels that unlock the first levels of a mode; none when it is switched off.</summary>
    public List<int> FirstOf(ExtraGameModes mode, int count)
    {
        var levels = new List<int>();
        for (var slot = 0; _modes.Contains(mode) && levels.Count < count && slot <= LastSlot; slot++)
        {
            if (ModeOf(slot) == mode)
                levels.Add(LevelOf(slot));
        }
        return levels;
    }

    /// <summary>The next campaign level that unlocks one of a mode; 0 when there is none.</summary>
    public int NextOf(ExtraGameModes mode, int progress)
    {
        for (var slot = 0; _modes.Contains(mode) && slot <= LastSlot; slot++)
        {
            if (LevelOf(slot) > progress && ModeOf(slot) == mode)
                return LevelOf(slot);
        }
        return 0;
    }
}
