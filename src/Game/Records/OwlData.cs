namespace ZuzoroRividaDuv;

/// <summary>
/// What the records store keeps on the disk: one shared file with the text of each record by its name, and files of their own
/// for the records that ask for one.
/// </summary>
public sealed partial class OwlData : PersistentDataHelper<OwlData>
{
    private const string OwnFiles = "owl/";

    private UDictionary<string, string> _SaveDictionary = [];
    private long _LastRemoteFetchTicks;
    private string _LastRemoteFetchContent = "";

    [NonSerialized] private readonly List<BaseRecord> _Records = [];

    /// <summary>Local time of the last successful fetch of the remote settings; 0 when there was none.</summary>
    public long LastRemoteFetchTicks
    {
        get => _LastRemoteFetchTicks;
        set => _LastRemoteFetchTicks = value;
    }

    /// <summary>What the settings came from at that time, in the words of their service.</summary>
    public string LastRemoteFetchContent
    {
        get => _LastRemoteFetchContent;
        set => _LastRemoteFetchContent = value;
    }

    /// <summary>
    /// Gives every record its saved value or its default. One that can't be read comes from the backup. Fails when a record's own
    /// file is out of reach: it may be whole, and nothing may take its place.
    /// </summary>
    public void Initialize(IEnumerable<BaseRecord> records)
    {
        _Records.Clear();
        _Records.AddRange(records);
        var unread = new List<(BaseRecord, string)>();
        foreach (var record in _Records)
        {
            if (_SaveDictionary.TryGetValue(record.RecordName, out var text))
            {
                if (!record.Initialize(text))
                    unread.Add((record, text));
            }
            else if (!record.SaveOwnFile || !TakeOwnFile(record))
                record.Initialize();
        }
        if (unread.Count > 0)
            Recover(unread);
        // The records have it all now.
        _SaveDictionary = [];
    }

    /// <summary>Resets a record and forgets its own file.</summary>
    public static void Clear(BaseRecord record)
    {
        record.Initialize();
        if (!record.SaveOwnFile)
            return;
        DynamicPersistentDataHelper.Delete(OwnFiles + record.FileName);
        record.TextInFile = null;
    }

    private void Recover(List<(BaseRecord, string)> unread)
    {
        PersistentFileIO.KeepCopy(FilePath);
        SaveQueue.Here.KeepBackupOf(FilePath);
        var backup = PersistentFileIO.ReadDecodedText(FilePath + PersistentFileIO.BackupSuffix);
        RecordSerializer.TryRead<OwlData>(backup.Content, out var before, out _);
        foreach (var (record, text) in unread)
        {
            if (before?._SaveDictionary.TryGetValue(record.RecordName, out var older) == true && record.Initialize(older))
                App.Current.Log.Warning($"The value of '{record.RecordName}' comes from the backup.");
            else
                record.InitializeFromParts(text);
        }
    }

    private static bool TakeOwnFile(BaseRecord record)
    {
        var result = DynamicPersistentDataHelper.ReadFileResult(OwnFiles + record.FileName, false, Check);
        if (result.Status == EPersistentLoadStatus.IoError)
            throw new FileOutOfReachException(DataFiles.PathOf(OwnFiles + record.FileName));
        record.TextInFile = result.Status == EPersistentLoadStatus.Loaded ? result.Content : null;
        return result.HasContent;

        string? Check(string text, bool takesParts) =>
            (takesParts ? record.InitializeFromParts(text) : record.Initialize(text)) ? null : $"It holds no value for '{record.RecordName}'.";
    }
}
