using System.Net;
using System.Net.Http;
using System.Threading.Tasks;

namespace Tallowmere;

/// <summary>
/// Knows whether the machine can reach the internet. It asks the address in the setting "ProbeAddress" again and again;
/// without one, which is the rule, it asks nobody and knows nothing.
/// </summary>
public sealed class InternetChecker : SelfCreatingSingleton<InternetChecker>
{
    public const string AddressSetting = "ProbeAddress";

    private const float PauseOnline = 5;
    private const float PauseOffline = 3;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private readonly RoutineSlot _probing = new();

    /// <summary>The answer is another one than before.</summary>
    public event Action<InternetChecker, bool>? OnConnectionStatusChanged;

    /// <summary>The last answer.</summary>
    public ConnectionStatus Status { get; private set; } = ConnectionStatus.PendingVerification;

    public bool HasInternet => Status == ConnectionStatus.NetVerified;

    /// <summary>Somebody has asked, and in vain. As long as nobody has, the machine may well be online.</summary>
    public bool IsOffline => Status is not (ConnectionStatus.NetVerified or ConnectionStatus.PendingVerification);

    /// <summary>Begins to ask, unless it does already.</summary>
    public void Probe() => App.Routines.Start(_probing, AskAgainAndAgain(), StartMode.Drop, Node);

    /// <summary>Asks an address for one header of its answer. Empty when there is none, or no answer.</summary>
    public async Task<string> GetHeader(string address, string name)
    {
        using var client = NewClient();
        try
        {
            using var response = await App.Background.Run(() => Get(client, address));
            App.Log.Message($"{(int)response.StatusCode}: {response.Headers}{response.Content.Headers}".ReplaceLineEndings("; "));
            List<KeyValuePair<string, IEnumerable<string>>> headers = [.. response.Headers, .. response.Content.Headers];
            return string.Join(", ", headers.Find(it => it.Key.Equals(name, StringComparison.OrdinalIgnoreCase)).Value ?? []);
        }
        catch (Exception error) when (IsNoAnswer(error) || IsNoAddress(error))
        {
            return "";
        }
    }

    /// <summary>Asks no more. An answer that is still under way is dropped.</summary>
    public void Stop() => _probing.Stop();

    protected override void OnStart() => Probe();

    private static HttpClient NewClient() => new(new HttpClientHandler { AllowAutoRedirect = false }) { Timeout = Patience };

    private static HttpResponseMessage Get(HttpClient client, string address) =>
        client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead).GetAwaiter().GetResult();

    private static bool IsNoAnswer(Exception error) => error is HttpRequestException or TaskCanceledException;

    private static bool IsNoAddress(Exception error) => error is InvalidOperationException or UriFormatException or NotSupportedException;

    private IEnumerator<Wait> AskAgainAndAgain()
    {
        using var client = NewClient();
        while (true)
        {
            var before = HasInternet;
            var address = App.Settings.Get(AddressSetting).TrimEnd('/');
            var answer = address.Length == 0
                ? Task.FromResult(ConnectionStatus.PendingVerification)
                : App.Background.Run(() => Ask(client, $"{address}/generate_204"));
            yield return Wait.For(answer);
            Status = answer.Result;
            if (HasInternet != before)
                OnConnectionStatusChanged?.Invoke(this, HasInternet);
            yield return Wait.Seconds(HasInternet ? PauseOnline : PauseOffline);
        }
    }

    /// <summary>Only an empty answer counts: a hotel's welcome page is not the internet.</summary>
    private static ConnectionStatus Ask(HttpClient client, string address)
    {
        try
        {
            using var response = Get(client, address);
            return response.StatusCode == HttpStatusCode.NoContent ? ConnectionStatus.NetVerified : ConnectionStatus.Mismatch;
        }
        catch (Exception error) when (IsNoAnswer(error))
        {
            return ConnectionStatus.Offline;
        }
        catch (Exception error) when (IsNoAddress(error))
        {
            return ConnectionStatus.Error;
        }
    }
}
