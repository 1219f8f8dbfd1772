using System.IO;
using System.Numerics;
using Fernhollow.Engine;
using Tallowmere;

namespace Fernhollow.Gallery;

/// <summary>All drawings of a folder with their names.</summary>
internal static class DrawingsPage
{
    public static void Build(Node parent, string folder, int columns)
    {
        var view = Kit.Scroll(parent, "View");
        view.Node.Stretch();
        var cell = 1000f / columns;
        view.Content.Add<Grid>(grid => (grid.Columns, grid.CellSize) = (columns, new Vector2(cell, cell + 30)));
        view.Content.Add<SizeFitter>(fitter => fitter.Height = true);
        foreach (var file in parent.App.Content.List(folder, "*.svg"))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            var node = new Node(name, view.Content);
            new Node("Drawing", node).Stretch(12, 8, 12, 46).Add(new Picture(file));
            var label = Kit.Caption(node, "Name", name, 24, Color.White);
            label.Node.At(0.5f, 0).Sized(cell - 8, 40);
        }
    }
}
