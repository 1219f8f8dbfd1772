using Kestrelkit.GameServices;

namespace Tallowmere;

/// <summary>Asks for the maker's other games. The answer is a <see cref="Result"/>.</summary>
internal sealed class GetOurGames(string language) : BaseServiceRequest(
    "/game/fernhollow/get/moregames", TokenType.SESSION | TokenType.USER, Write(new { l = language }))
{
    public sealed class Result
    {
        public bool success = false;
        public GameList data = new();
    }

    public sealed class GameList
    {
        public List<GameItem> games = [];
    }

    public sealed class GameItem
    {
        public int id = 0;
        public string name = "";

        /// <summary>The address of the picture.</summary>
        public string icon = "";

        /// <summary>The page where the game can be had.</summary>
        public string android = "";
        public long last_updated_timestamp = 0;
    }
}
