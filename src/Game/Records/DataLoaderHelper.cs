using System.Globalization;
using System.IO;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tallowmere;

/// <summary>
/// Reads the files that the first form of the game left in the data folder. It only reads: a file that is missing or damaged
/// answers as if there were nothing, and stays where it is.
/// </summary>
public static class DataLoaderHelper
{
    private const string TimeFormat = "yyyyMMddHHmmss";

    private static DateTime Now => App.Current.Clock.Now;

    /// <summary>The points, and the unfinished boards by the id of their level. A board that can't be read is left out.</summary>
    public static (int points, List<(string id, Board board)> boards) ConvertGameManagerData()
    {
        var file = ConvertData("game_manager");
        var boards = new List<(string, Board)>();
        foreach (var entry in Entries(file, "saved_boards"))
        {
            if (Text(entry, "key") is { Length: > 0 } id && ReadBoard(entry?["board"]) is { } board)
                boards.Add((id, board));
        }
        return (Number(file, "game_points"), boards);
    }

    /// <summary>The days of the gift as texts, when the next one opens, and which one that is.</summary>
    public static (List<string> days, DateTime nextReward, int index) ConvertDailyRewardData()
    {
        var file = ConvertData("daily_reward_manager");
        var days = new List<string>();
        foreach (var day in Entries(file, "daily_reward_progress"))
            days.Add(day is JsonValue value && value.TryGetValue<string>(out var text) ? text : "");
        return (days, Time(file, "daily_reward_time", Now.Date), Number(file, "current_daily_reward"));
    }

    /// <summary>When coins were last earned with an advertisement.</summary>
    public static DateTime ConvertStoreManagerData() => Time(ConvertData("store_manager"), "ad_watched_time", Now.Date.AddDays(-1));

    /// <summary>Amounts by the names of <see cref="WALLET_TYPE"/>.</summary>
    public static Dictionary<string, int> ConvertWalletManagerData()
    {
        var file = ConvertData("wallet_manager");
        var wallet = new Dictionary<string, int>();
        for (var type = WALLET_TYPE.COINS; type < WALLET_TYPE.COUNT; type++)
            wallet[type.ToString()] = Number(file, type.ToString());
        return wallet;
    }

    /// <summary>The day of the year of the last invitation, -1 for none.</summary>
    public static int ConvertSharedButtonsData() => Number(ConvertData("top_bar"), "last_invite", -1);

    /// <summary>What the tutorial had noted, as it stands; null for nothing.</summary>
    public static JsonObject? ConvertOnBoardingData() => ConvertData("onboarding_manager");

    /// <summary>The levels of the daily challenge as they stand, when it was played, and when it last paid coins.</summary>
    public static (JsonArray levels, DateTime played, DateTime coinsAdded) ConvertDailyManagerData()
    {
        var file = ConvertData("daily_manager");
        return (Entries(file, "daily_progression"), Time(file, "currentTime", Now), Time(file, "coinsAdded", Now));
    }

    public static (int lastLevel, bool unlockAll) ConvertCampaignManagerData()
    {
        var file = ConvertData("campaign_manager");
        return (Number(file, "last_completed_level_number"),
            file?["unlock_all_levels"] is JsonValue value && value.TryGetValue<bool>(out var unlockAll) && unlockAll);
    }

    /// <summary>The letters were mixed byte by byte. Mixing them again gives them back.</summary>
    public static byte[] Decode(byte[] bytes)
    {
        for (var i = 0; i < bytes.Length; i++)
            bytes[i] ^= (byte)(91 + 37 * i);
        return bytes;
    }

    private static JsonObject? ConvertData(string name)
    {
        var path = App.Current.Data.PathOf(name);
        if (!File.Exists(path))
            return null;
        try
        {
            return JsonNode.Parse(ReadFile(path)) as JsonObject;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException or JsonException)
        {
            App.Current.Log.Warning($"The old save '{name}' can't be read: {error.Message}");
            return null;
        }
    }

    private static string ReadFile(string filePath) =>
        Encoding.UTF8.GetString(Convert.FromBase64String(Encoding.UTF8.GetString(Decode(File.ReadAllBytes(filePath)))));

    private static Board? ReadBoard(JsonNode? node)
    {
        if (node is null)
            return null;
        try
        {
            var board = new Board();
            board.FromJson(node);
            return board;
        }
        catch (Exception error) when (error is InvalidOperationException or FormatException)
        {
            App.Current.Log.Warning($"An old board can't be read: {error.Message}");
            return null;
        }
    }

    private static JsonArray Entries(JsonNode? node, string key) => node?[key] as JsonArray ?? [];

    private static string Text(JsonNode? node, string key) =>
        node is JsonObject && node[key] is JsonValue value && value.TryGetValue<string>(out var text) ? text : "";

    private static DateTime Time(JsonNode? node, string key, DateTime otherwise) =>
        DateTime.TryParseExact(Text(node, key), TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) ? time : otherwise;

    private static int Number(JsonNode? node, string key, int otherwise = 0) =>
        node is JsonObject && node[key] is JsonValue value && value.TryGetValue<int>(out var number) ? number : otherwise;
}
