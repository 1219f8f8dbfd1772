/*
 * Draws the chosen level backgrounds in a grid and saves them as one PNG. Main reads the
 * arguments, Find loads the pictures for each name through a host without a window, and Save lays
 * them out and writes the file. The exit code is 2 for arguments that make no sense, 1 when no
 * picture was found and 0 once the file is written.
 */
using System.Globalization;
using System.IO;
using Fernhollow.Engine;
using SkiaSharp;
using Tallowmere;

namespace Fernhollow.Backgrounds;

/// <summary>Paints level backgrounds side by side into a file, for the people who write their recipes.</summary>
internal static class Program
{
    private const string Usage = """
        Backgrounds FILE.png [--size 480x1066] CHAPTER | PICTURE | basic | daily | fallback ...
        For example: Backgrounds sheet.png 4 13_2 daily
        """;

    private const int Gap = 12, MostWidth = 2400;

    private static int Main(string[] args)
    {
        var (width, height) = (480, 1066);
        var wanted = new List<string>(args);
        // The file name comes first, so the option counts only from the second place on. TryParse
        // leaves 0 in a side that it cannot read, and the check below answers that with the usage.
        if (wanted.IndexOf("--size") is > 0 and var place && place + 1 < wanted.Count && wanted[place + 1].Split('x') is [var across, var down]
            && int.TryParse(across, out width) && int.TryParse(down, out height))
        {
            wanted.RemoveRange(place, 2);
        }
        if (wanted.Count < 2 || !wanted[0].EndsWith(".png", StringComparison.OrdinalIgnoreCase) || width < 1 || height < 1)
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }

        using var app = new App();
        app.Log.Written += entry => Console.Error.WriteLine(entry.Text);
        var pictures = new List<LevelBackground>();
        foreach (var name in wanted[1..])
            pictures.AddRange(Find(new HeadlessHost(app), name));
        if (pictures.Count == 0)
        {
            Console.Error.WriteLine("There is no such picture.");
            return 1;
        }
        Save(pictures, width, height, wanted[0]);
        return 0;
    }

    /// <summary>A whole group by its label, or one picture by its name.</summary>
    private static List<LevelBackground> Find(HeadlessHost host, string name)
    {
        var chapter = name.Split('_')[0];
        // A number is padded to the label of its group, so 4 becomes GROUP_04 and 13_2 becomes
        // GROUP_13. Words such as daily are taken as they are, in any case.
        var label = int.TryParse(chapter, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? $"GROUP_{number:00}" : chapter;
        var found = new List<LevelBackground>();
        if (!Enum.TryParse<AssetGroupLabel>(label, ignoreCase: true, out var group))
            return found;
        var loading = host.App.Routines.Start(LabeledAssetManager.Instance.LoadFolder([group], found.AddRange));
        // Loading is a routine that moves only while the host advances, and the list is read after
        // that.
        host.AdvanceUntil(() => !loading.IsRunning);
        return name.Contains('_') ? found.FindAll(picture => picture.Name == name) : found;
    }

    private static void Save(List<LevelBackground> pictures, int width, int height, string file)
    {
        // At 480 wide, 2400 / 492 gives 4 columns, or fewer if there are fewer pictures. A picture
        // too wide for the sheet still gets one column. The list must not be empty, or Clamp would
        // throw, and Main sees to that.
        var columns = Math.Clamp(MostWidth / (width + Gap), 1, pictures.Count);
        // Rounds up: 5 pictures in 4 columns need 2 rows.
        var rows = (pictures.Count + columns - 1) / columns;
        using var surface = SKSurface.Create(new SKImageInfo(columns * (width + Gap) + Gap, rows * (height + Gap) + Gap));
        surface.Canvas.Clear(SKColors.White);
        for (var i = 0; i < pictures.Count; i++)
        {
            using var painting = pictures[i].Prepare(width, height).GetAwaiter().GetResult();
            // The sixth picture, with i = 5 in 4 columns, lands in column 1 of row 1, at 12 + 492
            // = 504 across.
            surface.Canvas.DrawImage(painting, Gap + i % columns * (width + Gap), Gap + i / columns * (height + Gap), SKSamplingOptions.Default);
            Console.WriteLine($"{pictures[i].Name}  {pictures[i].Title}");
        }
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        // A file of that name is overwritten.
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }
}
