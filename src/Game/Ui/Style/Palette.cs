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
    public static readonly ThemeColors SecondInk = new("#2F6F5F", "#356A90", "#9FD6C0");
    public static readonly ThemeColors QuietInk = new("#4A6B60", "#4B6B83", "#B0CFC5");

    // Words that stand out in a line of ink.
    public static readonly ThemeColors GreenInk = new("#1C7440", "#1C7440", "#8FE39A");
    public static readonly ThemeColors WarmInk = new("#B52F14", "#B52F14", "#FFA585");
    public static readonly ThemeColors GoldenInk = new("#8A5A04", "#8A5A04", "#FFD86B");

    /// <summary>Carries the number of a level.</summary>
    public static readonly ThemeStyles NumberSign = new(new ShapeStyle("#2F6F5F"), new ShapeStyle("#356A90"), new ShapeStyle("#9FD6C0"));

    public static readonly ThemeColors OnNumberSign = new("#FFFFFF", "#FFFFFF", "#15333F");

    /// <summary>Words of less weight on a green button, for use in a text.</summary>
    public const string QuietOnGreen = "#1B5A34";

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

    /// <summary>The dot of a page that isn't seen, whether it lies on a window or over the dusk of a won level.</summary>
    public static readonly ThemeStyles QuietDot = new(Groove.Nature, Groove.Light, Hollow("#7C9CA8"));

    /// <summary>White by day; by night the moon shines on it.</summary>
    public static readonly ThemeStyles WhiteButton = new(
        Solid("#FFFFFF", "#E6F3EA", "#A9C9BA"), Solid("#FFFFFF", "#E8F1F7", "#A8C1D2"), Solid("#CFE0E4", "#A2BEC6", "#547682"));

    /// <summary>What can't be pressed is like a stone: in the moss, in the snow, in the night.</summary>
    public static readonly ThemeStyles OffButton = new(
        Stone("#B9CDBF", "#94AE9F", "#64806F"), Stone("#C3D2DD", "#9FB3C2", "#6C8599"), Stone("#B4C8CE", "#93ADB5", "#48656F"));

    private static readonly ThemeStyles OffWhite = new(
        Solid("#E2EBE4", "#C3D3C9", "#8FA99C") with { Shine = 0.16f }, Solid("#E6EDF2", "#C6D4DE", "#93A9B9") with { Shine = 0.16f }, OffButton.Dark);

    /// <summary>The empty place of a letter that is still to find: as many as there are, they are counted at a glance.</summary>
    public static readonly ThemeStyles LetterPlace = new(Place("#DCE8D8", "#7A9580"), Place("#E0EAF2", "#7F9AAE"), Place("#1B4252", "#64879A"));

    private static readonly Dictionary<ButtonColor, ShapeStyle> Buttons = new()
    {
        [ButtonColor.Green] = Solid("#8FE39A", "#4ABA6C", "#1F7442"),
        [ButtonColor.Gold] = Solid("#FFD86B", "#F6A623", "#B86A0A"),
        [ButtonColor.Blue] = Solid("#8FD7FF", "#4AA8E8", "#1F609C"),
        [ButtonColor.Leaf] = Solid("#B9F0B2", "#62BF74", "#2B7A42"),
        [ButtonColor.Coral] = Solid("#FFB3A1", "#F47C66", "#A53A28"),
        [ButtonColor.Violet] = Solid("#DCC8FF", "#A585E4", "#5F3FA3"),
        [ButtonColor.White] = WhiteButton.Nature,
    };

    private static readonly Dictionary<ShapeStyle, ShapeStyle> LitButtons = Lighten([.. Buttons.Values, WhiteButton.Light, WhiteButton.Dark]);

    public static ShapeStyle Button(ButtonColor color, Theme theme = Theme.Nature) => color == ButtonColor.White ? WhiteButton.Of(theme) : Buttons[color];

    /// <summary>The same with the mouse over it.</summary>
    public static ShapeStyle LitButton(ButtonColor color, Theme theme) => LitButtons[Button(color, theme)];

    /// <summary>The same when it can't be pressed.</summary>
    public static ShapeStyle DeadButton(ButtonColor color, Theme theme) => (color == ButtonColor.White ? OffWhite : OffButton).Of(theme);

    /// <summary>The colour of letters and signs on a button: a deep shade of its own, which older eyes read better than white.</summary>
    public static Color OnButton(ButtonColor color) => color switch
    {
        ButtonColor.Green => "#0A4425",
        ButtonColor.Gold => GoldInk,
        ButtonColor.Blue => "#0A3860",
        ButtonColor.Leaf => "#114A26",
        ButtonColor.Coral => "#62150A",
        ButtonColor.Violet => "#341A6C",
        _ => DarkInk,
    };

    /// <summary>The colour of large letters on a ground of any colour: dark or white ones, whatever is read better.</summary>
    public static Color On(Color ground)
    {
        var light = 0.2126f * MathF.Pow(ground.R, 2.2f) + 0.7152f * MathF.Pow(ground.G, 2.2f) + 0.0722f * MathF.Pow(ground.B, 2.2f);
        return light > 0.28f ? DarkInk : Color.White;
    }

    /// <summary>A solid thing: a darker edge below it, a shadow on the ground, a shine near its top.</summary>
    public static ShapeStyle Solid(Color top, Color bottom, Color edge) => new(top, bottom)
    {
        Edge = edge,
        Depth = 10,
        Shine = 0.22f,
        Shadow = new Shadow(Night.WithAlpha(0.3f), 18, 28),
    };

    private static Dictionary<ShapeStyle, ShapeStyle> Lighten(IEnumerable<ShapeStyle> styles)
    {
        var lit = new Dictionary<ShapeStyle, ShapeStyle>();
        foreach (var style in styles)
            lit[style] = style with { Top = Color.Lerp(style.Top, Color.White, 0.2f), Bottom = Color.Lerp(style.Bottom, Color.White, 0.2f) };
        return lit;
    }

    private static ShapeStyle Stone(Color top, Color bottom, Color edge) => Solid(top, bottom, edge) with { Shine = 0 };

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

    private static ShapeStyle Place(Color color, Color rim) => new(color) { Border = rim, BorderWidth = 3 };
}
