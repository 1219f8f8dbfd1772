using System.IO;

namespace Kestrelkit.Essentials;

/// <summary>Data files under free relative names in the data folder, without an extension of their own.</summary>
public static class DynamicPersistentDataHelper
{
    /// <summary>Writes a file and waits until it is on the disk.</summary>
    public static bool SaveFile(string valueToSave, string fileName, bool debugMode)
    {
        var path = DataFiles.PathOf(fileName);
        if (debugMode)
            DataFiles.WritePlainCopy(path, valueToSave);
        return PersistentFileIO.TryWriteEncodedText(path, valueToSave, out _);
    }

    public static string ReadFile(string fileName, bool debugMode) => ReadFileResult(fileName, debugMode).Content;

    /// <summary>Reads a file with recovery from its backup; in debug mode only its readable copy.</summary>
    public static PersistentFileReadResult ReadFileResult(string fileName, bool debugMode, PersistentFileIO.TextCheck? check = null)
    {
        SaveQueue.Here.Settle();
        var path = DataFiles.PathOf(fileName);
        if (!debugMode)
        {
            var result = PersistentFileIO.ReadDecodedTextWithBackup(path, check);
            DataFiles.Report(path, result);
            return result;
        }
        try
        {
            return File.Exists(path + ".txt") ? PersistentFileReadResult.Loaded(File.ReadAllText(path + ".txt")) : PersistentFileReadResult.Missing();
        }
        catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
        {
            return PersistentFileReadResult.IoError(error.Message);
        }
    }

    public static bool HasFile(string fileName) => PersistentFileIO.Exists(DataFiles.PathOf(fileName));

    public static bool Delete(string fileName) => DataFiles.TryDelete(DataFiles.PathOf(fileName));
}
