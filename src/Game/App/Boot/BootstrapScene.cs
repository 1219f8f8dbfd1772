namespace Tallowmere;

/// <summary>The scene that is there only while the game starts. The splash outlives it.</summary>
internal static class BootstrapScene
{
    public static IEnumerator<Wait> Build(Node root)
    {
        // Other threads see to both while the window opens. What fails here fails again where it is needed, and there the
        // player hears of it.
        var records = root.App.Background.Run(Vor.Prepare);
        var logo = root.App.Pictures.Load(SplashManager.LogoPicture);
        yield return Wait.Until(() => logo.IsCompleted);
        var splash = SplashManager.Build(new Node("Splash", root));
        new Node("Bootstrapper", root).Add(new Bootstrapper { _SplashManager = splash, _Records = records, _Delay = 0 });
    }
}
