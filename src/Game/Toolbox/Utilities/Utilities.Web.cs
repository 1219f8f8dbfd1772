using System.Net.Http;
using System.Threading.Tasks;

namespace Tallowmere.Essentials;

// Small files from the web.
public static partial class Utilities
{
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
}
