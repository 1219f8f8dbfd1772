namespace Tallowmere;

/// <summary>One avatar in the collection.</summary>
public sealed class AvatarScrollData
{
    public required AvatarEnum Avatar { get; init; }
    public string Icon { get; init; } = "";
    public bool IsUnlocked { get; init; }
    public bool IsSelected { get; set; }

    /// <summary>It is the one that comes next.</summary>
    public bool IsInProgress { get; init; }

    public int WordsFound { get; init; }

    /// <summary>0 for the one that everybody owns.</summary>
    public int WordsNeeded { get; init; }

    /// <summary>The player has chosen it.</summary>
    public Action? OnClicked { get; init; }
}
