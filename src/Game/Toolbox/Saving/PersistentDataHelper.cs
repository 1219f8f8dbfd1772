using System.Text;

namespace Kestrelkit.Essentials;

/// <summary>
/// Base of a record that has a data file of its own. Loading always gives an object: the saved one, or a new one whose
/// <see cref="LoadStatus"/> says why.
/// </summary>
public abstract class PersistentDataHelper<T> where T : PersistentDataHelper<T>, new()
{
    protected static readonly string _Extension = "dat";

    public string FilePath { get; private set; } = "";

    public EPersistentLoadStatus LoadStatus { get; private set; }

    public bool LastSaveSucceeded { get; protected set; }

    /// <summary>The file could not be read: the first save puts it aside instead of over the player's old progress.</summary>
    private bool IsUnreadFileInPlace { get; set; }

    public static T Load(string fileName) => Load(fileName, out _);

    public static T Load(string fileName, out EPersistentLoadStatus loadStatus)
    {
        var path = DataFiles.PathOf($"{fileName}.{_Extension}");
        T? data = null;
        var result = PersistentFileIO.ReadDecodedTextWithBackup(path, text => RecordSerializer.TryRead(text, out data, out var error) ? null : error);
        DataFiles.Report(path, result);
        loadStatus = result.Status;
        data = result.HasContent ? data! : new T();
        data.LoadStatus = loadStatus;
        data.FilePath = path;
        data.IsUnreadFileInPlace = loadStatus is EPersistentLoadStatus.Corrupt or EPersistentLoadStatus.IoError;
        return data;
    }

    public static T Load(string folderName, string fileName) => Load(folderName, fileName, out _);

    public static T Load(string folderName, string fileName, out EPersistentLoadStatus loadStatus) =>
        Load(Join(folderName, fileName), out loadStatus);

    public static bool HasFile(string fileName) => PersistentFileIO.Exists(DataFiles.PathOf($"{fileName}.{_Extension}"));

    public static bool Delete(string fileName) => DataFiles.TryDelete(DataFiles.PathOf($"{fileName}.{_Extension}"));

    public void SetFilePath(string folderName, string fileName) => FilePath = DataFiles.PathOf($"{Join(folderName, fileName)}.{_Extension}");

    /// <summary>Writes the file; <see cref="LastSaveSucceeded"/> tells the outcome. In debug mode a readable copy is written beside it.</summary>
    public virtual void Save(bool debugMode) => Write(RecordSerializer.WriteBytes(this), debugMode);

    /// <summary>Deletes the object's file with its backup.</summary>
    public void Clear()
    {
        try
        {
            PersistentFileIO.Delete(FilePath);
        }
        catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
        {
            App.Current.Log.Error($"Unable to delete persistent data file with path: {FilePath}\r\nReason: {error.Message}");
        }
    }

    /// <summary>Writes a text that the object has made of itself, as UTF-8 bytes.</summary>
    protected void Write(ReadOnlySpan<byte> text, bool debugMode)
    {
        if (debugMode)
            DataFiles.WritePlainCopy(FilePath, Encoding.UTF8.GetString(text));
        if (IsUnreadFileInPlace)
        {
            PersistentFileIO.SetAside(FilePath);
            PersistentFileIO.SetAside(FilePath + PersistentFileIO.BackupSuffix);
            IsUnreadFileInPlace = false;
        }
        LastSaveSucceeded = PersistentFileIO.TryWriteEncodedText(FilePath, text, out var error);
        if (!LastSaveSucceeded)
            App.Current.Log.Error($"The data could not be saved: {error}");
    }

    private static string Join(string folderName, string fileName) => string.IsNullOrEmpty(folderName) ? fileName : $"{folderName}/{fileName}";
}
