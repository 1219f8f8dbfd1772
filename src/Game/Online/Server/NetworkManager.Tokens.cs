using System.Security.Cryptography;
using System.Text;
using System.Threading.Tasks;

namespace Kestrelkit.GameServices;

// What proves who is asking, and where it comes from.
internal sealed partial class NetworkManager
{
    private const string TokenScheme = "TM_V1 ";

    /// <summary>Stands for the status of an answer that makes no sense.</summary>
    private const int Unusable = 502;

    // Seconds before its end in which a token isn't used any more.
    private const int SessionReserve = 1800;
    private const int LoginReserve = 60;

    private readonly ServicePersistentData _ServiceData = ServicePersistentData.Load(ServicePersistentData.FileName, out _);

    /// <summary>A signature that only the owner of the key can make.</summary>
    public static string Sign(string text, string key)
    {
        var digest = Convert.ToHexStringLower(HMACSHA1.HashData(Encoding.ASCII.GetBytes(key), Encoding.ASCII.GetBytes(text)));
        return TokenScheme + Convert.ToBase64String(Encoding.ASCII.GetBytes(digest));
    }

    /// <summary>
    /// Fetches what is missing or too old, and answers with the status of what went wrong. A server that refuses has forgotten what came
    /// before, so everything is fetched anew; a second refusal counts.
    /// </summary>
    private async Task<int> GetTokens(TokenType needed)
    {
        var status = await GetMissingTokens(needed);
        return status == Unauthorized ? await GetMissingTokens(needed) : status;
    }

    private async Task<int> GetMissingTokens(TokenType needed)
    {
        var status = OK;
        if (needed != TokenType.NONE && !_ServiceData.IsRegistered(AppInfo.Version))
            status = await Register();
        if (status == OK && needed.HasFlag(TokenType.SESSION) && _ServiceData.HasExpired(TokenType.SESSION))
        {
            status = await BeginSession();
            if (status == Unauthorized)
                _ServiceData.Forget(TokenType.DEVICE, TokenType.SESSION, TokenType.USER, TokenType.REFRESH);
        }
        if (status == OK && needed.HasFlag(TokenType.USER) && _ServiceData.HasExpired(TokenType.USER))
        {
            status = await LogIn();
            if (status == Unauthorized)
                _ServiceData.Forget(TokenType.SESSION, TokenType.USER, TokenType.REFRESH);
        }
        return status;
    }

    private async Task<int> Register()
    {
        var request = new RegisterDevice(NativeTools.GetUDIDCode(), AppInfo.Version, _ServiceData._PushToken);
        if (await Exchange(request) is not OK and var status)
            return status;
        if (request.Read<InstallationKey>() is not { IsUsable: true } key)
            return Unusable;
        _ServiceData.SetToken(TokenType.DEVICE, Sign($"iid={key.InstallationID}", key.SecretKey));
        (_ServiceData._Key, _ServiceData._RegisteredAppVersion) = (key, AppInfo.Version);
        _ServiceData.Forget(TokenType.SESSION, TokenType.USER, TokenType.REFRESH);
        return OK;
    }

    private async Task<int> BeginSession()
    {
        var request = new StartSession(_Locale, _ServiceData._PushToken);
        if (await Exchange(request) is not OK and var status)
            return status;
        if (request.Read<SessionKey>() is not { SessionID.Length: > 0 } session)
            return Unusable;
        var key = _ServiceData._Key;
        _ServiceData.SetToken(
            TokenType.SESSION, Sign($"iid={key.InstallationID};sid={session.SessionID}", key.SecretKey), Math.Max(session.ValidForSec - SessionReserve, 1));
        _ServiceData.Save(false);
        return OK;
    }

    /// <summary>The same player as before, as long as the server can know them.</summary>
    private async Task<int> LogIn()
    {
        BaseServiceRequest request = _ServiceData.HasExpired(TokenType.REFRESH)
            ? new LoginUser()
            : new RefreshAuthentication(_ServiceData.GetToken(TokenType.REFRESH));
        if (await Exchange(request) is not OK and var status)
            return status;
        if (request.Read<LoginResult>() is not { IsUsable: true } login)
            return Unusable;
        _ServiceData.SetToken(TokenType.USER, login.token, Math.Max(login.expires_in - LoginReserve, 0));
        _ServiceData.SetToken(TokenType.REFRESH, login.refresh_token, Math.Max(login.refresh_token_expires_in - LoginReserve, 0));
        _ServiceData.Save(false);
        return OK;
    }
}
