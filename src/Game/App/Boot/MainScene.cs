/*
 * Fills the root node of the game's scene, once and in a fixed order, with the background,
 * managers and grids. Some parts are components on nodes made here, some come from a Build method
 * of their own, and some are made from templates by name.
 */
namespace Tallowmere;

/// <summary>The scene in which the game is played. Screens lie over it.</summary>
internal static class MainScene
{
    public static void Build(Node root)
    {
        new Node("Sky", root) { Sorting = new Sorting(Constants.GAME_BACKGROUND_LAYER, -200) }
            .Add(new Backdrop("#FFE9B8", "#A9DCC0", "#3E8F76")).Node.Themed(new ThemeColors(Color.White, "#DDEBFF", "#3E5E76"));
        new Node("AudioManager", root).Add<AudioManager>();
        new Node("DebugManager", root).Add<DebugManager>();
        new Node("OfflineAdsManager", root).Stretch().Add<OfflineAdsManager>();
        OnBoardingManager.Build(root);
        new Node("SaveFailureNotifier", root).Add<SaveFailureNotifier>();
        new Node("DeviceQualityDetector", root).Add<DeviceQualityDetector>();
        FPSCounterScreen.Build(root);
        root.App.Templates.Make(ManagerTemplates.Path + nameof(MiscellaneousProvider), root);
        // CoinAnimationControllerV2.Register adds its template under this same path and name, so
        // it must have run before this scene is built.
        root.App.Templates.Make(ManagerTemplates.Path + nameof(CoinAnimationControllerV2), root);
        root.App.Templates.Make(ManagerTemplates.Path + nameof(ExperimentalGamesManager), root);
        MapController.Build(new Node("MapController", root));
        // The blocks grid is built on the parent of the world grid's node, so the world grid has
        // to come first.
        BlocksWorldGrid.Build(WorldGrid.Build(root).Node.Parent!);
        new Node("ImagesProvider", root).Add<ImagesProvider>();
        root.App.Templates.Make(nameof(TransitionController), root);
        root.App.Templates.Make(nameof(ScreenCapture), root);
        root.App.Templates.Make(nameof(OverlayNotificationsController), root);
    }
}
