using System.Numerics;

namespace Tallowmere;

/// <summary>
/// Builds the parts that screens are made of, in the game's style: solid round things lit from above. Templates place them
/// and say what they do.
/// </summary>
public static partial class Kit
{
    public const float PanelRadius = 60;

    /// <summary>A large solid thing, such as a page or a window.</summary>
    public static Node Slab(Node parent, string name, float radius = PanelRadius)
    {
        var node = new Node(name, parent);
        node.Add(new Shape(Palette.Window.Nature, radius));
        return node.Themed(Palette.Window);
    }

    /// <summary>A quiet ground for texts.</summary>
    public static Node Panel(Node parent, string name, float radius = PanelRadius)
    {
        var node = new Node(name, parent);
        node.Add(new Shape(Palette.Panel.Nature, radius));
        return node.Themed(Palette.Panel);
    }

    /// <summary>A sunken ground inside a panel.</summary>
    public static Node Inset(Node parent, string name, float radius = 36)
    {
        var node = new Node(name, parent);
        node.Add(new Shape(Palette.Inset.Nature, radius));
        return node.Themed(Palette.Inset);
    }

    /// <summary>A clearing in the woods behind everything, to the edges of the window.</summary>
    public static Node Woodland(Node parent) => Tallowmere.Woodland.Build(parent);

    public static Label Title(Node parent, string name, string text, float size = 50) =>
        Text(parent, name, text, size, FontWeight.ExtraBold);

    /// <summary>Running text in the theme's ink.</summary>
    public static Label Text(Node parent, string name, string text, float size = 38, FontWeight weight = FontWeight.SemiBold, ThemeColors? ink = null)
    {
        var node = new Node(name, parent);
        var label = node.Add(new Label(text, size, weight));
        node.Themed(ink ?? Palette.Ink);
        return label;
    }

    /// <summary>A text of the game, in the player's language.</summary>
    public static Label Text(Node parent, string name, LocalizationKeyEnum key, float size = 38, FontWeight weight = FontWeight.SemiBold, ThemeColors? ink = null)
    {
        var label = Text(parent, name, "", size, weight, ink);
        label.Node.Add<LocalizationAutoUpdater>(it => it.Key = key);
        return label;
    }

    /// <summary>Letters that stand on a coloured thing and keep their colour in every theme.</summary>
    public static Label Caption(Node parent, string name, string text, float size, Color color)
    {
        var label = new Node(name, parent).Add(new Label(text, size, FontWeight.ExtraBold) { Wraps = false });
        label.Color = color;
        return label;
    }

    /// <summary>Letters that are read on trees, hills and sky alike.</summary>
    public static Label OnScenery(Node parent, string name, string text, float size)
    {
        var label = Caption(parent, name, text, size, Palette.Cream);
        label.Outline = new TextOutline(Palette.DeepGreen, size * 0.11f);
        return label;
    }

    /// <summary>The words on a button.</summary>
    public static Label Words(Node face, string name, string text, float size, ButtonColor color) => Caption(face, name, text, size, Palette.OnButton(color));

    /// <summary>Light behind something that was won.</summary>
    public static void Rays(Node parent, float size)
    {
        var rays = new Node("Rays", parent) { CatchesPointer = false }.Sized(size, size);
        rays.Add(new Surface(new Material(RaysEffect.Instance))).Color = "#FFE9A870";
        new Node("Glow", rays).Sized(size * 0.65f, size * 0.65f).Add<Glow>().Color = "#FFF3C4B0";
    }

    public static Picture Icon(Node parent, string name, GenericIcon icon, float size, Color color)
    {
        var picture = new Node(name, parent).Sized(size, size).Add(new Picture(icon.File));
        picture.Color = color;
        return picture;
    }

    /// <summary>A small coloured tile with a sign on it, to find a thing by. It is no button.</summary>
    public static Node Tile(Node parent, string name, GenericIcon icon, ButtonColor color, float size)
    {
        var tile = new Node(name, parent).Sized(size, size);
        tile.Add(new Shape(Palette.Button(color) with { Depth = 5, Shadow = null }, size * 0.34f));
        Icon(tile, "Icon", icon, size * 0.6f, Palette.OnButton(color));
        return tile;
    }

    internal static ShapeStyle CallingBadge { get; } = new("#E5383B", "#C9252B") { Shadow = new Shadow(Palette.Night.WithAlpha(0.3f), 4, 10) };

    internal static ShapeStyle QuietBadge { get; } = new(Palette.Cream) { Shadow = new Shadow(Palette.Night.WithAlpha(0.3f), 4, 10) };

    /// <summary>A red dot with a number, for what waits to be seen.</summary>
    public static Label Badge(Node parent, string name, string text)
    {
        var node = new Node(name, parent).Sized(56, 56).At(1, 1, 8, 8, new Vector2(0.5f));
        node.Add(new Shape(CallingBadge));
        var label = Caption(node, "Label", text, 34, Color.White);
        label.Node.Stretch(4, 4, 4, 4);
        return label;
    }
}

/// <summary>One of the white signs, by its file.</summary>
public readonly record struct GenericIcon(string File)
{
    public static implicit operator GenericIcon(string name) => new($"art/icons/generic/{name}");

    public static implicit operator GenericIcon(GenericIcons icon) => new(IconsProvider.GetMainSprite(icon) ?? "");
}
