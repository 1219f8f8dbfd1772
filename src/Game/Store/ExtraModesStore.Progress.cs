using static Tallowmere.UserData;

namespace Tallowmere.ZozeVezari;

// The levels that wait, and the progress of the modes, follow the campaign, also when it was restored or changed from outside.
public sealed partial class ExtraModesStore
{
    /// <summary>How many levels of a mode were won in each language: those that the campaign had unlocked, or more where others could be played.</summary>
    public static Dictionary<string, int> GetProgress(ExtraGameModes mode)
    {
        var progress = User.GetProgressPerLanguage(mode);
        var reached = mode switch
        {
            ExtraGameModes.Competitive => Game.SearchCompetitiveGameManager.GetProgress(),
            ExtraGameModes.Blocks => EventsManager.Instantiated ? EventsManager.Instance.GetProgressPerLanguage() : [],
            _ => Game.ShuffleQuotesGameManager.GetProgress(),
        };
        foreach (var (language, level) in reached)
            progress[language] = Math.Max(level, progress.GetValueOrDefault(language));
        return progress;
    }

    /// <summary>Takes over what was played on another machine, by language.</summary>
    public void RestoreProgressBackup(
        IReadOnlyDictionary<string, int> blocks, IReadOnlyDictionary<string, int> competitive, IReadOnlyDictionary<string, int> draggable)
    {
        if (IsBlocksMapEnabled)
        {
            Restore(ExtraGameModes.Blocks, blocks, Game.BlocksCampaignGameManager, (language, level) =>
            {
                Game.BlocksCampaignGameManager.SetLastCampaignLevel(language, level);
                EventsManager.Instance.SetLastFloorCompleted(language, level);
            });
        }
        if (IsCompetitiveEnabled)
            Restore(ExtraGameModes.Competitive, competitive, Game.SearchCompetitiveGameManager, Game.SearchCompetitiveGameManager.SetLastCampaignLevel);
        if (IsQuotesMapEnabled)
            Restore(ExtraGameModes.Draggable, draggable, Game.ShuffleQuotesGameManager, Game.ShuffleQuotesGameManager.SetLastCampaignLevel);
        CheckIfHasUnlocks();
    }

    /// <summary>What was played here may belong to another way to play, so only what comes from elsewhere raises the progress.</summary>
    private void Restore(ExtraGameModes mode, IReadOnlyDictionary<string, int> played, BaseGameManager manager, Action<string, int> raiseProgress)
    {
        foreach (var (language, count) in played)
        {
            var known = Math.Min(count, manager.MaxLevels > 0 ? manager.MaxLevels : Constants.LastLevel);
            User.MarkExtraModeLevelsPlayed(mode, language, _Unlocks.FirstOf(mode, known));
            raiseProgress(language, known);
        }
        manager.SaveProgress();
    }

    /// <summary>Lets everything wait that the campaign has unlocked so far, as far as the modes have levels and it wasn't won.</summary>
    private void CheckIfHasUnlocks()
    {
        if (CampaignProgress > 0 && !_Unlocks.IsEmpty)
            User.RebuildExtraModeLevelsForCurrentLanguage(CapUnlockEntriesToMaxLevels(_Unlocks.UpTo(CampaignProgress)), FindPlayed());
    }

    /// <summary>
    /// The settings may unlock the modes at other levels than before. What was won stays won: as many of a mode's first levels count as played.
    /// The floors of the blocks have a map of their own, which can be ahead of the campaign.
    /// </summary>
    private List<(int Level, ExtraGameModes Mode)> FindPlayed()
    {
        var played = new List<(int, ExtraGameModes)>();
        foreach (var mode in _Unlocks.Modes)
        {
            var won = User.GetProgressPerLanguage(mode).GetValueOrDefault(ConfigData.LanguageOfPlay);
            if (mode == ExtraGameModes.Blocks)
                won = Math.Max(won, EventsManager.Instance.GetLastFloorCompleted());
            played.AddRange(_Unlocks.FirstOf(mode, won).ConvertAll(level => (level, mode)));
        }
        return played;
    }

    private List<(int Level, ExtraGameModes Mode)> CapUnlockEntriesToMaxLevels(List<(int Level, ExtraGameModes Mode)> unlocked)
    {
        var counts = new Dictionary<ExtraGameModes, int>();
        return unlocked.FindAll(it =>
        {
            var count = counts[it.Mode] = counts.GetValueOrDefault(it.Mode) + 1;
            return GetMaxLevelsForMode(it.Mode) is var most && (most < 1 || count <= most);
        });
    }

    /// <summary>Timed levels once counted as won when their time had run out. This puts it right, once for each player.</summary>
    private static void TryMigrateCompetitiveTimeoutProgressFix()
    {
        if (User.MigratedCompetitiveTimeoutProgressFix)
            return;
        var manager = Game.SearchCompetitiveGameManager;
        foreach (var (language, won) in User.GetProgressPerLanguage(ExtraGameModes.Competitive))
        {
            if (manager.GetProgress().GetValueOrDefault(language) != won)
                manager.ForceSetLastCampaignLevel(language, won);
        }
        User.MigratedCompetitiveTimeoutProgressFix = true;
        Vor.Save();
    }
}
