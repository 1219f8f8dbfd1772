using System.Runtime.InteropServices;

namespace Tallowmere;

/// <summary>
/// Facts about the game and the machine, and where the game can be found outside. The addresses are settings, empty until somebody
/// publishes the game.
/// </summary>
public static class AppInfo
{
    public static string Version { get; } = typeof(AppInfo).Assembly.GetName().Version?.ToString(3) ?? "";

    /// <summary>The version as far as players care: 2.14 for 2.14.3.</summary>
    public static string AppVersionMajorMinor => Version.Split('.') is [var major, var minor, ..] ? $"{major}.{minor}" : Version;

    public static string AppPlatform { get; } =
        OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    /// <summary>The only kind of the game that there is.</summary>
    public static int AppPlatformID => 0;

    /// <summary>The number under which the game's server knows it.</summary>
    public static int ServerPlatform => 0;

    // Players aren't asked who they are, and a desktop doesn't know.
    public static string? UserCountry => null;
    public static string? UserCity => null;
    public static int UserAgeRange => 0;

    /// <summary>The language and country of the machine, such as "pt-BR".</summary>
    public static string Locale => $"{NativeTools.GetLanguageCode()}-{NativeTools.GetCountryCode().ToUpperInvariant()}";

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
            return $"\n\nSystem Info:\r\n\nDevice Model: desktop, {device.ProcessorCount} × {device.ProcessorType}\nDevice Name: {device.Name}"
                + $"\nOS: {RuntimeInformation.OSDescription}\nMemory Size: {device.MemoryMegabytes}\nGraphics: {device.GraphicsName}";
        }
    }

    private static string Setting(string name) => App.Current.Settings.Get(name);
}
