using System.IO;

namespace Tallowmere;

/// <summary>Tells builds of the same version apart: whoever publishes the game can number them, and the number comes in a file beside the program.</summary>
public static class BuildNumberHelper
{
    private const string _FILENAME = "buildNumber.txt";

    /// <summary>A game that was built by hand has no such file, and is number 1.</summary>
    public static string GetBuildNumber()
    {
        try
        {
            return File.ReadAllText(Path.Combine(AppContext.BaseDirectory, _FILENAME)).Trim() is { Length: > 0 } number ? number : "1";
        }
        catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
        {
            return "1";
        }
    }
}
