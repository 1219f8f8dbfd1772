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
        TakeOver<ConfigData>("config_data", Migrate);
        TakeOver<UserData>("user_data", Migrate);
        TakeOver<StatisticsData>("statistics", Migrate);
        Vor.Save();
        var old = Array.FindAll(Vor.TakenOverFiles.Split(' '), file => DynamicPersistentDataHelper.HasFile($"{file}.dat"));
        if (old.Length > 0 && Vor.LastSaveSucceeded)
            Array.ForEach(old, file => DynamicPersistentDataHelper.Delete($"{file}.dat"));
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

        string? Read(string text, bool takesParts) =>
            (takesParts ? RecordSerializer.TryReadParts(text, out old, out var error) : RecordSerializer.TryRead(text, out old, out error)) ? null : error;
    }

    public static void Migrate(ConfigData data) => Vor.ConfigData = data;

    public static void Migrate(UserData data) => Vor.UserData = data;

    public static void Migrate(StatisticsData data) => Vor.StatisticsData = data;

    private static void TakeOver<T>(string file, Action<T> migrate) where T : PersistentDataHelper<T>, new()
    {
        // Saved with what was taken over: an old file that can't be deleted must not come back over newer progress.
        if (!PersistentDataHelper<T>.HasFile(file) || Vor.TakenOverFiles.Contains(file, StringComparison.Ordinal))
            return;
        var data = PersistentDataHelper<T>.Load(file);
        var status = data.LoadStatus;
        if (status is not (EPersistentLoadStatus.Loaded or EPersistentLoadStatus.LoadedFromBackup))
        {
            App.Current.Log.Error($"[DorIredodiza] The old file '{file}' can't be read ({status}). It stays in the data folder.");
            return;
        }
        migrate(data);
        Vor.TakenOverFiles += $" {file}";
    }
}
