/*
 * Builds the node tree that the home menus share: the woods at the back, and over them one
 * interface node with the corner buttons, the title, the points and a column of menu rows. Build
 * is generic over the concrete screen and calls its BuildTitle and BuildMore along the way, so
 * each screen fills those two places itself. Woods and interface are separate nodes, which lets
 * MoveWoods and ShowInterface animate one without the other.
 */
using System.Numerics;

namespace Tallowmere;

public abstract partial class UIHomeMenuScreen
{
    protected const string CountColor = "#BDF0C4";
    private const float FadeSeconds = 0.2f;

    /// <summary>The woods are a little larger than the window, so that they can step back.</summary>
    private const float Near = 1.06f;
    private const float StepSeconds = 0.6f;

    private Node _woods = null!;
    private Node _interface = null!;
    private Label _PointsText = null!;
    private Label _WordsFound = null!;
    private TextButton _PlayButton = null!;
    private IconButton _SettingsButton = null!;
    private IconButton _LevelsButton = null!;
    private HomeButton _DailyGiftButton = null!;

    protected IconButton _CoinCounter { get; private set; } = null!;

    protected HomeButton _DailyChallengeButton { get; private set; } = null!;

    /// <summary>
    /// The order of the steps matters to subclasses. BuildTitle runs before the points, the play
    /// button and the menu exist; BuildMore runs after the play button and the line of words but
    /// before the daily row, so both daily buttons are still null inside it.
    /// </summary>
    internal static void Build<TScreen>(Node root) where TScreen : UIHomeMenuScreen, new() => root.Add<TScreen>(screen =>
    {
        screen.KeepCached = true;
        // Holding a finger on the woods lets the player look at them.
        screen._woods = Kit.Woodland(root);
        screen._woods.Scale = new Vector2(Near);
        // The flag is turned round: looking (true) fades the interface out, and lifting the finger
        // (false) brings it back.
        screen._woods.Add<LongLook>(look => look.Look = isLooking => screen.ShowInterface(!isLooking));
        var all = screen._interface = new Node("Interface", root).Stretch();
        screen._SettingsButton = Kit.IconButton(all, "SettingsButton", GenericIcons.Settings);
        screen._SettingsButton.Node.At(0, 1, 40, -40);
        screen._LevelsButton = Kit.IconButton(all, "LevelsButton", GenericIcons.Map);
        screen._LevelsButton.Node.At(0, 1, 176, -40);
        screen._CoinCounter = Kit.CoinButton(all, "Coins");
        screen._CoinCounter.Node.At(1, 1, -40, -52);
        var title = new Node("Title", all).At(0.5f, 1, 0, -200).Sized(960, 340);
        title.Add<GyroWorldParallax>(parallax => parallax.elements.Add(new GyroUIParallaxItem(title) { deltaTranslation = 24, deltaRotation = 12 }));
        screen.BuildTitle(title);
        screen._PointsText = Kit.OnScenery(all, "Points", "", 48);
        screen._PointsText.Node.At(0.5f, 1, 0, -550).Sized(900, 70);

        // The height is given as 0 because the SizeFitter takes it from the rows that the column
        // holds.
        var menu = new Node("Menu", all).At(0.5f, 0, 0, 90).Sized(900, 0);
        menu.Add<Column>(column => column.Spacing = 44);
        menu.Add<SizeFitter>(fitter => fitter.Height = true);
        screen._PlayButton = Kit.TextButton(menu, "PlayButton", "", ButtonColor.Green, 64);
        screen._PlayButton.Node.Sized(760, 152);
        screen._WordsFound = Kit.OnScenery(menu, "Words", "", 42);
        screen._WordsFound.Node.Sized(900, 60);
        screen.BuildMore(menu);
        var day = Row(menu, "Day");
        screen._DailyGiftButton = Kit.HomeButton(day, "DailyGiftButton", LocalizationKeyEnum.DAILY_REWARD, ButtonColor.Coral);
        screen._DailyChallengeButton = Kit.HomeButton(day, "DailyChallengeButton", LocalizationKeyEnum.DAILY_CHALLENGE, ButtonColor.Gold);
    });

    protected abstract void BuildTitle(Node place);

    /// <summary>Buttons between the next level and the things of the day.</summary>
    protected abstract void BuildMore(Node menu);

    protected static Node Row(Node menu, string name)
    {
        var row = new Node(name, menu).Sized(900, 120);
        row.Add<Row>(it => it.Spacing = 36);
        return row;
    }

    private void MoveWoods(float scale) => _woods.ScaleTo(scale, StepSeconds).Ease(Eases.OutQuad);

    private void ShowInterface(bool isShown) => _interface.FadeTo(isShown ? 1 : 0, FadeSeconds);

    /// <summary>Tells when a finger has rested on something for a while, and when it is lifted.</summary>
    private sealed class LongLook : Component, IPressable
    {
        private const float HoldSeconds = 2.5f;

        private Timer? _hold;

        public Action<bool> Look { get; set; } = null!;

        public void OnPress(Pointer pointer) => _hold = After(HoldSeconds, () => Look(true));

        /// <summary>
        /// A finger lifted after one second stops the timer before its 2.5 seconds are over, so
        /// Look(true) never comes. Look(false) is sent even then, which merely fades an interface
        /// that is already visible to 1.
        /// </summary>
        public void OnRelease(Pointer pointer)
        {
            _hold?.Stop();
            Look(false);
        }
    }
}
