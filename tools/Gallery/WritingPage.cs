/*
 * Shows five labels, each with its own kind of text animation, and restarts them together on a
 * timer. The labels are built once; the local function only hands them to the animations again
 * with the same start and end values.
 */
using Kestrelkit.Essentials;

namespace Fernhollow.Gallery;

/// <summary>Texts that write themselves, count, fade and change. They begin again by and by.</summary>
internal static class WritingPage
{
    private const string Story = "An otter, a lantern and <color=#2E9E5B>seven</color> very small umbrellas went down to the brook.";

    public static void Build(Node parent)
    {
        var panel = Kit.Slab(parent, "Panel").Stretch(0, 0, 0, 700);
        panel.Add<Column>(column => (column.Spacing, column.Padding, column.StretchAcross) = (44, new Padding(60, 60), true));
        var story = Kit.Text(panel, "Story", Story, 46);
        var count = Kit.Title(panel, "Count", "0", 90);
        var stars = Kit.Text(panel, "Stars", "0", 40);
        var scramble = Kit.Title(panel, "Scramble", "FERNHOLLOW", 64);
        var fade = Kit.Text(panel, "Fade", "Good morning", 54);
        // The first round is started by hand, so that the page doesn't depend on the timer for it.
        // The labels must exist by then, since the function captures them.
        Play();
        panel.App.Timers.Every(6, Play, panel);

        void Play()
        {
            TextWriter.AddWriter(story, Story, Constants.TextWriterSpeed, startDelay: 0.4f);
            LabelAnimationExt.AnimateIntText(count, 0, 1240, "", " coins", 2);
            // Five billion is beyond the largest int, 2,147,483,647, which is why this count needs
            // the method for long values.
            LabelAnimationExt.AnimateLongText(stars, 0, 5_000_000_000, "about ", " stars", 3);
            LabelAnimationExt.AnimateStringText(scramble, "FERNHOLLOW", "WORDSEARCH", 2);
            LabelAnimationExt.FadeAnimateText(fade, "Good morning", "Good night", 2);
        }
    }
}
