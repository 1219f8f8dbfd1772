using System.IO;
using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>Every sound, to be heard at a tap. A long one stops at the next tap.</summary>
internal static class SoundsPage
{
    public static void Build(Node parent)
    {
        var sound = parent.App.Own<Sound>();
        var voice = sound.Mixer.Add();
        var view = Kit.Scroll(parent, "View");
        view.Node.Stretch();
        view.Content.Add<Grid>(grid => (grid.Columns, grid.CellSize, grid.Spacing, grid.Padding) = (2, new Vector2(480, 96), 24, new Padding(0, 10)));
        view.Content.Add<SizeFitter>(fitter => fitter.Height = true);
        (string Folder, ButtonColor Color)[] groups =
            [("music", ButtonColor.Violet), ("ambient", ButtonColor.Leaf), ("sfx", ButtonColor.Gold),
                ("soundscape/Group01", ButtonColor.Blue), ("soundscape/Group02", ButtonColor.Blue)];
        foreach (var (folder, color) in groups)
        {
            foreach (var file in parent.App.Content.List($"sounds/{folder}", "*.score"))
            {
                var name = Path.GetFileNameWithoutExtension(file);
                Kit.TextButton(view.Content, name, name.Replace('_', ' '), color, 34).AddOnClickListener(() =>
                {
                    var clip = sound.Clips.Get($"{folder}/{name}");
                    var wasPlaying = voice.IsPlaying && voice.Clip == clip;
                    voice.Stop(0.2f);
                    voice.Clip = clip;
                    if (!wasPlaying)
                        voice.Play();
                });
            }
        }
    }
}
