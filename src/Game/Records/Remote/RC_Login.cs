namespace Tallowmere.ZozeVezari;

/// <summary>Signing in with a social account.</summary>
public sealed class RC_Login
{
    public List<RC_Login_Platforms> platforms = [];
    public RC_Login_Popup popup = new();
}

public sealed class RC_Login_Platforms
{
    public string provider = "";
    public bool is_available;
    /// <summary>A thank-you for the first sign-in.</summary>
    public int coins;
}

public sealed class RC_Login_Popup
{
    public bool is_available;
    public int first_level;
    /// <summary>Levels until the popup asks again.</summary>
    public int repeat_delta;
}
