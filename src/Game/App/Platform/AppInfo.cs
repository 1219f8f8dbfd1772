using System.Runtime.InteropServices;

namespace Tallowmere;

/// <summary>
/// Facts about the game and the machine, and where the game can be found outside. The addresses are settings, empty until somebody
/// publishes the game.
/// </summary>
public static class AppInfo
{
    public static string Version { get; } = typeof(AppInfo).Assembly.GetName().Version?.ToString(3) ?? "";

    public static string Platform { get; } =
        OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    /// <summary>The page on which the game can be rated.</summary>
    public static string AppID => Setting("StorePage");

    /// <summary>Where a friend who was invited finds the game.</summary>
    public static string InviteLink => Setting("InvitationPage");

    /// <summary>Where anybody finds it.</summary>
    public static string ShareLink => AppID;

    public static string PrivacyPolicy => Setting("PrivacyPage");

    /// <summary>The mail address of those who help.</summary>
    public static string SupportEmail => Setting("SupportAddress");

    /// <summary>What helps to find out why something goes wrong on one machine alone.</summary>
    public static string SystemInfo
    {
        get
        {
            var device = App.Current.Device;
            return $"\n\nSystem Info:\n\nProcessor: {device.ProcessorCount} × {device.ProcessorType}\nOS: {RuntimeInformation.OSDescription}"
                + $"\nMemory Size: {device.MemoryMegabytes}\nGraphics: {device.GraphicsName}";
        }
    }

    private static string Setting(string name) => App.Current.Settings.Get(name);
}
