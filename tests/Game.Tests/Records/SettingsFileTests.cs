using Kestrelkit.Essentials;
using System.IO;
using System.Text.Json.Nodes;

namespace Fernhollow.Game.Tests.Records;

/// <summary>The settings that come with the game: complete, readable, and free of what would break play.</summary>
public sealed class SettingsFileTests : GameTest
{
    public SettingsFileTests() => Vor.Initialize(autoRemoteFetch: false);

    [Fact]
    public void The_file_names_every_setting_and_no_other()
    {
        var file = JsonNode.Parse(App.Content.Text(LocalRemoteConfig.ContentFile)!)!["values"]!.AsObject();
        var wrong = new List<string>();
        foreach (var record in Vor.GetRemoteRecords())
        {
            if (record is not StringAppRecord)
                Compare(file[record.RemoteName], JsonNode.Parse(record.GetSaveData()), record.RemoteName);
            file.Remove(record.RemoteName);
        }
        foreach (var (key, _) in file)
            wrong.Add($"{key} is no setting");
        Assert.Empty(wrong);

        void Compare(JsonNode? written, JsonNode? known, string path)
        {
            if (written is JsonArray list && known is JsonArray knownList)
            {
                for (var i = 0; i < list.Count; i++)
                    Compare(list[i], knownList[i], $"{path}[{i}]");
            }
            if (known is not JsonObject fields)
                return;
            foreach (var (key, value) in fields)
            {
                if (written?[key] is not { } found)
                    wrong.Add($"{path}.{key} is missing");
                else if (key.StartsWith("comment", StringComparison.Ordinal) && found.GetValue<string>().Length == 0)
                    wrong.Add($"{path}.{key} says nothing");
                else
                    Compare(found, value, $"{path}.{key}");
            }
            foreach (var (key, _) in written as JsonObject ?? [])
            {
                if (!fields.ContainsKey(key) && key != "comment")
                    wrong.Add($"{path}.{key} is no setting");
            }
        }
    }

    [Fact]
    public void The_numbers_fit_each_other()
    {
        Assert.Equal(["HINT", "FAN", "BOMB"], Vor.hints.hints.ConvertAll(hint => hint.name));
        Assert.Equal(["LETTER", "TILE", "SHUFFLE"], Vor.hints_blocks.hints.ConvertAll(hint => hint.name));
        Assert.Equal(
            ["CONNECT_LETTER", "CONNECT_SHUFFLE", "DRAG_DISTRACTOR", "DRAG_LETTER"],
            new SortedSet<string>(Vor.new_modes_hints.hints.ConvertAll(hint => hint.name)));
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], Vor.daily_reward_v2.days.ConvertAll(day => day.day));
        Assert.Equal(7, Vor.daily_challenge_v2.days.Count);

        // The map walks these in order and stops at the first that is still ahead.
        Assert.True(Vor.competitive_mode.availability_conditions.levels < Vor.blocks_mode.availability_conditions.levels);
        Assert.True(Vor.blocks_mode.availability_conditions.levels < Vor.new_modes.availability_conditions.levels);
        Assert.True(Vor.extra_modes.unlock_level_every_x_levels > 0);

        // Both are drawn below the upper number.
        Assert.True(Vor.extra_words.min_extra_words < Vor.extra_words.max_extra_words);
        Assert.True(Vor.RC_SearchAvatarWords.min_words < Vor.RC_SearchAvatarWords.max_words);

        // Only one source of advertisements may have a rank.
        Assert.NotEqual(Vor.AdMobMediatorConfig.Priority, Vor.CloudXMediatorConfig.Priority);
        Assert.False(Vor.AdMobMediatorConfig.IsEnabled || Vor.CloudXMediatorConfig.IsEnabled);
    }

    [Fact]
    public void A_first_start_saves_every_record_and_a_changed_file_counts_at_the_next_one()
    {
        Assert.Equal(100, Vor.game_setup_v2.start_coins);
        Vor.Save();
        Assert.True(Vor.LastSaveSucceeded);
        var file = JsonNode.Parse(DynamicPersistentDataHelper.ReadFile("dodere.dat", debugMode: false))!;
        var saved = new List<string>(file["_SaveDictionary"]!["keys"]!.AsArray().GetValues<string>());
        var records = Vor.GetLocalRecords().FindAll(record => !record.RuntimeOnly && !record.SaveOwnFile);
        records.AddRange(Vor.GetRemoteRecords());
        Assert.Equal(records.ConvertAll(record => record.RecordName), saved);

        Start();
        var ownFile = Path.Combine(DataFolder, LocalRemoteConfig.OwnFile);
        File.WriteAllText(ownFile, """{ "values": { "game_setup_v2": { "start_coins": 7 } } }""");
        // An update may well be older than the last start.
        File.SetLastWriteTime(ownFile, App.Clock.Now.AddYears(-1));
        Start();
        Assert.Equal((7, 20), (Vor.game_setup_v2.start_coins, Vor.game_setup_v2.coins_per_category_win));

        void Start()
        {
            Restart();
            Vor.Initialize(autoRemoteFetch: true);
            for (var i = 0; i < 5 && !Vor.RemoteConfigProcessed; i++)
                App.Step();
            Vor.Save();
        }
    }
}
