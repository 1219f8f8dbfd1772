using System.IO;
using System.Linq;
using System.Text.Json.Nodes;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Online;

/// <summary>The whole game, with a server of its own.</summary>
public sealed class PlayingWithServerTests : LevelTest
{
    private const string Games = "/game/fernhollow/get/moregames";
    private const string Icon = "/icons/moss";

    /// <summary>Eight black points, in a format that is plain text as well.</summary>
    private const string IconFile = "\0\0\u0008\u0001\0";

    private readonly GameServer _server = new();

    protected override string Server => _server.Address;

    [Fact]
    public void Words_are_explained_before_they_are_looked_up_and_the_end_of_the_level_is_reported()
    {
        _server.Answers["/game/fernhollow/get/defs"] = (200, """
            { "data": [{ "w": "zyx", "def": [{ "type": "Noun", "def": "\"first\"", "syn": [] }, { "type": "noun", "def": " " }] }] }
            """);
        Start(1);
        Host.Advance(3);
        var asked = JsonNode.Parse(Find("/game/fernhollow/get/defs"))!;
        Assert.Equal("en", (string?)asked["l"]);
        Assert.Equal([.. Board.words.ConvertAll(static word => word.ToLowerInvariant()).Order()], asked["w"]!.AsArray().Select(static word => (string?)word).Order());
        Assert.Equal("<b><color=#123456>1.</color></b> (noun) first\n", DefinitionsManager.Instance.GetWordDefinition("ZyX")!.GetDefinitionColorString("#123456"));

        var words = Board.words.Count;
        Store.CurrentGameManager!.OnWordSelected("NOTHING");
        FindAll();
        Store.FinishGame();
        Host.Advance(3);
        var score = JsonNode.Parse(Find("/game/fernhollow/log/score"))!;
        Assert.Equal((words, words + 1, -1, 0), ((int)score["number_words"]!, (int)score["number_tries"]!, (int)score["hint_tile"]!, (int)score["game_mode"]!));
        Assert.Equal(32, ((string)score["registerid"]!).Length);
    }

    [Fact]
    public void A_word_that_no_dictionary_has_is_asked_for()
    {
        _server.Answers["/game/fernhollow/get/def"] = (200, """{ "success": true, "data": [{ "def": "a word for tests", "type": "noun" }] }""");
        WordDefinition? found = null;
        Host.App.Post(() => DefinitionsManager.Instance.GetDefinition("QWXYZ", definition => found = definition));
        Host.Advance(3);
        Assert.Equal("a word for tests", found!._Definitions[0].description);
        Assert.Same(found, DefinitionsManager.Instance.GetWordDefinition("qwxyz"));
        DefinitionsManager.ReportDefinitionError("QWXYZ", DefinitionsManager.REASON.other);
        Host.Advance(1);
        Assert.Equal("""{"w":"qwxyz","l":"en","i":"other"}""", Find("/game/fernhollow/log/feedback"));
    }

    [Fact]
    public void Other_games_are_asked_for_once_a_day_and_their_pictures_once()
    {
        Offer(stamp: 1);
        Wall.Advance(TimeSpan.FromHours(1));
        Restart();
        Host.Advance(3);
        var game = Assert.Single(OurGamesManager.GetGames());
        Assert.Equal(("Moss", "https://example.org/moss"), (game.Name, game.Link));
        Assert.Equal((true, 1), (HasIcon(), CountAsked(Icon)));

        Wall.Advance(TimeSpan.FromHours(20));
        Restart();
        Host.Advance(3);
        Assert.Equal((true, 1, 2), (HasIcon(), CountAsked(Icon), CountAsked(Games)));

        Offer(stamp: 2);
        Wall.Advance(TimeSpan.FromHours(5));
        Restart();
        Host.Advance(3);
        Assert.Equal((true, 2), (HasIcon(), CountAsked(Icon)));
        Assert.Equal(2, Directory.GetFiles(Path.Combine(Folder, "OurGames")).Length);

        // The clock was a year ahead, and has been put right.
        Wall.Advance(TimeSpan.FromDays(-365));
        Restart();
        Host.Advance(3);
        Assert.Equal(4, CountAsked(Games));
        UIManager.Instance.QueuePush(ScreenIDs.MORE_GAMES_SCREEN);
        Host.Advance(1);
        Assert.Contains(Host.App.Scenes.FindAll<Picture>(), static picture => picture.Name == OurGamesManager.GetIcon(OurGamesManager.GetGames()[0]).Result);
    }

    private void Offer(int stamp)
    {
        _server.Answers[Icon] = (200, IconFile);
        _server.Answers[Games] = (200, $$"""
            {
              "success": true,
              "data": { "games": [
                { "id": 7, "name": "Moss", "icon": "{{_server.Address}}{{Icon}}", "android": "https://example.org/moss", "last_updated_timestamp": {{stamp}} },
                { "id": 7, "name": "Moss again", "icon": "{{_server.Address}}{{Icon}}", "android": "https://example.org" },
                { "id": 8, "name": "Fern", "icon": "http://example.org/fern", "android": "https://example.org" }
              ] }
            }
            """);
    }

    private bool HasIcon()
    {
        var icon = OurGamesManager.GetIcon(OurGamesManager.GetGames()[0]);
        Host.Advance(0.1);
        return icon.Result.Length > 0 && Host.App.Pictures.Has(icon.Result);
    }

    private int CountAsked(string path) => _server.Asked.Count(question => question.Path == path);

    /// <summary>What the server was told there last.</summary>
    private string Find(string path) => _server.Asked.FindLast(question => question.Path == path)!.Body;
}
