using System.Numerics;

namespace Tallowmere;

public sealed partial class UIGameBrainMessageScreen
{
    internal static new void Build(Node root)
    {
        var screen = root.Add<UIGameBrainMessageScreen>(it => it.KeepCached = true);
        (screen._Container, var body) = Kit.Notice(root);
        screen._MessageText = Kit.Text(body, "Message", "", _DefaultFontSize, FontWeight.ExtraBold);
        screen._MessageText.Balanced = true;
        screen._UIBrain = UIBrain.Build(body, "Brain");
        screen._UIBrain.Node.At(0, 0.5f, 74, 6, new Vector2(0.5f)).Sized(BrainSize, BrainSize).Add<LayoutElement>(element => element.IsIgnored = true);
    }
}
