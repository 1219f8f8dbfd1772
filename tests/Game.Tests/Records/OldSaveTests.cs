using Kestrelkit.Essentials;
using System.IO;
using System.Text.Json.Nodes;

namespace Fernhollow.Game.Tests.Records;

/// <summary>
/// What players have saved with an earlier version. Names in saves are those of fields, private ones too: whoever renames one loses what
/// players had in it, unless a migration brings it over.
/// </summary>
public sealed class OldSaveTests : GameTest
{
    private readonly List<string> _lost = [];

    [Fact]
    public void Nothing_that_players_have_saved_is_forgotten()
    {
        Vor.Initialize(autoRemoteFetch: false);
        var saved = Saved("player-0.1.json");
        foreach (var record in Vor.GetLocalRecords())
        {
            if (saved[record.RecordName] is not { } old)
                continue;
            Assert.True(record.Initialize(old.ToJsonString()));
            Compare(old, JsonNode.Parse(record.GetSaveData()), record.RecordName);
        }
        Assert.Empty(_lost);
    }

    /// <summary>One of each class that has a file of its own, with something in every field.</summary>
    [Fact]
    public void Nor_is_what_stands_in_files_of_their_own()
    {
        var read = Array.Find(typeof(RecordSerializer).GetMethods(), static method => method is { Name: "Read", IsGenericMethod: true })!;
        foreach (var (name, old) in Saved("files-0.1.json"))
        {
            var type = Array.Find(typeof(GameStore).Assembly.GetTypes(), type => type.Name == name)!;
            Compare(old, JsonNode.Parse(RecordSerializer.Write(read.MakeGenericMethod(type).Invoke(null, [old!.ToJsonString()])!)), name);
        }
        Assert.Empty(_lost);
    }

    private static JsonObject Saved(string file) =>
        JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Records", file)))!.AsObject();

    private void Compare(JsonNode? before, JsonNode? now, string path)
    {
        if (before is JsonObject fields && now is JsonObject read)
        {
            foreach (var (name, value) in fields)
            {
                if (read.ContainsKey(name))
                    Compare(value, read[name], $"{path}.{name}");
                else
                    _lost.Add($"{path}.{name}");
            }
        }
        else if (before is JsonArray list && now is JsonArray kept && list.Count <= kept.Count)
        {
            for (var i = 0; i < list.Count; i++)
                Compare(list[i], kept[i], $"{path}[{i}]");
        }
        else if (!JsonNode.DeepEquals(before, now))
        {
            _lost.Add($"{path}: {before?.ToJsonString()} became {now?.ToJsonString()}");
        }
    }
}
