namespace Tallowmere;

/// <summary>The rules of the quote modes as last received.</summary>
public sealed class ExperimentalGamesData : PersistentDataHelper<ExperimentalGamesData>
{
    private const float OverrideHours = 1;

    public Availability Availability = new();
    public int CoinsReward;
    public bool AutoOpenFirstLevel;
    public ForceMaxLevelsData ForceMaxLevels = new();
    private RC_NewModesMap_Gifts _MapRewards = new();
    private RC_NewModesHints_Hints _ConnectLetter = new();
    private RC_NewModesHints_Hints _ConnectShuffle = new();
    private RC_NewModesHints_Hints _DraggableLetter = new();
    private RC_NewModesHints_Hints _DraggableDistractor = new();
    private readonly OverridableVariable<bool> _IsEnabled = new(true, OverrideHours);
    private readonly OverridableVariable<int> _ActiveMode = new(0, OverrideHours);

    /// <summary>Ends the map at a level, however many sayings there are.</summary>
    public sealed class ForceMaxLevelsData
    {
        public bool IsEnabled;
        public int MaxLevels;
        public string Comment = "";
    }

    /// <summary>A tester can override both for an hour.</summary>
    public OverridableVariable<bool> IsEnabled => _IsEnabled;
    public OverridableVariable<int> ActiveMode => _ActiveMode;

    public RC_NewModesMap_Gifts MapRewards => _MapRewards;

    public RC_NewModesHints_Hints ConnectLetter => _ConnectLetter;
    public RC_NewModesHints_Hints ConnectShuffle => _ConnectShuffle;
    public RC_NewModesHints_Hints DraggableLetter => _DraggableLetter;
    public RC_NewModesHints_Hints DraggableDistractor => _DraggableDistractor;

    public void UpdateFrom(RC_NewModes modes, RC_NewModesActiveMode active, RC_NewModesMap map, RC_NewModesHints hints)
    {
        _IsEnabled.Value = modes.is_enabled;
        Availability.CopyFrom(modes.availability_conditions);
        _ActiveMode.Value = active.active_mode_in_map;
        AutoOpenFirstLevel = map.auto_open_first_level;
        CoinsReward = map.rewards_on_finish.coins;
        _MapRewards = map.gifts;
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
                case Macros.HINT_CONNECT_LETTER: _ConnectLetter = hint; break;
                case Macros.HINT_CONNECT_SHUFFLE: _ConnectShuffle = hint; break;
                case Macros.HINT_DRAG_LETTER: _DraggableLetter = hint; break;
                case Macros.HINT_DRAG_DISTRACTOR: _DraggableDistractor = hint; break;
            }
        }
    }
}
