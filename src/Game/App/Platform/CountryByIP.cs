using System.Text.Json;
using System.Threading.Tasks;

namespace Tallowmere;

/// <summary>
/// The player's country, by the address from which they come. It asks the service named in the setting "CountryAddress", once in
/// a run; without one, which is the rule, it asks nobody and knows no country.
/// </summary>
public static class CountryByIP
{
    public const string AddressSetting = "CountryAddress";

    private const string Unknown = "??";
    private const int LongestAnswer = 64 * 1024;

    /// <summary>Two letters in lower case; empty as long as nobody has answered.</summary>
    public static string Country => App.Current.Own<Answer>().Country.ToLowerInvariant();

    /// <summary>Asks in the background, unless the country is known.</summary>
    public static async void EvaluateCountry()
    {
        var answer = App.Current.Own<Answer>();
        if (answer.Country is "" or Unknown)
            answer.Country = await GetCountryFromIP();
    }

    /// <summary>Asks now. Empty when there is no answer, or one that can't be read.</summary>
    public static async Task<string> GetCountryFromIP()
    {
        var app = App.Current;
        var address = app.Settings.Get(AddressSetting).TrimEnd('/');
        if (address.Length == 0)
            return "";
        try
        {
            return Read(await app.Background.Run(() => Utilities.Download($"{address}/json/", LongestAnswer)));
        }
        catch (Exception error) when (error is JsonException || Utilities.IsWebProblem(error))
        {
            app.Log.Message($"[CountryByIP] No country: {error.Message}");
            return "";
        }
    }

    private static string Read(ReadOnlySpan<byte> body)
    {
        // Some services begin with the mark of the text's encoding.
        if (body.StartsWith("\uFEFF"u8))
            body = body[3..];
        return JsonSerializer.Deserialize<GetIPRoot>(body)?.countryCode ?? "";
    }

    private sealed record GetIPRoot(string? countryCode);

    private sealed class Answer
    {
        public string Country { get; set; } = "";
    }
}
