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
    public void SetRewards(ReadOnlySpan<WSReward> rewards)
    {
        for (var i = 0; i < _rewards.Count; i++)
        {
            var (sign, amount) = _rewards[i];
            sign.Node.Parent!.Active = i < rewards.Length && rewards[i].ammount > 0;
            if (!sign.Node.Parent.Active)
                continue;
            sign.Show(rewards[i].GetRewardType());
            amount.Text = $"{rewards[i].ammount}";
        }
    }

    /// <summary>Only the step whose turn it is can be pressed.</summary>
    public void Show(DailyChallengeStepType type)
    {
        if (Type == type)
            return;
        Type = type;
        var color = type switch
        {
            DailyChallengeStepType.Completed => ButtonColor.Leaf,
            DailyChallengeStepType.Active => ButtonColor.Gold,
            _ => ButtonColor.White,
        };
        Get<PressLook>()!.SetColor(color);
        Node.CatchesPointer = type == DailyChallengeStepType.Active;
        _tick.Active = type == DailyChallengeStepType.Completed;
        foreach (var (_, amount) in _rewards)
            amount.Color = Palette.OnButton(color);
        if (type != DailyChallengeStepType.Inactive)
            Node.Pulse();
    }
}
