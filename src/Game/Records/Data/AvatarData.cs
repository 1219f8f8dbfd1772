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
}
