using Kestrelkit.Essentials;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Fernhollow.Game.Tests.Toolbox;

public sealed class RecordSerializerTests
{
    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    private enum Mood { Calm = 1, Wild = 7 }

    [Fact]
    public void A_record_is_stored_by_its_fields_in_order_and_comes_back_whole()
    {
        var player = new Player { _Name = null, Mood = Mood.Wild, Pace = 0.1f };
        player.Coins["en"] = 5;
        player.Boards[3] = new() { ["de"] = new Board { Letters = [['a', 'ß']], At = new Cell { Row = 2 } } };
        player.Visits.Enqueue(9);

        var text = RecordSerializer.Write(player);

        Assert.Equal(
            """{"_Version":4,"_Name":"","Mood":7,"Pace":0.1,"Coins":{"keys":["en"],"values":[5]},"Boards":{"keys":[3],"values":["""
            + """{"keys":["de"],"values":[{"Letters":[["a","ß"]],"At":{"Row":2}}]}]},"_Tags":["new"],"_Steps":2,"_oldHat":"straw"}""", text);
        var read = RecordSerializer.Read<Player>(text)!;
        Assert.Equal(text, RecordSerializer.Write(read));
        Assert.Equal('ß', read.Boards[3]["de"].Letters[0][1]);
        Assert.Equal(1, read.TagCount);
    }

    [Fact]
    public void What_a_text_leaves_out_keeps_the_constructors_value()
    {
        var read = RecordSerializer.Read<Player>("""{"Pace":2.5,"_Tags":null,"unknown":{"x":1}}""")!;
        Assert.Equal(2.5f, read.Pace);
        Assert.Equal(Mood.Calm, read.Mood);
        Assert.Contains("new", RecordSerializer.Write(read));
        Assert.Null(RecordSerializer.Read<Player>(""));
    }

    [Theory]
    [InlineData("{", "")]
    [InlineData("[1]", "")]
    [InlineData("{} {}", "")]
    [InlineData("""{"Pace":"fast"}""", "Pace: ")]
    [InlineData("""{"Coins":{"keys":["a","b"],"values":[1]}}""", "Coins: ")]
    [InlineData("""{"Coins":{"keys":["a","a"],"values":[1,2]}}""", "Coins: ")]
    [InlineData("""{"Boards":{"keys":[1],"values":[{"keys":["de"],"values":[{"At":{"Row":2.5}}]}]}}""", "Boards: At: Row: ")]
    public void A_text_that_is_no_such_record_is_refused_and_the_reason_names_the_field(string text, string field)
    {
        Assert.False(RecordSerializer.TryRead<Player>(text, out _, out var error));
        Assert.StartsWith(field, error, StringComparison.Ordinal);
        Assert.True(error.Length > field.Length);
    }

    [Fact]
    public void What_would_be_lost_is_refused_by_name()
    {
        Refuses<(int, int)>(default, "ValueTuple");
        Refuses(new With<Vector2>(), "Vector2");
        Refuses(new With<Color>(), "Color.");
        Refuses(new With<Dictionary<int, int>>(), "Value");
        Refuses(new Positional(1), "Positional.Coins");

        static void Refuses<T>(T record, string name) where T : notnull =>
            Assert.Contains(name, Assert.Throws<NotSupportedException>(() => RecordSerializer.Write(record)).Message);
    }

    [Fact]
    public void What_writes_itself_leaves_nothing_out()
    {
        foreach (var type in Array.FindAll(typeof(GameStore).Assembly.GetTypes(), static type => type.IsClass && type.IsAssignableTo(typeof(IStoredByHand))))
        {
            var fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
            var record = Activator.CreateInstance(type)!;
            for (var i = 0; i < fields.Length; i++)
                fields[i].SetValue(record, Convert.ChangeType(i + 65, fields[i].FieldType, CultureInfo.InvariantCulture));
            var read = JsonSerializer.Deserialize(RecordSerializer.Write(record), type, WithFields);
            Assert.All(fields, field => Assert.Equal(field.GetValue(record), field.GetValue(read)));
        }
    }

    [Fact]
    public void The_lists_of_a_dictionary_are_a_snapshot_of_the_last_reading_or_writing()
    {
        var dictionary = RecordSerializer.Read<UDictionary<string, int>>("""{"keys":["b",null,"a"],"values":[2,0,1]}""")!;
        Assert.Equal(["b", "", "a"], dictionary.Keys);
        dictionary["c"] = 3;
        Assert.Equal(3, dictionary.Keys.Count);

        dictionary.Add(new KeyValuePair<string, int>("d", 4));
        dictionary.RebuildFromLists();
        Assert.Equal(4, dictionary["d"]);
        Assert.False(dictionary.ContainsKey("c"));

        var byObject = new UDictionary<object, int>();
        byObject.Keys.Add(null!);
        byObject.Values.Add(1);
        byObject.RebuildFromLists();
        Assert.Empty(byObject);
    }

    private sealed record Positional(int Coins);

    private sealed class With<T>
    {
        public T? Value = default;
    }

    private abstract class Versioned
    {
        private readonly int _Version = 4;

        public int Version => _Version;
    }

    private sealed class Player : Versioned, IJsonOnDeserialized
    {
        public string? _Name = "nobody";
        public Mood Mood = Mood.Calm;
        public float Pace;
        public UDictionary<string, int> Coins = [];
        public UDictionary<int, UDictionary<string, Board>> Boards = [];
        [NonSerialized] public Queue<int> Visits = new();
        private readonly List<string> _Tags = ["new"];
        [NonSerialized] public int Cached = 1;

        public int Steps { get; set; } = 2;
        [JsonPropertyName("_oldHat")] public string Hat { get; private set; } = "straw";

        [field: NonSerialized]
        public int TagCount { get; private set; }

        public void OnDeserialized() => TagCount = _Tags.Count;
    }

    private sealed class Board
    {
        public List<List<char>> Letters = [];
        public Cell At;
    }

    private struct Cell
    {
        public int Row;
    }
}
