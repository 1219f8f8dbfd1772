using System.IO;

namespace Kestrelkit.Essentials;

/// <summary>What all owners of data files share: where a name leads, what is said in the log, and the plain copies for debugging.</summary>
public static class DataFiles
{
    /// <summary>Files that hold sign-ins and tokens: they are never written in plain.</summary>
    private static readonly HashSet<string> Secret = new(StringComparer.OrdinalIgnoreCase) { "auth_manager", "firebase", "ServiceData" };

    /// <summary>The full path of a name in the data folder; empty, with a line in the log, for a name that leads out of it.</summary>
    public static string PathOf(string name)
    {
        try
        {
            return App.Current.Data.PathOf(name);
        }
        catch (ArgumentException error)
        {
            App.Current.Log.Error(error.Message);
            return "";
        }
    }

    public static void Report(string path, PersistentFileReadResult result)
    {
        var name = Path.GetFileName(path);
        switch (result.Status)
        {
            case EPersistentLoadStatus.LoadedFromBackup:
                App.Current.Log.Warning($"The data file '{name}' was damaged or missing, and what is left of it or its backup is used: {result.ErrorMessage}");
                break;
            case EPersistentLoadStatus.Empty:
                App.Current.Log.Warning($"The data file '{name}' is empty and starts fresh.");
                break;
            case EPersistentLoadStatus.Corrupt:
                App.Current.Log.Error($"The data file '{name}' can't be read and starts fresh: {result.ErrorMessage}");
                break;
            case EPersistentLoadStatus.IoError:
                App.Current.Log.Error($"The data file '{name}' is out of reach and stays as it is: {result.ErrorMessage}");
                break;
        }
    }

    public static void WritePlainCopy(string path, string text)
    {
        if (path.Length == 0 || Secret.Contains(Path.GetFileNameWithoutExtension(path)))
            return;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path + ".txt", text);
        }
        catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
        {
            App.Current.Log.Warning($"The plain copy of '{Path.GetFileName(path)}' can't be written: {error.Message}");
        }
    }

    public static bool TryDelete(string path)
    {
        if (path.Length == 0)
            return false;
        SaveQueue.Here.Settle();
        try
        {
            PersistentFileIO.Delete(path);
            return true;
        }
        catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
        {
            return false;
        }
    }
}
