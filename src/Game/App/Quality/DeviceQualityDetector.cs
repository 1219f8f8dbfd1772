namespace Tallowmere;

/// <summary>
/// Rates the machine from 1 to 5 by all that is known of its parts, once, and says so in the log at every start: whoever helps a
/// player sees at a glance what the game runs on. What is shown in the game is decided by <see cref="QualityManager"/>.
/// </summary>
public sealed class DeviceQualityDetector : Component
{
    public const string QUALITY_PREF_KEY = "DeviceQualityLevel";

    /// <summary>For a stored level that can't be read.</summary>
    public int fallbackQuality { get; set; } = 3;

    public int DeviceQualityLevel { get; private set; }

    protected override void OnCreate()
    {
        if (!App.Settings.Has(QUALITY_PREF_KEY))
            App.Settings.Set(QUALITY_PREF_KEY, DetectDeviceQuality(App.Device));
        DeviceQualityLevel = App.Settings.GetInt(QUALITY_PREF_KEY, fallbackQuality);
        App.Log.Message($"Device Quality => {DeviceQualityLevel}");
    }

    public static int DetectDeviceQuality(Device device)
    {
        var score = Points(device.ProcessorCount, (8, 2.5f), (4, 1.5f), (2, 1))
            + Points(device.ProcessorMegahertz, (3000, 1.5f), (2000, 1), (1, 0.5f))
            + Points(device.MemoryMegabytes, (8000, 3), (4000, 2), (2000, 1))
            + Points(device.GraphicsMegabytes, (4000, 2.5f), (2000, 1.5f), (1000, 1))
            + Points(device.ShaderLevel, (50, 2), (40, 1), (30, 0.5f));
        if (Says(device.GraphicsName, "rtx", "gtx", "rx", "radeon"))
            score += 1;
        else if (Says(device.GraphicsName, "intel"))
            score -= 0.5f;
        if (Says(device.GraphicsVendor, "qualcomm", "arm"))
            score += 0.5f;
        return 1 + (int)Points(score, (12, 4), (9, 3), (6, 2), (3, 1));
    }

    /// <summary>The points of the first threshold that is reached.</summary>
    private static float Points(float value, params ReadOnlySpan<(float From, float Points)> thresholds)
    {
        foreach (var (from, points) in thresholds)
        {
            if (value >= from)
                return points;
        }
        return 0;
    }

    private static bool Says(string name, params string[] parts) =>
        Array.Exists(parts, part => name.Contains(part, StringComparison.OrdinalIgnoreCase));
}
