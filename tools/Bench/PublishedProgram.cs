using System.Diagnostics;
using System.IO;

namespace Fernhollow.Bench;

/// <summary>This program in the form in which players get the game: compiled beforehand. What happens for the first time takes far longer in any other.</summary>
internal static class PublishedProgram
{
    /// <summary>Tells the published program that it is the one to measure.</summary>
    public const string Verb = "as-published";

    private static readonly Lazy<string?> File = new(Publish);

    /// <summary>Runs it to its end. False when it can't be made.</summary>
    public static bool Run(params string[] arguments)
    {
        if (File.Value is not { } file)
            return false;
        using var process = Process.Start(file, arguments);
        process.WaitForExit();
        return true;
    }

    private static string? Publish()
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "published");
        var project = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../..", "Bench.csproj"));
        using var publishing = Process.Start(new ProcessStartInfo("dotnet", ["publish", project, "-c", "Release", "-o", folder, "-v", "quiet", "-nologo"]))!;
        publishing.WaitForExit();
        return publishing.ExitCode == 0 ? Path.Combine(folder, OperatingSystem.IsWindows() ? "Bench.exe" : "Bench") : null;
    }
}
