namespace Tallowmere.ZozeVezari;

/// <summary>A twist that a campaign level may get.</summary>
public interface IGameVariant
{
    GameVariant VariantType { get; }

    bool IsEligibleForLevel(int level);
}

/// <summary>The phrase of the day belongs to the daily challenge: no campaign level gets it.</summary>
public sealed class HiddenPhraseVariant : IGameVariant
{
    public GameVariant VariantType => GameVariant.HiddenPhrase;

    public bool IsEligibleForLevel(int level) => false;
}

/// <summary>Some words earn experience for the next avatar.</summary>
public sealed class AvatarWordsVariant : IGameVariant
{
    public GameVariant VariantType => GameVariant.XPWords;

    public bool IsEligibleForLevel(int level) => AvatarStore.DoesLevelHaveXPWords(level);
}

/// <summary>The list hides letters of some words.</summary>
public sealed class HiddenWordsVariant : IGameVariant
{
    public GameVariant VariantType => GameVariant.HiddenWords;

    public bool IsEligibleForLevel(int level) => HiddenCharactersHandler.DoesLevelHaveHiddenCharacters(level);
}
