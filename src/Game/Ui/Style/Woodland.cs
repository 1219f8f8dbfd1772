using System.Numerics;

namespace Tallowmere;

/// <summary>A clearing in the woods that fills the whole window, whatever its shape. Mist between the rows of trees makes them far.</summary>
internal static partial class Woodland
{
    /// <summary>Day, a pale morning, and a moonlit night.</summary>
    public static readonly ThemeLights Light = new(
        Lighting.Plain, new Lighting(Color.White, Color.Clear) { Deep = "#5B9CC9CC", Pale = "#FFFFFF" }, new Lighting("#6A93B8", "#0F365C66"));

    public static Node Build(Node parent)
    {
        var scenery = new Node("Woodland", parent) { IsStill = true };
        scenery.Add(new Backdrop("#FFE7B0", "#DDEFC9", "#8FD0B4", "#4FA384"));
        scenery.Lit(Light).Add<StaysOnScreen>();
        new Node("Glow", scenery).At(0.5f, 1, 250, -420, new Vector2(0.5f)).Sized(1300, 1300).Add<Glow>().Color = "#FFF8D8";
        Thing(scenery, "cloud-1", -350, 0.83f, 1.5f, 0.9f);
        Thing(scenery, "cloud-3", 330, 0.74f, 1.2f, 0.8f);

        var random = new RandomSource(7);
        string[] far = ["tree-pine-summer", "tree-oak-summer", "tree-pine-summer"];
        string[] near = ["tree-oak-summer", "tree-birch-summer", "tree-pine-summer"];
        Trees(0.5f, 0.75f, 0, 95, far);
        Hill("hill-3", 0.515f, 380);
        Mist(0.64f, 0.3f, "#D5EFD2", 0.85f);
        Trees(0.435f, 1.05f, 170, 150, far);
        Hill("hill-2", 0.44f, 480);
        Mist(0.54f, 0.17f, "#BFE6C6", 0.55f);
        Trees(0.345f, 1.6f, 400, 260, near);
        Hill("hill-1", 0.36f, 250);
        Ground(0.36f, 230);
        Ferns();
        return scenery;

        // The middle stays clear.
        void Trees(float height, float scale, float clearing, float distance, string[] kinds)
        {
            for (var x = clearing; x < 1900; x += distance * random.Range(0.7f, 1.3f))
            {
                Thing(scenery, kinds[random.Range(0, kinds.Length)], x, height + random.Range(-0.004f, 0.012f), scale * random.Range(0.85f, 1.15f));
                Thing(scenery, kinds[random.Range(0, kinds.Length)], -x - distance * 0.4f, height + random.Range(-0.004f, 0.012f), scale * random.Range(0.85f, 1.15f));
            }
        }

        void Hill(string name, float height, float depth)
        {
            var hill = new Node(name, scenery) { AnchorMin = new Vector2(0, height), AnchorMax = new Vector2(1, height), Pivot = new Vector2(0.5f, 1) };
            hill.SizeDelta = new Vector2(700, depth);
            hill.Add(new Picture($"art/nature/{name}", PictureFit.Stretch));
        }

        void Ground(float height, float below)
        {
            var ground = new Node("Ground", scenery) { AnchorMin = Vector2.Zero, AnchorMax = new Vector2(1, height), OffsetMin = Vector2.Zero };
            ground.OffsetMax = new Vector2(0, -below);
            ground.Add(new Shape(new ShapeStyle("#4C9974", "#17564B"), 0));
            // The hill ends in the colour of the ground only at its lower edge, which no one should see.
            Mist(height - 0.03f, height - 0.2f, "#35806A", 1);
        }

        void Ferns()
        {
            string[] kinds = ["fern-1", "fern-3", "fern-2"];
            for (var x = 330f; x < 1900; x += random.Range(90, 170))
            {
                foreach (var side in new[] { -1, 1 })
                {
                    var fern = Thing(scenery, kinds[random.Range(0, kinds.Length)], side * x, 0, random.Range(1.6f, 2.3f));
                    fern.Position -= new Vector2(0, random.Range(20, 70));
                }
            }
        }

        void Mist(float top, float bottom, Color color, float alpha)
        {
            var mist = new Node("Mist", scenery) { AnchorMin = new Vector2(0, bottom), AnchorMax = new Vector2(1, top), SizeDelta = Vector2.Zero };
            mist.Add(new Shape(new ShapeStyle(color.WithAlpha(0), color.WithAlpha(alpha)), 0));
        }
    }

    /// <summary>Puts a piece of nature on the ground: <paramref name="height"/> is a share of the picture's, <paramref name="x"/> the way from its middle.</summary>
    public static Node Thing(Node scenery, string name, float x, float height, float scale, float opacity = 1)
    {
        var picture = new Picture($"art/nature/{name}");
        var size = scenery.App.Pictures.Get(picture.Name).Size * scale;
        var node = new Node(name, scenery) { Opacity = opacity }.At(0.5f, height, x, 0, new Vector2(0.5f, 0)).Sized(size.X, size.Y);
        node.Add(picture);
        return node;
    }
}
