using System.Numerics;
using Fernhollow.Engine;

namespace Tallowmere;

public sealed partial class UIWelcomeScreen
{
    internal static void Build(Node root)
    {
        root.Add<UIWelcomeScreen>();
        Woodland.Build(root);
        new Node("Logo", root).At(0.5f, 1, 0, -150).Sized(960, 252).Add(new Picture("art/logo"));
    }
}
