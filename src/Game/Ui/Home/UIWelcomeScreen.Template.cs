/*
 * Builds the node tree of the welcome screen under a given root and hands its parts to the screen
 * component. Build adds the component first, because the later steps fill its private fields,
 * which OnPush and OnSetup in the class's other half use without a null check.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UIWelcomeScreen
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UIWelcomeScreen>(it => it.KeepCached = true);
        Kit.Woodland(root);
        Woodland.BuildAir(root);
        new Node("Logo", root).At(0.5f, 1, 0, -270, new Vector2(0.5f)).Sized(960, 252).Add(new Picture("art/logo"));
        screen._Mascot = SleepyMascot.BuildInClearing(root);
        // Made without a text, since the level number is only known when OnPush writes the label.
        screen._PlayButton = Kit.TextButton(root, "PlayButton", "", ButtonColor.Green, 68);
        screen._PlayButton.Node.At(0.5f, 0, 0, 168).Sized(600, 150);
        screen._ThemesButton = Kit.IconButton(root, "ThemesButton", GenericIcons.Palette, ButtonColor.Violet, 124);
        screen._ThemesButton.Node.At(1, 0, -40, 180, new Vector2(1, 0));
        screen._SettingsButton = Kit.TextButton(root, "SettingsButton", LocalizationKeyEnum.SETTINGS, ButtonColor.White, 44);
        // Stands 384 from the news button, centre to centre; both are 360 wide, which leaves a gap
        // of 24.
        screen._SettingsButton.Node.At(0.5f, 0, -192, 36).Sized(360, 104);
        screen._NewsButton = Kit.TextButton(root, "NewsButton", LocalizationKeyEnum.UPDATE_INFO_TITLE, ButtonColor.White, 44);
        screen._NewsButton.Node.At(0.5f, 0, 192, 36).Sized(360, 104);
    }
}
