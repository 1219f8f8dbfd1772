namespace Tallowmere;

/// <summary>Opens links outside the game: pages and letters, and nothing that could start another program.</summary>
public static class Links
{
    /// <summary>False when the link is of another kind, or nothing on this machine opens it. The log says which.</summary>
    public static bool Open(string link)
    {
        var app = App.Current;
        if (!Uri.TryCreate(link, UriKind.Absolute, out var uri) || (uri.Scheme != Uri.UriSchemeHttps && uri.Scheme != Uri.UriSchemeMailto))
        {
            app.Log.Error($"[Links] '{link}' is neither a page nor a letter, so it is not opened.");
            return false;
        }
        if (app.Device.OpenLink(uri))
            return true;
        app.Log.Warning($"[Links] Nothing here opens '{link}'.");
        return false;
    }
}
