using static Tallowmere.DailyMissionType;

namespace Tallowmere;

/// <summary>How a kind of mission is shown.</summary>
public sealed record DailyMissionVisuals(GenericIcons Icon, Color Color, LocalizationKeyEnum Text)
{
    private static readonly Dictionary<DailyMissionType, DailyMissionVisuals> OfTypes = new()
    {
        [PlayGames] = new(GenericIcons.Play, "#3FAE63", LocalizationKeyEnum.MISSION_PLAY_GAMES),
        [FindWords] = new(GenericIcons.Search, "#3F9BE0", LocalizationKeyEnum.MISSION_FIND_WORDS),
        [FindExtraWords] = new(GenericIcons.Dictionary, "#F6A623", LocalizationKeyEnum.MISSION_FIND_EXTRA_WORDS),
        [PlayGamesNoHints] = new(GenericIcons.Play, "#3FAE63", LocalizationKeyEnum.MISSION_GAMES_NO_HINTS),
        [PlayCompetitive] = new(GenericIcons.Clock, "#EE6A52", LocalizationKeyEnum.MISSION_PLAY_COMPETITIVE),
        [PlayBlocks] = new(GenericIcons.Stacks, "#9A76DD", LocalizationKeyEnum.MISSION_PLAY_BLOCKS),
        [PlayDrag] = new(GenericIcons.Drag, "#9A76DD", LocalizationKeyEnum.MISSION_PLAY_DRAG),
        [CompleteCategory] = new(GenericIcons.Map, "#57B66A", LocalizationKeyEnum.MISSION_COMPLETE_CATEGORY),
        [FindWordStart] = new(GenericIcons.Search, "#3F9BE0", LocalizationKeyEnum.MISSION_WORD_START),
        [FindWordLength] = new(GenericIcons.Search, "#3F9BE0", LocalizationKeyEnum.MISSION_LETTERED_WORDS),
        [FirstAvatar] = new(GenericIcons.Brain, "#F0719B", LocalizationKeyEnum.MISSION_FIRST_AVATAR),
        [Avatar] = new(GenericIcons.Brain, "#F0719B", LocalizationKeyEnum.MISSION_AVATAR),
    };

    public static DailyMissionVisuals Of(DailyMissionType type) => OfTypes[type];
}
