using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>Colours that are handed out in turn: of found words, of chapters, and of the mascot's moods.</summary>
internal static class ColorsPage
{
    private static readonly string[] Words = ["FERN", "BROOK", "OTTER", "PLUM", "HONEY", "ROBIN", "MOSS", "ROSE", "LIME", "IRIS", "ACORN", "FROST"];

    public static void Build(Node parent)
    {
        var provider = MiscellaneousProvider.Instance;
        var board = Kit.Slab(parent, "Words", 64).At(0.5f, 1).Sized(1000, 760);
        for (var i = 0; i < provider._ColorProfiles.Count; i++)
        {
            var profile = provider._ColorProfiles[i];
            var place = new Node(Words[i], board).At(0, 1, 50 + i % 2 * 460, -40 - i / 2 * 116).Sized(440, 96);
            place.Add(new Shape(new ShapeStyle(Color.White)));
            place.Themed(new ThemeColors(Marked(Theme.Nature), Marked(Theme.Light), Marked(Theme.Dark)));
            var label = Kit.Text(place, "Letters", Words[i], 72, FontWeight.ExtraBold);
            label.Spacing = 0.35f;
            label.Node.Stretch();

            Color Marked(Theme theme) => profile.Under(theme).WithAlpha(0.8f);
        }
        for (var i = 0; i < provider._CategoryColors.Count; i++)
        {
            var chapter = provider._CategoryColors[i];
            new Node($"Chapter{i + 1}", parent).At(0, 1, i % 5 * 202, -800 - i / 5 * 130).Sized(190, 110)
                .Add(new Shape(Palette.Solid(chapter.Color_01, chapter.Color_02, Color.Lerp(chapter.Color_02, Color.Black, 0.3f)), 36));
        }
        for (var score = BrainData.MinBrainScore; score <= BrainData.MaxBrainScore; score++)
        {
            var mood = new Node($"Mood{score}", parent).At(0, 1, (score - 1) * 202, -1080).Sized(190, 190);
            mood.Add(new Shape(new ShapeStyle(provider.GetBrainFillColour(score))));
            new Node("Energy", mood).At(0.5f, 0, 0, -40).Sized(180, 26).Add(new Shape(new ShapeStyle(provider.GetBrainEnergyColour(score))));
        }
    }
}
