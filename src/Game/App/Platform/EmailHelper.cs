namespace Tallowmere;

/// <summary>Begins a letter in the player's own mail program.</summary>
public static class EmailHelper
{
    /// <summary>False when something is missing, or nothing on this machine writes letters.</summary>
    public static bool SendEmail(string? email, string? subject, string? body)
    {
        if (string.IsNullOrEmpty(email))
            return Complain("recipient");
        if (string.IsNullOrEmpty(subject))
            return Complain("subject");
        if (string.IsNullOrEmpty(body))
            return Complain("body");
        return Links.Open($"mailto:{Escape(email).Replace("%40", "@")}?subject={Escape(subject)}&body={Escape(body)}");
    }

    /// <summary>Makes the keys and values behind the question mark safe for a link. What is no pair of key and value is left out.</summary>
    public static string SmartEscapeURL(string url)
    {
        var parts = url.Split('?');
        if (parts.Length == 1)
            return url;
        var pairs = Array.ConvertAll(parts[1].Split('&'), static piece =>
            piece.Split('=') is [var key, var value] ? $"{Escape(key)}={Escape(value)}" : "");
        return $"{parts[0]}?{string.Join('&', pairs)}";
    }

    private static string Escape(string text) => Uri.EscapeDataString(text);

    private static bool Complain(string part)
    {
        App.Current.Log.Error($"[Email Helper] Missing email {part}.");
        return false;
    }
}
