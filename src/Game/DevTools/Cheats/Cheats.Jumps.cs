using System.Globalization;
using static Tallowmere.UserData;

namespace Tallowmere;

// Jumps to a level whose number was typed. Each answers with what has happened.
public static partial class Cheats
{
    /// <summary>So many words an average level has: a jump pays for what it leaves out.</summary>
    private const int WordsPerLevel = 7;

    /// <summary>The modes beside the campaign that a developer can jump in.</summary>
    public static readonly IReadOnlyList<ExtraGameModes> JumpModes = [ExtraGameModes.Competitive, ExtraGameModes.Blocks, ExtraGameModes.Draggable];

    /// <summary>Makes a level of the campaign the next one, also backwards.</summary>
    public static string JumpInCampaign(string typed)
    {
        if (!TryRead(typed, out var level))
            return "Invalid input for level. Please enter a valid number.";
        if (level < 1 || level > Game.GetMapTotalFloors() + 1)
            return $"Invalid level: {level}.";
        var skipped = level - 1 - Game.GetMapLastLevelCompleted();
        Game.SetCampaignLevel(level - 1);
        var points = Math.Max(0, skipped) * Vor.game_setup_v2.points_per_word_found * WordsPerLevel;
        GameStore.AddPoints(points);
        Announce();
        return points > 0 ? $"Jumping to level {level} (+{points} pts)..." : $"Jumping to level {level}...";
    }

    /// <summary>How many levels the player can reach in a mode: those that were won and those that wait.</summary>
    public static int CountReachable(ExtraGameModes mode) => Vor.UserData.GetExtraModeLevels(mode) + LastCompleted(mode);

    public static int LastCompleted(ExtraGameModes mode) => mode switch
    {
        ExtraGameModes.Competitive => Game.SearchCompetitiveGameManager.LastCompletedLevelNumber,
        ExtraGameModes.Blocks => Game.BlocksCampaignGameManager.LastCompletedLevelNumber,
        _ => Game.ShuffleQuotesGameManager.LastCompletedLevelNumber,
    };

    /// <summary>The same in a mode beside the campaign. Levels that are left out no longer wait; a jump backwards brings none back.</summary>
    public static string JumpInMode(ExtraGameModes mode, string typed)
    {
        if (!TryRead(typed, out var level))
            return $"Invalid input for {mode} level.";
        var (before, reachable) = (LastCompleted(mode), CountReachable(mode));
        if (level < 1 || level > reachable)
            return $"Invalid level: {level}. Range: 1-{reachable}.";
        SetLastCompleted(mode, level - 1);
        for (var skipped = level - 1 - before; skipped > 0 && Vor.UserData.RemoveFirstAvailableExtraModeLevel(mode); skipped--) { }
        Vor.Save();
        Announce();
        return $"<b>{mode}:</b> Jumped to level {level} / {reachable}.";
    }

    private static void SetLastCompleted(ExtraGameModes mode, int level)
    {
        switch (mode)
        {
            case ExtraGameModes.Competitive: Game.SearchCompetitiveGameManager.SetLastCampaignLevel(level); break;
            case ExtraGameModes.Draggable: Game.ShuffleQuotesGameManager.SetLastCampaignLevel(level); break;
            case ExtraGameModes.Blocks:
                Game.BlocksCampaignGameManager.SetLastCampaignLevel(level);
                if (EventsManager.Instantiated)
                    EventsManager.Instance.ForceSetLastFloorCompleted(level);
                break;
        }
    }

    private static bool TryRead(string typed, out int level) => int.TryParse(typed, NumberStyles.Integer, CultureInfo.InvariantCulture, out level);
}
