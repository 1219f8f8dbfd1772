/*
 * Builds the nodes of the tabbed menu: back button, coin counter, a page with three panels and a
 * header banner, and a row of tabs. Build stores them in the fields that the lifecycle methods of
 * the screen use later. The tabs are made from the Looks table, and PanelOf is the link from a tab
 * to its panel. Texts and colours that depend on the chosen tab are left open here, for ShowHeader
 * and OnPush to set.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UICompoundScreen
{
    /// <summary>
    /// OnPush sends this order with the transition event, and Build sorts the menu itself two
    /// higher: 10 for the backdrop and 12 for the menu leave 11 for the still picture.
    /// </summary>
    private const int BackdropOrder = 10;
    private const float PageWidth = 1000;
    private const float TabRadius = 52;

    private static readonly ParticleStyle Sparks = new()
    {
        Shape = ParticleShape.Star, Burst = 14, Duration = 0, Life = (0.4f, 0.8f), Size = (20, 44), Speed = (160, 420), Drag = 3,
        Colors = ["#FFE79A", "#FFD24A", "#FFFFFF"],
        Growth = static life => 1 - life,
    };

    /// <summary>
    /// Holds a button for each tab in Looks, also for those that can't be used today; OnPush
    /// switches their nodes on and off.
    /// </summary>
    private readonly Dictionary<CompoundTab, SimpleTabButton> _PanelButtons = [];
    private MenuHeader _Header = null!;
    private IconButton _BackButton = null!;
    private IconButton _CoinCounter = null!;
    private Node _Panels = null!;
    private UIProfilePanelController _ProfilePanel = null!;
    private UIMissionsPanelController _QuestsPanel = null!;
    private UIDailyRewardPanelController _DailyRewardPanel = null!;

    /// <summary>
    /// The fields have to be filled before OnSetup runs, because that reads the coin counter and
    /// the back button without a check.
    /// </summary>
    internal static void Build(Node root) => root.Add<UICompoundScreen>(screen =>
    {
        // The still picture of what lies behind comes between the two.
        (screen.KeepCached, screen.OverrideManagedSorting, screen.OverrideSortValue) = (true, true, BackdropOrder + 2);
        screen._BackButton = Kit.IconButton(root, "BackButton", GenericIcons.Back, ButtonColor.White, 112);
        screen._BackButton.Node.At(0, 1, 40, -40);
        screen._CoinCounter = Kit.CoinButton(root, "Coins");
        screen._CoinCounter.Node.At(1, 1, -40, -52);
        // The width is fixed and centred, while the height follows the root: 270 stay free below
        // and 250 above, so a root 1920 high gives a page of 1400.
        var page = Kit.Slab(root, "Page");
        (page.AnchorMin, page.AnchorMax) = (new Vector2(0.5f, 0), new Vector2(0.5f, 1));
        (page.OffsetMin, page.OffsetMax) = (new Vector2(-PageWidth / 2, 270), new Vector2(PageWidth / 2, -250));
        // All three panels fill this one node, and ApplyActivePanel leaves one of them active.
        // Fading this node therefore hides a change of panel without touching the header.
        screen._Panels = new Node("Panels", page).Stretch(16, 90, 16, 20);
        screen._ProfilePanel = UIProfilePanelController.Build(screen._Panels);
        screen._QuestsPanel = UIMissionsPanelController.Build(screen._Panels);
        screen._DailyRewardPanel = UIDailyRewardPanelController.Build(screen._Panels);
        screen._Header = BuildHeader(page);
        // Three tabs of 313 and two gaps of 30 make 999, which just fits the width of 1000. A
        // fourth tab needs other sizes.
        var tabs = new Node("Tabs", root).At(0.5f, 0, 0, 64).Sized(PageWidth, 160);
        tabs.Add<Row>(row => row.Spacing = 30);
        foreach (var (tab, look) in Looks)
            screen._PanelButtons[tab] = BuildTab(tabs, $"{tab}Tab", look.Title, look.Icon, look.Color);
    });

    /// <summary>
    /// A tab without a case of its own gets the profile panel. ApplyActivePanel casts the result to
    /// Component, so whatever is returned here has to be one.
    /// </summary>
    private IUICompoundPanelLifecycle PanelOf(CompoundTab tab) => tab switch
    {
        CompoundTab.Quests => _QuestsPanel,
        CompoundTab.DailyReward => _DailyRewardPanel,
        _ => _ProfilePanel,
    };

    private static MenuHeader BuildHeader(Node page)
    {
        var banner = new Node("Header", page).At(0.5f, 1, 0, 6, new Vector2(0.5f)).Sized(640, 130);
        // Doesn't play by itself; the header gets it below, together with the ground and the
        // title.
        var sparks = new Node("Sparks", banner).Add(new Particles(Sparks, playsAtOnce: false));
        var ground = new Node("Ground", banner).Stretch().Add(new Shape(Palette.Button(ButtonColor.Violet)));
        var content = new Node("Content", banner).Stretch();
        content.Add<Row>(row => (row.Spacing, row.Padding) = (22, new Padding(40, 0)));
        var icon = Kit.Icon(content, "Icon", GenericIcons.Profile, 84, Palette.OnButton(ButtonColor.Violet));
        // Empty until ShowHeader puts in the title of the chosen tab.
        var title = Kit.Words(content, "Title", "", 60, ButtonColor.Violet);
        return banner.Add<MenuHeader>(header =>
        {
            (header._HeaderMaterial, header._HeaderText, header._HeaderParticle) = (ground, title, sparks);
            header.Icon._IconMain = icon;
        });
    }

    /// <summary>White with a sign; coloured, and a little larger, when it is chosen.</summary>
    private static SimpleTabButton BuildTab(Node parent, string name, LocalizationKeyEnum title, GenericIcons icon, ButtonColor color)
    {
        var node = new Node(name, parent).Sized(313, 160);
        Kit.AddButton(node).WithRim(TabRadius);
        node.Add<HitArea>();
        // The insets make the difference in size: on a tab of 313 by 160, 8 gives 297 by 144 and
        // -6 gives 325 by 172.
        var off = Look("Off", ButtonColor.White, 8);
        var on = Look("On", color, -6);
        return node.Add<SimpleTabButton>(tab => (tab._Button, tab._OnContainer, tab._OffContainer) = (node.Get<Button>()!, on, off));

        Node Look(string look, ButtonColor ground, float inset)
        {
            var side = new Node(look, node).Stretch(inset, inset, inset, inset);
            side.Add(new Shape(Palette.Button(ground), TabRadius));
            if (ground == ButtonColor.White)
                side.Themed(Palette.WhiteButton);
            Kit.Icon(side, "Icon", icon, 72, Palette.OnButton(ground)).Node.At(0.5f, 0.5f, 0, 20, new Vector2(0.5f));
            var label = Kit.Words(side, "Label", "", 36, ground);
            // The label looks after its own text, which is why the screen's handler for a new
            // language doesn't have to touch the tabs.
            label.Node.At(0.5f, 0.5f, 0, -38, new Vector2(0.5f)).Sized(280, 48).Add<LocalizationAutoUpdater>(it => it.Key = title);
            return side;
        }
    }
}
