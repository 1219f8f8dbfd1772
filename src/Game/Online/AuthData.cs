namespace Tallowmere;

/// <summary>What the game remembers of signing in, also when nobody is signed in.</summary>
public sealed class AuthData : PersistentDataHelper<AuthData>
{
    public const string FileName = "auth_manager";

    public List<AuthPlatform> platforms = [];

    /// <summary>The last level that asked whether to sign in.</summary>
    public int popupShownForLevel;

    /// <summary>One way to sign in.</summary>
    public sealed class AuthPlatform
    {
        public int platform;

        /// <summary>Its thank-you has been paid.</summary>
        public bool wasCollected;
    }
}
