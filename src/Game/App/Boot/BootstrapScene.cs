using System.Threading.Tasks;
using Fernhollow.Engine;
using ZuzoroRividaDuv;

namespace Tallowmere;

/// <summary>The scene that is there only while the game starts. The splash outlives it.</summary>
internal static class BootstrapScene
{
    public static IEnumerator<Wait> Build(Node root)
    {
        // The first picture needs these. Other threads see to them while the window opens. What fails here fails again where
        // it is needed, and there the player hears of it.
        var ready = Task.WhenAll(root.App.Pictures.Load("art/logo"), root.App.Background.Run(Vor.Prepare));
        yield return Wait.Until(() => ready.IsCompleted);
        var splash = SplashManager.Build(new Node("Splash", root));
        new Node("Bootstrapper", root).Add(new Bootstrapper { _SplashManager = splash });
    }
}
