using System.Globalization;
using Fernhollow.Engine;

namespace Fernhollow.Desktop;

/// <summary>What the program was started with. A player needs none of it.</summary>
public sealed record StartOptions
{
    public const string Usage = """
        Fernhollow [--data DIR] [--raster | --opengl] [--size 540x960] [--seconds N [--picture FILE.png]] [--loop LEVEL|levels|screens]
        Fernhollow --menu
        --data      keep the player's files in this folder
        --raster    draw in memory
        --opengl    draw through OpenGL, also where the processor does its work
        --size      size of the window
        --seconds   end by itself after this time
        --picture   save a picture of the last frame
        --menu      put the game into the desktop's menu (Linux), and end
        --loop      let the game play one level or twenty by itself, also with looks into other screens, and end
        """;

    public string? Data { get; init; }

    /// <summary>What the game shall play by itself.</summary>
    public string Loop { get; init; } = "";

    /// <summary>Nothing is played: the game only goes into the desktop's menu.</summary>
    public bool EntersMenu { get; init; }

    public WindowOptions Window { get; init; } = new() { Title = "Fernhollow", Identifier = "fernhollow", Icon = "art/brain" };

    public static bool Read(string[] args, out StartOptions options, out string problem)
    {
        options = new StartOptions();
        problem = "";
        for (var i = 0; i < args.Length; i++)
        {
            var value = i + 1 < args.Length ? args[i + 1] : "";
            switch (args[i])
            {
                case "--raster":
                    options = options with { Window = options.Window with { Raster = true } };
                    continue;
                case "--opengl":
                    options = options with { Window = options.Window with { Raster = false } };
                    continue;
                case "--menu" when OperatingSystem.IsLinux():
                    options = options with { EntersMenu = true };
                    continue;
                case "--data" when value != "":
                    options = options with { Data = value };
                    break;
                case "--loop" when value != "":
                    options = options with { Loop = value };
                    break;
                case "--size" when ReadSize(value) is { } size:
                    options = options with { Window = options.Window with { Size = size } };
                    break;
                case "--seconds" when double.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds):
                    options = options with { Window = options.Window with { Seconds = seconds } };
                    break;
                case "--picture" when value != "":
                    options = options with { Window = options.Window with { PictureFile = value } };
                    break;
                default:
                    problem = $"'{args[i]}' can't be understood here.";
                    return false;
            }
            i++;
        }
        return true;
    }

    private static (int, int)? ReadSize(string text)
    {
        var parts = text.Split('x');
        return parts.Length == 2 && int.TryParse(parts[0], out var width) && int.TryParse(parts[1], out var height) && width > 0 && height > 0 ? (width, height) : null;
    }
}
