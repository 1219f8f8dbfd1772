using System.Net.Http;
using System.Threading.Tasks;

namespace Tallowmere.Essentials;

// Addresses, and tables that writers keep on the web.
public static partial class Utilities
{
    /// <summary>The web service that writers keep their tables on.</summary>
    private const string SheetsSetting = "SpreadsheetHost";

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>Fetches a small file. That takes a moment, so it belongs beside the frame loop.</summary>
    public static byte[] Download(string address, int mostBytes)
    {
        using var client = new HttpClient { Timeout = Patience, MaxResponseContentBufferSize = mostBytes };
        return client.GetByteArrayAsync(address).GetAwaiter().GetResult();
    }

    /// <summary>It is the fault of the connection or the address, and not of the game.</summary>
    public static bool IsWebProblem(Exception error) => error is HttpRequestException or TaskCanceledException
        or UriFormatException or InvalidOperationException or NotSupportedException;

    /// <summary>Escapes a whole text for use within an address.</summary>
    public static string MyEscapeURL(string url) => Uri.EscapeDataString(url);

    /// <summary>Escapes the names and values in an address's query, and leaves the rest as it is.</summary>
    public static string SmartEscapeURL(string url)
    {
        var parts = url.Split('?');
        if (parts.Length == 1)
            return url;
        var pairs = parts[1].Split('&').MapFilter(
            piece => piece.Split('=').Length == 2,
            piece => string.Join('=', Array.ConvertAll(piece.Split('='), MyEscapeURL)));
        return $"{parts[0]}?{string.Join('&', pairs)}";
    }

    /// <summary>
    /// Fetches one sheet of a writers' table as CSV, and stores it under a name in the data folder if asked to.
    /// The service's address is the setting "SpreadsheetHost".
    /// </summary>
    public static async Task DownloadCSVFrameTask(string docId, Action<string>? callback, bool saveAsset, string assetPath, string sheetId)
    {
        var app = App.Current;
        if (string.IsNullOrEmpty(sheetId) || app.Settings.Get(SheetsSetting) is not { Length: > 0 } host)
            return;
        try
        {
            using var client = new HttpClient();
            using var form = new FormUrlEncodedContent([]);
            var address = new Uri(new Uri($"https://{host}"), SheetAddress(docId, sheetId));
            using var answer = await client.PostAsync(address, form);
            var table = await answer.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
            if (saveAsset && assetPath.Length > 0)
                app.Data.Write(assetPath, table);
            callback?.Invoke(table);
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException or ArgumentException or System.IO.IOException)
        {
            app.Log.Warning($"The table did not arrive: {error.Message}");
        }
    }

    public static string SheetAddress(string docId, string sheetId) =>
        $"/spreadsheets/d/{MyEscapeURL(docId)}/export?format=csv&gid={MyEscapeURL(sheetId)}";
}
