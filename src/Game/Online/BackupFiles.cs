using System.IO;
using System.Linq;
using System.Text;
using System.Threading;

namespace Tallowmere;

/// <summary>The files in a backup folder. The player's own file says whose they are; everything else there belongs to that player.</summary>
/// <param name="folder">As the player has written it.</param>
/// <param name="patience">Ends when nobody waits for the folder any more. Nothing is written then.</param>
internal sealed class BackupFiles(string folder, CancellationToken patience)
{
    private const string PlayerFile = "player.txt";
    private const string Extension = ".json";
    private const int PlayerLength = 100;
    private const int NameLength = 32;
    private const long LongestText = 1 << 20;
    private const int Attempts = 40;
    private const int PauseBetweenAttempts = 50;

    private readonly DataFolder _files = new(FullPath(folder));

    /// <summary>
    /// Who signs in first gets a name that nobody else has, and keeps it: perhaps the disk with the backup isn't there now, and this is only its
    /// empty place.
    /// </summary>
    public string FindPlayer(string known)
    {
        Directory.CreateDirectory(_files.Folder);
        using var file = Claim(FileMode.OpenOrCreate);
        return NameIn(file, known);
    }

    /// <summary>Where the player's file is missing, the disk or the share is not there now, and what is seen is only its empty place.</summary>
    public FileStream Enter(string known, out string player)
    {
        var file = Claim(FileMode.Open);
        player = NameIn(file, known);
        return file;
    }

    /// <summary>A text, and all others beside it.</summary>
    public CloudText Read(string path)
    {
        var main = _files.PathOf(path + Extension);
        var folder = Path.GetDirectoryName(main)!;
        var copies = new List<string>();
        if (Directory.Exists(folder))
        {
            foreach (var file in Directory.GetFiles(folder, "*" + Extension).Order(StringComparer.Ordinal))
            {
                if (file != main && ReadCopy(file) is { } copy)
                    copies.Add(copy);
            }
        }
        if (IsTooLong(main))
            PersistentFileIO.SetAside(main);
        if (IsTooLong(main))
            throw new IOException($"'{main}' is too long for a backup.");
        return new CloudText(true, _files.Read(path + Extension), copies);
    }

    public void Change(string path, Func<string?, IReadOnlyList<string>, string> change)
    {
        var (_, old, copies) = Read(path);
        string text;
        try
        {
            text = change(old, copies);
        }
        catch (InvalidDataException)
        {
            PersistentFileIO.KeepCopy(_files.PathOf(path + Extension));
            text = change(null, copies);
        }
        patience.ThrowIfCancellationRequested();
        if (text != old)
            _files.Write(path + Extension, text);
    }

    /// <summary>No backup is. It would take minutes to read.</summary>
    private static bool IsTooLong(string file) => new FileInfo(file) is { Exists: true, Length: > LongestText };

    private static string? ReadCopy(string file)
    {
        try
        {
            return IsTooLong(file) ? null : File.ReadAllText(file);
        }
        catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
        {
            App.Current.Log.Warning($"A copy of the backup can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Any other folder would depend on where the game was started.</summary>
    private static string FullPath(string folder)
    {
        if (folder.StartsWith("~/", StringComparison.Ordinal))
            return Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), folder[2..]);
        return Path.IsPathFullyQualified(folder) ? folder : throw new IOException($"'{folder}' is no full path.");
    }

    /// <summary>Whoever holds the player's file is alone in the folder.</summary>
    private FileStream Claim(FileMode mode)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return new FileStream(_files.PathOf(PlayerFile), mode, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException error) when (attempt < Attempts && error is not (FileNotFoundException or DirectoryNotFoundException))
            {
                Thread.Sleep(PauseBetweenAttempts);
            }
        }
    }

    /// <summary>It becomes part of the names of files, and anybody may have written it. Only what is left of a name gives way to a whole one.</summary>
    private static string NameIn(FileStream file, string known)
    {
        var text = file.Length <= PlayerLength ? new StreamReader(file).ReadToEnd().Replace("\0", "").Trim() : null;
        if (text is { Length: < NameLength } && text.All(char.IsAsciiHexDigitLower))
        {
            text = known.Length > 0 ? known : $"{Guid.NewGuid():N}";
            file.SetLength(0);
            file.Write(Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }
        return Guid.TryParse(text, out var player) ? $"{player:N}" : throw new IOException($"'{PlayerFile}' names no player.");
    }
}
