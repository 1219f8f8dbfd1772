namespace Tallowmere;

/// <summary>The costumes that the player has won, and the way to the next one.</summary>
public sealed class AvatarData
{
    private AvatarEnum _CurrentAvatar;
    private int _ProgressionIndex;
    private int _WordsFoundForCurrentReward;
    private List<AvatarEnum> _UnlockedAvatars = [];
    private AvatarEnum _NextAvatarReward;
    private bool _VisitedNewAvatar;

    public AvatarEnum CurrentAvatar { get => _CurrentAvatar; set => _CurrentAvatar = value; }

    /// <summary>How many were won, and so which comes next.</summary>
    public int ProgressionIndex { get => _ProgressionIndex; set => _ProgressionIndex = value; }

    public int WordsFoundForCurrentReward { get => _WordsFoundForCurrentReward; set => _WordsFoundForCurrentReward = value; }

    /// <summary>In the order in which they were won.</summary>
    public List<AvatarEnum> UnlockedAvatars { get => _UnlockedAvatars; set => _UnlockedAvatars = value; }

    public AvatarEnum NextAvatarReward { get => _NextAvatarReward; set => _NextAvatarReward = value; }

    /// <summary>The player has looked at the newest one.</summary>
    public bool VisitedNewAvatar { get => _VisitedNewAvatar; set => _VisitedNewAvatar = value; }

    /// <summary>Everybody begins with the mascot as it is.</summary>
    public void Initialize()
    {
        if (_CurrentAvatar == AvatarEnum.None)
            (_CurrentAvatar, _VisitedNewAvatar) = (AvatarEnum.BaseBrain, true);
    }

    /// <summary>How many words the avatar at a place in the order takes. After the last number of the list it starts again.</summary>
    public static int GetRequiredWordsForRewardSlot(int slot, List<int> progression, RC_SearchAvatarWords_FirstLevelException exception)
    {
        if (progression.Count == 0)
            return 0;
        if (!exception.is_enabled)
            return progression[Math.Max(slot, 0) % progression.Count];
        return slot == 0 ? exception.words : progression[Math.Max(slot - 1, 0) % progression.Count];
    }

    public int GetCurrentRequiredWords(List<int> progression, RC_SearchAvatarWords_FirstLevelException exception) =>
        GetRequiredWordsForRewardSlot(_ProgressionIndex, progression, exception);

    public void AdvanceToNextReward(AvatarEnum unlockedAvatar)
    {
        _UnlockedAvatars.Add(unlockedAvatar);
        _VisitedNewAvatar = false;
        _ProgressionIndex++;
        _WordsFoundForCurrentReward = 0;
    }

    public AvatarEnum GetLastUnlockedAvatar() => _UnlockedAvatars.Count > 0 ? _UnlockedAvatars[^1] : AvatarEnum.None;
}
