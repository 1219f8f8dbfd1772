/*
 * Builds the full-screen request for a rating: the brain on a stage, and below it a panel with the
 * compliment, the rate button and the player's avatar. The parts that OnPush and OnSetup fill or
 * listen to are kept in fields; the other texts are set here by key.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UIRateUs5StarScreen
{
    private const float MascotSize = 440;

    private Label _TopPercentText = null!;
    private TextButton _RateButton = null!;
    private Picture _Avatar = null!;
    private UIBrain _UIBrain = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIRateUs5StarScreen>(it => it.KeepCached = true);
        Kit.Woodland(root);
        // The height of 0 is only a start, as the SizeFitter below sets it from the content.
        var middle = new Node("Middle", root).Sized(900, 0);
        // The negative spacing lets the panel overlap the stage by 20.
        middle.Add<Column>(column => (column.Spacing, column.StretchAcross) = (-20, true));
        middle.Add<SizeFitter>(fitter => fitter.Height = true);
        var stage = new Node("Stage", middle);
        stage.Add<LayoutElement>(element => element.PreferredHeight = MascotSize);
        screen._UIBrain = UIBrain.Build(stage, "Brain");
        screen._UIBrain.Node.Sized(MascotSize * 1.1f, MascotSize);

        var panel = Kit.Slab(middle, "Panel");
        panel.Add<Column>(column => (column.Spacing, column.StretchAcross, column.Padding) = (30, true, new Padding(60, 64, 60, 60)));
        screen._TopPercentText = Kit.Title(panel, "TopPercent", "", 62);
        Kit.Text(panel, "LikeGame", LocalizationKeyEnum.LIKE_GAME, 44, FontWeight.Bold, Palette.SecondInk).Balanced = true;
        Kit.Text(panel, "RateApp", LocalizationKeyEnum.RATE_APP, 38).Balanced = true;
        screen._RateButton = Kit.TextButton(panel, "RateButton", LocalizationKeyEnum.RATE_5_STARS, ButtonColor.Green, 56);
        var avatar = Kit.Slab(panel, "Avatar", 50).At(0, 1, 60, 10, new Vector2(0.5f)).Sized(150, 150);
        // Keeps the avatar out of the column, so that it can sit across the panel's upper left
        // corner.
        avatar.Add<LayoutElement>(element => element.IsIgnored = true);
        // The face must stay a direct child of the slab, because OnPush hides the slab through the
        // parent of _Avatar.
        screen._Avatar = new Node("Face", avatar).Stretch(18, 18, 18, 18).Add(new Picture());
        screen._CloseButtons.Add(Kit.CloseButton(panel));
    }
}
