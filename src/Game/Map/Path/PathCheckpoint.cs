using System.Numerics;

namespace Tallowmere;

/// <summary>A dandelion that blooms beside the path when a chapter is behind the player, with a sign that names the chapter.</summary>
public sealed class PathCheckpoint : Component
{
    private const int Hidden = 0;
    private const int Shown = 1;
    private const int Growing = 2;

    private const float Widest = 330;
    private const float Margins = 56;
    private const float LineHeight = 52;
    private const float SignHeight = 72;
    private const float PraisedHeight = 114;
    private const float FromFlower = 84;

    /// <summary>From the middle of the map to the buttons of the other modes.</summary>
    private const float ButtonsOnRight = 340;

    private Node _sign = null!;
    private Label _name = null!;
    private Label _praise = null!;

    public bool IsShown => Get<AnimationHelper>()!.Current != Hidden;

    /// <param name="chapter">Its name.</param>
    /// <param name="side">Where the flower stands, from the middle of the map. The sign stands where there is more room.</param>
    public void Setup(string chapter, float side)
    {
        _sign.Active = chapter != "";
        (_name.Text, _praise.Text) = (chapter, LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.MSG_CATEGORY_COMPLETED));
        FitSign(isPraised: false);
        var isOnRight = side < 0 && side + FromFlower + WidthWith(_praise) <= ButtonsOnRight;
        _sign.Pivot = new Vector2(isOnRight ? 0 : 1, 0.5f);
        _sign.Position = new Vector2(isOnRight ? FromFlower : -FromFlower, -20);
    }

    public void Show(bool instant) => Get<AnimationHelper>()!.PlayClip(instant ? Shown : Growing);

    public void Hide() => Get<AnimationHelper>()!.PlayClip(Hidden);

    /// <summary>The player has just completed the chapter: the sign says so, until the map is left.</summary>
    public void Praise()
    {
        FitSign(isPraised: true);
        _sign.Pulse(1.12f, 0.3f);
    }

    internal static void Build(Node node)
    {
        node.Sized(140, 210).CatchesPointer = false;
        new Node("Shade", node).At(0.5f, 0, 0, 36, new Vector2(0.5f)).Sized(130, 40).Add(new Picture("art/nature/shade", PictureFit.Stretch));
        var flower = new Node("Flower", node) { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Pivot = new Vector2(0.5f, 0) };
        (flower.OffsetMin, flower.OffsetMax) = (new Vector2(0, 36), new Vector2(0, 36));
        flower.Add(new Picture("art/nature/dandelion"));
        var sign = Kit.Slab(node, "Sign", 30);
        var name = Kit.Text(sign, "Chapter", "", 36, FontWeight.Bold);
        name.Node.At(0.5f, 1, 0, -8).Sized(Widest, LineHeight);
        var praise = Kit.Text(sign, "Praise", "", 30, FontWeight.Bold, Palette.GreenInk);
        praise.Node.At(0.5f, 0, 0, 12).Sized(Widest, LineHeight);
        (name.Wraps, praise.Wraps) = (false, false);
        node.Add(new AnimationHelper(
            new Clip("Hidden", 0, (it, _) => Grow(it, 0)),
            new Clip("Shown", 0, (it, _) => Grow(it, 1)),
            new Clip("Growing", 0.6f, (it, t) => Grow(it, Eases.OutBack(t)))));
        node.Add<PathCheckpoint>(it => (it._sign, it._name, it._praise) = (sign, name, praise));

        void Grow(Node it, float size) => (it.Opacity, flower.Scale) = (Math.Min(1, size * 3), new Vector2(size));
    }

    /// <summary>As wide as what it says.</summary>
    private void FitSign(bool isPraised)
    {
        _praise.Node.Active = isPraised;
        _sign.Sized(WidthWith(isPraised ? _praise : _name), isPraised ? PraisedHeight : SignHeight);
    }

    private float WidthWith(Label line) => Math.Min(Widest, Math.Max(_name.PreferredSize().X, line.PreferredSize().X)) + Margins;
}
