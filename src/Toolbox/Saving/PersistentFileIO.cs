using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.IO;
using System.Text;
using System.Threading;

namespace Kestrelkit.Essentials;

/// <summary>
/// Reads and writes data files so that a player's progress survives crashes, power cuts and damage: a new version is written
/// beside the old one and takes its name in one step, and the version before it stays as a backup until the new one is known
/// to be on the disk. Nothing here throws for a problem of the file system.
/// </summary>
public static class PersistentFileIO
{
    public const string TempSuffix = ".tmp";
    public const string BackupSuffix = ".bak";

    /// <summary>An unreadable file gets this behind its name before something else takes its place.</summary>
    public const string DamagedSuffix = ".damaged";

    private const int ReadAttempts = 3;
    private const int PauseBetweenAttempts = 15;

    /// <summary>Says what is wrong with a decoded text, or null when it is good.</summary>
    /// <param name="text">What the file holds.</param>
    /// <param name="takesParts">There is no better text any more: whatever can be read of this one is welcome.</param>
    public delegate string? TextCheck(string text, bool takesParts);

    public static bool TryWriteEncodedText(string? filePath, string? text, out string errorMessage) =>
        TryWriteEncodedText(filePath, Encoding.UTF8.GetBytes(text ?? ""), out errorMessage);

    /// <param name="filePath">The main file.</param>
    /// <param name="text">The text as UTF-8 bytes.</param>
    /// <param name="errorMessage">Why the file was not written.</param>
    public static bool TryWriteEncodedText(string? filePath, ReadOnlySpan<byte> text, out string errorMessage) =>
        TryReplaceText(filePath, text, keepsBackup: false, out errorMessage) && TryFlush(filePath, out errorMessage);

    public static bool TryWriteBytesAtomic(string filePath, ReadOnlySpan<byte> payload, out string errorMessage) =>
        TryReplace(filePath, payload, keepsBackup: false, out errorMessage) && TryFlush(filePath, out errorMessage);

    /// <summary>
    /// Reads a data file, or its backup when the file is missing, empty, damaged or not what the caller can use.
    /// A backup that served becomes the main file again. A file that is there but out of reach is left alone.
    /// </summary>
    public static PersistentFileReadResult ReadDecodedTextWithBackup(string? filePath, TextCheck? check = null)
    {
        var main = Judge(ReadDecodedText(filePath), check);
        if (main.HasContent || main.Status == EPersistentLoadStatus.IoError || string.IsNullOrEmpty(filePath))
            return main;
        var backupPath = filePath + BackupSuffix;
        var backup = Judge(ReadDecodedText(backupPath), check);
        if (backup.Status == EPersistentLoadStatus.IoError)
            return backup;
        if (backup.HasContent)
        {
            SetAside(filePath);
            TryCopy(backupPath, filePath);
            TryFlush(filePath, out _);
            var reason = main.Status switch
            {
                EPersistentLoadStatus.Missing => "Main file missing",
                EPersistentLoadStatus.Empty => "Main file empty",
                _ => main.ErrorMessage,
            };
            return PersistentFileReadResult.LoadedFromBackup(backup.Content, reason);
        }
        foreach (var path in new[] { filePath, backupPath })
        {
            var parts = Judge(Read(path, isStrict: false), check, takesParts: true);
            if (!parts.HasContent)
                continue;
            KeepCopy(path);
            return PersistentFileReadResult.LoadedFromBackup(parts.Content, $"Parts of it are damaged. {main.ErrorMessage}");
        }
        DeleteIfEmpty(main, filePath);
        DeleteIfEmpty(backup, backupPath);
        return main.Status == EPersistentLoadStatus.Missing ? backup : main;
    }

    /// <summary>Reads one file, without recovery. A file that is busy is tried again for a moment.</summary>
    public static PersistentFileReadResult ReadDecodedText(string? filePath) => Read(filePath, isStrict: true);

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

    /// <summary>
    /// Gives a file a new text that nothing but a power cut can take away any more; against that helps <see cref="TryFlush"/>.
    /// </summary>
    /// <param name="filePath">The main file.</param>
    /// <param name="text">The text as UTF-8 bytes.</param>
    /// <param name="keepsBackup">The present version may not be on the disk yet, so the backup stays the one before it.</param>
    /// <param name="errorMessage">Why the file was not written.</param>
    /// <param name="isSecret">Only the file's owner may read it and its backup.</param>
    internal static bool TryReplaceText(string? filePath, ReadOnlySpan<byte> text, bool keepsBackup, out string errorMessage, bool isSecret = false)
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
        var written = TryReplace(filePath, payload.AsSpan(0, length), keepsBackup, out errorMessage, isSecret);
        ArrayPool<byte>.Shared.Return(payload);
        return written;
    }

    /// <summary>Waits until a file is on the disk itself.</summary>
    internal static bool TryFlush(string? filePath, out string errorMessage)
    {
        errorMessage = "";
        try
        {
            using var file = File.OpenHandle(filePath!, FileMode.Open, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
            RandomAccess.FlushToDisk(file);
            return true;
        }
        catch (Exception error) when (IsFileProblem(error))
        {
            errorMessage = error.Message;
            return false;
        }
    }

    /// <summary>Renames what is left of an unreadable file, so that someone can still look into it after the next save.</summary>
    public static void SetAside(string filePath) => KeepAside(filePath, File.Move);

    /// <summary>Keeps a copy of a file of which a part could not be used, for the same purpose.</summary>
    public static void KeepCopy(string filePath) => KeepAside(filePath, File.Copy);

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

    public static bool IsFileProblem(Exception error) =>
        error is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException;

    private static PersistentFileReadResult Read(string? filePath, bool isStrict)
    {
        if (string.IsNullOrEmpty(filePath))
            return PersistentFileReadResult.Missing();
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return DecodeToText(File.ReadAllBytes(filePath), isStrict);
            }
            catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
            {
                return PersistentFileReadResult.Missing();
            }
            catch (Exception error) when (IsFileProblem(error))
            {
                if (attempt == ReadAttempts)
                    return PersistentFileReadResult.IoError(error.Message);
                Thread.Sleep(PauseBetweenAttempts);
            }
        }
    }

    private static PersistentFileReadResult DecodeToText(byte[] bytes, bool isStrict)
    {
        if (bytes.Length == 0)
            return PersistentFileReadResult.Empty();
        try
        {
            var text = isStrict ? FileCodec.Decode(bytes) : FileCodec.DecodeDamaged(bytes);
            return text.Length == 0 ? PersistentFileReadResult.Empty() : PersistentFileReadResult.Loaded(text);
        }
        catch (Exception error) when (error is InvalidDataException or ArgumentException)
        {
            return PersistentFileReadResult.Corrupt(error.Message);
        }
    }

    private static PersistentFileReadResult Judge(PersistentFileReadResult result, TextCheck? check, bool takesParts = false) =>
        result.HasContent && check?.Invoke(result.Content, takesParts) is { } reason ? PersistentFileReadResult.Corrupt(reason) : result;

    private static bool TryReplace(string filePath, ReadOnlySpan<byte> payload, bool keepsBackup, out string errorMessage, bool isSecret = false)
    {
        errorMessage = "";
        var temp = filePath + TempSuffix;
        try
        {
            if (Path.GetDirectoryName(filePath) is { Length: > 0 } folder)
                Directory.CreateDirectory(folder);
            using (var file = File.OpenHandle(temp, FileMode.Create, FileAccess.Write, FileShare.None, FileOptions.None, payload.Length))
            {
                if (isSecret)
                    KeepToOwner(temp, filePath, filePath + BackupSuffix);
                RandomAccess.Write(file, payload, 0);
            }
            if (!keepsBackup && File.Exists(filePath))
                ReplaceWithBackup(filePath, temp);
            else
                File.Move(temp, filePath, overwrite: true);
            return true;
        }
        catch (Exception error) when (IsFileProblem(error))
        {
            errorMessage = error.Message;
            TryDelete(temp);
            return false;
        }
    }

    /// <summary>Elsewhere than on Unix, the player's folder does that.</summary>
    private static void KeepToOwner(params ReadOnlySpan<string> paths)
    {
        if (OperatingSystem.IsWindows())
            return;
        foreach (var path in paths)
        {
            try
            {
                if (File.Exists(path))
                    File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite);
            }
            catch (Exception error) when (IsFileProblem(error))
            {
                // Files on a stick, for example, have no rights of their own. That is no reason to lose them.
            }
        }
    }

    private static void ReplaceWithBackup(string filePath, string temp)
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

    /// <summary>Puts a file under the first free name for damaged ones. What is kept there already stays.</summary>
    private static void KeepAside(string filePath, Action<string, string> put)
    {
        try
        {
            if (!File.Exists(filePath) || new FileInfo(filePath).Length == 0)
                return;
            var aside = filePath + DamagedSuffix;
            for (var number = 2; File.Exists(aside); number++)
            {
                if (File.ReadAllBytes(filePath).AsSpan().SequenceEqual(File.ReadAllBytes(aside)))
                    return;
                aside = $"{filePath}{DamagedSuffix}{number}";
            }
            put(filePath, aside);
        }
        catch (Exception error) when (IsFileProblem(error))
        {
            // Whoever wants to take the file's place will meet the same problem and report it.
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
