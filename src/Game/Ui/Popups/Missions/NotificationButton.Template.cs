using System.Numerics;
using Fernhollow.Engine;

namespace Tallowmere;

public sealed partial class NotificationButton
{
    private const float Height = 190;

    public static NotificationButton Build(Node parent)
    {
        var row = Kit.Slab(parent, "Mission", 56).Sized(1000, Height);
        var disc = new Node("Disc", row).At(0, 0.5f, 32, 0).Sized(126, 126);
        var ground = disc.Add(new Shape(Palette.Button(ButtonColor.Green)));
        var shadow = new Node("Shadow", disc).At(0.5f, 0.5f, 0, -4).Sized(84, 84).Add<Picture>();
        var icon = new Node("Icon", disc).Sized(84, 84).Add<Picture>();

        var label = Kit.Text(row, "Label", "", 38, FontWeight.Bold);
        label.Align = TextAlign.Left;
        label.Node.Stretch(186, 22, 296, 92);
        var bar = Kit.Bar(row, "Progress");
        bar.Node.At(0, 0, 186, 38).Sized(518, 46);
        var counter = Kit.Caption(bar.Node, "Counter", "", 30, Palette.DarkInk);
        counter.Node.Stretch(10, 2, 10, 2);

        var (claim, face) = Kit.Body(row, "Claim", ButtonColor.Green, 44);
        claim.At(1, 0.5f, -30, 0).Sized(240, 132);
        var claimText = Kit.Caption(face, "Label", "", 38, Color.White);
        claimText.Node.At(0.5f, 1, 0, -14).Sized(210, 50);
        var resource = new Node("Resource", face).At(0, 0, 42, 16).Sized(54, 54).Add<Picture>();
        var amount = Kit.Caption(face, "Amount", "", 38, Palette.CoinText);
        amount.Align = TextAlign.Left;
        amount.Node.At(0, 0, 104, 16).Sized(130, 54);
        return row.Add(new NotificationButton
        {
            _Label = label,
            _IconBackground = ground,
            _IconMain = icon,
            _IconShadow = shadow,
            _BarFill = bar,
            _BarCounter = counter,
            _ClaimText = claimText,
            _ClaimResourceAmount = amount,
            _ResourceIconMain = resource,
            _ClaimButton = claim.Get<Button>()!,
        });
    }
}
