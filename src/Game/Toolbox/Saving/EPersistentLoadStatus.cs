namespace Kestrelkit.Essentials;

/// <summary>How a data file was read.</summary>
public enum EPersistentLoadStatus
{
    Missing = 0,
    Loaded = 1,
    LoadedFromBackup = 2,

    /// <summary>There is a file, but nothing that can be understood in it nor in its backup.</summary>
    Corrupt = 3,

    IoError = 4,
    Empty = 5,
}
