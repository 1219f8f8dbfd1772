using Fernhollow.Engine;

namespace Tallowmere;

public sealed partial class UIWelcomeScreen
{
    internal static void Build(Node root)
    {
        root.Add<UIWelcomeScreen>();
        Kit.Woodland(root);
        new Node("Logo", root).At(0.5f, 1, 0, -150).Sized(960, 240).Add(new Picture("art/logo"));
    }
}
