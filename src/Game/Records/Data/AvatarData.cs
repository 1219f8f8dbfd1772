namespace Tallowmere;

/// <summary>The costumes that the player has won, and the way to the next one.</summary>
public sealed class AvatarData
{
    public AvatarEnum CurrentAvatar { get; set; }

    /// <summary>How many were won, and so which comes next.</summary>
    public int ProgressionIndex { get; set; }

    public int WordsFoundForCurrentReward { get; set; }

    /// <summary>In the order in which they were won.</summary>
    public List<AvatarEnum> UnlockedAvatars { get; set; } = [];

    public AvatarEnum NextAvatarReward { get; set; }

    /// <summary>The player has looked at the newest one.</summary>
    public bool VisitedNewAvatar { get; set; }

    /// <summary>Everybody begins with the mascot as it is.</summary>
    public void Initialize()
    {
        if (CurrentAvatar == AvatarEnum.None)
            (CurrentAvatar, VisitedNewAvatar) = (AvatarEnum.BaseBrain, true);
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
        GetRequiredWordsForRewardSlot(ProgressionIndex, progression, exception);

    public void AdvanceToNextReward(AvatarEnum unlockedAvatar)
    {
        UnlockedAvatars.Add(unlockedAvatar);
        VisitedNewAvatar = false;
        ProgressionIndex++;
        WordsFoundForCurrentReward = 0;
    }

    public AvatarEnum GetLastUnlockedAvatar() => UnlockedAvatars.Count > 0 ? UnlockedAvatars[^1] : AvatarEnum.None;
}
