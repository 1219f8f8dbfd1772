namespace Tallowmere;

/// <summary>What the tutorial says in one step. Handed to its screen under <see cref="Constants.DataMessage"/>.</summary>
public sealed class OnBoardingMessageData
{
    public LocalizationKeyEnum MessageKey { get; init; }

    /// <summary>A text that is ready, in place of the one of the key.</summary>
    public string? MessageLiteral { get; init; }

    public string[] MessageArgs { get; init; } = [];

    /// <summary>How high the message stands, from the middle of the screen.</summary>
    public float PosY { get; init; }

    public bool ShowCloseButton { get; init; }

    /// <summary>Ends the text with a coin.</summary>
    public bool AddCoinIcon { get; set; }

    /// <summary>Only the first one is shown.</summary>
    public MessageButton[] Buttons { get; init; } = [];

    /// <summary>Runs instead of the screen's own way out, and when the player presses beside the message.</summary>
    public Action? OnCloseButtonCallback { get; init; }
}
