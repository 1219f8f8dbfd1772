namespace Kestrelkit.Essentials;

/// <summary>How a data file was read.</summary>
public enum EPersistentLoadStatus
{
    Missing = 0,
    Loaded = 1,

    /// <summary>From the backup or, without a whole one, what could still be read.</summary>
    LoadedFromBackup = 2,

    /// <summary>There is a file, but nothing that can be understood in it nor in its backup.</summary>
    Corrupt = 3,

    /// <summary>The file is out of reach, because of its rights or another program, but perhaps whole: it must not be replaced.</summary>
    IoError = 4,
    Empty = 5,
}
