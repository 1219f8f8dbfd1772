using System.Numerics;
using Fernhollow.Engine;
using Kestrelkit.Localization;

namespace Tallowmere;

public sealed partial class UIWelcomeScreen
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UIWelcomeScreen>(it => it.KeepCached = true);
        Kit.Woodland(root);
        new Node("Logo", root).At(0.5f, 1, 0, -150).Sized(960, 252).Add(new Picture("art/logo"));
        screen._SettingsButton = Kit.TextButton(root, "SettingsButton", LocalizationKeyEnum.SETTINGS, ButtonColor.Green, 60);
        screen._SettingsButton.Node.At(0.5f, 0, 0, 330).Sized(600, 150);
        screen._NewsButton = Kit.TextButton(root, "NewsButton", LocalizationKeyEnum.UPDATE_INFO_TITLE, ButtonColor.White, 48);
        screen._NewsButton.Node.At(0.5f, 0, 0, 170).Sized(600, 120);
    }
}
