namespace Tallowmere;

/// <summary>A line that shows for a moment and goes by itself. Handed to its screen under <see cref="Constants.DataMessage"/>.</summary>
public sealed class QuickMessageData(LocalizationKeyEnum key, params object[] args)
{
    public LocalizationKeyEnum Key { get; } = key;

    /// <summary>Shown as they are: nothing in them acts as a tag.</summary>
    public object[] Args { get; } = args;

    /// <summary>Seconds that it stays longer than it takes to read.</summary>
    public float OnScreenDelay { get; init; }

    /// <summary>It writes itself, letter by letter.</summary>
    public bool AnimateText { get; init; }

    /// <summary>It stays when the screens under it are taken away.</summary>
    public bool ExcludeFromPopTo { get; init; }

    public QuickMessageAnchorPoint AnchorPoint { get; init; }

    public QuickMessageColorData? ColorData { get; init; }

    /// <summary>The mascot that says it is asleep.</summary>
    public bool IsSaidAsleep { get; init; }

    /// <summary>What a message of the mascot stands under.</summary>
    public Node? AnchorTarget { get; set; }
}

/// <summary>How high a quick message stands.</summary>
public enum QuickMessageAnchorPoint
{
    Default = 0,
    Bottom = 1,
    Top = 2,
}

/// <summary>Colours some words of a quick message, counted from 0.</summary>
/// <param name="InvertIndex">Counted from the end.</param>
public sealed record QuickMessageColorData(bool UseColor, bool InvertIndex, int[] ColorIndexs, string ColorHex);
