using System.Numerics;

namespace Tallowmere;

/// <summary>The maker's other games. A tap leads to the page where one can be had.</summary>
public sealed class UIMoreGamesScreen : UIPopup
{
    private const float IconRadius = 60;
    private static readonly Vector2 GameSize = new(264, 330);

    private Node _ScrollContent = null!;

    protected override bool CanBeSecondLevelPopup => true;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.MORE_GAMES);
        _ScrollContent.DestroyChildren();
        foreach (var game in OurGamesManager.GetGames())
            AddGame(game);
        PushFinished();
    }

    internal static void Build(Node root)
    {
        var screen = root.Add<UIMoreGamesScreen>(it => it.KeepCached = true);
        var window = Kit.Window(screen);
        Kit.Header(window).SetupTitle(LocalizationKeyEnum.MORE_GAMES_V2);
        screen._ScrollContent = new Node("Games", Kit.ScrollingPart(window));
        screen._ScrollContent.Add<Grid>(grid => (grid.Columns, grid.CellSize, grid.Spacing) = (3, GameSize, 24));
        screen._CloseButtons.Add(Kit.CloseButton(window));
    }

    private void AddGame(OurGamesManager.GameInfo game)
    {
        var node = new Node(game.Name, _ScrollContent);
        node.Add<HitArea>();
        var icon = new Node("Icon", node) { ClipRadius = IconRadius }.At(0.5f, 1).Sized(GameSize.X - 24, GameSize.X - 24);
        icon.Add(new Shape(Palette.Button(ButtonColor.Green), IconRadius));
        var picture = new Node("Picture", icon).Stretch().Add(new Picture("art/icons/generic/Games", PictureFit.Cover));
        picture.Run(ShowIcon(game, picture));
        var name = Kit.Text(node, "Name", game.Name, 34, FontWeight.Bold);
        name.Node.At(0.5f, 0).Sized(GameSize.X, 80);
        Kit.AddButton(node).WithRim(IconRadius).AddOnClickListener(() => OnGameClick(game));
    }

    /// <summary>It may have to be fetched first. Until then, and where that fails, a sign stands in its place.</summary>
    private static IEnumerator<Wait> ShowIcon(OurGamesManager.GameInfo game, Picture picture)
    {
        var icon = OurGamesManager.GetIcon(game);
        yield return Wait.For(icon);
        if (icon.Result.Length > 0)
            picture.Name = icon.Result;
    }

    private static void OnGameClick(OurGamesManager.GameInfo game)
    {
        CrossSellingManager.SetGameToInstall(game);
        CrossSellingManager.OpenAppStore(game, CrossSellingManager.INSTALL_ORIGIN.MAINMENU);
    }
}
