namespace Tallowmere;

/// <summary>The player's account. The game is played without one.</summary>
public sealed class AuthManager : Singleton<AuthManager>
{
    public bool IsInitialized { get; private set; }

    public void Initialize() => IsInitialized = true;

    public bool IsUserLogged() => false;
}
