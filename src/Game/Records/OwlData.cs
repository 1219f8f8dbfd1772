using System.Buffers;

namespace ZuzoroRividaDuv;

/// <summary>
/// What the records store keeps on the disk: one shared file with the text of each record by its name, and files of their own
/// for the records that ask for one.
/// </summary>
public sealed class OwlData : PersistentDataHelper<OwlData>
{
    private const string OwnFiles = "owl/";

    private readonly UDictionary<string, SavedText> _SaveDictionary = [];
    private long _LastRemoteFetchTicks;

    [NonSerialized] private readonly List<BaseRecord> _Records = [];
    [NonSerialized] private ArrayBufferWriter<byte> _BytesInFile = new();
    [NonSerialized] private ArrayBufferWriter<byte> _NextBytes = new();

    /// <summary>Local time of the last successful fetch of the remote settings; 0 when there was none.</summary>
    public long LastRemoteFetchTicks
    {
        get => _LastRemoteFetchTicks;
        set => _LastRemoteFetchTicks = value;
    }

    /// <summary>Gives every record its saved value or its default.</summary>
    public void Initialize(IEnumerable<BaseRecord> records)
    {
        if (LoadStatus is EPersistentLoadStatus.Loaded or EPersistentLoadStatus.LoadedFromBackup)
            RecordSerializer.Write(this, _BytesInFile);
        _Records.Clear();
        _Records.AddRange(records);
        var allRead = true;
        foreach (var record in _Records)
        {
            if (_SaveDictionary.TryGetValue(record.RecordName, out var saved))
                allRead &= record.Initialize(saved.Text ?? "");
            else if (!record.SaveOwnFile || !TakeOwnFile(record))
                record.Initialize();
        }
        if (!allRead)
            PersistentFileIO.KeepCopy(FilePath);
    }

    /// <summary>Writes what has changed. A record that can't have its own file now is kept in the shared one.</summary>
    public override void Save(bool debugMode)
    {
        var ownSaved = true;
        _SaveDictionary.Clear();
        foreach (var record in _Records)
        {
            if (record.RuntimeOnly && !record.IsRemote)
                continue;
            if (record.SaveOwnFile && record.GetSaveData() is { Length: > 0 } text)
            {
                if (SaveOwnFile(record, text, debugMode))
                    continue;
                ownSaved = false;
            }
            _SaveDictionary[record.RecordName] = new SavedText(null, record);
        }
        LastSaveSucceeded = SaveShared(debugMode) && ownSaved;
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

    private bool SaveShared(bool debugMode)
    {
        _NextBytes.ResetWrittenCount();
        RecordSerializer.Write(this, _NextBytes);
        if (_NextBytes.WrittenSpan.SequenceEqual(_BytesInFile.WrittenSpan))
            return true;
        Write(_NextBytes.WrittenSpan, debugMode);
        (_BytesInFile, _NextBytes) = (_NextBytes, _BytesInFile);
        if (!LastSaveSucceeded)
            _BytesInFile.ResetWrittenCount();
        return LastSaveSucceeded;
    }

    private static bool TakeOwnFile(BaseRecord record)
    {
        var result = DynamicPersistentDataHelper.ReadFileResult(
            OwnFiles + record.FileName, false, text => record.Initialize(text) ? null : $"It holds no value for '{record.RecordName}'.");
        record.TextInFile = result.HasContent ? result.Content : null;
        return result.HasContent;
    }

    private static bool SaveOwnFile(BaseRecord record, string text, bool debugMode)
    {
        if (record.TextInFile == text)
            return true;
        if (!DynamicPersistentDataHelper.SaveFile(text, OwnFiles + record.FileName, debugMode))
            return false;
        record.TextInFile = text;
        return true;
    }
}
