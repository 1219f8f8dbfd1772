/*
 * Copies the records' texts into memory, then writes the shared file from that copy without going
 * back to the records. Take comes first, since it empties everything; AddShared may then append
 * texts, and WriteShared turns them into JSON. Nothing here locks, so Take must not run while
 * another thread still reads the snapshot.
 */
using System.Buffers;
using System.Text;
using System.Text.Json;

namespace ZuzoroRividaDuv;

/// <summary>The texts of all records at one moment, which another thread can write while the game goes on.</summary>
internal sealed class RecordsSnapshot
{
    private readonly ArrayBufferWriter<byte> _Bytes = new();
    /// <summary>
    /// Ranges rather than spans, because the buffer may move when it grows: texts of 5 and 3 bytes
    /// give 0..5 and 5..8.
    /// </summary>
    private readonly List<(string Name, Range Text)> _Shared = [];
    private long _LastRemoteFetchTicks;
    private string _LastRemoteFetchContent = "";

    /// <summary>The records that have files of their own.</summary>
    public List<(BaseRecord Record, string Text)> OwnTexts { get; } = [];

    public void Take(List<BaseRecord> records, long lastRemoteFetchTicks, string lastRemoteFetchContent)
    {
        (_LastRemoteFetchTicks, _LastRemoteFetchContent) = (lastRemoteFetchTicks, lastRemoteFetchContent);
        _Bytes.ResetWrittenCount();
        _Shared.Clear();
        OwnTexts.Clear();
        foreach (var record in records)
        {
            if (record.RuntimeOnly && !record.IsRemote)
                continue;
            // With no text to put in its own file, the record goes on to the shared buffer, where
            // OwlData.Initialize looks first.
            if (record.SaveOwnFile && record.GetSaveData() is { Length: > 0 } text)
            {
                OwnTexts.Add((record, text));
                continue;
            }
            var start = _Bytes.WrittenCount;
            record.WriteSaveData(_Bytes);
            _Shared.Add((record.RecordName, start.._Bytes.WrittenCount));
        }
    }

    public void AddShared(BaseRecord record, string text)
    {
        var start = _Bytes.WrittenCount;
        Encoding.UTF8.GetBytes(text, _Bytes);
        _Shared.Add((record.RecordName, start.._Bytes.WrittenCount));
    }

    /// <summary>Writes the text of the shared file, as the serializer would write an <see cref="OwlData"/> with these texts.</summary>
    public void WriteShared(IBufferWriter<byte> into)
    {
        using var json = new Utf8JsonWriter(into, RecordSerializer.Plain);
        json.WriteStartObject();
        json.WriteStartObject("_SaveDictionary"u8);
        // Keys and values are matched by position, so both loops must walk _Shared in the same
        // order.
        json.WriteStartArray("keys"u8);
        foreach (var (name, _) in _Shared)
            json.WriteStringValue(name);
        json.WriteEndArray();
        json.WriteStartArray("values"u8);
        foreach (var (_, text) in _Shared)
            json.WriteStringValue(_Bytes.WrittenSpan[text]);
        json.WriteEndArray();
        json.WriteEndObject();
        // This name and the next repeat private fields of OwlData and must change together with
        // them.
        json.WriteNumber("_LastRemoteFetchTicks"u8, _LastRemoteFetchTicks);
        json.WriteString("_LastRemoteFetchContent"u8, _LastRemoteFetchContent);
        json.WriteEndObject();
    }
}
