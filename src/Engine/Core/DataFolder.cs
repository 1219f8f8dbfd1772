using System.IO;

namespace Fernhollow.Engine;

/// <summary>A folder for the player's own files. Nothing is read or written outside it.</summary>
public sealed class DataFolder
{
    private FileStream? _claim;

    public DataFolder(string? folder) => Folder = Path.GetFullPath(folder ?? DefaultFolder());

    public string Folder { get; }

    /// <summary>The full path of a file in the folder. Names that lead out of it are refused.</summary>
    public string PathOf(string name) => FolderPath.Within(Folder, name);

    /// <summary>Replaces a file as a whole: whoever reads it sees the old text or the new one, also after a power cut.</summary>
    public void Write(string name, string text)
    {
        var path = PathOf(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var fresh = path + ".new";
        using (var file = new FileStream(fresh, FileMode.Create, FileAccess.Write))
        {
            file.Write(System.Text.Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }
        File.Move(fresh, path, overwrite: true);
    }

    /// <summary>Adds to the end of a file. Once that has grown long, it becomes the old one, and a new one begins.</summary>
    public void Append(string name, string oldName, ReadOnlySpan<byte> bytes, long mostBytes)
    {
        var path = PathOf(name);
        Directory.CreateDirectory(Folder);
        if (new FileInfo(path) is { Exists: true } file && file.Length + bytes.Length > mostBytes)
            File.Move(path, PathOf(oldName), overwrite: true);
        File.AppendAllBytes(path, bytes);
    }

    /// <summary>The text of a file, null when there is none.</summary>
    public string? Read(string name)
    {
        var path = PathOf(name);
        return File.Exists(path) ? File.ReadAllText(path) : null;
    }

    /// <summary>
    /// Makes sure that files can be written here, and that no other running program writes them: each would undo what the other
    /// saves. Fails with what a save would meet, such as a full disk, or with <see cref="FolderInUseException"/>.
    /// </summary>
    public void Claim()
    {
        Release();
        Directory.CreateDirectory(Folder);
        var path = PathOf("in-use.tmp");
        try
        {
            _claim = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 1, FileOptions.DeleteOnClose);
        }
        catch (IOException) when (File.Exists(path))
        {
            throw new FolderInUseException(Folder);
        }
        try
        {
            _claim.Write(new byte[64 * 1024]);
            _claim.SetLength(0);
        }
        catch
        {
            Release();
            throw;
        }
    }

    /// <summary>Leaves the folder to whoever comes next.</summary>
    internal void Release()
    {
        _claim?.Dispose();
        _claim = null;
    }

    private static string DefaultFolder() =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Fernhollow");
}

/// <summary>Another running program writes into the folder.</summary>
public sealed class FolderInUseException(string folder) : IOException($"Another game is using the folder '{folder}'.");
