/*
 * Finds a game by looking for a file system entry with its name and the system's ending.
 * IsInstalled goes through the folders that Folders names for the running system and stops at the
 * first match.
 */
using System.IO;

namespace Tallowmere;

/// <summary>Looks for games where the system keeps the entries of its programs.</summary>
public sealed class ProgramsMenu : IInstalledGames
{
    /// <summary>
    /// Looks in the folder and one level of subfolders, no deeper; folders that can't be opened are
    /// passed over.
    /// </summary>
    private static readonly EnumerationOptions WithGroups = new() { RecurseSubdirectories = true, MaxRecursionDepth = 1, IgnoreInaccessible = true };

    private static string Ending => OperatingSystem.IsWindows() ? ".lnk" : OperatingSystem.IsMacOS() ? ".app" : ".desktop";

    /// <summary>
    /// A missing folder would make the search throw, so it is checked first. Entries are sought
    /// rather than files because an .app is a directory.
    /// </summary>
    public bool IsInstalled(string app) => Array.Exists(Folders(), folder =>
        Directory.Exists(folder) && Directory.GetFileSystemEntries(folder, app + Ending, WithGroups).Length > 0);

    private static string[] Folders()
    {
        if (OperatingSystem.IsWindows())
            return [Special(Environment.SpecialFolder.Programs), Special(Environment.SpecialFolder.CommonPrograms)];
        if (OperatingSystem.IsMacOS())
            return ["/Applications", Path.Combine(Special(Environment.SpecialFolder.UserProfile), "Applications")];
        // An unset or empty variable falls back to the usual two folders.
        var shared = Environment.GetEnvironmentVariable("XDG_DATA_DIRS") is { Length: > 0 } folders ? folders : "/usr/local/share:/usr/share";
        return Array.ConvertAll([Special(Environment.SpecialFolder.LocalApplicationData), .. shared.Split(':')], static folder => Path.Combine(folder, "applications"));
    }

    private static string Special(Environment.SpecialFolder folder) => Environment.GetFolderPath(folder);
}
