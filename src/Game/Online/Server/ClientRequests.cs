using System.Globalization;
using System.Net.Http;
using System.Runtime.InteropServices;

namespace Kestrelkit.GameServices;

// What the client says on its own account.

/// <summary>Makes the installation known. The answer is an <see cref="InstallationKey"/>.</summary>
internal sealed class RegisterDevice(string deviceId, string appVersion, string pushToken) : BaseServiceRequest(
    "/auth/registerdevice/", TokenType.NONE, Write(new
    {
        app_version = appVersion, app_platform = $"{AppInfo.ServerPlatform}", device_udid = deviceId, app_id = GameServicesTracker.AppID, push_token = pushToken,
    }))
{
    public override int Timeout => 30000;
    public override int MaximumTimeoutRetries => 1;
}

/// <summary>Begins a visit. The answer is a <see cref="SessionKey"/>.</summary>
internal sealed class StartSession(string locale, string pushToken) : BaseServiceRequest("/auth/startsession/", TokenType.DEVICE, Describe(locale, pushToken))
{
    public override int Timeout => 30000;
    public override int MaximumTimeoutRetries => 1;

    private static string Describe(string locale, string pushToken)
    {
        var (device, screen) = (App.Current.Device, App.Current.Screen.Pixels);
        return Write(new
        {
            network_status = "wifi",
            device_model = device.ProcessorType,
            device_vendor = device.GraphicsVendor,
            screen_width = screen.Width.ToString(CultureInfo.InvariantCulture),
            os_version = RuntimeInformation.OSDescription,
            locale,
            screen_height = screen.Height.ToString(CultureInfo.InvariantCulture),
            os_name = RuntimeInformation.OSDescription,
            push_token = pushToken,
        });
    }
}

/// <summary>Tells where messages for the player can be sent to.</summary>
internal sealed class SetPushToken(string pushToken) : BaseServiceRequest("/auth/settoken/", TokenType.SESSION, Write(new { push_token = pushToken }))
{
    public override int Timeout => 30000;
    public override int MaximumTimeoutRetries => 1;
}

/// <summary>Asks for a player without a name. The answer is a <see cref="LoginResult"/>.</summary>
internal sealed class LoginUser() : BaseServiceRequest("/users/getanon", TokenType.SESSION)
{
    public override HttpMethod Method => HttpMethod.Get;
}

/// <summary>Asks for a new token for the same player. The answer is a <see cref="LoginResult"/>.</summary>
internal sealed class RefreshAuthentication(string refreshToken) : BaseServiceRequest(
    "/users/refreshauth", TokenType.SESSION | TokenType.USER, Write(new { refresh_token = refreshToken }));

internal sealed class SessionKey
{
    public string SessionID = "";
    public int ValidForSec = 0;
}

/// <summary>Both times are seconds from now.</summary>
internal sealed class LoginResult
{
    public string token = "";
    public int expires_in = -1;
    public string refresh_token = "";
    public int refresh_token_expires_in = -1;

    public bool IsUsable => token.Length > 0 && expires_in >= 0 && refresh_token_expires_in >= 0;
}
