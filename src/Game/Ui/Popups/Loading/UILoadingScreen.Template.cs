namespace Tallowmere;

public sealed partial class UILoadingScreen
{
    private const int OverAllScreens = 90;

    internal static void Build(Node root)
    {
        root.Sorting = new Sorting(Constants.UI_SORTING_LAYER, OverAllScreens);
        var screen = root.Add<UILoadingScreen>();
        Kit.Woodland(root);
        screen._GameName = GameNameLocalizedController.Build(root);
        screen._GameName.Node.At(0.5f, 0.62f);
        screen._LoadingText = Kit.OnScenery(root, "LoadingText", "", 40);
        screen._LoadingText.Node.At(0.5f, 0.25f, 0, 70).Sized(900, 60);
        screen._LoadingBar = Kit.Bar(root, "LoadingBar");
        screen._LoadingBar.Node.At(0.5f, 0.25f).Sized(640, 44);
    }
}
