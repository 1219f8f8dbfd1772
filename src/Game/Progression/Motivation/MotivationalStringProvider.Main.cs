using System.Globalization;
using static Tallowmere.MotivationalStringMainType;
using static Tallowmere.MotivationalStringSubType;
using static Tallowmere.UserData;

namespace Tallowmere;

// The main message: the first of these subjects that has something to say.
public sealed partial class MotivationalStringProvider
{
    private const int NearlyThere = 15;

    private static GameStore Game => GameStore.Instance;

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private MotivationalString ChooseMain() =>
        CheckExtraModesMilestone() ?? CheckBrainPoints() ?? CheckExtraModes() ?? CheckAvatar() ?? CheckWordsStats() ?? CheckSpeed()
        ?? Select([], (Facts, Global)) ?? Select([], (Benefits, Global)) ?? new();

    private MotivationalString? CheckExtraModesMilestone()
    {
        if (!Vor.extra_modes.is_enabled || !ExtraModesStore.HasInstance || !ExtraModesStore.Instance.OpensMode(Game.GetCurrentLevelIndex(), out var mode))
            return null;
        var subType = mode switch
        {
            ExtraGameModes.Competitive => Competitive,
            ExtraGameModes.Blocks => Blocks,
            _ => Drag,
        };
        return (App.Current.Random.Value > 0.5f ? Select([], (ExtraModesMilestone, Global)) : null) ?? Select([], (ExtraModesMilestone, subType));
    }

    private MotivationalString? CheckBrainPoints()
    {
        if (!Vor.brain_points.is_available || !Vor.brain_points.availability_conditions.ShouldBeAvailable(0) || !BrainLogicStore.HasInstance)
            return null;
        // The level's own points are counted only when it has ended.
        var coming = Game.SearchCampaignGameManager.LastCompletedLevelNumber >= Game.GetCurrentLevelIndex() ? 0 : Game.GetPoints();
        return IfNear(BrainLogicStore.Instance.GetPointsNeededForNextRank() - coming, Rank)
            ?? IfNear(BrainLogicStore.Instance.GetPointsNeededForNextEnergy() - coming, Mood);

        MotivationalString? IfNear(int points, MotivationalStringSubType subType) =>
            points is >= 1 and <= NearlyThere ? Select([Text(points)], (BrainPoints, subType)) : null;
    }

    private MotivationalString? CheckExtraModes()
    {
        if (!Vor.extra_modes.is_enabled || !ExtraModesStore.HasInstance)
            return null;
        var modes = ExtraModesStore.Instance;
        return (modes.HasLevelToPlay(ExtraGameModes.Blocks) ? Select([], (ExtraModes, Blocks)) : null)
            ?? (modes.HasLevelToPlay(ExtraGameModes.Competitive) ? Select([], (ExtraModes, Competitive)) : null)
            ?? (modes.HasLevelToPlay(ExtraGameModes.Draggable) ? Select([], (ExtraModes, Drag)) : null);
    }

    private MotivationalString? CheckAvatar()
    {
        var words = AvatarStore.GetWordsUntilNextAvatar();
        return AvatarStore.CanUnlockAvatarOnCampaignLevel(Game.GetNextLevelIndex(), words)
            ? Select([Text(words)], (MotivationalStringMainType.Avatar, Global))
            : null;
    }

    private MotivationalString? CheckWordsStats()
    {
        List<(MotivationalStringMainType, MotivationalStringSubType)> subjects = [(Words, Global), (Words, Level)];
        if (User.GetExtraWordsFound() > 0)
            subjects.Add((ExtraWords, Global));
        if (Game.GetExtraWordsFound().Count > 0)
            subjects.Add((ExtraWords, Level));
        return Select([], [.. subjects]) is { } found
            ? found with
            {
                Args =
                [
                    Text((found.MainType, found.SubType) switch
                    {
                        (Words, Global) => User.WordsFound,
                        (Words, _) => Game.GetCurrentBoardFoundWords().Count,
                        (_, Global) => User.GetExtraWordsFound(),
                        _ => Game.GetExtraWordsFound().Count,
                    }),
                ],
            }
            : null;
    }

    /// <summary>Says how much quicker than usual the level was solved, in percent.</summary>
    private MotivationalString? CheckSpeed()
    {
        var played = Game.GetPlayedTime();
        var usual = LevelContent.Current.SolveTimes.GetMedianTime(Game.GetCurrentBoardFoundWords().Count, ConfigData.LanguageOfPlay);
        var percent = played > 0 && usual > 0 ? (int)MathF.Round((usual - played) / usual * 100) : 0;
        return percent >= 1 ? Select([Text(percent)], (Speed, Level)) : null;
    }

    /// <summary>A message on one of some subjects that wasn't heard lately.</summary>
    private MotivationalString? Select(string[] args, params (MotivationalStringMainType, MotivationalStringSubType)[] subjects)
    {
        var candidates = new List<MotivationalString>();
        foreach (var group in _Database.Strings)
        {
            if (Array.IndexOf(subjects, (group.MainType, group.SubType)) < 0)
                continue;
            foreach (var key in group.Keys)
            {
                if (!IsRepeatedMainString(key, group.MainType))
                    candidates.Add(new() { MainType = group.MainType, SubType = group.SubType, MainKey = key, Args = args });
            }
        }
        if (Utilities.GetRandomElement(candidates) is not { } chosen)
            return null;
        User.AddStringToMainQueue((int)chosen.MainKey, _MaxQueueSize);
        User.AddUsedMainStringType((int)chosen.MainType);
        chosen = chosen with { MainTurn = User.CountMainString((int)chosen.MainKey) };
        return GroupOf((int)chosen.MainKey)!.CanHaveExtraMotivationalString ? chosen with { ExtraKey = SelectExtraKey() } : chosen;
    }

    private bool IsRepeatedMainString(LocalizationKeyEnum key, MotivationalStringMainType type)
    {
        if (User.LastMainStringUsed.Contains((int)key))
            return true;
        if (type == ExtraModesMilestone)
            return false;
        if (Rules.main_string.force_loop_all_types)
            return User.UsedMainStringTypes.Contains((int)type);
        foreach (var last in User.LastMainStringUsed)
        {
            if (GroupOf(last)?.MainType == type)
                return true;
        }
        return false;
    }

    private MotivationalStringDatabase.MainStrings? GroupOf(int key) =>
        _Database.Strings.Find(group => group.Keys.Contains((LocalizationKeyEnum)key));
}
