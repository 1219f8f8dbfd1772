using System.Text;

namespace Kestrelkit.Essentials;

/// <summary>
/// Base of a record that has a data file of its own. Loading always gives an object: the saved one, or a new one whose
/// <see cref="LoadStatus"/> says why.
/// </summary>
public abstract class PersistentDataHelper<T> where T : PersistentDataHelper<T>, new()
{
    protected static readonly string _Extension = "dat";

    [NonSerialized] private volatile bool _IsSaved;

    /// <summary>What stands in the damaged file's place is the object's own.</summary>
    [NonSerialized] private bool _IsSetAside;

    [field: NonSerialized]
    public string FilePath { get; private set; } = "";

    [field: NonSerialized]
    public EPersistentLoadStatus LoadStatus { get; private set; }

    /// <summary>Whether the last save is on the disk. Asking waits for it.</summary>
    public bool LastSaveSucceeded => SaveQueue.Here.Finish() && _IsSaved;

    /// <summary>Nobody but the owner of the file may read it.</summary>
    protected virtual bool IsSecret => false;

    /// <summary>Set in the course of a save.</summary>
    protected bool IsSaved { set => _IsSaved = value; }

    /// <summary>Fails when the file is out of reach. Whoever asks for the status decides what to do then.</summary>
    public static T Load(string fileName)
    {
        var data = Load(fileName, out var status);
        return status == EPersistentLoadStatus.IoError ? throw new FileOutOfReachException(data.FilePath) : data;
    }

    public static T Load(string fileName, out EPersistentLoadStatus loadStatus)
    {
        SaveQueue.Here.Settle();
        var path = DataFiles.PathOf($"{fileName}.{_Extension}");
        T? data = null;
        var result = PersistentFileIO.ReadDecodedTextWithBackup(path, Check);
        DataFiles.Report(path, result);
        loadStatus = result.Status;
        data = result.HasContent ? data! : new T();
        data.LoadStatus = loadStatus;
        data.FilePath = path;
        return data;

        string? Check(string text, bool takesParts) =>
            RecordSerializer.TryReadOwn(text, takesParts, out data, out var error) ? null : error;
    }

    public static T Load(string folderName, string fileName) => Load(Join(folderName, fileName));

    public static T Load(string folderName, string fileName, out EPersistentLoadStatus loadStatus) =>
        Load(Join(folderName, fileName), out loadStatus);

    public static bool HasFile(string fileName)
    {
        SaveQueue.Here.Settle();
        return PersistentFileIO.Exists(DataFiles.PathOf($"{fileName}.{_Extension}"));
    }

    public static bool Delete(string fileName) => DataFiles.TryDelete(DataFiles.PathOf($"{fileName}.{_Extension}"));

    public void SetFilePath(string folderName, string fileName) => FilePath = DataFiles.PathOf($"{Join(folderName, fileName)}.{_Extension}");

    /// <summary>
    /// Has the file written with what the object holds now, without waiting for it; <see cref="LastSaveSucceeded"/> tells the
    /// outcome. In debug mode a readable copy is written beside it.
    /// </summary>
    public virtual void Save(bool debugMode)
    {
        var text = RecordSerializer.WriteBytes(this);
        SaveQueue.Here.Do(FilePath, () => IsSaved = Write(text, debugMode));
    }

    /// <summary>Deletes the object's file with its backup.</summary>
    public void Clear()
    {
        SaveQueue.Here.Settle();
        try
        {
            PersistentFileIO.Delete(FilePath);
        }
        catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
        {
            App.Current.Log.Error($"Unable to delete persistent data file with path: {FilePath}\r\nReason: {error.Message}");
        }
    }

    /// <summary>Writes a text, as UTF-8 bytes, in the course of a save.</summary>
    protected bool Write(ReadOnlySpan<byte> text, bool debugMode)
    {
        if (debugMode)
            DataFiles.WritePlainCopy(FilePath, Encoding.UTF8.GetString(text));
        if (LoadStatus == EPersistentLoadStatus.IoError)
        {
            SaveQueue.Here.Report($"'{FilePath}' could not be read and may be whole, so nothing takes its place.");
            return false;
        }
        if (LoadStatus == EPersistentLoadStatus.Corrupt && !_IsSetAside)
        {
            PersistentFileIO.SetAside(FilePath);
            PersistentFileIO.SetAside(FilePath + PersistentFileIO.BackupSuffix);
            _IsSetAside = true;
        }
        return SaveQueue.Here.Write(FilePath, text, IsSecret);
    }

    private static string Join(string folderName, string fileName) => string.IsNullOrEmpty(folderName) ? fileName : $"{folderName}/{fileName}";
}
