using Fernhollow.Engine;
using Kestrelkit.Essentials;
using ZuzoroRividaDuv;

namespace Tallowmere;

/// <summary>
/// Brings the files of earlier versions into the records, once. Only what could be read well takes the place of what the
/// records hold. A damaged file stays where it is, and an old file goes only after the records are safely on the disk.
/// </summary>
public static class ZivAririziriDozazar
{
    /// <summary>Where one version kept the player in a file of its own.</summary>
    private const string PlayerFile = "owl/LV_OS7NUw";

    /// <summary>Takes over the settings, the player and the statistics of the oldest versions.</summary>
    public static void TryMigrate()
    {
        var migrated = new List<string>();
        TakeOver<ConfigData>("config_data", Migrate, migrated);
        TakeOver<UserData>("user_data", Migrate, migrated);
        TakeOver<StatisticsData>("statistics", Migrate, migrated);
        Vor.Save();
        if (!Vor.LastSaveSucceeded)
            return;
        foreach (var file in migrated)
            DynamicPersistentDataHelper.Delete($"{file}.dat");
    }

    /// <summary>Joins the player of the one version that kept a file of its own with the present one.</summary>
    public static void TryRecoverFrom510()
    {
        if (Vor.RecoveryFrom510Done != 0)
            return;
        Vor.RecoveryFrom510Done = 1;
        UserData? old = null;
        if (DynamicPersistentDataHelper.HasFile(PlayerFile))
            DynamicPersistentDataHelper.ReadFileResult(PlayerFile, false, Read);
        Vor.UserData.MergeFrom(old);
        Vor.Save();

        string? Read(string text) => RecordSerializer.TryRead(text, out old, out var error) ? null : error;
    }

    public static void Migrate(ConfigData data) => Vor.ConfigData = data;

    public static void Migrate(UserData data) => Vor.UserData = data;

    public static void Migrate(StatisticsData data) => Vor.StatisticsData = data;

    private static void TakeOver<T>(string file, Action<T> migrate, List<string> migrated) where T : PersistentDataHelper<T>, new()
    {
        if (!PersistentDataHelper<T>.HasFile(file))
            return;
        var data = PersistentDataHelper<T>.Load(file, out var status);
        if (status is not (EPersistentLoadStatus.Loaded or EPersistentLoadStatus.LoadedFromBackup))
        {
            App.Current.Log.Error($"[DorIredodiza] The old file '{file}' can't be read ({status}). It stays in the data folder.");
            return;
        }
        migrate(data);
        migrated.Add(file);
    }
}
