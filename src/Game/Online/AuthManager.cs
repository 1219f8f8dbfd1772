namespace Tallowmere;

/// <summary>The player's account. The game is played without one.</summary>
public sealed class AuthManager : Singleton<AuthManager>
{
    /// <summary>Who waits for the player to sign in.</summary>
    private readonly List<Action<bool>> _loginCallbacks = [];

    private AuthData? _data;

    /// <summary>Who was signed in before; empty for nobody.</summary>
    private string _lastUser = "";

    /// <summary>Ways to sign in.</summary>
    public enum PLATFORMS
    {
        FACEBOOK = 0,
    }

    /// <summary>From where the player signs in.</summary>
    public enum ORIGIN
    {
        SETTINGS = 0,
        POPUP = 1,
        NOT_ENOUGH_COINS = 2,
    }

    /// <summary>Another player has signed in.</summary>
    public event Action? OnStatusChanged;

    public bool IsInitialized { get; private set; }

    /// <summary>Null where nobody can sign in.</summary>
    public IAccountService? Service { get; set; }

    private AuthData Data => _data ??= AuthData.Load(AuthData.FileName, out _);

    public void Initialize()
    {
        Service ??= BackupFolder.Here;
        _lastUser = GetUserID();
        FacebookManager.Instance.LoginEvent += OnFacebookLogin;
        IsInitialized = true;
        if (FacebookManager.IsUserLogged())
            OnFacebookLogin(true);
    }

    public bool IsUserLogged() => GetUserID().Length > 0;

    /// <summary>Who is signed in; empty for nobody.</summary>
    public string GetUserID() => Service?.CurrentUser ?? "";

    public bool IsPlatformAvailable(PLATFORMS platform) => Service != null && SettingsOf(platform) is { is_available: true };

    /// <summary>Coins for the first time that the player signs in.</summary>
    public int GetRewardForPlatform(PLATFORMS platform) => SettingsOf(platform)?.coins ?? 0;

    public bool WasRewardCollectForPlatform(PLATFORMS platform) => Data.platforms.Exists(it => it.platform == (int)platform && it.wasCollected);

    /// <summary>Some levels ask whether the player wants to sign in: each once, and only while that still brings something.</summary>
    public bool ShouldShowPopup(int level)
    {
        var popup = Vor.login.popup;
        var beyondFirst = level - popup.first_level;
        if (!popup.is_available || !IsPlatformAvailable(PLATFORMS.FACEBOOK) || IsUserLogged() || WasRewardCollectForPlatform(PLATFORMS.FACEBOOK)
            || level == Data.popupShownForLevel || beyondFirst < 0 || (beyondFirst > 0 && (popup.repeat_delta < 1 || beyondFirst % popup.repeat_delta != 0)))
            return false;
        Data.popupShownForLevel = level;
        Data.Save(false);
        return true;
    }

    public void SetRewardCollected(PLATFORMS platform)
    {
        if (WasRewardCollectForPlatform(platform))
            return;
        Data.platforms.Add(new AuthData.AuthPlatform { platform = (int)platform, wasCollected = true });
        Data.Save(false);
    }

    /// <summary>The player can be thanked once more.</summary>
    public void ResetRewardCollected(PLATFORMS platform)
    {
        if (Data.platforms.RemoveAll(it => it.platform == (int)platform) > 0)
            Data.Save(false);
    }

    /// <summary>Calls back with false when the player is not signed in afterwards. Whoever asks meanwhile gets the same answer.</summary>
    public void Login(PLATFORMS platform, ORIGIN origin, Action<bool> callback)
    {
        AnalyticsManager.LogLoginClick(platform.ToString(), origin.ToString());
        if (_loginCallbacks.Count == 0)
            _lastUser = GetUserID();
        _loginCallbacks.Add(callback);
        if (Service == null)
            AnswerLogins();
        else
            FacebookManager.Instance.Login();
    }

    public void Logout()
    {
        AnalyticsManager.LogLogout();
        FacebookManager.Logout();
        Service?.SignOut();
    }

    /// <summary>The social network says who somebody is, and the account service lets them in.</summary>
    private void OnFacebookLogin(bool isLogged)
    {
        if (isLogged && Service != null)
            Service.SignIn(FacebookManager.Instance.GetAccessTokenString(), () => OnSignedIn(PLATFORMS.FACEBOOK));
        else
            AnswerLogins();
    }

    private void OnSignedIn(PLATFORMS platform)
    {
        var isNew = IsUserLogged() && GetUserID() != _lastUser;
        _lastUser = GetUserID();
        if (isNew)
            AnalyticsManager.LogLogin(platform.ToString(), isFirstLogin: _loginCallbacks.Count > 0);
        AnswerLogins();
        if (isNew)
            OnStatusChanged?.Invoke();
    }

    private void AnswerLogins()
    {
        List<Action<bool>> waiting = [.. _loginCallbacks];
        _loginCallbacks.Clear();
        waiting.ForEach(callback => callback(IsUserLogged()));
    }

    private static RC_Login_Platforms? SettingsOf(PLATFORMS platform) => Vor.login.platforms.Find(it => it.provider == platform.ToString());
}
