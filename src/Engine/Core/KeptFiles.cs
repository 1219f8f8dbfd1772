using System.IO;

namespace Fernhollow.Engine;

/// <summary>
/// Keeps on disk what takes long to make, for a quicker start the next time. A file's name holds a hash of the maker's version and of
/// all that the thing was made from, so an old one is never taken for a new one. Where nothing can be written, one line says so.
/// </summary>
internal sealed class KeptFiles(string folder, string version, Action<string> log)
{
    private const int HashLength = 16;

    private int _hasFailed;

    /// <summary>Hands a kept file to <paramref name="read"/>. False when there is none, or none that it can use.</summary>
    public bool TryRead(string name, ReadOnlySpan<byte> source, Func<FileStream, bool> read)
    {
        try
        {
            var path = PathOf(name, source);
            if (!File.Exists(path))
                return false;
            using var file = File.OpenRead(path);
            return read(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Complain(error);
            return false;
        }
    }

    /// <summary>Takes the place of whatever was kept under the name.</summary>
    public void Write(string name, ReadOnlySpan<byte> source, Action<FileStream> write)
    {
        if (_hasFailed != 0)
            return;
        try
        {
            Directory.CreateDirectory(folder);
            foreach (var old in Directory.EnumerateFiles(folder, Prefix(name) + "*"))
            {
                // "Coins.2" is not an old "Coins".
                if (Path.GetFileName(old).AsSpan(Prefix(name).Length) is { Length: >= HashLength } rest && !rest[..HashLength].Contains('.'))
                    File.Delete(old);
            }
            var path = PathOf(name, source);
            using (var file = File.Create(path + ".new"))
                write(file);
            File.Move(path + ".new", path, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Complain(error);
        }
    }

    private void Complain(Exception error)
    {
        if (System.Threading.Interlocked.Exchange(ref _hasFailed, 1) == 0)
            log($"The next start will be slower, as nothing can be kept in {folder}: {error.Message}");
    }

    private static string Prefix(string name) => name.Replace('/', '-') + ".";

    private string PathOf(string name, ReadOnlySpan<byte> source) => Path.Combine(folder, Prefix(name) + Fingerprint.Of(version, source));
}
