using System.IO;

namespace Fernhollow.Game.Tests;

internal static class PowerCut
{
    /// <summary>Gives a new start what the disk holds now, while the game before it still runs.</summary>
    public static void CopyFiles(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            // The running game still holds it.
            if (file.EndsWith(".tmp", StringComparison.Ordinal))
                continue;
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
