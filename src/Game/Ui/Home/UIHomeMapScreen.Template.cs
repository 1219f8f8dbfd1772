/*
 * Builds the node tree of home and hands its controls to the screen component. Build adds the
 * component first, since the helpers after it write the buttons, labels and bar they create into
 * its private fields. Texts that depend on progress or language are mostly left empty here and
 * filled by SetupStrings and SetupModes; the doors get their state from SetupDoors. Positions are
 * fixed numbers measured from the anchors, so many of them depend on the size of a neighbour.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UIHomeMapScreen
{
    /// <summary>
    /// Distance of the corner controls from the sides of the screen; the offsets of their
    /// neighbours are counted from it.
    /// </summary>
    private const float Edge = 40;

    /// <summary>
    /// The fields start as null in spite of their types. Build and its helpers must fill each of
    /// them before OnSetup adds listeners.
    /// </summary>
    private IconButton _ProfileButton = null!;
    private Label _PointsText = null!;
    private IconButton _CoinCounter = null!;
    private Button _SettingsButton = null!;
    private Label _CategoryLabel = null!;
    private Label _CategoryText = null!;
    private ProgressBar _CategoryFill = null!;
    private LevelBackgroundView _ProgressionBackground = null!;
    private TextButton _PlayButton = null!;
    private HomeButton _DailyGiftButton = null!;
    private HomeButton _DailyChallengeButton = null!;
    private HomeButton _DailyMissionsButton = null!;
    private HomeButton _CompetitiveModeButton = null!;
    private HomeButton _DraggableModeButton = null!;
    private HomeButton _BlocksModeButton = null!;
    private RadianceRibbon _Radiance = null!;
    private UICoinBoosterOverlay _CoinBoosterOverlay = null!;
    private FlyingMedal _Medal = null!;

    internal static void Build(Node root)
    {
        // _CanExitScreen starts as true; SetupMap sets it again at each push, and ShowArrival
        // takes it back while an arrival plays.
        var screen = root.Add<UIHomeMapScreen>(it => (it.KeepCached, it._CanExitScreen) = (true, true));
        BuildShades(root);
        BuildTop(root, screen);
        BuildCategory(root, screen);
        BuildModes(root, screen);
        BuildBottom(root, screen);
        screen._Radiance = RadianceRibbon.Build(root);
        screen._Medal = FlyingMedal.Build(root);
    }

    /// <summary>The land is paler in the distance, and dark under the buttons, so that everything on it can be read.</summary>
    internal static void BuildShades(Node root)
    {
        // The shades cover the land but don't catch the pointer, so the path beneath can still be
        // scrolled and pressed.
        var shades = new Node("Shades", root) { CatchesPointer = false };
        shades.Add(new Backdrop { Margin = 0 });
        // Both anchors lie on the top edge, so the strip is as wide as the screen and hangs 330
        // down from it.
        var top = new Node("Top", shades) { AnchorMin = new Vector2(0, 1), AnchorMax = Vector2.One, Pivot = new Vector2(0.5f, 1) };
        top.SizeDelta = new Vector2(0, 330);
        Fade(top, new("#2B6A5E", "#4F8FB5", "#123F4E"), 0.55f, 0);
        // Levels and the path have gone where the lowest buttons stand, and beneath a banner that lifts them.
        var dark = new ThemeColors("#0E3B36", "#24567A", "#0B2C36");
        // The two overlap a little: where they only met, they would leave a bright line in some windows.
        Fade(Below("Ground", -200, 354), dark, 1, 1);
        // Ground reaches from 200 below the bottom edge to 154 above it, and Dusk begins at 150,
        // which gives an overlap of 4. Dusk is opaque at its foot, where it meets Ground, and
        // clear at 470.
        Fade(Below("Dusk", 150, 320), dark, 0, 1);

        Node Below(string name, float y, float height) => new(name, shades)
        {
            AnchorMin = Vector2.Zero, AnchorMax = new Vector2(1, 0), Pivot = new Vector2(0.5f, 0), Position = new Vector2(0, y), SizeDelta = new Vector2(0, height),
        };

        // Top and bottom share one colour and differ only in alpha, so the land shows through
        // without a change of hue. The shape starts with the Nature colours, and Themed then
        // supplies a style for each theme.
        static void Fade(Node node, ThemeColors colors, float top, float bottom)
        {
            node.Add(new Shape(Between(colors.Nature), 0));
            node.Themed(new ThemeStyles(Between(colors.Nature), Between(colors.Light), Between(colors.Dark)));

            ShapeStyle Between(Color color) => new(color.WithAlpha(top), color.WithAlpha(bottom));
        }
    }

    private static void BuildTop(Node root, UIHomeMapScreen screen)
    {
        var profile = new Node("ProfileButton", root).At(0, 1, Edge, -Edge).Sized(140, 140);
        profile.Add(new Shape(new ShapeStyle("#CFF0FF", "#8FCBEF")
        {
            Border = Color.White, BorderWidth = 10, Shadow = new Shadow(Palette.Night.WithAlpha(0.3f), 10, 26),
        }));
        // This picture is seen until SetupProfile sets the player's avatar, and stays if there is
        // no sprite for it.
        var avatar = new Node("Avatar", profile).Stretch(20, 20, 20, 20).Add(new Picture("art/brain"));
        Kit.AddButton(profile).WithRim();
        // The corner of a round button is empty.
        var badge = Kit.Badge(profile, "Badge", "!");
        // The rim of a circle 140 wide crosses the diagonal about 20.5 from either side (70 - 70 ×
        // 0.707), so a badge centred 20 from both sits on the rim. The label's parent is moved,
        // and kept as the badge container, so that disc and text go together.
        badge.Node.Parent!.At(1, 1, -20, -20, new Vector2(0.5f));
        screen._ProfileButton = profile.Add<IconButton>(it => (it.Icon._IconMain, it._BadgeContainer) = (avatar, badge.Node.Parent));

        // The portrait is 140 wide, so 156 leaves a gap of 16 beside it.
        var points = new Node("Points", root).At(0, 1, Edge + 156, -74).Sized(230, 72);
        points.Add(new Shape(new ShapeStyle(Palette.DeepGreen.WithAlpha(0.82f)) { Shadow = new Shadow(Palette.Night.WithAlpha(0.28f), 10, 28) }));
        new Node("Star", points).At(0, 0.5f, 40, 2, new Vector2(0.5f)).Sized(62, 62).Add(new Picture("art/star"));
        screen._PointsText = Kit.Caption(points, "Amount", "", 40, Palette.CoinText);
        screen._PointsText.Node.Stretch(78, 4, 24, 4);

        screen._SettingsButton = Kit.IconButton(root, "SettingsButton", GenericIcons.Settings, ButtonColor.White, 108).Button;
        screen._SettingsButton.Node.At(1, 1, -Edge, -56);
        screen._CoinCounter = Kit.CoinButton(root, "CoinCounter");
        // 128 is the settings button's 108 and a gap of 20; a change of that size has to be made
        // here as well.
        screen._CoinCounter.Node.At(1, 1, -Edge - 128, -66);
        screen._CoinBoosterOverlay = UICoinBoosterOverlay.Build(root);
        // The category panel starts at 206 and is 112 high, so it ends at 318; the overlay begins
        // 14 below it.
        screen._CoinBoosterOverlay.Node.At(1, 1, -Edge - 132, -332);
    }

    /// <summary>Where the player is now.</summary>
    private static void BuildCategory(Node root, UIHomeMapScreen screen)
    {
        var category = Kit.Panel(root, "Category", 48).At(0.5f, 1, 0, -206).Sized(640, 112);
        // A clip radius of 40 on a frame of 80 makes a round window.
        var frame = new Node("Frame", category) { ClipRadius = 40 }.At(0, 0.5f, 16, 0).Sized(80, 80);
        screen._ProgressionBackground = new Node("Place", frame).Stretch().Add<LevelBackgroundView>();
        screen._CategoryLabel = Kit.Text(category, "Title", "", 38, FontWeight.ExtraBold);
        // The left inset clears the round picture, which ends at 96. The right one is the progress
        // text's 110, its margin of 34 and a gap of 18, and the bottom one keeps clear of the bar,
        // whose top is at 36.
        screen._CategoryLabel.Node.Stretch(114, 10, 162, 40);
        (screen._CategoryLabel.Align, screen._CategoryLabel.Wraps) = (TextAlign.Left, false);
        screen._CategoryText = Kit.Text(category, "Progress", "", 36, FontWeight.ExtraBold, Palette.SecondInk);
        screen._CategoryText.Node.At(1, 0.5f, -34, 14, new Vector2(1, 0.5f)).Sized(110, 60);
        (screen._CategoryText.Align, screen._CategoryText.Wraps) = (TextAlign.Right, false);
        // The with expression changes a copy, so buttons in gold keep their edge, shadow and
        // shine.
        screen._CategoryFill = Kit.Bar(category, "Fill", Palette.Button(ButtonColor.Gold) with { Edge = Color.Clear, Shadow = null, Shine = 0 });
        // The bar stretches with the panel, from 114 on the left to 34 from the right. It is 18
        // high (18 to 36), and a clip radius of 9 rounds its ends fully.
        var bar = screen._CategoryFill.Node;
        (bar.AnchorMin, bar.AnchorMax, bar.Pivot) = (Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 0));
        (bar.OffsetMin, bar.OffsetMax, bar.ClipRadius) = (new Vector2(114, 18), new Vector2(-34, 36), 9);
    }

    private static void BuildModes(Node root, UIHomeMapScreen screen)
    {
        // The height is three buttons of 124 and two gaps of 130: 372 + 260 = 632. A fourth mode
        // needs 254 more.
        var column = new Node("Modes", root) { CatchesPointer = true }.At(1, 0, -Edge - 14, 420, new Vector2(1, 0)).Sized(132, 632);
        column.Add<Column>(it => (it.Spacing, it.Align) = (130, new Vector2(0.5f, 0)));
        screen._CompetitiveModeButton = ModeButton("CompetitiveModeButton", GenericIcons.Clock_V2, ButtonColor.Gold);
        screen._BlocksModeButton = ModeButton("BlocksModeButton", GenericIcons.Stacks, ButtonColor.Blue);
        screen._DraggableModeButton = ModeButton("DraggableModeButton", GenericIcons.Drag, ButtonColor.Violet);

        HomeButton ModeButton(string name, GenericIcons icon, ButtonColor color)
        {
            // SetupDoors looks up an IconButton on this node to change the draggable mode's icon
            // and counts on finding one.
            var node = Kit.IconButton(column, name, icon, color, 124).Node;
            var title = Kit.OnScenery(node, "Title", "", 30);
            (title.Wraps, title.Balanced) = (true, true);
            // The title hangs under its button, in the gap of the column. It starts 4 below and is
            // 76 high, which ends at 80 of the 130; the fitter lets the height follow the text, so
            // a long translation uses up what is left.
            title.Node.At(0.5f, 0, 0, -4, new Vector2(0.5f, 1)).Sized(184, 76).Add<SizeFitter>(fitter => fitter.Height = true);
            var badge = Kit.Badge(node, "Badge", "");
            return node.Add<HomeButton>(it =>
            {
                (it._TitleText, it._BadgeContainer, it._BadgeText) = (title, badge.Node.Parent, badge);
                // Called once the title and badge are assigned, so that it can find them.
                it.Initialize();
            });
        }
    }

    private static void BuildBottom(Node root, UIHomeMapScreen screen)
    {
        screen._PlayButton = Kit.TextButton(root, "PlayButton", "", ButtonColor.Green, 76);
        // The daily row below ends at 166 (56 + 110), and this button reaches from 208 to 360,
        // under the column of modes that starts at 420.
        screen._PlayButton.Node.At(0.5f, 0, 0, 208).Sized(620, 152);
        var row = new Node("Daily", root).At(0.5f, 0, 0, 56).Sized(1000, 110);
        row.Add<Row>(it => it.Spacing = 36);
        screen._DailyGiftButton = Kit.HomeButton(row, "DailyGiftButton", LocalizationKeyEnum.DAILY_REWARD, ButtonColor.Coral);
        screen._DailyChallengeButton = Kit.HomeButton(row, "DailyChallengeButton", LocalizationKeyEnum.DAILY_CHALLENGE, ButtonColor.Gold);
        screen._DailyMissionsButton = Kit.HomeButton(row, "DailyMissionsButton", LocalizationKeyEnum.MISSIONS_TITLE, ButtonColor.Blue);
    }
}
