using System.IO;

namespace Fernhollow.Engine;

/// <summary>The player's own files. Nothing is read or written outside this folder.</summary>
public sealed class DataFolder
{
    internal DataFolder(string? folder) => Folder = Path.GetFullPath(folder ?? DefaultFolder());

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

    /// <summary>The text of a file, null when there is none.</summary>
    public string? Read(string name)
    {
        var path = PathOf(name);
        return File.Exists(path) ? File.ReadAllText(path) : null;
    }

    /// <summary>Writes something and takes it away again. Fails with what a save would meet, such as a full disk.</summary>
    public void Check()
    {
        var path = PathOf("check.tmp");
        try
        {
            Directory.CreateDirectory(Folder);
            File.WriteAllBytes(path, new byte[64 * 1024]);
        }
        finally
        {
            if (File.Exists(path))
                File.Delete(path);
        }
    }

    private static string DefaultFolder() =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Fernhollow");
}
