using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.IO;
using System.Text;
using System.Threading;

namespace Kestrelkit.Essentials;

/// <summary>
/// Reads and writes data files so that a player's progress survives crashes, power cuts and damage: a new version is written
/// beside the old one, reaches the disk and then takes its name in one step, and the version before it stays as a backup.
/// Nothing here throws for a problem of the file system.
/// </summary>
public static class PersistentFileIO
{
    public const string TempSuffix = ".tmp";
    public const string BackupSuffix = ".bak";

    /// <summary>An unreadable file gets this behind its name before something else takes its place.</summary>
    public const string DamagedSuffix = ".damaged";

    private const int ReadAttempts = 3;
    private const int PauseBetweenAttempts = 15;

    public static bool TryWriteEncodedText(string? filePath, string? text, out string errorMessage) =>
        TryWriteEncodedText(filePath, Encoding.UTF8.GetBytes(text ?? ""), out errorMessage);

    /// <param name="filePath">The main file.</param>
    /// <param name="text">The text as UTF-8 bytes.</param>
    /// <param name="errorMessage">Why the file was not written.</param>
    public static bool TryWriteEncodedText(string? filePath, ReadOnlySpan<byte> text, out string errorMessage)
    {
        if (string.IsNullOrEmpty(filePath))
        {
            errorMessage = "File path is null or empty.";
            return false;
        }
        if (text.IsEmpty)
        {
            errorMessage = $"Refusing to write an empty payload to {filePath}.";
            return false;
        }
        var payload = FileCodec.Encode(text, out var length);
        var written = TryWriteBytesAtomic(filePath, payload.AsSpan(0, length), out errorMessage);
        ArrayPool<byte>.Shared.Return(payload);
        return written;
    }

    public static bool TryWriteBytesAtomic(string filePath, ReadOnlySpan<byte> payload, out string errorMessage)
    {
        errorMessage = "";
        var temp = filePath + TempSuffix;
        try
        {
            WriteToDisk(temp, payload);
            if (File.Exists(filePath))
                Replace(filePath, temp);
            else
                File.Move(temp, filePath);
            return true;
        }
        catch (Exception error) when (IsFileProblem(error))
        {
            errorMessage = error.Message;
            TryDelete(temp);
            return false;
        }
    }

    /// <summary>
    /// Reads a data file, or its backup when the file is missing, empty, damaged or not what the caller can use.
    /// A backup that served becomes the main file again.
    /// </summary>
    /// <param name="filePath">The main file.</param>
    /// <param name="reject">Says what is wrong with a decoded text, or null when it is good.</param>
    public static PersistentFileReadResult ReadDecodedTextWithBackup(string? filePath, Func<string, string?>? reject = null)
    {
        if (string.IsNullOrEmpty(filePath))
            return PersistentFileReadResult.Missing();
        var main = Judge(ReadDecodedText(filePath), reject);
        if (main.HasContent)
            return main;
        var backupPath = filePath + BackupSuffix;
        var backup = Judge(ReadDecodedText(backupPath), reject);
        if (backup.HasContent)
        {
            SetAside(filePath);
            TryCopy(backupPath, filePath);
            var reason = main.Status switch
            {
                EPersistentLoadStatus.Missing => "Main file missing",
                EPersistentLoadStatus.Empty => "Main file empty",
                _ => main.ErrorMessage,
            };
            return PersistentFileReadResult.LoadedFromBackup(backup.Content, reason);
        }
        DeleteIfEmpty(main, filePath);
        DeleteIfEmpty(backup, backupPath);
        return main.Status == EPersistentLoadStatus.Missing ? backup : main;
    }

    /// <summary>Reads one file, without recovery. A file that is busy is tried again for a moment.</summary>
    public static PersistentFileReadResult ReadDecodedText(string? filePath)
    {
        if (string.IsNullOrEmpty(filePath))
            return PersistentFileReadResult.Missing();
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return File.Exists(filePath) ? DecodeToText(File.ReadAllBytes(filePath)) : PersistentFileReadResult.Missing();
            }
            catch (Exception error) when (IsFileProblem(error))
            {
                if (attempt == ReadAttempts)
                    return PersistentFileReadResult.IoError(error.Message);
                Thread.Sleep(PauseBetweenAttempts);
            }
        }
    }

    /// <summary>Shifts the bytes in place into the form of a data file.</summary>
    [return: NotNullIfNotNull(nameof(bytes))]
    public static byte[]? Encode(byte[]? bytes)
    {
        FileCodec.Shift(bytes, 1);
        return bytes;
    }

    /// <summary>Takes <see cref="Encode"/> back, in place.</summary>
    [return: NotNullIfNotNull(nameof(bytes))]
    public static byte[]? Decode(byte[]? bytes)
    {
        FileCodec.Shift(bytes, -1);
        return bytes;
    }

    /// <summary>Renames what is left of an unreadable file, so that someone can still look into it after the next save.</summary>
    internal static void SetAside(string filePath)
    {
        try
        {
            if (File.Exists(filePath) && new FileInfo(filePath).Length > 0)
                File.Move(filePath, filePath + DamagedSuffix, overwrite: true);
        }
        catch (Exception error) when (IsFileProblem(error))
        {
            // The file can't even be renamed: whoever wanted to take its place will meet the same problem and report it.
        }
    }

    /// <summary>Keeps a copy of a file of which a part could not be used, for the same purpose.</summary>
    internal static void KeepCopy(string filePath) => TryCopy(filePath, filePath + DamagedSuffix);

    /// <summary>Deletes a data file with its backup and what an interrupted write left.</summary>
    internal static void Delete(string filePath)
    {
        if (!Directory.Exists(Path.GetDirectoryName(filePath)))
            return;
        File.Delete(filePath);
        File.Delete(filePath + BackupSuffix);
        File.Delete(filePath + TempSuffix);
    }

    internal static bool Exists(string filePath) => filePath.Length > 0 && (File.Exists(filePath) || File.Exists(filePath + BackupSuffix));

    internal static bool IsFileProblem(Exception error) =>
        error is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException;

    private static PersistentFileReadResult DecodeToText(byte[] bytes)
    {
        if (bytes.Length == 0)
            return PersistentFileReadResult.Empty();
        try
        {
            var text = FileCodec.Decode(bytes);
            return text.Length == 0 ? PersistentFileReadResult.Empty() : PersistentFileReadResult.Loaded(text);
        }
        catch (Exception error) when (error is InvalidDataException or ArgumentException)
        {
            return PersistentFileReadResult.Corrupt(error.Message);
        }
    }

    private static PersistentFileReadResult Judge(PersistentFileReadResult result, Func<string, string?>? reject) =>
        result.HasContent && reject?.Invoke(result.Content) is { } reason ? PersistentFileReadResult.Corrupt(reason) : result;

    private static void WriteToDisk(string path, ReadOnlySpan<byte> payload)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        using var file = File.OpenHandle(path, FileMode.Create, FileAccess.Write, FileShare.None, FileOptions.None, payload.Length);
        RandomAccess.Write(file, payload, 0);
        // Without this a power cut could leave the new name on a file whose contents never arrived.
        RandomAccess.FlushToDisk(file);
    }

    private static void Replace(string filePath, string temp)
    {
        try
        {
            File.Replace(temp, filePath, filePath + BackupSuffix);
        }
        catch (Exception error) when (error is IOException or PlatformNotSupportedException)
        {
            // Some file systems can't keep the old version under another name in the same step.
            File.Copy(filePath, filePath + BackupSuffix, overwrite: true);
            File.Move(temp, filePath, overwrite: true);
        }
    }

    private static void DeleteIfEmpty(PersistentFileReadResult result, string path)
    {
        if (result.Status == EPersistentLoadStatus.Empty)
            TryDelete(path);
    }

    private static void TryCopy(string source, string destination)
    {
        try
        {
            File.Copy(source, destination, overwrite: true);
        }
        catch (Exception error) when (IsFileProblem(error))
        {
            // Copies are made for good measure; the source stays and serves as well.
        }
    }

    private static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (IsFileProblem(error))
        {
            // A left-over that the next write replaces.
        }
    }
}
