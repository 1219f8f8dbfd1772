using System.Text.Json;

namespace Tallowmere;

/// <summary>The maker's other games, from the list that comes with this one. It is empty for now.</summary>
public static class OurGamesManager
{
    private const string File = "config/other-games.json";

    public static IReadOnlyList<GameInfo> GetGames() => App.Current.Own<Known>().Games;

    /// <param name="Name">What the game is called.</param>
    /// <param name="Link">The page where it can be had.</param>
    /// <param name="Icon">Its picture, by the name of the file.</param>
    public sealed record GameInfo(string Name, string Link, string Icon);

    private sealed class Known
    {
        public Known()
        {
            try
            {
                Games = JsonSerializer.Deserialize<List<GameInfo>>(App.Current.Content.Text(File) ?? "[]") ?? [];
            }
            catch (JsonException error)
            {
                App.Current.Log.Error($"The content file '{File}' can't be read: {error.Message}");
            }
            Games.RemoveAll(static game => game is not { Name.Length: > 0, Link.Length: > 0, Icon.Length: > 0 });
        }

        public List<GameInfo> Games { get; } = [];
    }
}
