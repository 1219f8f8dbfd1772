namespace Kestrelkit.GameServices;

/// <summary>What proves to the server who is asking. None of it is ever logged or written in plain.</summary>
internal sealed class ServicePersistentData : PersistentDataHelper<ServicePersistentData>
{
    public const string FileName = "ServiceData";

    private readonly SDictionary<TokenType, TokenData> _Tokens = [];

    /// <summary>From the last registration, with the version of the game that it was made for.</summary>
    public InstallationKey _Key = new();
    public string _RegisteredAppVersion = "";

    /// <summary>Where messages for the player can be sent to; empty for nowhere.</summary>
    public string _PushToken = "";

    protected override bool IsSecret => true;

    public bool IsRegistered(string appVersion) =>
        _Key.IsUsable && _RegisteredAppVersion == appVersion && GetToken(TokenType.DEVICE).Length > 0;

    /// <summary>Also one that has expired: some requests still want to see it.</summary>
    public string GetToken(TokenType type) => _Tokens.TryGetValue(type, out var token) ? token._Token : "";

    /// <summary>There is none, or it is too old.</summary>
    public bool HasExpired(TokenType type) =>
        GetToken(type).Length == 0 || (_Tokens[type]._ExpireDate > 0 && App.Current.Clock.UtcNow.Ticks > _Tokens[type]._ExpireDate);

    /// <param name="seconds">How long it is good for; null for ever.</param>
    public void SetToken(TokenType type, string token, int? seconds = null) => _Tokens[type] = new TokenData
    {
        _Token = token,
        _ExpireDate = seconds is { } time ? App.Current.Clock.UtcNow.AddSeconds(time).Ticks : -1,
    };

    public void Forget(params ReadOnlySpan<TokenType> types)
    {
        foreach (var type in types)
            _Tokens.Remove(type);
        Save(false);
    }

    public sealed class TokenData
    {
        public string _Token = "";

        /// <summary>Ticks, UTC; below 1 for never.</summary>
        public long _ExpireDate;
    }
}

/// <summary>The installation's name at the server, and the key with which it signs.</summary>
internal sealed class InstallationKey
{
    public string InstallationID = "";
    public string SecretKey = "";

    public bool IsUsable => InstallationID.Length > 0 && SecretKey.Length > 0;
}
