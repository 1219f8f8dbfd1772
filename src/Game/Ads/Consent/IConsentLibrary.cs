namespace Kestrelkit.Ads;

/// <summary>What the library knows of the player's answer.</summary>
public enum ConsentStatus
{
    Unknown = 0,
    NotRequired = 1,
    Required = 2,
    Obtained = 3,
}

/// <summary>The library that asks about privacy. It calls back on the main thread, with null or what went wrong.</summary>
public interface IConsentLibrary
{
    ConsentStatus Status { get; }

    /// <summary>Finds out whether the question must be asked here.</summary>
    void Update(Action<string?> onDone);

    void ShowFormIfRequired(Action<string?> onDismissed);

    void ShowForm(Action<string?> onDismissed);

    void Reset();

    /// <summary>What the player has agreed to, in the words of the common framework; null when nothing is stored.</summary>
    string? Read(string key);

    void Delete(string key);
}
