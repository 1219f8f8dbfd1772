namespace Tallowmere;

/// <summary>The folders of assets that are made for one kind of machine.</summary>
public static class PlatformUtility
{
    /// <summary>The folder of the machine that the game runs on; empty where there is none.</summary>
    public static string GetPlatformName() =>
        OperatingSystem.IsAndroid() ? "Android"
        : OperatingSystem.IsIOS() ? "iOS"
        : OperatingSystem.IsMacOS() ? "OSX"
        : OperatingSystem.IsWindows() ? "Windows"
        : OperatingSystem.IsBrowser() ? "WebGL"
        : "";
}
