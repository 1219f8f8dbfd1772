namespace Tallowmere;

public sealed partial class MapController
{
    internal static void Build(Node node)
    {
        node.Stretch();
        // Before the boards, which would take the pointer.
        var map = new Node("Map", node, active: false) { Sorting = new Sorting(SortingLayers.Default, 100) };
        map.Add(new Backdrop { Margin = 0 });
        map.Add<HitArea>();
        var ground = new Node("Ground", map).Stretch();
        var land = new Node("Land", ground).Stretch().Add<BackgroundGenerator>();
        var dusk = new Node("Dusk", ground) { CatchesPointer = false }.Stretch();
        var path = new Node("Path", ground).Sized(0, 0).Add<PathGenerator>();
        MapAir.Build(map, dusk);
        node.App.Templates.Make(ManagerTemplates.Path + nameof(PathPoolProvider), node);
        var rig = map.Add<MapCameraRig>();
        node.Add<MapController>(it =>
            (it._MapContainer, it._Ground, it._BackgroundGenerator, it._MapGenerator, it._CameraRig) = (map, ground, land, path, rig));
    }
}
