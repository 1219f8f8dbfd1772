using System.Numerics;
using Fernhollow.Engine;

namespace Tallowmere;

public static partial class Kit
{
    private static readonly ThemeColors SceneryLight = new(Color.White, "#F0F7FF", "#5F8196");

    /// <summary>A clearing in the woods that fills the whole window, whatever its shape.</summary>
    public static Node Woodland(Node parent)
    {
        var scenery = new Node("Woodland", parent) { IsStill = true };
        scenery.Add(new Backdrop("#FFE9B8", "#A9DCC0", "#3E8F76")).Node.Themed(new ThemeColors(Color.White, "#DDEBFF", "#3E5E76"));
        var sun = new Node("Glow", scenery).At(0.5f, 1, 260, -330, new Vector2(0.5f)).Sized(1100, 1100);
        sun.Add<Glow>().Node.Themed(new ThemeColors("#FFF6CF", "#FFFFFF", "#9FC4D8"));
        Piece(scenery, "cloud-1", -330, 0.86f, 1.6f);
        Piece(scenery, "cloud-2", 420, 0.8f, 1.3f);

        Ridge(scenery, "hill-3", "#8CCBB0", 0.5f, 420);
        Trees(scenery, "#7DBFA4", 0.5f, 1.1f, ("tree-pine-summer", -460), ("tree-pine-summer", -330), ("tree-oak-summer", 380), ("tree-pine-summer", 500), ("tree-pine-summer", -820), ("tree-oak-summer", 830));
        Ridge(scenery, "hill-2", "#63AE8E", 0.41f, 460);
        Trees(scenery, Color.White, 0.405f, 1.5f, ("tree-birch-summer", -400), ("tree-oak-summer", 430), ("tree-pine-summer", -700), ("tree-birch-summer", 760));
        Ridge(scenery, "hill-1", "#4A9A79", 0.3f, 900);
        return scenery;
    }

    private static void Ridge(Node scenery, string hill, Color color, float height, float depth)
    {
        var node = new Node(hill, scenery).At(0.5f, height, 0, 0, new Vector2(0.5f, 1)).Sized(2400, depth);
        node.Add(new Picture($"art/nature/{hill}", PictureFit.Stretch));
        node.Themed(new ThemeColors(color, color.Tint(SceneryLight.Light), color.Tint(SceneryLight.Dark)));
    }

    private static void Trees(Node scenery, Color color, float height, float scale, params (string Name, float X)[] trees)
    {
        foreach (var (name, x) in trees)
            Piece(scenery, name, x, height, scale, color);
    }

    private static void Piece(Node scenery, string name, float x, float height, float scale, Color? tint = null)
    {
        var picture = new Picture($"art/nature/{name}");
        var size = scenery.App.Pictures.Get(picture.Name).Size * scale;
        var node = new Node(name, scenery).At(0.5f, height, x, 0, new Vector2(0.5f, 0)).Sized(size.X, size.Y);
        node.Add(picture);
        var color = tint ?? Color.White;
        node.Themed(new ThemeColors(color, color.Tint(SceneryLight.Light), color.Tint(SceneryLight.Dark)));
    }
}
