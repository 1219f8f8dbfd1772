namespace Tallowmere;

public sealed partial class NotificationButton
{
    public static new NotificationButton Build(Node parent)
    {
        var (mission, face) = BuildCard<NotificationButton>(parent, "Mission");
        mission._ClaimText = Kit.Caption(face, "Label", "", 38, Color.White);
        mission._ClaimText.Node.At(0.5f, 1, 0, -14).Sized(210, 50);
        mission._ResourceIconMain = new Node("Resource", face).At(0, 0, 42, 16).Sized(54, 54).Add<Picture>();
        mission._ClaimResourceAmount = Kit.Caption(face, "Amount", "", 38, Palette.CoinText);
        mission._ClaimResourceAmount.Align = TextAlign.Left;
        mission._ClaimResourceAmount.Node.At(0, 0, 104, 16).Sized(130, 54);
        return mission;
    }
}
