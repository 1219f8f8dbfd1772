using System.Numerics;

namespace Tallowmere;

public sealed partial class UIFinishPanel
{
    public const float ButtonHeight = 170;

    /// <summary>Nothing of the panel is wider.</summary>
    public const float Width = 1000;

    private const string RadianceHidden = "RadianceHidden";
    private const string RadianceStandby = "RadianceStandby";
    private const float Edge = 70;
    private const float RowSpacing = 40;
    private const float CardWidth = 900;
    private const float ButtonSpacing = 30;
    private const float SecondHeight = 120;
    private const float FlatHeight = 1750;
    private const float PillHeight = 112;
    private const int MostRewards = 4;

    private static readonly ParticleStyle Confetti = new()
    {
        Shape = ParticleShape.Confetti, Burst = 50, Rate = 26, Duration = 2.2f, Life = (2.2f, 3.6f), Size = (20, 34), Speed = (60, 240), Angle = (240, 300),
        Spin = (-320, 320), Gravity = new Vector2(0, -260), Drag = 0.8f, FromWholeNode = true, Most = 120,
        Colors = ["#FFD24A", "#8FE39A", "#8FD7FF", "#FF9FB4", "#FFFFFF", "#DCC8FF"],
    };

    private static readonly ParticleStyle Embers = new()
    {
        Shape = ParticleShape.Glow, Rate = 3, Duration = 10, Life = (3, 5), Size = (22, 46), Speed = (20, 70), Angle = (60, 120), Colors = ["#FFF0B0", "#FFE08A"],
        FromWholeNode = true, Most = 20, Opacity = static life => MathF.Sin(life * MathF.PI),
    };

    private static readonly ParticleStyle Stars = new()
    {
        Shape = ParticleShape.Star, Burst = 16, Duration = 0, Life = (0.5f, 1), Size = (24, 54), Speed = (180, 480), Drag = 3, Colors = ["#FFE79A", "#FFD24A", "#FFFFFF"],
        Growth = static life => 1 - life,
    };

    private UIBrain _UIBrain = null!;
    private Particles _Confetti = null!;
    private Particles _Embers = null!;
    private Node _RadianceTarget = null!;
    private Animator _RadianceAnimator = null!;
    private Label _RadianceText = null!;
    private Label _RadianceName = null!;
    private Label _RadianceBonusText = null!;
    private Node _CategoryContainer = null!;
    private Label _CategoryText = null!;
    private Label _CategoryCount = null!;
    private ProgressBar _CategoryFill = null!;
    private Node _CategoryGift = null!;
    private Picture _CategoryGiftFill = null!;
    private Node _emptyGift = null!;
    private Particles _CategoryParticles = null!;
    private Label _BrainNickname = null!;
    private Picture _UIBrainEnergyIcon = null!;
    private ProgressBar _UIBrainFill = null!;
    private ProgressBar _UIBrainFillFull = null!;
    private Shape _brainFillShape = null!;
    private Animator _UIBrainAdornments = null!;
    private Particles _UIBrainParticles = null!;
    private Particles _rankParticles = null!;
    private Node _Rewards = null!;
    private readonly List<(RewardSign Sign, Label Amount)> _rewardChips = [];
    private TextButton _NextGameButton = null!;
    private TextButton _SecondaryButton = null!;
    private UICoinBoosterOverlay _CoinBoosterOverlay = null!;
    private Node _card = null!;
    private FinishStage _stage = null!;

    /// <summary>Has the buttons to go on with. Home comes first.</summary>
    public Node BottomRow { get; private set; } = null!;

    /// <summary>Below it things are written, above it the mascot stands.</summary>
    public float Top => _card.WorldRect.Max.Y + PillHeight / 2;

    internal static UIFinishPanel Build(Node root)
    {
        var node = new Node("Panel", root).Stretch();
        var panel = node.Add<UIFinishPanel>();
        panel._Embers = new Node("Embers", node).Stretch().Add(new Particles(Embers, playsAtOnce: false));
        panel._UIBrain = UIBrain.Build(node, "Brain", staysAwake: true);
        panel.BuildPages();
        panel.BottomRow = new Node("BottomRow", panel._buttonsPage).At(0.5f, 0, 0, Edge).Sized(CardWidth, ButtonHeight);
        panel.BuildCard();
        panel._stage = node.Add(new FinishStage { Mascot = panel._UIBrain.Node, Panel = panel._card, AbovePanel = UIEndGameMessageScreen.AbovePanel });
        panel._NextGameButton = Kit.TextButton(panel.BottomRow, "NextGameButton", "", ButtonColor.Green, 62);
        panel._NextGameButton.Node.At(1, 0.5f);
        panel._SecondaryButton = Kit.TextButton(panel._buttonsPage, "SecondaryButton", "", ButtonColor.Gold, 46);
        panel._SecondaryButton.Node.At(0.5f, 0);
        panel.BuildMissions();
        panel._CoinBoosterOverlay = UICoinBoosterOverlay.Build(node);
        panel._CoinBoosterOverlay.Node.At(1, 1, -36, -254);
        panel._Confetti = new Node("Confetti", node).Stretch().Add(new Particles(Confetti, playsAtOnce: false));
        panel._Confetti.Node.AnchorMin = new Vector2(0, 0.94f);
        return panel;
    }

    private void BuildCard()
    {
        // Plants that grow with the mascot's mood look over the panel's edge.
        var adornments = new Node("Adornments", _buttonsPage).At(0.5f, 0).Sized(CardWidth, 10);
        _card = Kit.Slab(_buttonsPage, "Card").At(0.5f, 0).Sized(CardWidth, 0);
        _card.Add<Column>(column => (column.Spacing, column.Padding, column.StretchAcross) = (26, new Padding(60, 72, 60, 44), true));
        _card.Add<SizeFitter>(fitter => fitter.Height = true);
        var names = Line("Names", 52);
        _RadianceName = Kit.Text(names, "PointsName", LocalizationKeyEnum.BRAIN_POINTS, 36, FontWeight.Bold, Palette.QuietInk);
        _RadianceName.Node.Stretch();
        _RadianceBonusText = Kit.Text(names, "Bonus", "", 42, FontWeight.Bold);
        (_RadianceBonusText.Wraps, _RadianceBonusText.Node.Active) = (false, false);
        _RadianceBonusText.Node.Stretch();

        var brain = Line("Mind", 108);
        _BrainNickname = Left(brain, "Nickname", 80);
        _rankParticles = new Node("Stars", _BrainNickname.Node).Add(new Particles(Stars, playsAtOnce: false));
        _UIBrainEnergyIcon = Kit.Icon(brain, "Energy", GenericIcons.Light_V1, 60, Color.White);
        _UIBrainEnergyIcon.Node.At(1, 1);
        _UIBrainFill = Bar(brain, "Bar", BarStyle("#FF7FA6"), 0);
        _brainFillShape = _UIBrainFill.Fill.Get<Shape>()!;
        // The mood can't rise any more: what is earned now shines over it.
        _UIBrainFillFull = Bar(brain, "FullBar", BarStyle("#FFC53D"), 0);
        _UIBrainFillFull.Node.Get<Shape>()!.Enabled = false;
        _UIBrainParticles = new Node("Stars", brain).Add(new Particles(Stars, playsAtOnce: false));

        _CategoryContainer = Line("Category", 108);
        _CategoryText = Left(_CategoryContainer, "Name", 130 + 110);
        _CategoryCount = Right(_CategoryContainer, "Count", 130);
        _CategoryFill = Bar(_CategoryContainer, "Bar", null, 130);
        _CategoryGift = new Node("Gift", _CategoryContainer).At(1, 0.5f).Sized(112, 112);
        _emptyGift = new Node("Empty", _CategoryGift) { Opacity = 0.3f }.Stretch();
        _emptyGift.Add(new Picture("art/gift"));
        _CategoryGiftFill = new Node("Fill", _CategoryGift).Stretch().Add(new Picture("art/gift") { FillFrom = FillFrom.Bottom });
        _CategoryParticles = new Node("Stars", _CategoryGift).Add(new Particles(Stars, playsAtOnce: false));

        _Rewards = Line("Rewards", 84);
        _Rewards.Add<Row>(row => row.Spacing = 44);
        for (var i = 0; i < MostRewards; i++)
        {
            var chip = new Node($"Reward{i}", _Rewards);
            chip.Add<Row>(row => row.Spacing = 14);
            var sign = RewardSign.Build(chip, 78);
            var amount = Kit.Title(chip, "Amount", "", 56);
            amount.Wraps = false;
            _rewardChips.Add((sign, amount));
        }
        BuildRadiance();
        BuildAdornments(adornments);
    }

    private Node Line(string name, float height)
    {
        var line = new Node(name, _card);
        line.Add<LayoutElement>(element => element.PreferredHeight = height);
        return line;
    }

    private static Label Left(Node line, string name, float right)
    {
        var label = Kit.Text(line, name, "", 38, FontWeight.SemiBold, Palette.SecondInk);
        (label.Align, label.Wraps) = (TextAlign.Left, false);
        label.Node.Pivot = new Vector2(0, 0.5f);
        label.Node.Stretch(0, 0, right, 52);
        return label;
    }

    private static Label Right(Node line, string name, float right)
    {
        var label = Kit.Text(line, name, "", 42, FontWeight.ExtraBold);
        (label.Align, label.Wraps) = (TextAlign.Right, false);
        label.Node.At(1, 1, -right, 0).Sized(220, 56);
        return label;
    }

    private static ProgressBar Bar(Node line, string name, ShapeStyle? style, float right)
    {
        var bar = Kit.Bar(line, name, style);
        (bar.Node.AnchorMin, bar.Node.AnchorMax, bar.Node.Pivot) = (Vector2.Zero, new Vector2(1, 0), Vector2.Zero);
        (bar.Node.OffsetMin, bar.Node.OffsetMax) = (Vector2.Zero, new Vector2(-right, 44));
        return bar;
    }

    private static ShapeStyle BarStyle(Color color) => new(Color.Lerp(color, Color.White, 0.3f), color);

    /// <summary>The golden pill on the panel's upper edge, to which the lights of the board fly.</summary>
    private void BuildRadiance()
    {
        var pill = new Node("Points", _card).At(0.5f, 1, 0, 0, new Vector2(0.5f)).Sized(430, PillHeight);
        pill.Add<LayoutElement>(element => element.IsIgnored = true);
        pill.Add(new Shape(Palette.Button(ButtonColor.Gold)));
        _RadianceText = Kit.Caption(pill, "Number", "", 62, Palette.GoldInk);
        _RadianceText.Node.Stretch(30, 8, 30, 8);
        _RadianceTarget = pill;
        _RadianceAnimator = pill.Add<Animator>()
            .AddState(RadianceHidden, 0, (_, _) => Show(0))
            .AddState(RadianceStandby, 0, (_, _) => Show(1))
            .AddState("Comes", 0.3f, (_, t) => Show(Eases.OutBack(t)), RadianceStandby)
            .AddState("Goes", 0.12f, (_, t) => Show(1 - t), RadianceHidden)
            .When("Hidden", false, "Comes")
            .When("Hidden", true, "Goes");

        void Show(float share) => (pill.Scale, pill.Opacity) = (new Vector2(0.5f + 0.5f * share), Math.Min(1, share * 2));
    }

    private void BuildAdornments(Node bed)
    {
        (string Name, float X, float Width, float Height)[] plants =
            [("fern-1", -310, 270, 178), ("flower-daisy", -180, 140, 133), ("flower-bluebell", 190, 150, 129), ("fern-3", 310, 250, 145)];
        var grown = Array.ConvertAll(plants, plant =>
        {
            var node = new Node(plant.Name, bed).At(0.5f, 0, plant.X, 0, new Vector2(0.5f, 0)).Sized(plant.Width, plant.Height);
            node.Add(new Picture("art/nature/" + plant.Name));
            return node;
        });
        _UIBrainAdornments = bed.Add<Animator>();
        _UIBrainAdornments.Changed += _ =>
        {
            var state = _UIBrainAdornments.GetFloat(Constants.FLOAT_STATE);
            foreach (var plant in grown)
                plant.Scale = new Vector2(0.5f + 0.1f * state);
        };
    }

    /// <summary>The panel stands on the buttons, and the plants behind it. In a flat window the buttons share a row, so that the mascot has room.</summary>
    private void FitStage()
    {
        var (isShared, hasSecond) = (Node.Height < FlatHeight, _SecondaryButton.Node.Active);
        var row = isShared && hasSecond ? Width : CardWidth;
        var room = _isPlayAlone ? row : row - ButtonHeight - ButtonSpacing;
        var second = isShared && hasSecond ? room * 0.38f : 0;
        BottomRow.Width = row;
        _NextGameButton.Node.Sized(second > 0 ? room - second - ButtonSpacing : room, ButtonHeight);
        _SecondaryButton.Node.Sized(second > 0 ? second : row, second > 0 ? ButtonHeight : SecondHeight);
        _SecondaryButton.Node.Position = second > 0
            ? new Vector2(-row / 2 + ButtonHeight + ButtonSpacing + second / 2, Edge)
            : new Vector2(0, Edge + ButtonHeight + RowSpacing);
        // A step and its number need a line of their own. Its sign stands on the button beside it, too.
        var isStep = second > 0 && _nextStep != null;
        _SecondaryButton.EnableIcon(!isStep);
        (_NextGameButton._Label.Wraps, _SecondaryButton._Label.Wraps) = (second > 0, second > 0 && !isStep);
        _card.Position = new Vector2(0, Edge + ButtonHeight + RowSpacing + (hasSecond && !isShared ? SecondHeight + RowSpacing : 0));
        Layout.Rebuild(_card);
        _UIBrainAdornments.Node.Position = _card.Position + new Vector2(0, _card.Height - 24);
    }
}
