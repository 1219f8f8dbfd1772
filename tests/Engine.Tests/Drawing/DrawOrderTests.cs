using System.Numerics;

namespace Fernhollow.Engine.Tests.Drawing;

public sealed class DrawOrderTests
{
    /// <summary>Layers, orders, clips and turns in any mixture: the finger meets what the eye sees on top.</summary>
    [Fact]
    public void What_is_seen_is_what_is_met()
    {
        var met = 0;
        for (var seed = 0; seed < 100; seed++)
        {
            using var app = new App();
            var random = new Random(seed);
            app.Screen.Resize(270, 480);
            // Each shape has a colour of its own.
            var shapes = new Dictionary<string, Node>();
            Fill(app.Scenes.Current.Root, depth: 0);
            using var photo = new Photo(app);
            for (var i = 0; i < 40; i++)
            {
                var (x, y) = (random.Next(-530, 530), random.Next(-950, 950));
                var color = photo.At(x, y);
                // A pixel on an edge shows a mixture.
                if (color != photo.At(x - 5, y) || color != photo.At(x + 5, y) || color != photo.At(x, y - 5) || color != photo.At(x, y + 5))
                    continue;
                Assert.Equal(shapes.GetValueOrDefault(color), app.Input.NearestUnder(new Vector2(x, y)));
                met += shapes.ContainsKey(color) ? 1 : 0;
            }

            void Fill(Node parent, int depth)
            {
                for (var i = random.Next(1, 4); i > 0; i--)
                {
                    var node = new Node($"Node{shapes.Count}", parent).Sized(random.Next(100, 700), random.Next(100, 900));
                    node.Position = new Vector2(random.Next(-300, 300), random.Next(-500, 500));
                    var color = $"{shapes.Count:X2}00C8";
                    node.Add(new Shape(new ShapeStyle(color), 0));
                    shapes.Add(color, node);
                    if (random.Next(4) == 0)
                        node.Sorting = new Sorting(random.Next(2) == 0 ? "UI" : SortingLayers.Default, random.Next(3));
                    if (random.Next(5) == 0)
                        (node.ClipRadius, node.ClipSlack) = (0, new Vector2(random.Next(3) * 20, 0));
                    if (random.Next(8) == 0)
                        node.Rotation = random.Next(90);
                    if (random.Next(12) == 0)
                        node.Opacity = 0;
                    if (depth < 3)
                        Fill(node, depth + 1);
                }
            }
        }
        Assert.True(met > 1000);
    }
}
