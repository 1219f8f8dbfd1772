using System.IO;

namespace Fernhollow.Bench;

/// <summary>The data folder of a new player, who is gone when the measurement ends.</summary>
internal sealed class EmptyFolder : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("fernhollow-bench-");

    public string Path => _folder.FullName;

    public void Dispose() => _folder.Delete(recursive: true);
}
