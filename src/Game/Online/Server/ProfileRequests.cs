using System.Net.Http;

namespace Kestrelkit.GameServices;

// What the server also offers: players with a name and a picture, and a few facts. The game asks for none of it so far.

/// <summary>The answer is a <see cref="UserInfo"/>.</summary>
public sealed class GetUserInfo() : BaseServiceRequest("/users/getinfo", TokenType.SESSION | TokenType.USER);

public sealed class ChangeIcon(int icon) : BaseServiceRequest("/users/changeicon", TokenType.SESSION | TokenType.USER, Write(new { icon }));

/// <summary>The answer is a <see cref="ChangeNameResponse"/>.</summary>
public sealed class ChangeNickname(string nickname) : BaseServiceRequest("/users/changenickname", TokenType.SESSION | TokenType.USER, Write(new { nickname }));

public sealed class ChangeUserInfo(string countryCode, int icon) : BaseServiceRequest(
    "/users/changeinfo", TokenType.SESSION | TokenType.USER, Write(new { country_code = countryCode, icon }));

/// <summary>Asks whether a name is taken. The answer is a <see cref="VerifyNameResponse"/>.</summary>
public sealed class VerifyNickname(string nickname) : BaseServiceRequest("/users/verifynickname", TokenType.SESSION, Write(new { nickname }));

/// <summary>Asks where the machine seems to be. The answer is a <see cref="NetCountryResponse"/>.</summary>
public sealed class GetCountryService() : BaseServiceRequest("/get-country/", TokenType.NONE)
{
    public override HttpMethod Method => HttpMethod.Get;
}

public sealed class GetBackgrounds(IReadOnlyList<string> names, bool isLarge) : BaseServiceRequest(
    "/game/fernhollow/get/backgroundimages", TokenType.SESSION, Write(new { image_ids = names, hd_images = isLarge }));

/// <summary>Says whether advertisements may follow the player, and from where the player came.</summary>
public sealed class UpdateAdSettings(bool isTrackingAllowed, string source) : BaseServiceRequest(
    "/auth/settracking/", TokenType.SESSION | TokenType.USER, Write(new { tracking_permission = isTrackingAllowed, aquisition_source = source }));

public sealed class UserInfo
{
    public string nickname = "";
    public string country_code = "";
    public int icon;
    public bool linked_facebook;
    public bool linked_google;
}

public sealed class ChangeNameResponse
{
    public bool success;
    public string nickname = "";
}

public sealed class VerifyNameResponse
{
    public bool exists;
    public string reason = "";
    public string nickname = "";
}

public sealed class NetCountryResponse
{
    public string country = "";
}
