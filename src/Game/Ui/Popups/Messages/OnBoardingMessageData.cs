namespace Tallowmere;

/// <summary>What the tutorial says in one step. Handed to its screen under <see cref="Constants.DataMessage"/>.</summary>
public sealed class OnBoardingMessageData
{
    public LocalizationKeyEnum MessageKey { get; init; }

    /// <summary>A text that is ready, in place of the one of the key.</summary>
    public string? MessageLiteral { get; init; }

    /// <summary>May have tags.</summary>
    public string[] MessageArgs { get; init; } = [];

    /// <summary>How high the message would like to stand, from the middle of the screen.</summary>
    public float PosY { get; init; }

    /// <summary>What the message makes way for.</summary>
    public IReadOnlyList<Node> SpeaksOf { get; init; } = [];

    /// <summary>What stays in sight too, if there is room.</summary>
    public IReadOnlyList<Node> ShowsToo { get; init; } = [];

    /// <summary>So much below the middle of what it speaks of stays free too: a hand points there.</summary>
    public float RoomBelow { get; init; }

    public bool ShowCloseButton { get; init; }

    /// <summary>Ends the text with a coin.</summary>
    public bool AddCoinIcon { get; set; }

    /// <summary>Only the first one is shown.</summary>
    public MessageButton[] Buttons { get; init; } = [];

    /// <summary>Runs instead of the screen's own way out, and when the player presses beside the message.</summary>
    public Action? OnCloseButtonCallback { get; init; }
}
