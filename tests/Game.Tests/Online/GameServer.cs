using System.Threading.Tasks;

namespace Fernhollow.Game.Tests.Online;

/// <summary>Knows players and lets them in, as the game's own server would. A test says what it answers besides.</summary>
internal sealed class GameServer : IDisposable
{
    public const string Secret = "key of the house";

    private readonly LocalServer _server = new();

    public GameServer() => _server.Answer = question => Answers.TryGetValue(question.Path, out var answer) ? answer : (200, "");

    public string Address => _server.Address;

    public Dictionary<string, (int Status, string Body)> Answers { get; } = new()
    {
        ["/auth/registerdevice/"] = (200, $$"""{ "InstallationID": "inst", "SecretKey": "{{Secret}}" }"""),
        ["/auth/startsession/"] = (200, """{ "SessionID": "visit", "ValidForSec": 3600 }"""),
        ["/users/getanon"] = (200, Player("first")),
        ["/users/refreshauth"] = (200, Player("second")),
    };

    public Task IsReading { set => _server.IsReading = value; }

    public List<LocalServer.Question> Asked => _server.Asked;

    public void Dispose() => _server.Dispose();

    /// <summary>Where the questions since the last call went.</summary>
    public string Hear()
    {
        var paths = string.Join(' ', Asked.ConvertAll(static question => question.Path));
        Asked.Clear();
        return paths;
    }

    private static string Player(string token) =>
        $$"""{ "token": "{{token}}", "expires_in": "660", "refresh_token": "{{token}} again", "refresh_token_expires_in": "90000" }""";
}
