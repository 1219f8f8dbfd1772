using Fernhollow.Engine;
using Kestrelkit.Essentials;
using Tallowmere;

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
        Play();
        panel.App.Timers.Every(6, Play, panel);

        void Play()
        {
            TextWriter.AddWriter(story, Story, 0.025f, startDelay: 0.4f);
            count.AnimateIntText(0, 1240, "", " coins", 2);
            stars.AnimateIntText(0, 5_000_000_000, "about ", " stars", 3);
        }
    }
}
