using System.Globalization;
using System.IO;

namespace Tallowmere;

/// <summary>Keeps what went wrong in a file of the data folder, for the next start or for whoever helps the player.</summary>
public static class BootErrorLogger
{
    public const string FileName = "boot_error.log";

    public static string FilePath => App.Current.Data.PathOf(FileName);

    public static void WriteError(string context, Exception error)
    {
        var app = App.Current;
        var entry = string.Format(CultureInfo.InvariantCulture, "[{0:O}] [{1}]\n{2}\n---\n", app.Clock.UtcNow, context, error);
        try
        {
            Directory.CreateDirectory(app.Data.Folder);
            File.AppendAllText(FilePath, entry);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            // The disk may be the very thing that is broken.
            app.Log.Warning($"[BootErrorLogger] '{FileName}' can't be written: {problem.Message}");
        }
    }

    /// <summary>Brings the errors of earlier runs into the log, and removes their file.</summary>
    public static void LogPreviousErrors()
    {
        var app = App.Current;
        try
        {
            if (app.Data.Read(FileName) is not { Length: > 0 } errors)
                return;
            app.Log.Warning($"[BootErrorLogger] Something went wrong in an earlier run:\n{errors}");
            File.Delete(FilePath);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            app.Log.Warning($"[BootErrorLogger] '{FileName}' can't be read or removed: {problem.Message}");
        }
    }
}
