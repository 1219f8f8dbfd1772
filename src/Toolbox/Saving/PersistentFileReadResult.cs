namespace Kestrelkit.Essentials;

/// <summary>What reading a data file gave: its text, or why there is none.</summary>
public readonly struct PersistentFileReadResult(EPersistentLoadStatus status, string? content, string? errorMessage)
{
    private readonly string? _content = content;
    private readonly string? _errorMessage = errorMessage;

    public EPersistentLoadStatus Status { get; } = status;

    /// <summary>The text of the file; empty when there is none.</summary>
    public string Content => _content ?? "";

    /// <summary>Why the read failed; after a recovery, what was wrong with the main file.</summary>
    public string ErrorMessage => _errorMessage ?? "";

    public bool HasContent => Status is EPersistentLoadStatus.Loaded or EPersistentLoadStatus.LoadedFromBackup;

    public static PersistentFileReadResult Missing() => new(EPersistentLoadStatus.Missing, "", "");

    public static PersistentFileReadResult Loaded(string? content) => new(EPersistentLoadStatus.Loaded, content, "");

    public static PersistentFileReadResult LoadedFromBackup(string? content, string? mainError) =>
        new(EPersistentLoadStatus.LoadedFromBackup, content, mainError);

    public static PersistentFileReadResult Corrupt(string? errorMessage) => new(EPersistentLoadStatus.Corrupt, "", errorMessage);

    public static PersistentFileReadResult IoError(string? errorMessage) => new(EPersistentLoadStatus.IoError, "", errorMessage);

    public static PersistentFileReadResult Empty() => new(EPersistentLoadStatus.Empty, "", "");
}
