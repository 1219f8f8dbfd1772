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

    /// <summary>Says whether a level has such words. The avatar store answers it; until then none has.</summary>
    public static Func<int, bool> HasAvatarWords
    {
        get => App.Current.Own<Home>().HasAvatarWords;
        set => App.Current.Own<Home>().HasAvatarWords = value;
    }

    public bool IsEligibleForLevel(int level) => HasAvatarWords(level);

    private sealed class Home
    {
        public Func<int, bool> HasAvatarWords { get; set; } = _ => false;
    }
}

/// <summary>The list hides letters of some words.</summary>
public sealed class HiddenWordsVariant : IGameVariant
{
    public GameVariant VariantType => GameVariant.HiddenWords;

    public bool IsEligibleForLevel(int level) => HiddenCharactersHandler.DoesLevelHaveHiddenCharacters(level);
}
