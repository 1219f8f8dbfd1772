using System.IO;
using System.Net.Http;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Threading.Tasks;

namespace ZuzoroRividaDuv;

/// <summary>
/// Settings from files: those that come with the game, then those of a web address if one is named, then the player's or
/// tester's own file in the data folder. Each is laid over the ones before it, so a file names only what it changes.
/// </summary>
public sealed class LocalRemoteConfig : IRemoteConfig
{
    public const string ContentFile = "config/remote.json";
    public const string OwnFile = "remote.json";

    private const int LongestAnswer = 4 * 1024 * 1024;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);
    private static readonly JsonDocumentOptions Lenient = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    public async Task<IReadOnlyDictionary<string, string>> Fetch(IReadOnlyDictionary<string, string> defaults)
    {
        var shipped = ReadShipped();
        var own = Parse(App.Current.Data.Read(OwnFile), OwnFile);

        var service = Merge(shipped["service"], own["service"]) as JsonObject;
        if (Setting<float>(service, "delay") is > 0 and var delay)
            await Frames.RealSeconds(delay);
        if (Setting<bool>(service, "fails"))
            throw new IOException("The service is set to fail.");
        var fetched = Setting<string>(service, "address") is { Length: > 0 } address ? await Download(address) : null;

        var values = new Dictionary<string, string>(defaults);
        Lay(shipped, values);
        Lay(fetched, values);
        WarnOfStrangers(own, values);
        Lay(own, values);
        return values;
    }

    /// <summary>An update of the game, or a tester's file, counts from the next start on, whatever the dates of the files.</summary>
    public string Content
    {
        get
        {
            try
            {
                return Fingerprint.Of($"{TextOfShipped()}\n{App.Current.Data.Read(OwnFile)}");
            }
            catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
            {
                // Fetching meets the same problem and reports it.
                return "";
            }
        }
    }

    /// <summary>The settings that come with the game, as the records know them before anybody was asked.</summary>
    public static IReadOnlyDictionary<string, string> Shipped()
    {
        var values = new Dictionary<string, string>();
        try
        {
            Lay(ReadShipped(), values);
        }
        catch (InvalidDataException error)
        {
            App.Current.Log.Error(error.Message);
        }
        return values;
    }

    private static JsonObject ReadShipped() => Parse(TextOfShipped(), ContentFile);

    private static string? TextOfShipped() => App.Current.Content.Has(ContentFile) ? App.Current.Content.Text(ContentFile) : null;

    private static void Lay(JsonObject? source, Dictionary<string, string> values)
    {
        if (source?["values"] is not JsonObject changes)
            return;
        foreach (var (key, change) in changes)
            values[key] = Apply(values.GetValueOrDefault(key), change);
    }

    /// <summary>A name with a slip of the pen, or in the wrong place, would change nothing, and nobody would say so.</summary>
    private static void WarnOfStrangers(JsonObject own, Dictionary<string, string> values)
    {
        foreach (var (name, _) in own)
        {
            if (name is not ("values" or "service" or "comment"))
                App.Current.Log.Warning($"{OwnFile} sets '{name}' outside of 'values', where it changes nothing.");
        }
        foreach (var (key, change) in own["values"] as JsonObject ?? [])
        {
            if (!values.TryGetValue(key, out var text))
                Warn(key);
            else if (change is JsonObject && text.StartsWith('{'))
                Look(change, JsonNode.Parse(text), key);
        }

        static void Look(JsonNode? changes, JsonNode? known, string path)
        {
            if (changes is not JsonObject fields || known is not JsonObject { Count: > 0 } fieldsThere)
                return;
            foreach (var (name, change) in fields)
            {
                if (fieldsThere.TryGetPropertyValue(name, out var there))
                    Look(change, there, $"{path}.{name}");
                else if (name != "comment")
                    Warn($"{path}.{name}");
            }
        }

        static void Warn(string name) => App.Current.Log.Warning($"{OwnFile} sets '{name}', which the game doesn't know.");
    }

    private static async Task<JsonObject> Download(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttps)
            throw new InvalidDataException($"'{address}' is no https address.");
        using var client = new HttpClient { Timeout = Patience, MaxResponseContentBufferSize = LongestAnswer };
        return Parse(await client.GetStringAsync(uri), address);
    }

    private static JsonObject Parse(string? text, string source)
    {
        try
        {
            var settings = text == null ? [] : JsonNode.Parse(text, null, Lenient) as JsonObject ?? throw new JsonException("It holds no object.");
            FindDoubles(settings);
            return settings;
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            throw new InvalidDataException($"'{source}' can't be read: {error.Message}");
        }
    }

    /// <summary>Each object complains of a name that it has twice, once it is looked into. The parser could find them, but needs OpenSSL for it.</summary>
    private static void FindDoubles(JsonNode? node)
    {
        foreach (var (_, value) in node as JsonObject ?? [])
            FindDoubles(value);
        foreach (var value in node as JsonArray ?? [])
            FindDoubles(value);
    }

    /// <summary>Lays a change over a value's text. Objects keep the fields that the change doesn't name.</summary>
    private static string Apply(string? text, JsonNode? change)
    {
        if (change is JsonObject && text?.StartsWith('{') == true)
            change = Merge(JsonNode.Parse(text), change);
        return change is JsonValue value && value.TryGetValue<string>(out var plain) ? plain : change?.ToJsonString() ?? "";
    }

    private static JsonNode? Merge(JsonNode? below, JsonNode? above)
    {
        if (below is not JsonObject || above is not JsonObject changes)
            return (above ?? below)?.DeepClone();
        var merged = (JsonObject)below.DeepClone();
        foreach (var (key, change) in changes)
            merged[key] = Merge(merged[key], change);
        return merged;
    }

    private static T? Setting<T>(JsonObject? service, string name) =>
        service?[name] is JsonValue value && value.TryGetValue<T>(out var setting) ? setting : default;
}
