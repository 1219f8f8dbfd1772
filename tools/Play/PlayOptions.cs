using System.Globalization;

namespace Fernhollow.Play;

/// <summary>What <c>Play</c> was started with.</summary>
public sealed record PlayOptions
{
    public const string Usage = """
        Play [OPTIONS] [SCRIPT]
        Without a script the commands are read from standard input. "help" lists them.
          --data DIR                the player's folder; without one, somebody new plays
          --clock 2026-06-01T10:00  what the clock on the wall says
          --size 540x960            the window
          --seed 1                  decides about all that happens by chance
          --lessons                 the game explains itself, as to a new player; a folder played without this gets no lessons in a window either
          --gallery                 every part of the game side by side, instead of the game
        """;

    public bool Gallery { get; init; }

    /// <summary>The game explains itself, as to a new player. Otherwise a script can play at once.</summary>
    public bool Lessons { get; init; }

    public string? Data { get; init; }
    public int Width { get; init; } = 540;
    public int Height { get; init; } = 960;
    public int Seed { get; init; } = 1;
    public DateTimeOffset? Clock { get; init; }
    public string? Script { get; init; }

    public static bool Read(string[] args, out PlayOptions options, out string problem)
    {
        options = new PlayOptions();
        problem = "";
        for (var i = 0; i < args.Length; i++)
        {
            var value = i + 1 < args.Length ? args[i + 1] : "";
            switch (args[i])
            {
                case "--gallery":
                    options = options with { Gallery = true };
                    continue;
                case "--lessons":
                    options = options with { Lessons = true };
                    continue;
                case "--data" when value != "":
                    options = options with { Data = value };
                    break;
                case "--size" when ReadSize(value, out var width, out var height):
                    options = options with { Width = width, Height = height };
                    break;
                case "--seed" when int.TryParse(value, out var seed):
                    options = options with { Seed = seed };
                    break;
                case "--clock" when DateTimeOffset.TryParse(value, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var clock):
                    options = options with { Clock = clock };
                    break;
                case var script when !script.StartsWith('-') && options.Script == null:
                    options = options with { Script = script };
                    continue;
                default:
                    problem = $"'{args[i]}' can't be understood here.";
                    return false;
            }
            i++;
        }
        return true;
    }

    public static bool ReadSize(string text, out int width, out int height)
    {
        height = 0;
        var parts = text.Split('x');
        return int.TryParse(parts[0], out width) && parts.Length == 2 && int.TryParse(parts[1], out height) && width > 0 && height > 0;
    }
}
