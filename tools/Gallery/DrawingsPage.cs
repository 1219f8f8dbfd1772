using System.IO;
using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>All drawings of a folder with their names.</summary>
internal static class DrawingsPage
{
    public static void Build(Node parent, string folder, int columns)
    {
        var view = Kit.Scroll(parent, "View");
        view.Node.Stretch();
        const float gap = 12;
        var cell = (1000 - gap * (columns - 1)) / columns;
        view.Content.Add<Grid>(grid => (grid.Columns, grid.CellSize, grid.Spacing) = (columns, new Vector2(cell, cell + 30), gap));
        view.Content.Add<SizeFitter>(fitter => fitter.Height = true);
        foreach (var file in parent.App.Content.List(folder, "*.svg"))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            var node = new Node(name, view.Content);
            // Signs are white, and some drawings pale.
            node.Add(new Shape(new ShapeStyle(Palette.DeepGreen.WithAlpha(0.6f)), 28));
            new Node("Drawing", node).Stretch(16, 14, 16, 50).Add(new Picture(file));
            Kit.Caption(node, "Name", name, 28, Color.White).Node.At(0.5f, 0, 0, 6).Sized(cell - 20, 40);
        }
    }
}
