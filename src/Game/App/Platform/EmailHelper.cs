namespace Tallowmere;

/// <summary>Begins a letter in the player's own mail program.</summary>
public static class EmailHelper
{
    public static void SendEmail(string? email, string? subject, string? body)
    {
        if (string.IsNullOrEmpty(email))
            Complain("recipient");
        else if (string.IsNullOrEmpty(subject))
            Complain("subject");
        else if (string.IsNullOrEmpty(body))
            Complain("body");
        else
            Links.Open($"mailto:{Escape(email).Replace("%40", "@")}?subject={Escape(subject)}&body={Escape(body)}");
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

    private static void Complain(string part) => App.Current.Log.Error($"[Email Helper] Missing email {part}.");
}
