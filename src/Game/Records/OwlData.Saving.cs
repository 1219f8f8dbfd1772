using System.Buffers;
using System.Text;
using System.Threading;

namespace ZuzoroRividaDuv;

// A save has two halves: the values are noted at once, and another thread writes what has changed.
public sealed partial class OwlData
{
    /// <summary>The newest values, until the other thread takes them.</summary>
    [NonSerialized] private RecordsSnapshot? _Waiting;

    /// <summary>A player who has played for long makes for much text with every coin: it finds its memory again.</summary>
    [NonSerialized] private RecordsSnapshot? _Spare;

    [NonSerialized] private ArrayBufferWriter<byte> _BytesInFile = new();
    [NonSerialized] private ArrayBufferWriter<byte> _NextBytes = new();

    public override void Save(bool debugMode)
    {
        var snapshot = Interlocked.Exchange(ref _Spare, null) ?? new RecordsSnapshot();
        snapshot.Take(_Records, _LastRemoteFetchTicks, _LastRemoteFetchContent);
        if (Interlocked.Exchange(ref _Waiting, snapshot) is { } older)
            _Spare = older;
        SaveQueue.Here.Do(FilePath, () =>
        {
            if (Interlocked.Exchange(ref _Waiting, null) is not { } newest)
                return;
            IsSaved = WriteOwnFiles(newest, debugMode) & WriteShared(newest, debugMode);
            _Spare = newest;
        });
    }

    /// <summary>A record that can't have its own file now is kept in the shared one.</summary>
    private static bool WriteOwnFiles(RecordsSnapshot snapshot, bool debugMode)
    {
        var failed = snapshot.OwnTexts.FindAll(own => !WriteOwnFile(own.Record, own.Text, debugMode));
        foreach (var (record, text) in failed)
            snapshot.AddShared(record, text);
        return failed.Count == 0;
    }

    private static bool WriteOwnFile(BaseRecord record, string text, bool debugMode)
    {
        if (record.TextInFile == text)
            return true;
        var path = DataFiles.PathOf(OwnFiles + record.FileName);
        if (debugMode)
            DataFiles.WritePlainCopy(path, text);
        var isWritten = SaveQueue.Here.Write(path, Encoding.UTF8.GetBytes(text));
        record.TextInFile = isWritten ? text : null;
        return isWritten;
    }

    private bool WriteShared(RecordsSnapshot snapshot, bool debugMode)
    {
        _NextBytes.ResetWrittenCount();
        snapshot.WriteShared(_NextBytes);
        if (_NextBytes.WrittenSpan.SequenceEqual(_BytesInFile.WrittenSpan))
            return true;
        var isWritten = Write(_NextBytes.WrittenSpan, debugMode);
        (_BytesInFile, _NextBytes) = (_NextBytes, _BytesInFile);
        if (!isWritten)
            _BytesInFile.ResetWrittenCount();
        return isWritten;
    }
}
