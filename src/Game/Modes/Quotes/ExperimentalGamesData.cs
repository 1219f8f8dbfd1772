namespace Tallowmere;

/// <summary>The rules of the quote modes as last received.</summary>
public sealed class ExperimentalGamesData : PersistentDataHelper<ExperimentalGamesData>
{
    private const float OverrideHours = 1;

    public Availability Availability = new();
    public int CoinsReward;
    public bool AutoOpenFirstLevel;
    public ForceMaxLevelsData ForceMaxLevels = new();

    public RC_NewModesMap_Gifts MapRewards { get; private set; } = new();

    public RC_NewModesHints_Hints ConnectLetter { get; private set; } = new();
    public RC_NewModesHints_Hints ConnectShuffle { get; private set; } = new();
    public RC_NewModesHints_Hints DraggableLetter { get; private set; } = new();
    public RC_NewModesHints_Hints DraggableDistractor { get; private set; } = new();

    /// <summary>A tester can override both for an hour.</summary>
    public OverridableVariable<bool> IsEnabled { get; private set; } = new(true, OverrideHours);
    public OverridableVariable<int> ActiveMode { get; private set; } = new(0, OverrideHours);

    /// <summary>Ends the map at a level, however many sayings there are.</summary>
    public sealed class ForceMaxLevelsData
    {
        public bool IsEnabled;
        public int MaxLevels;
        public string Comment = "";
    }

    public void UpdateFrom(RC_NewModes modes, RC_NewModesActiveMode active, RC_NewModesMap map, RC_NewModesHints hints)
    {
        IsEnabled.Value = modes.is_enabled;
        Availability.CopyFrom(modes.availability_conditions);
        ActiveMode.Value = active.active_mode_in_map;
        AutoOpenFirstLevel = map.auto_open_first_level;
        CoinsReward = map.rewards_on_finish.coins;
        MapRewards = map.gifts;
        ForceMaxLevels = new ForceMaxLevelsData
        {
            IsEnabled = map.force_max_levels.is_enabled,
            MaxLevels = map.force_max_levels.max_levels,
            Comment = map.force_max_levels.comment,
        };
        foreach (var hint in hints.hints)
        {
            switch (hint.name)
            {
                case Macros.HINT_CONNECT_LETTER: ConnectLetter = hint; break;
                case Macros.HINT_CONNECT_SHUFFLE: ConnectShuffle = hint; break;
                case Macros.HINT_DRAG_LETTER: DraggableLetter = hint; break;
                case Macros.HINT_DRAG_DISTRACTOR: DraggableDistractor = hint; break;
            }
        }
    }
}
