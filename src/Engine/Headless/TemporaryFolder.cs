using System.IO;

namespace Fernhollow.Engine;

/// <summary>Where tests and tools may leave things lying about: in the end it goes, with all that is in it.</summary>
public sealed class TemporaryFolder : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("fernhollow-");

    public string FullPath => _folder.FullName;

    /// <summary>Where a file or folder in it is, by its name.</summary>
    public string PathOf(string name) => Path.Combine(FullPath, name);

    /// <summary>Writes a file, and makes the folders on the way to it.</summary>
    public void Write(string name, string text)
    {
        var path = PathOf(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    public void Dispose() => _folder.Delete(recursive: true);
}
