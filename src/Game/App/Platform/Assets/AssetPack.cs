using System.IO;
using System.IO.Compression;

namespace Tallowmere;

/// <summary>A folder, or a zip file with the same in it, from which single assets are taken by name.</summary>
internal sealed class AssetPack : IDisposable
{
    private readonly Dictionary<string, Func<Stream>> _assets = new(StringComparer.Ordinal);
    private readonly ZipArchive? _archive;

    private AssetPack(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            Add(Path.GetRelativePath(folder, file), () => File.OpenRead(file));
    }

    private AssetPack(ZipArchive archive)
    {
        _archive = archive;
        foreach (var entry in archive.Entries)
        {
            if (entry.Name.Length > 0)
                Add(entry.FullName, entry.Open);
        }
    }

    /// <summary>Names of the assets, sorted.</summary>
    public IEnumerable<string> Names
    {
        get
        {
            var names = new List<string>(_assets.Keys);
            names.Sort(StringComparer.Ordinal);
            return names;
        }
    }

    /// <summary>Null when there is neither a folder nor a zip file at this place, or the file can't be read.</summary>
    public static AssetPack? Open(string path)
    {
        if (Directory.Exists(path))
            return new AssetPack(path);
        var file = path + ".zip";
        return File.Exists(file) ? new AssetPack(ZipFile.OpenRead(file)) : null;
    }

    /// <summary>The contents of an asset, null when there is none of that name.</summary>
    public byte[]? Read(string name)
    {
        if (!_assets.TryGetValue(name, out var open))
            return null;
        using var asset = open();
        using var contents = new MemoryStream();
        asset.CopyTo(contents);
        return contents.ToArray();
    }

    public void Dispose() => _archive?.Dispose();

    private void Add(string path, Func<Stream> open) => _assets[path.Replace('\\', '/')] = open;
}
