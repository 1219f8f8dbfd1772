namespace Kestrelkit.Ads;

/// <summary>The social network's library. It calls back on the main thread.</summary>
public interface IFacebookLibrary
{
    bool IsInitialized { get; }

    bool IsLoggedIn { get; }

    /// <summary>Proves to others who is logged in; empty when it can't.</summary>
    string AccessToken { get; }

    /// <summary>Null for somebody of whom the network knows nothing.</summary>
    FacebookProfile? Profile { get; }

    /// <param name="onComplete">It has started, or can't.</param>
    /// <param name="onGameShown">False when a screen of the library's own covers the game, true when that is gone.</param>
    void Initialize(Action onComplete, Action<bool> onGameShown);

    void ActivateApp();

    /// <param name="value">What is added up over all events of this name.</param>
    void LogAppEvent(string name, double? value, params IReadOnlyList<LoggerParameter> parameters);

    /// <summary>Whether advertisers may recognise the player.</summary>
    void SetAdvertiserTracking(bool enabled);

    /// <summary>Calls back when the player has logged in, or won't.</summary>
    void LogIn(IReadOnlyList<string> permissions, Action onResult);

    void LogOut();

    void ShareLink(string address, Action<FacebookShare> onResult);
}

public sealed record FacebookProfile(string UserID, string Name);

/// <param name="Error">Empty when nothing went wrong.</param>
public sealed record FacebookShare(bool IsCancelled, string Error, string PostID);
