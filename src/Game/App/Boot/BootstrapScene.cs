using Fernhollow.Engine;

namespace Tallowmere;

/// <summary>The scene that is there only while the game starts. The splash outlives it.</summary>
internal static class BootstrapScene
{
    public static void Build(Node root)
    {
        var splash = SplashManager.Build(new Node("Splash", root));
        new Node("Bootstrapper", root).Add(new Bootstrapper { _SplashManager = splash });
    }
}
