namespace Tallowmere;

/// <summary>What the game says when a level is won: a word or two, a sentence, and something to follow it. Any of them may be missing.</summary>
public sealed record EndGameMessageData
{
    public LocalizationKeyEnum Short { get; init; }
    public LocalizationKeyEnum Main { get; init; }
    public LocalizationKeyEnum Extra { get; init; }

    /// <summary>Which of its wordings <see cref="Main"/> has.</summary>
    public int MainTurn { get; init; }

    /// <summary>Takes the place of <see cref="Main"/>.</summary>
    public string MainLiteral { get; init; } = "";

    public MotivationalStringMainType MainType { get; init; } = MotivationalStringMainType.None;
    public MotivationalStringSubType SubType { get; init; } = MotivationalStringSubType.None;
    public string[] Args { get; init; } = [];

    /// <summary>Dims what is behind it.</summary>
    public bool ShowOverlay { get; init; }

    /// <summary>Waits for the player's answer instead of going by itself.</summary>
    public bool ShowButton { get; init; }

    /// <summary>With a button, the message stands on this.</summary>
    public Node? SpeaksOf { get; init; }

    public LocalizationKeyEnum ButtonText { get; init; }
    public Action? ButtonCallback { get; init; }

    public bool HasShort => Short != LocalizationKeyEnum.None;

    public bool HasMore => Main != LocalizationKeyEnum.None || Extra != LocalizationKeyEnum.None || MainLiteral != "";

    public static EndGameMessageData Of(MotivationalString text) => new()
    {
        Short = text.ShortKey, Main = text.MainKey, MainTurn = text.MainTurn, Extra = text.ExtraKey, MainType = text.MainType, SubType = text.SubType, Args = text.Args,
    };
}
