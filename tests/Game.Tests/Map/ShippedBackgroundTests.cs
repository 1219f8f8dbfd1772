/*
 * Loads the backgrounds that ship with the game and holds them against the names the English
 * chapter list asks for. A set of missing names is filled first, and each loaded picture strikes
 * its own name out, so the set must be empty at the end. On the way each picture is painted small
 * and the contrast between its title colour and its sky is measured with Contrast and Luminance.
 */
using System.Threading.Tasks;
using SkiaSharp;

namespace Fernhollow.Game.Tests.Map;

/// <summary>The recipes that come with the game.</summary>
public sealed class ShippedBackgroundTests : GameTest
{
    [Fact]
    public async Task Every_level_and_mode_has_a_picture_on_which_its_title_can_be_read()
    {
        // These five names are asked for in addition to those in the chapter list. Names are
        // compared with regard to case.
        var missing = new SortedSet<string>(StringComparer.Ordinal) { "Generic_Nature", "Basic_Nature", "Basic_Light", "Basic_Dark", "Fallback" };
        foreach (var chapter in App.Content.Text("levels/en/chapters.txt")!.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var fields = chapter.Split('|');
            // Picture names stand in every third field from index 5 on: 5, 8, 11 and so forth.
            for (var i = 5; i < fields.Length; i += 3)
                missing.Add(fields[i]);
        }
        var pictures = new List<LevelBackground>();
        var host = new HeadlessHost(App);
        foreach (var place in (AssetGroupLabel[])[AssetGroupLabel.BACKGROUNDS_LOCAL, AssetGroupLabel.BACKGROUNDS_REMOTE])
        {
            var loading = App.Routines.Start(LabeledAssetManager.Instance.LoadFolder([place], pictures.AddRange));
            // Loading is a routine that moves on only while the host advances, so it has to be
            // driven to its end before the pictures are looked at.
            Assert.True(host.AdvanceUntil(() => !loading.IsRunning));
        }

        foreach (var picture in pictures)
        {
            // Remove returns false for a name that was never asked for as well as for one already
            // struck out, hence the two reasons in the message.
            Assert.True(missing.Remove(picture.Name), $"Two pictures are called {picture.Name}, or it belongs to no level.");
            using var painting = await picture.Prepare(54, 96);
            var contrast = Contrast(picture.IsDark ? SKColors.White : new SKColor(0x21, 0x46, 0x3F), painting);
            Assert.True(contrast > 3, $"The title on {picture.Name} has a contrast of {contrast:0.0}.");
        }
        Assert.Empty(missing);
        Assert.DoesNotContain(Logged, entry => entry.Kind is LogKind.Error or LogKind.Exception);
    }

    /// <summary>Between letters and the sky on which the title stands.</summary>
    private static double Contrast(SKColor letters, SKImage painting)
    {
        using var pixels = painting.PeekPixels();
        var sky = 0.0;
        // Averages 26 pixels, columns 14 to 39 of row 7. These places belong to the size 54 x 96
        // used above and have to change with it.
        for (var x = 14; x < 40; x++)
            sky += Luminance(pixels.GetPixelColor(x, 7)) / 26;
        var own = Luminance(letters);
        // The contrast ratio of the web accessibility guidelines, lighter over darker, from 1 for
        // equal colours to 21 for black on white.
        return (Math.Max(own, sky) + 0.05) / (Math.Min(own, sky) + 0.05);
    }

    /// <summary>
    /// Relative luminance from 0 for black to 1 for white. The sRGB parts are made linear first,
    /// since their stored values don't grow evenly with light.
    /// </summary>
    private static double Luminance(SKColor color)
    {
        static double Linear(byte part) => part / 255.0 <= 0.04045 ? part / 255.0 / 12.92 : Math.Pow((part / 255.0 + 0.055) / 1.055, 2.4);
        return 0.2126 * Linear(color.Red) + 0.7152 * Linear(color.Green) + 0.0722 * Linear(color.Blue);
    }
}
