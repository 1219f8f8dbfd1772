using System.Linq;
using SkiaSharp;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>
/// Measures how well the texts on the screen can be read. All is painted once with and once without them: the difference shows their
/// letters, and what these really stand on.
/// </summary>
internal sealed class TextContrast(HeadlessHost host)
{
    private const double Least = 4.5;
    private const double LeastForLarge = 3;

    // In units: 19 pixels in the window's usual size.
    private const float LargeSize = 38;

    // Less is the noise of scenery that is painted anew, or a text that something lies over.
    private const double Seen = 1.06;
    private const double LeastInk = 0.12;
    private const char Picture = '\uFFFC';

    // Rims of letters are pale. What counts is where letters cover their ground fully, or nearly.
    private const double FullShare = 0.7;

    // How much light each step of a colour's part gives.
    private static readonly double[] Light = [.. Enumerable.Range(0, 256).Select(static step => WordColorTests.Linear(step / 255f))];

    /// <summary>Every text that is hard to read, with what was measured.</summary>
    /// <param name="root">Looks only at what is in it.</param>
    public List<string> FindWeak(Node? root = null)
    {
        var labels = new List<Label>();
        if (root != null)
            Collect(root, labels);
        else
            host.App.Scenes.All.ForEach(scene => Collect(scene.Root, labels));
        var shadows = labels.ConvertAll(static label => label.Shadow);
        labels.ForEach(static label => label.Shadow = null);
        // This waits for what is only painted once it is seen.
        var with = BrightnessOf(host.Picture());
        labels.ForEach(static label => label.Enabled = false);
        var (width, height) = host.App.Screen.Pixels;
        var without = BrightnessOf(host.App.Renderer.Capture(width, height));
        for (var i = 0; i < labels.Count; i++)
            (labels[i].Enabled, labels[i].Shadow) = (true, shadows[i]);
        var weak = new List<string>();
        foreach (var label in labels)
        {
            var contrast = label.Outline is { } outline ? WordColorTests.Contrast(label.Color, outline.Color) : Measure(label, with, without);
            if (contrast < (label.FittedSize >= LargeSize ? LeastForLarge : Least))
                weak.Add($"{contrast:0.0} '{label.Characters}' of size {label.FittedSize:0} ({label.Node.Parent!.Parent?.Name}/{label.Node.Parent.Name})");
        }
        return weak;
    }

    /// <summary>All texts but those that fade away at the end of a list, or lie under something.</summary>
    private void Collect(Node node, List<Label> labels)
    {
        if (!node.ActiveInTree)
            return;
        if (node.Get<Label>() is { IsAwake: true, Characters.Length: > 0 } label && IsInFront(node))
            labels.Add(label);
        foreach (var child in node.Children)
            Collect(child, labels);
    }

    private bool IsInFront(Node node)
    {
        for (var part = node.Parent; part != null; part = part.Parent)
        {
            var (rect, fade) = (part.WorldRect, part.ClipFade);
            if (fade != default && (node.WorldRect.Y < rect.Y + fade.Bottom || node.WorldRect.Max.Y > rect.Max.Y - fade.Top))
                return false;
        }
        var near = host.App.Input.NearestUnder(node.WorldRect.Center);
        return near == null || near == node || near.IsBelow(node) || node.IsBelow(near) || node.Parent == near.Parent;
    }

    /// <summary>The brightness of each pixel.</summary>
    private static double[] BrightnessOf(SKImage picture)
    {
        using var pixels = SKBitmap.FromImage(picture);
        picture.Dispose();
        return Array.ConvertAll(pixels.Pixels, static color => 0.2126 * Light[color.Red] + 0.7152 * Light[color.Green] + 0.0722 * Light[color.Blue]);
    }

    private double Measure(Label label, double[] with, double[] without)
    {
        var ((width, height), window, rect) = (host.App.Screen.Pixels, host.App.Screen.WindowSize, label.Node.WorldRect);
        var scale = width / window.X;
        var (left, right) = ((rect.X + window.X / 2) * scale, (rect.Max.X + window.X / 2) * scale);
        // Above and below its lines, letters of others may stand.
        var free = label.Place == TextPlace.Middle ? Math.Max(0, rect.Height - label.TextSize.Y * label.Node.WorldRect.Height / label.Node.Height) / 2 : 0;
        var (top, bottom) = ((window.Y / 2 - rect.Max.Y + free) * scale, (window.Y / 2 - rect.Y - free) * scale);
        // Some words may have a colour of their own, so each part is measured for itself, unless it may be a picture.
        var (least, part) = (double.PositiveInfinity, label.Characters.Contains(Picture) ? width : label.FittedSize * scale * 1.6f);
        for (var y = Math.Max(top, 0); y < Math.Min(bottom, height); y += part)
        {
            for (var x = Math.Max(left, 0); x < Math.Min(right, width); x += part)
            {
                var contrasts = new List<double>();
                for (var row = (int)y; row < Math.Min(Math.Min(y + part, bottom), height); row++)
                {
                    for (var column = (int)x; column < Math.Min(Math.Min(x + part, right), width); column++)
                        contrasts.Add(WordColorTests.Contrast(with[row * width + column], without[row * width + column]));
                }
                least = Math.Min(least, Measure(contrasts, LeastInk * MathF.Pow(label.FittedSize * scale * 1.6f, 2)));
            }
        }
        return least;
    }

    private static double Measure(List<double> contrasts, double leastInk)
    {
        contrasts.RemoveAll(static contrast => contrast <= Seen);
        if (contrasts.Count < leastInk)
            return double.PositiveInfinity;
        contrasts.Sort();
        var full = 1 + (contrasts[contrasts.Count * 19 / 20] - 1) * FullShare;
        var first = contrasts.FindIndex(contrast => contrast >= full);
        return contrasts[(first + contrasts.Count) / 2];
    }
}
