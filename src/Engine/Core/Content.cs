using System.IO;

namespace Fernhollow.Engine;

/// <summary>The files that come with the game, read by name ("texts/en.json"). They are never written.</summary>
public sealed class Content
{
    private readonly App _app;

    internal Content(App app, string? folder)
    {
        _app = app;
        Folder = Path.GetFullPath(folder ?? FindFolder());
    }

    public string Folder { get; }

    public bool Has(string name) => File.Exists(PathOf(name));

    /// <summary>The text of a file. A missing or unreadable one is logged with its name and answers null.</summary>
    public string? Text(string name)
    {
        try
        {
            return File.ReadAllText(PathOf(name));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _app.Log.Error($"The content file '{name}' can't be read: {error.Message}");
            return null;
        }
    }

    public byte[]? Bytes(string name)
    {
        try
        {
            return File.ReadAllBytes(PathOf(name));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _app.Log.Error($"The content file '{name}' can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Names of the files in a folder, sorted, as <see cref="Text"/> takes them.</summary>
    public List<string> List(string folder, string pattern = "*")
    {
        var names = new List<string>();
        var path = PathOf(folder);
        if (Directory.Exists(path))
        {
            foreach (var file in Directory.EnumerateFiles(path, pattern))
                names.Add($"{folder}/{Path.GetFileName(file)}");
        }
        names.Sort(StringComparer.Ordinal);
        return names;
    }

    public string PathOf(string name) => FolderPath.Within(Folder, name);

    /// <summary>Beside the program when it is installed, else the repository's own folder.</summary>
    private static string FindFolder()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var path = Path.Combine(folder.FullName, "content");
            if (File.Exists(Path.Combine(path, "README.md")))
                return path;
        }
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
