namespace Tallowmere;

/// <summary>The colours of buttons, by what they are for.</summary>
public enum ButtonColor
{
    /// <summary>Go on, play, yes.</summary>
    Green,

    /// <summary>Coins, offers, daily things.</summary>
    Gold,

    /// <summary>Letter hint, quests.</summary>
    Blue,

    /// <summary>Fan.</summary>
    Leaf,

    /// <summary>Bomb, gifts, warnings.</summary>
    Coral,

    /// <summary>Rotate, profile.</summary>
    Violet,

    /// <summary>Home, back, close.</summary>
    White,
}

/// <summary>The colours and surfaces that the game is made of.</summary>
public static class Palette
{
    public static readonly ThemeColors Ink = new("#21463F", "#27425C", "#E9F4EE");
    public static readonly ThemeColors SecondInk = new("#2F6F5F", "#4C7FA3", "#9FD6C0");
    public static readonly ThemeColors QuietInk = new("#6B8A80", "#7290A6", "#8FB3A8");

    // Words that stand out in a line of ink.
    public static readonly ThemeColors GreenInk = new("#23874B", "#23874B", "#8FE39A");
    public static readonly ThemeColors GoldenInk = new("#A36C05", "#A36C05", "#FFD86B");

    /// <summary>Words of less weight on a green button, for use in a text.</summary>
    public const string QuietOnGreen = "#DDF8DF";

    /// <summary>Letters on white and gold things, whatever the theme.</summary>
    public static readonly Color DarkInk = "#21463F";

    public static readonly Color GoldInk = "#6B3A05";
    public static readonly Color Cream = "#FFFDF4";
    public static readonly Color CoinText = "#FFF3C4";
    public static readonly Color Night = "#0B2B2A";
    public static readonly Color DeepGreen = "#123F3A";

    /// <summary>What lies behind a window is seen through this.</summary>
    public static readonly ThemeColors Shade = new(Night, "#143450", "#071E28");

    /// <summary>The page under the letters.</summary>
    public static readonly ThemeStyles Board = new(
        Slab("#FFFDF4", "#F6ECD2", "#C9B98C"), Slab("#FFFFFF", "#F1F6FA", "#B7CBD8"), Slab("#1C4152", "#15333F", "#0A1C26"));

    /// <summary>Windows and other large solid things. At night they are a little lighter than what they cover.</summary>
    public static readonly ThemeStyles Window = Board with { Dark = Slab("#25556A", "#1A4052", "#0B212C") };

    /// <summary>Solid things that lie on a window, one below the other: their shadows are short, so that it stays bright between them.</summary>
    public static readonly ThemeStyles Card = new(OnWindow(Window.Nature), OnWindow(Window.Light), OnWindow(Window.Dark));

    /// <summary>Quiet grounds for texts and rows.</summary>
    public static readonly ThemeStyles Panel = new(Sheet("#F7FBF3"), Sheet("#FFFFFF"), Sheet("#12303D"));

    /// <summary>What somebody says, with its pointer.</summary>
    public static readonly ThemeStyles Balloon = new(Bubble("#FFFDF6"), Bubble("#FFFFFF"), Bubble("#2B5F76"));

    /// <summary>Rows and fields inside a panel.</summary>
    public static readonly ThemeStyles Inset = new(Hollow("#E6EFE0"), Hollow("#E9F1F7"), Hollow("#12303E"));

    /// <summary>The groove of a bar or a switch.</summary>
    public static readonly ThemeStyles Groove = new(Hollow("#D3E0CF"), Hollow("#D5E2EC"), Hollow("#0D2733"));

    private static readonly Dictionary<ButtonColor, ShapeStyle> Buttons = new()
    {
        [ButtonColor.Green] = Solid("#8FE39A", "#3FAE63", "#1F7442"),
        [ButtonColor.Gold] = Solid("#FFD86B", "#F6A623", "#B86A0A"),
        [ButtonColor.Blue] = Solid("#8FD7FF", "#3F9BE0", "#1F609C"),
        [ButtonColor.Leaf] = Solid("#B9F0B2", "#57B66A", "#2B7A42"),
        [ButtonColor.Coral] = Solid("#FFB3A1", "#EE6A52", "#A53A28"),
        [ButtonColor.Violet] = Solid("#DCC8FF", "#9A76DD", "#5F3FA3"),
        [ButtonColor.White] = Solid("#FFFFFF", "#E6F3EA", "#A9C9BA"),
    };

    private static readonly ShapeStyle Off = Solid("#9AB8AB", "#6F9184", "#4F7064") with { Shine = 0 };
    private static readonly ShapeStyle OffWhite = Solid("#E2EBE4", "#C3D3C9", "#8FA99C") with { Shine = 0.16f };

    private static readonly Dictionary<ButtonColor, ShapeStyle> LitButtons = Lighten(Buttons);

    public static ShapeStyle Button(ButtonColor color) => Buttons[color];

    /// <summary>The same with the mouse over it.</summary>
    public static ShapeStyle LitButton(ButtonColor color) => LitButtons[color];

    /// <summary>A button that can't be pressed: like a stone in the moss.</summary>
    public static ShapeStyle OffButton(ButtonColor color) => color == ButtonColor.White ? OffWhite : Off;

    /// <summary>The colour of letters and signs on a button.</summary>
    public static Color OnButton(ButtonColor color) => color switch
    {
        ButtonColor.White => DarkInk,
        ButtonColor.Gold => GoldInk,
        _ => Color.White,
    };

    /// <summary>A solid thing: a darker edge below it, a shadow on the ground, a shine near its top.</summary>
    public static ShapeStyle Solid(Color top, Color bottom, Color edge) => new(top, bottom)
    {
        Edge = edge,
        Depth = 10,
        Shine = 0.22f,
        Shadow = new Shadow(Night.WithAlpha(0.3f), 18, 28),
    };

    private static Dictionary<ButtonColor, ShapeStyle> Lighten(Dictionary<ButtonColor, ShapeStyle> styles)
    {
        var lit = new Dictionary<ButtonColor, ShapeStyle>();
        foreach (var (color, style) in styles)
            lit[color] = style with { Top = Color.Lerp(style.Top, Color.White, 0.2f), Bottom = Color.Lerp(style.Bottom, Color.White, 0.2f) };
        return lit;
    }

    private static ShapeStyle Slab(Color top, Color bottom, Color edge) => new(top, bottom)
    {
        Edge = edge,
        Depth = 10,
        Shadow = new Shadow(Night.WithAlpha(0.35f), 16, 52),
    };

    private static ShapeStyle OnWindow(ShapeStyle slab) => slab with { Depth = 8, Shadow = new Shadow(Night.WithAlpha(0.2f), 12, 14) };

    private static ShapeStyle Sheet(Color color) => new(color.WithAlpha(0.95f))
    {
        Shadow = new Shadow(Night.WithAlpha(0.22f), 8, 36),
    };

    private static ShapeStyle Bubble(Color color) => new(color) { Shadow = new Shadow(Night.WithAlpha(0.3f), 10, 32) };

    private static ShapeStyle Hollow(Color color) => new(color);
}
