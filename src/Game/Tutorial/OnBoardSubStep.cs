namespace Tallowmere;

/// <summary>One thing that a step of the tutorial says, and what the player does then.</summary>
public record OnBoardSubStep
{
    public LocalizationKeyEnum MessageText { get; set; }

    /// <summary>How high the message would like to stand, from the middle of the screen. It makes way for what it speaks of.</summary>
    public float MessagePosY { get; set; }

    /// <summary>Darkens everything but what it speaks of.</summary>
    public bool ShowBackground { get; set; } = true;

    public bool ShowGotItButton { get; set; }

    public bool ShowCloseButton { get; set; }

    /// <summary>Ends when the word that it asks for is found.</summary>
    public bool CloseOnExpectedWord { get; set; }

    /// <summary>Ends when the button that it points at is pressed.</summary>
    public bool CloseOnHighlightedElement { get; set; }
}
