namespace Tallowmere;

/// <summary>The twist that a search level can have.</summary>
public enum GameVariant
{
    None = 0,

    /// <summary>The list hides letters of some words.</summary>
    HiddenWords = 1,

    /// <summary>Some words earn experience for the next avatar.</summary>
    XPWords = 2,

    /// <summary>The words of a phrase are to be found.</summary>
    HiddenPhrase = 3,
}
