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
    [Fact]
    public void Nothing_that_players_have_saved_is_forgotten()
    {
        Vor.Initialize(autoRemoteFetch: false);
        var saved = JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Records/player-0.1.json")))!.AsObject();
        var lost = new List<string>();
        foreach (var record in Vor.GetLocalRecords())
        {
            if (saved[record.RecordName] is not { } old)
                continue;
            Assert.True(record.Initialize(old.ToJsonString()));
            Compare(old, JsonNode.Parse(record.GetSaveData()), record.RecordName);
        }
        Assert.Empty(lost);

        void Compare(JsonNode? before, JsonNode? now, string path)
        {
            if (before is JsonObject fields)
            {
                foreach (var (name, value) in fields)
                    Compare(value, now is JsonObject kept ? kept[name] : null, $"{path}.{name}");
            }
            else if (before is JsonArray list)
            {
                for (var i = 0; i < list.Count; i++)
                    Compare(list[i], now is JsonArray kept && i < kept.Count ? kept[i] : null, $"{path}[{i}]");
            }
            else if (!JsonNode.DeepEquals(before, now))
            {
                lost.Add($"{path}: {before?.ToJsonString()} became {now?.ToJsonString()}");
            }
        }
    }
}
