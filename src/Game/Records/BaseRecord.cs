using System.Buffers;
using System.Buffers.Binary;
using System.Text;

namespace ZuzoroRividaDuv;

/// <summary>
/// One value that the game saves, or one setting that may come from outside: its name, where it is kept, and its text form.
/// </summary>
public abstract class BaseRecord
{
    private string? _FileName;

    /// <summary>The record's name in the saved files. It must never change, and no two records share one.</summary>
    public string RecordName { get; init; } = "";

    /// <summary>The key of a remote setting; empty for a value that only this game knows.</summary>
    public string RemoteName { get; init; } = "";

    public bool IsRemote => RemoteName.Length > 0;

    /// <summary>The value is not saved; it starts from its default at every launch. Remote settings are saved in any case.</summary>
    public bool RuntimeOnly { get; init; }

    /// <summary>
    /// The value has a file of its own instead of a place in the shared one. Switching this off again later resets the value.
    /// </summary>
    public bool SaveOwnFile { get; init; }

    /// <summary>The name of the record's own file.</summary>
    public string FileName => _FileName ??= GenFilename();

    /// <summary>The text that the record's own file holds, as far as this run knows.</summary>
    internal string? TextInFile { get; set; }

    /// <summary>Takes the saved value. False when the text is none: then the record has a value to go on with, and the log says so.</summary>
    public abstract bool Initialize(string initValue);

    /// <summary>Takes what can be read of a damaged text, where there is no better one.</summary>
    internal virtual bool InitializeFromParts(string initValue) => Initialize(initValue);

    /// <summary>Goes back to the default value.</summary>
    public abstract void Initialize();

    /// <summary>Takes a value from outside.</summary>
    public abstract void Refresh(string newValue);

    public abstract void OverrideDefault(string initValue);

    public abstract string GetSaveData();

    /// <summary>The text form of the default value.</summary>
    public abstract string GetDefaultData();

    public abstract object? GetValue();

    /// <summary>Whether a search for this text finds the record.</summary>
    public bool IsMatch(string search) =>
        RecordName.Contains(search, StringComparison.InvariantCultureIgnoreCase) || RemoteName.Contains(search, StringComparison.InvariantCultureIgnoreCase);

    /// <summary>Appends the save text as UTF-8 bytes. Records are saved with every coin: the longest make no string for it.</summary>
    internal virtual void WriteSaveData(IBufferWriter<byte> bytes) => Encoding.UTF8.GetBytes(GetSaveData(), bytes);

    private string GenFilename()
    {
        Span<byte> hash = stackalloc byte[4];
        BinaryPrimitives.WriteUInt32LittleEndian(hash, HashName(RecordName));
        var letters = Convert.ToBase64String(hash).TrimEnd('=').Replace('/', '3').Replace('+', '7');
        return (IsRemote ? "RV_" : "LV_") + letters;
    }

    /// <summary>A hash that never changes between launches, unlike the one of .NET: files are found by it.</summary>
    private static uint HashName(string name)
    {
        uint even = 5381;
        uint odd = 5381;
        for (var i = 0; i < name.Length; i++)
        {
            if (i % 2 == 0)
                even = (even * 33) ^ name[i];
            else
                odd = (odd * 33) ^ name[i];
        }
        return even + odd * 1566083941;
    }
}
