using System.Text;
using System.Text.Json;
using Backup = Tallowmere.FirestoreManager.UserData;

namespace Tallowmere;

/// <summary>Backups as they are kept outside. One that is damaged, or has half arrived, is read as far as it can be.</summary>
internal static class BackupText
{
    private static readonly JsonSerializerOptions Format = new() { IncludeFields = true };

    public static string Write(Backup backup) => JsonSerializer.Serialize(backup, Format);

    /// <summary>Null when there is nothing of a backup in the text.</summary>
    public static Backup? Read(string text)
    {
        var backup = new Backup();
        var json = new Utf8JsonReader(Encoding.UTF8.GetBytes(text), isFinalBlock: false, default);
        var (found, isWhole) = (0, false);
        try
        {
            json.Read();
            while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
                found += ReadField(backup, ref json) ? 1 : 0;
            isWhole = json is { TokenType: JsonTokenType.EndObject, CurrentDepth: 0 };
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            App.Current.Log.Warning($"The backup is damaged, and what stands before that is taken: {error.Message}");
        }
        if (found == 0)
            return null;
        backup.IsDamaged |= !isWhole;
        Balance(backup);
        return backup;
    }

    /// <summary>Passes over a name that nobody knows, and over a value that can't be read.</summary>
    private static bool ReadField(Backup backup, ref Utf8JsonReader json)
    {
        var start = json;
        if (typeof(Backup).GetField(json.GetString()!) is { } field)
        {
            try
            {
                field.SetValue(backup, JsonSerializer.Deserialize(ref json, field.FieldType, Format));
                return true;
            }
            catch (JsonException error)
            {
                App.Current.Log.Warning($"The backup's '{field.Name}' can't be read and is left out: {error.Message}");
                backup.IsDamaged = true;
                json = start;
            }
        }
        json.TrySkip();
        return false;
    }

    /// <summary>The amounts are the sum of the shares. What an earlier version has written beyond them belongs to no machine.</summary>
    private static void Balance(Backup backup)
    {
        if (backup.shares == null)
            return;
        backup.shares.Renew();
        if (backup.IsDamaged)
            backup.SetWallet(backup.shares.Sum());
        else
            backup.shares.Settle(backup.GetWallet());
    }
}
