using System.Numerics;

namespace Tallowmere;

public abstract partial class UIGameBaseScreen
{
    private const float HeaderButton = 104;
    private const float LeastHintSpacing = 60;
    private const float HintSpacing = 84;

    /// <summary>The buttons and the coins above the board.</summary>
    protected AnimationHelper _TopAnimation { get; private set; } = null!;

    /// <summary>The buttons below the board.</summary>
    protected CommandButtonGroup _BottomUIButtons { get; private set; } = null!;

    protected AnimationHelper _BottomUIContainer { get; private set; } = null!;

    protected IconButton _CoinCounter { get; private set; } = null!;

    protected IconButton _DictionaryButton { get; private set; } = null!;

    private IconButton _HomeButton = null!;
    private IconButton _SettingsButton = null!;
    private IconButton _ThemeButton = null!;
    private IconButton _ProfileButton = null!;
    private CommandButton _AdButton = null!;
    private Node _DoubleCoinsBadge = null!;
    private Particles _SpendCoinsParticle = null!;

    /// <summary>Builds what all these screens have, around the room that is left for a board.</summary>
    protected void BuildAround(Node root)
    {
        // Each part has a motion of its own; the screen only gives them time to leave.
        root.Add<Animator>().AddState("Leaving", 0.2f).When(Constants.BOOL_OPEN, false, "Leaving");
        var header = new Node("Header", root).At(0.5f, 1, 0, -36).Sized(1000, HeaderButton);
        _TopAnimation = GamePartMotion.AddTo(header, 160);
        var buttons = new Node("Buttons", header).At(0, 0.5f).Sized(640, HeaderButton);
        buttons.Add<Row>(row => (row.Spacing, row.Align) = (20, new Vector2(0, 0.5f)));
        _HomeButton = Kit.IconButton(buttons, "HomeButton", GenericIcons.Home, size: HeaderButton);
        _SettingsButton = Kit.IconButton(buttons, "SettingsButton", GenericIcons.Settings, size: HeaderButton);
        _ThemeButton = Kit.IconButton(buttons, "ThemeButton", GenericIcons.Palette, size: HeaderButton);
        _DictionaryButton = Kit.IconButton(buttons, "DictionaryButton", GenericIcons.Dictionary, size: HeaderButton);
        _ProfileButton = Kit.IconButton(buttons, "ProfileButton", GenericIcons.Profile, size: HeaderButton);
        // A little lower than elsewhere, away from the window's edge.
        _ProfileButton._BadgeContainer = Kit.Badge(_ProfileButton.Node, "Badge", "!").Node.Parent!.At(1, 1, -2, -6, new Vector2(0.5f));
        _CoinCounter = Kit.CoinButton(header, "Coins");
        _CoinCounter.Node.At(1, 0.5f);
        _SpendCoinsParticle = new Node("Spent", _CoinCounter.Node).At(0, 0.5f, 46, 0, new Vector2(0.5f)).Add(new Particles(SpentCoins, playsAtOnce: false));
        var doubled = Kit.Tag(_CoinCounter.Node, "DoubleCoins", 44);
        doubled.Text = "×2";
        _DoubleCoinsBadge = doubled.Node.Parent!.At(1, 0, -30, -4, new Vector2(0.5f));

        var commands = new Node("Commands", root).At(0.5f, 0, 0, 66).Sized(1000, 180);
        _BottomUIContainer = GamePartMotion.AddTo(commands, -280);
        commands.Add<Grid>(grid => (grid.CellSize, grid.Spacing) = (new Vector2(180), 34));
        _BottomUIButtons = commands.Add<CommandButtonGroup>();
        _AdButton = AddCommand("AdButton", CommandButtonType.Ad, GenericIcons.Ads, ButtonColor.Gold, LocalizationKeyEnum.WATCH_AD);
        _AdButton.Node.Active = false;
    }

    /// <summary>Lets the buttons below the board stand in the middle, or one below the other.</summary>
    protected void ArrangeCommands(bool isColumn)
    {
        var shown = _BottomUIButtons.Buttons.FindAll(static button => button.Node.Active).Count;
        var grid = _BottomUIButtons.Node.Get<Grid>()!;
        (grid.Columns, grid.Align) = isColumn ? (1, new Vector2(0.5f, 1)) : (shown, new Vector2(0.5f));
        // What a hint costs hangs below its button.
        var room = (_BottomUIButtons.Node.Height + LeastHintSpacing) / Math.Max(1, shown);
        grid.RowSpacing = Math.Clamp(room - grid.CellSize.Y, LeastHintSpacing, HintSpacing);
        _BottomUIButtons.Node.Scale = new Vector2(isColumn ? Math.Min(1, room / (grid.CellSize.Y + LeastHintSpacing)) : 1);
    }

    protected CommandButton AddCommand(string name, CommandButtonType type, GenericIcons icon, ButtonColor color, LocalizationKeyEnum label)
    {
        var button = Kit.CommandButton(_BottomUIButtons.Node, name, type, icon, color);
        button.Initialize(label);
        _BottomUIButtons.Buttons.Add(button);
        return button;
    }

    private static readonly ParticleStyle SpentCoins = new()
    {
        Shape = ParticleShape.Star, Burst = 8, Life = (0.4f, 0.7f), Size = (16, 30), Speed = (120, 260), Gravity = new Vector2(0, -700), Colors = ["#FFD24A", "#FFE79A"],
    };
}
