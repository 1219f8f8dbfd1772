/*
 * Builds the gift's node tree in code: shadow, icon, a panel with a label, and the clips that pose
 * them. Build adds the PathGift component last and hands it the parts that its methods change
 * later. The clips stand in the order of the constants Hidden to Closing, because Play picks a
 * clip by its number; the two lists must change together.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class PathGift
{
    public static PathGift Build(Node parent)
    {
        var root = new Node("Gift", parent).Sized(190, 190);
        var shadow = new Node("Shadow", root).At(0.5f, 0.5f, 0, -8).Sized(180, 180).Add(new Picture("art/gift" + Pictures.ShadowEnding));
        var icon = new Node("Icon", root).Sized(180, 180).Add(new Picture("art/gift"));
        var words = Kit.Panel(root, "Words", 40).At(0.5f, 1, 0, 16, new Vector2(0.5f, 0)).Sized(260, 84);
        // The words start at scale zero and show only once the Opening clip calls Tell.
        words.Scale = Vector2.Zero;
        var text = Kit.Text(words, "Text", "", 34, FontWeight.Bold);
        text.Wraps = false;
        text.Node.Add<SizeFitter>(fitter => fitter.Width = true);
        var size = words.Add<DynamicSize>(it =>
        {
            (it.AdjustMode, it.ExtraWidth) = (DynamicSize.Adjust_Mode.Width, 64);
            it.AdjustBasedOnObjects.Add(text.Node);
        });
        root.Add(new AnimationHelper(
            new Clip("Hidden", 0, (it, _) => Grow(it, 0)),
            new Clip("Shown", 0, (it, _) => Grow(it, 1)),
            new Clip("Appearing", 0.35f, (it, t) => Grow(it, Eases.OutBack(t))),
            new Clip("Vanishing", 0.2f, (it, t) => Grow(it, 1 - t)),
            new Clip("Opening", 0.5f, (_, t) => Tell(Eases.OutBack(t), MathF.Sin(t * MathF.PI * 3) * (1 - t)))
            {
                Events = [(0.15f, it => it.Get<PathGift>()!.ShowLid(isOpen: true))],
            },
            new Clip("Closing", 0.2f, (_, t) => Tell(1 - t, 0)) { Events = [(0, it => it.Get<PathGift>()!.ShowLid(isOpen: false))] }));
        return root.Add<PathGift>(it => (it._IconMain, it._IconShadow, it._Text, it._TextContainer) = (icon, shadow, text, size));

        // Opacity is full at half the share: 0.25 gives 0.5, and 0.5 gives 1. The cap holds it at
        // 1 while OutBack carries the scale beyond 1.
        static void Grow(Node gift, float share) => (gift.Scale, gift.Opacity) = (new Vector2(share), Math.Min(1, share * 2));

        // While opening, shake is sin(3πt) * (1 - t), so the swings fade and the icon ends
        // upright. At t = 1/6 it is about 0.83, a rotation of 11.7.
        void Tell(float share, float shake) => (words.Scale, icon.Node.Rotation) = (new Vector2(share), 14 * shake);
    }
}
