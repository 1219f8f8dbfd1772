/*
 * Writes small background recipes as text, has them read and checks the outcome in the log or in
 * the painted pixels. The first test puts one faulty line into a picture and looks at which
 * pictures come back and what was logged. The others write only a fallback picture, ask for level
 * 1_1, which therefore gets that fallback, and prepare it at a given size. Their recipes use pure
 * red, green and blue, so that the red channel tells a trail from land and sky.
 */
using System.Threading.Tasks;

namespace Fernhollow.Game.Tests.Map;

public sealed class RecipeTests : BackgroundTest
{
    [Theory]
    [InlineData("  ridge pines at 30 heigth 5", "'ridge' doesn't know 'heigth'")]
    [InlineData("  ridge palms", "'ridge' has no kind 'palms'")]
    [InlineData("  stand nothing", "there is no drawing 'nothing'")]
    [InlineData("  volcano at 30", "nothing is called 'volcano'")]
    [InlineData("  place moon", "there is no place 'moon'")]
    [InlineData("  without rain", "there is no 'rain' to leave out")]
    [InlineData("  glow #12345Z", "'#12345Z' is no colour")]
    [InlineData("  place loop", "leads back to itself")]
    public void A_mistake_costs_one_picture_and_is_named(string line, string reason)
    {
        // The faulty line falls into picture 1_1. Picture 1_2 comes after it to show that reading
        // goes on, and the place that contains itself does harm only in the row that uses it.
        Write("local/01", $"place loop\n  place loop\npicture 1_1\n{line}\npicture 1_2\n  light day\n");
        WritePictures("local/fallback", "Fallback");
        Assert.Equal(["Fallback", "1_2"], Get("1_1", "1_2").ConvertAll(one => one?.Name));
        // Single also fails when one mistake is reported twice.
        var message = Assert.Single(Logged, text => text.Contains("1_1"));
        Assert.Contains(reason, message);
        Assert.Contains("01.txt, line ", message);
    }

    [Fact]
    public async Task A_background_is_painted_for_its_size_and_frees_its_memory_when_nobody_looks()
    {
        // Both sky colours are the same, so the expected pixel doesn't depend on where in the
        // gradient it lies.
        Write("local/fallback", "picture Fallback\n  sky #FF0000 #FF0000\n");
        var background = Get("1_1")[0]!;
        var view = new Node("Board") { Size = new(1080, 1920) }.Add<LevelBackgroundView>();
        view.Background = background;
        var painting = await background.Prepare(540, 960);
        using (var screen = Host.Picture())
        using (var pixels = screen.PeekPixels())
            Assert.Equal("#ffff0000", pixels.GetPixelColor(270, 480).ToString());

        // A second request for the same size has to return the same image, not paint another.
        Assert.Same(painting, await background.Prepare(540, 960));
        view.Background = null;
        // A disposed SkiaSharp object has the handle 0. The view's background is what keeps the
        // painting alive, so the test doesn't dispose of it itself.
        Assert.Equal(0, painting.Handle);
    }

    [Fact]
    public async Task A_way_is_whole_from_hill_to_hill_and_nothing_grows_on_it()
    {
        // Two dense rows of bushes stand where the trail runs; one that grew on it would hide the
        // red.
        Write("local/fallback", """
            picture Fallback
              sky #0000FF #0000FF
              land #00FF00 #00FF00
              ridge at 40
              trail at 45 x 50 from 50 bend 0 wide 100 color #FF0000
              ridge bushes at 60 tall 120 dense 1
              ridge bushes at 75 tall 120 dense 1
            """);
        using var painting = await Get("1_1")[0]!.Prepare(270, 480);
        using var pixels = painting.PeekPixels();
        // Column 135 is the middle of the picture. The limit of 60 lets darkened red pass, but not
        // the pure green or blue around the trail.
        for (var y = 250; y < 480; y++)
            Assert.True(pixels.GetPixelColor(135, y).Red > 60, $"The way is interrupted at {y}.");
    }

    [Fact]
    public async Task A_way_that_parts_has_two_arms_and_one_foot()
    {
        Write("local/fallback", """
            picture Fallback
              sky #0000FF #0000FF
              land #00FF00 #00FF00
              ridge at 40
              trail at 45 x 30 from 30 bend 0 wide 100 color #FF0000 fork 400
            """);
        using var painting = await Get("1_1")[0]!.Prepare(270, 480);
        using var pixels = painting.PeekPixels();
        // From top to bottom: two arms at rows 270 and 330, joined into one foot at row 470.
        Assert.Equal((2, 2, 1), (CountWays(270), CountWays(330), CountWays(470)));

        int CountWays(int y)
        {
            var ways = 0;
            // Counts left edges: a red pixel whose left neighbour isn't red. Red at 40 to 60 and
            // at 200 to 230 makes two. The loop starts at 1 because it looks one pixel back, so a
            // way that already covers column 0 isn't counted.
            for (var x = 1; x < 270; x++)
                ways += IsWay(x) && !IsWay(x - 1) ? 1 : 0;
            return ways;

            bool IsWay(int x) => pixels.GetPixelColor(x, y).Red > 100;
        }
    }
}
