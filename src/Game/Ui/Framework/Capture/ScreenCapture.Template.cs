namespace Tallowmere;

public sealed partial class ScreenCapture
{
    // Behind the layer with which a popup dims what it covers.
    private const int BehindPopups = 9;

    private const int Blur = 4;

    public static void Build(Node node)
    {
        node.Stretch();
        var place = new Node("StillPicture", node) { Sorting = new Sorting(Constants.UI_SORTING_LAYER, BehindPopups) }.Stretch();
        var camera = new Node("Camera", place).Add(new ScreenCamera { Blur = Blur });
        var picture = new Node("Picture", place, active: false);
        picture.Add<Backdrop>();
        node.Add(new ScreenCapture { _RawImage = picture.Add(new Picture("", PictureFit.Cover)), IsPainted = IsMapPainted }, capture =>
        {
            capture._ScreenCaptures[ScreenCaptureType.GameBoard] = new ScreenCaptureSettings(camera, 0, UseRawTexture: true);
            capture._ScreenCaptures[ScreenCaptureType.FullScreen] = new ScreenCaptureSettings(camera, 0, UseRawTexture: false);
        });
    }

    private static bool IsMapPainted() => !MapController.Instantiated || !MapController.Instance._MapContainer.Active || MapController.Instance.IsReady;
}
