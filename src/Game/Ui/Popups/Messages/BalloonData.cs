namespace Tallowmere;

/// <summary>What a balloon tells, and of which thing. Handed to its screen under <see cref="Constants.DataValue"/>.</summary>
public sealed class BalloonData
{
    /// <summary>What the balloon points at. Without it, the balloon stands in the middle.</summary>
    public Node? AnchorPoint { get; init; }

    public Constants.UIPosition AnchorPosition { get; init; }

    /// <summary>The balloon speaks of these, too. Beside what it points at, it stands where it doesn't cover them.</summary>
    public IReadOnlyList<Node> ShowsToo { get; init; } = [];

    public LocalizationKeyEnum TitleKey { get; init; }
    public LocalizationKeyEnum SubtitleKey { get; init; }

    /// <summary>A picture beside the title.</summary>
    public PaintedIcons Icon { get; init; }

    /// <summary>A sign beside the title, where there is no picture.</summary>
    public GenericIcons GenericIcon { get; init; }

    public LocalizationKeyEnum MessageKey { get; init; }
    public string[] MessageArgs { get; init; } = [];

    /// <summary>Runs when the balloon goes.</summary>
    public Action? OnPopCallback { get; init; }

    /// <summary>It goes by itself after a while.</summary>
    public bool AllowAutoClose { get; init; }

    /// <summary>The touch that closes it also does what it does without a balloon.</summary>
    public bool LetsTouchThrough { get; init; }
}
