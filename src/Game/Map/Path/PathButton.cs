using System.Numerics;

namespace Tallowmere;

/// <summary>A level's button on the map. Each state has buttons of its own, which are used again and again.</summary>
public sealed partial class PathButton : Component
{
    private PathReward _RewardType = PathReward.None;
    private AnimationHelper? _RewardAnimation;
    private Action<int>? _OnClickCallback;

    public enum State
    {
        None = 0,

        /// <summary>Not reached yet.</summary>
        Unavailable = 1,

        /// <summary>The next one to play.</summary>
        Available = 2,

        Completed = 3,
    }

    /// <summary>The level.</summary>
    public int ID { get; private set; }

    public State _ButtonState { get; private set; }

    public PathReward RewardType => _RewardType;

    /// <summary>Whether the badge is before the player's eyes, and not on its way out.</summary>
    public bool IsBadgeShown => _RewardAnimation is { } badge && badge.Current is PathBadge.Show or PathBadge.ShowInstant;

    /// <summary>Holds the badge.</summary>
    public Node Badge => _RewardContainer;

    private static PathPoolProvider Pools => PathPoolProvider.Instance;

    public void Setup(int level, PathReward reward, Action<int>? onClick)
    {
        ID = level;
        Node.Name = $"{(_Icon == null ? "Level" : "Extra")}{level}";
        _OnClickCallback = onClick;
        _Number?.Text = $"{level}";
        ShowAdornment(level);
        SetupReward(reward);
    }

    public void SetIcon(GenericIcons icon) => _Icon?.Name = IconsProvider.GetMainSprite(icon) ?? "";

    /// <summary>Forgets everything before it is used for another level.</summary>
    public void Reset()
    {
        SetupReward(PathReward.None);
        _OnClickCallback = null;
        ID = 0;
        Node.StopTweens();
        (Node.Scale, Node.Opacity, Node.CatchesPointer) = (Vector2.One, 1, true);
    }

    /// <summary>Seconds until it is there; 0 without a badge.</summary>
    public float ShowBadge() => PlayBadge(PathBadge.Show);

    public float HideBadge() => PlayBadge(PathBadge.Hide);

    /// <summary>The medal leaves the button to fly elsewhere.</summary>
    public float HideMedalBadge() => PlayBadge(PathBadge.HideMedal);

    public void HideBadgeInstant() => PlayBadge(PathBadge.HideInstant);

    private void SetupReward(PathReward reward)
    {
        if (_RewardAnimation != null)
            Pools.ReturnToPool(_RewardAnimation.Node);
        _RewardType = reward;
        _RewardAnimation = reward switch
        {
            PathReward.Hint => Get(PathPoolEnum.Gift_Badge),
            PathReward.GenericMedal => Get(PathPoolEnum.Generic_Badge),
            PathReward.Coins => Get(PathPoolEnum.Coins_Badge),
            _ => null,
        };
        PlayBadge(PathBadge.ShowInstant);

        AnimationHelper Get(PathPoolEnum key) => Pools.GetPoolObject<AnimationHelper>(key, _RewardContainer);
    }

    private float PlayBadge(int clip)
    {
        _RewardAnimation?.PlayClip(clip);
        return _RewardAnimation?.GetCurrentClipLength() ?? 0;
    }
}
