using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using System.Threading.Tasks;
using Kestrelkit.GameServices;

namespace Tallowmere;

/// <summary>
/// The maker's other games, from the list that comes with this one; it is empty for now. Where the game has a server, that one's list takes
/// its place, and is asked for once a day.
/// </summary>
public static class OurGamesManager
{
    private const string ShippedFile = "config/other-games.json";
    private const string Folder = "OurGames";
    private const string FetchedFile = $"{Folder}/result.json";
    private const int HoursBetweenFetches = 24;
    private const int LargestIcon = 4 * 1024 * 1024;

    private static Known Here => App.Current.Own<Known>();

    public static IReadOnlyList<GameInfo> GetGames() =>
        GameServicesTracker.IsAvailable && Here.Fetched.Games.Count > 0 ? Here.Fetched.Games : Here.Shipped;

    /// <summary>Asks the server for its list if the last one is too old.</summary>
    public static void Initialize(string language)
    {
        if (!GameServicesTracker.IsAvailable)
            return;
        var last = Here.Fetched;
        var hours = (App.Current.Clock.Now.Ticks - last.LastFetchTicks) / TimeSpan.TicksPerHour;
        // A list from the future comes from a clock that has been put right since.
        if (last.Games.Count > 0 && hours is >= 0 and <= HoursBetweenFetches)
            return;
        var request = new GetOurGames(language);
        request.SendRequest(() =>
        {
            if (request.Read<GetOurGames.Result>() is { success: true } answer)
                TakeOver(answer.data.games);
        });
    }

    /// <summary>The name under which the game's picture can be shown; empty when it can't be had now.</summary>
    public static Task<string> GetIcon(GameInfo game)
    {
        if (game.ID == 0)
            return Task.FromResult(game.Icon);
        var (app, icons) = (App.Current, Here.Icons);
        if (!icons.TryGetValue(game.IconFile, out var icon) || icon is { IsCompletedSuccessfully: true, Result: "" })
            icons[game.IconFile] = icon = app.Background.Run(() => FetchIcon(app, game));
        return icon;
    }

    private static string FetchIcon(App app, GameInfo game)
    {
        try
        {
            var file = app.Data.PathOf(game.IconFile);
            if (File.Exists(file) && app.Pictures.TryAdd(game.IconFile, File.ReadAllBytes(file)))
                return game.IconFile;
            var picture = Utilities.Download(game.Icon, LargestIcon);
            if (!app.Pictures.TryAdd(game.IconFile, picture))
                return "";
            File.WriteAllBytes(file, picture);
            return game.IconFile;
        }
        catch (Exception error) when (Utilities.IsWebProblem(error) || PersistentFileIO.IsFileProblem(error))
        {
            app.Log.Message($"[OurGames] No picture of '{game.Name}': {error.Message}");
            return "";
        }
    }

    private static void TakeOver(List<GetOurGames.GameItem> items)
    {
        var games = new List<GameInfo>();
        foreach (var item in items)
        {
            if (item is { id: > 0, name.Length: > 0, android.Length: > 0 } && GameServicesTracker.IsTrusted(item.icon, out _)
                && !games.Exists(game => game.ID == item.id))
                games.Add(new GameInfo(item.name, item.android, item.icon, item.id, item.last_updated_timestamp));
        }
        Here.Fetched = new GameData(App.Current.Clock.Now.Ticks, games);
        try
        {
            App.Current.Data.Write(FetchedFile, JsonSerializer.Serialize(Here.Fetched, OurGamesJson.Default.GameData));
            foreach (var file in Directory.GetFiles(App.Current.Data.PathOf(Folder), "game_*"))
            {
                if (!games.Exists(game => Path.GetFileName(game.IconFile) == Path.GetFileName(file)))
                    File.Delete(file);
            }
        }
        catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
        {
            App.Current.Log.Warning($"[OurGames] The list can't be kept: {error.Message}");
        }
    }

    /// <param name="Name">What the game is called.</param>
    /// <param name="Link">The page where it can be had.</param>
    /// <param name="Icon">Its picture: the name of a file that comes with the game, or the address of one.</param>
    /// <param name="ID">Its number at the server; 0 for none.</param>
    /// <param name="Timestamp">Changes with the picture.</param>
    /// <param name="App">What the game's entry among a machine's programs is called; empty when nobody can tell whether it is there.</param>
    /// <param name="ShortLink">Another way to that page, which is opened instead; empty for none.</param>
    public sealed record GameInfo(string Name, string Link, string Icon, int ID = 0, long Timestamp = 0, string App = "", string ShortLink = "")
    {
        internal string IconFile => $"{Folder}/game_{ID}_{Timestamp}";
    }

    /// <param name="LastFetchTicks">When the server was heard, in local time.</param>
    internal sealed record GameData(long LastFetchTicks, List<GameInfo> Games);

    private sealed class Known
    {
        public Known()
        {
            Shipped = Read(ShippedFile, App.Current.Content.Text(ShippedFile), OurGamesJson.Default.ListGameInfo) ?? [];
            Shipped.RemoveAll(static game => game is not { Name.Length: > 0, Link.Length: > 0, Icon.Length: > 0 });
            if (Read(FetchedFile, App.Current.Data.Read(FetchedFile), OurGamesJson.Default.GameData) is { Games: not null } fetched)
                Fetched = fetched;
        }

        public List<GameInfo> Shipped { get; }

        public GameData Fetched { get; set; } = new(-1, []);

        /// <summary>Pictures that are there or on their way, by the name of their file.</summary>
        public Dictionary<string, Task<string>> Icons { get; } = [];

        private static T? Read<T>(string name, string? text, JsonTypeInfo<T> format) where T : class
        {
            try
            {
                return text == null ? null : JsonSerializer.Deserialize(text, format);
            }
            catch (JsonException error)
            {
                App.Current.Log.Error($"The list of games '{name}' can't be read: {error.Message}");
                return null;
            }
        }
    }
}

/// <summary>How both lists are written, prepared when the game is built: the first window with a button for them has no time to find out.</summary>
[JsonSerializable(typeof(List<OurGamesManager.GameInfo>))]
[JsonSerializable(typeof(OurGamesManager.GameData))]
internal sealed partial class OurGamesJson : JsonSerializerContext;
