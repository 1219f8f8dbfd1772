namespace Tallowmere;

/// <summary>What the game says at the end of a level, in up to three parts.</summary>
public sealed record MotivationalString
{
    public MotivationalStringMainType MainType { get; init; } = MotivationalStringMainType.None;
    public MotivationalStringSubType SubType { get; init; } = MotivationalStringSubType.None;

    /// <summary>A word or two.</summary>
    public LocalizationKeyEnum ShortKey { get; init; }

    public LocalizationKeyEnum MainKey { get; init; }

    /// <summary>How often the main part was said before, which decides how it is worded.</summary>
    public int MainTurn { get; init; }

    /// <summary>Follows the main part.</summary>
    public LocalizationKeyEnum ExtraKey { get; init; }

    /// <summary>What fills the places in the main part.</summary>
    public string[] Args { get; init; } = [];

    public bool IsValid() => ShortKey != LocalizationKeyEnum.None || MainKey != LocalizationKeyEnum.None || ExtraKey != LocalizationKeyEnum.None;
}
