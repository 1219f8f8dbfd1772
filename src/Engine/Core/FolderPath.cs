using System.IO;

namespace Fernhollow.Engine;

/// <summary>Paths of files that must lie in a certain folder.</summary>
internal static class FolderPath
{
    /// <summary>The full path of a file by its name within the folder. Names that lead out of it are refused.</summary>
    public static string Within(string folder, string name)
    {
        var path = Path.GetFullPath(Path.Combine(folder, name));
        return !Path.IsPathRooted(name) && path.StartsWith(Path.TrimEndingDirectorySeparator(folder) + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"'{name}' is not a file of {folder}.", nameof(name));
    }
}
