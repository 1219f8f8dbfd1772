using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>Pages that show every widget, text style, icon, drawing and effect. What is not in here is not finished.</summary>
public static class GalleryScene
{
    private static readonly (string Name, Action<Node> Build)[] Pages =
    [
        ("Buttons", ButtonsPage.Build),
        ("Hints", GameButtonsPage.Build),
        ("Parts", PartsPage.Build),
        ("Moves", MovesPage.Build),
        ("Widgets", WidgetsPage.Build),
        ("Texts", TextsPage.Build),
        ("Writing", WritingPage.Build),
        ("Letters", LettersPage.Build),
        ("Languages", LanguagesPage.Build),
        ("Signs", parent => DrawingsPage.Build(parent, "art/icons/generic", 6)),
        ("Pictures", parent => DrawingsPage.Build(parent, "art/icons/painted", 6)),
        ("Things", parent => DrawingsPage.Build(parent, "art", 4)),
        ("Woods", parent => DrawingsPage.Build(parent, "art/nature", 4)),
        ("Avatars", parent => DrawingsPage.Build(parent, "art/avatars", 6)),
        ("Places", PlacesPage.Build),
        ("Board", BoardPage.Build),
        ("Words", WordsPage.Build),
        ("Wheel", WheelPage.Build),
        ("Drag", DragPage.Build),
        ("Blocks", BlocksPage.Build),
        ("Colours", ColorsPage.Build),
        ("Purse", PursePage.Build),
        ("Friends", FriendsPage.Build),
        ("Menu", MenuPage.Build),
        ("Mascot", MascotPage.Build),
        ("Effects", EffectsPage.Build),
        ("Bursts", BurstsPage.Build),
        ("Transitions", TransitionsPage.Build),
        ("Sounds", SoundsPage.Build),
        ("Screens", ScreensPage.Build),
        ("Messages", MessagesPage.Build),
    ];

    public static void Open(App app)
    {
        Vor.Initialize(autoRemoteFetch: false);
        if (!GameStore.HasInstance)
            new Node("GameStore").Add<GameStore>();
        app.Templates.Make(ManagerTemplates.Path + nameof(MiscellaneousProvider));
        MiscellaneousProvider.Instance.Initialize();
        app.Templates.Make(ManagerTemplates.Path + nameof(CoinAnimationControllerV2));
        CoinAnimationControllerV2.Instance.Initialize();
        var root = new Node("Gallery").Stretch();
        new Node("Sky", root) { Sorting = new Sorting(Constants.GAME_BACKGROUND_LAYER, -200) }.Add(new Backdrop("#FFE9B8", "#A9DCC0", "#1D5A50"))
            .Node.Themed(new ThemeColors(Color.White, "#DDEBFF", "#4A6A80"));
        // A page keeps its height; a flat window scrolls over it.
        var view = Kit.Scroll(root, "View");
        view.Node.Stretch(0, 290, 0, 0);
        view.Content.Height = 1640;
        var page = new Node("Page", view.Content).Stretch(40, 20, 40, 40);
        Header(root, page);
        Show(page, 0);
    }

    private static void Header(Node root, Node page)
    {
        var themes = new Node("Themes", root).At(0.5f, 1, 0, -30).Sized(1000, 100);
        themes.Add<Row>(row => row.Spacing = 24);
        foreach (var theme in Enum.GetValues<Theme>())
        {
            var button = Kit.TextButton(themes, theme.ToString(), theme.ToString(), ButtonColor.White, 40);
            button.Node.Sized(300, 90);
            button.AddOnClickListener(() => Dispatcher.Dispatch(new ChangedThemeEvent(theme)));
        }
        var view = Kit.Scroll(root, "Pages", vertical: false);
        view.Node.At(0.5f, 1, 0, -160).Sized(1080, 120);
        view.Content.Add<Row>(row => (row.Spacing, row.Padding) = (20, new Padding(40, 0)));
        view.Content.Add<SizeFitter>(fitter => fitter.Width = true);
        view.Content.Height = 120;
        for (var i = 0; i < Pages.Length; i++)
        {
            var index = i;
            var button = Kit.TextButton(view.Content, Pages[i].Name, Pages[i].Name, ButtonColor.Blue, 38);
            button.Node.Sized(button._Label.PreferredSize().X + 90, 84);
            button.AddOnClickListener(() => Show(page, index));
        }
    }

    private static void Show(Node page, int index)
    {
        page.DestroyChildren();
        Pages[index].Build(page);
    }
}
