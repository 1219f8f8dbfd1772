using System.Globalization;
using System.IO;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Fernhollow.Engine;

/// <summary>
/// The machine that the program runs on. A host adds what only it can know; a test pretends to be on another machine.
/// </summary>
public sealed class Device
{
    /// <summary>What the player or the network calls it. It may change at any time, and others may have the same.</summary>
    public string Name { get; set; } = Environment.MachineName;

    /// <summary>
    /// Tells machines of the same name apart under Linux, where many are called like their system; empty elsewhere. It may leave the machine: it keeps four
    /// bytes of the sixteen by which the system identifies itself, so nobody can find these out from it.
    /// </summary>
    public string Fingerprint { get; set; } = TakeFingerprint();

    public int MemoryMegabytes { get; set; } = (int)Math.Min(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20, int.MaxValue);

    /// <summary>What draws, as its driver calls it; empty where the processor does.</summary>
    public string GraphicsName { get; set; } = "";

    /// <summary>Who made what draws.</summary>
    public string GraphicsVendor { get; set; } = "";

    /// <summary>There is no graphics processor, so each picture costs the time of the processor.</summary>
    public bool IsDrawnByProcessor { get; set; }

    // No host can ask for the next three in the same way everywhere: they are what most desktops have.
    public int ProcessorMegahertz { get; set; } = 2500;
    public int GraphicsMegabytes { get; set; } = 2000;
    public int ShaderLevel { get; set; } = 50;

    public int ProcessorCount { get; set; } = Environment.ProcessorCount;

    /// <summary>A host plays the app's sounds aloud.</summary>
    public bool HasSpeakers { get; set; }

    public string ProcessorType { get; set; } = RuntimeInformation.ProcessArchitecture switch
    {
        Architecture.X64 => "x86-64",
        Architecture.X86 => "x86",
        var other => other.ToString().ToUpperInvariant(),
    };

    /// <summary>
    /// Which way is down, as the device feels it: (0, 0, −1) when it lies on its back, x to its right side. Null where nothing
    /// can be felt.
    /// </summary>
    public Vector3? Gravity { get; set; }

    /// <summary>What is left in the battery, from 0 to 1; null where there is none.</summary>
    public Func<float?> ReadBattery { get; set; } = static () => null;

    /// <summary>Language and country that the player has chosen for the whole machine.</summary>
    public CultureInfo Culture { get; set; } = CultureInfo.CurrentUICulture;

    /// <summary>Hands a link to the program that the player uses for its kind. Without a host nobody does.</summary>
    public Func<Uri, bool> OpenLink { get; set; } = static _ => false;

    private static string TakeFingerprint()
    {
        if (!OperatingSystem.IsLinux())
            return "";
        try
        {
            // Systems without the first one have the second.
            var file = Array.Find(["/etc/machine-id", "/var/lib/dbus/machine-id"], File.Exists);
            var identifier = file == null ? "" : File.ReadAllText(file).Trim();
            return identifier == "" ? "" : Engine.Fingerprint.Of(identifier)[..8];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }
}
