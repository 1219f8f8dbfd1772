using System.IO;
using System.Net.Http;
using System.Net.Http.Headers;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Kestrelkit.GameServices;

// One request on its way, and its answer.
internal sealed partial class NetworkManager
{
    private const int ShortestTimeout = 3000;
    private const int LongestAnswer = 4 * 1024 * 1024;

    /// <summary>Follows nobody to another address: the tokens are for this server alone.</summary>
    private readonly HttpClient _Client = new(new HttpClientHandler { AllowAutoRedirect = false }) { MaxResponseContentBufferSize = LongestAnswer };
    private readonly Uri _Server;
    private readonly string _Origin;
    private bool _IsOutOfReach;

    /// <summary>One request is sent at a time.</summary>
    private (string ID, Upload? Form) _OnItsWay = ("", null);

    public float GetRequestProgress(string id) => _OnItsWay is { Form: { } form } && _OnItsWay.ID == id ? form.Progress : NoProgress;

    private async Task<int> Exchange(BaseServiceRequest request)
    {
        using var message = Address(request);
        _OnItsWay = (request.ID, message.Content as Upload);
        var (status, body, problem) = await App.Current.Background.Run(() => Send(message, Math.Max(request.Timeout, ShortestTimeout)));
        _OnItsWay = ("", null);
        (request.ResponseCode, request.ResponseBody) = (status, body);
        if (status >= FirstRefusal)
            App.Current.Log.Warning($"[GameServices] {request.URL} was answered with {status}.");
        // Without a connection the same would be said again and again.
        else if (status == NoAnswer && !_IsOutOfReach && !_IsStopped)
            App.Current.Log.Warning($"[GameServices] The server can't be reached: {problem}");
        _IsOutOfReach = status == NoAnswer;
        return status;
    }

    private HttpRequestMessage Address(BaseServiceRequest request)
    {
        var message = new HttpRequestMessage(request.Method, _Server.AbsoluteUri.TrimEnd('/') + request.URL)
        {
            Content = Describe(request),
        };
        Add("X-APP-ID", GameServicesTracker.AppID);
        Add("X-APP-VERSION", AppInfo.Version);
        if (request.TokenType == TokenType.NONE)
            return message;
        Add("X-AUTH-TOKEN", _ServiceData.GetToken(request.TokenType.HasFlag(TokenType.DEVICE) ? TokenType.DEVICE : TokenType.SESSION));
        if (request.TokenType.HasFlag(TokenType.USER))
            Add("X-USER-AUTH-TOKEN", _ServiceData.GetToken(TokenType.USER));
        Add("ORIGIN", _Origin);
        return message;

        void Add(string name, string value)
        {
            if (value.Length > 0)
                message.Headers.TryAddWithoutValidation(name, value);
        }
    }

    private static HttpContent Describe(BaseServiceRequest request)
    {
        using var form = request.GetForm();
        return form != null
            ? new Upload(form)
            : new ByteArrayContent(Encoding.UTF8.GetBytes(request.Json ?? "")) { Headers = { ContentType = new MediaTypeHeaderValue("application/json") } };
    }

    private (int Status, string Body, string Problem) Send(HttpRequestMessage message, int timeout)
    {
        try
        {
            using var patience = new CancellationTokenSource(timeout);
            using var answer = _Client.Send(message, patience.Token);
            using var reader = new StreamReader(answer.Content.ReadAsStream(patience.Token));
            return ((int)answer.StatusCode, reader.ReadToEnd(), "");
        }
        catch (Exception error) when (error is HttpRequestException or IOException or OperationCanceledException or ObjectDisposedException)
        {
            return (NoAnswer, "", error.Message);
        }
    }
}
