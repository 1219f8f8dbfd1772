namespace Tallowmere;

/// <summary>One of several steps that follow each other, such as the gifts of a week: what it brings, and whether it was done.</summary>
public sealed partial class DailyChallengeElement : Component
{
    /// <summary>Its look.</summary>
    public DailyChallengeStepType Type { get; private set; } = DailyChallengeStepType.Inactive;

    /// <summary>From 1.</summary>
    public void SetLevel(int level) => _LevelText.Text = $"{level}";

    public void SetCallback(Action callback) => _Button.AddOnClickListener(callback, clearFirst: true);

    /// <summary>What there is none of is not shown.</summary>
    /// <param name="sign">Stands before the numbers.</param>
    public void SetRewards(ReadOnlySpan<WSReward> rewards, string sign = "")
    {
        for (var i = 0; i < _rewards.Count; i++)
        {
            var (picture, amount) = _rewards[i];
            picture.Node.Parent!.Active = i < rewards.Length && rewards[i].ammount > 0;
            if (!picture.Node.Parent.Active)
                continue;
            picture.Show(rewards[i].GetRewardType());
            amount.Text = $"{sign}{rewards[i].ammount}";
        }
        _tag?.Active = _rewards.Exists(static reward => reward.Sign.Node.Parent!.Active);
    }

    /// <summary>Only the step whose turn it is can be pressed.</summary>
    public void Show(DailyChallengeStepType type)
    {
        if (Type == type)
            return;
        Type = type;
        var color = type switch
        {
            // As on the trail: gold lies behind the player, green is next.
            DailyChallengeStepType.Completed => ButtonColor.Gold,
            DailyChallengeStepType.Active => ButtonColor.Green,
            _ => ButtonColor.White,
        };
        Get<PressLook>()!.SetColor(color);
        Node.CatchesPointer = type == DailyChallengeStepType.Active;
        _tick.Active = type == DailyChallengeStepType.Completed;
        if (_tag == null)
            _rewards.ForEach(reward => reward.Amount.Color = Palette.OnButton(color));
        else
            _LevelText.Color = Palette.OnButton(color);
        if (type != DailyChallengeStepType.Inactive)
            Node.Pulse();
    }
}
