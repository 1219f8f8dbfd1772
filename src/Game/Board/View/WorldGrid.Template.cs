using System.Numerics;

namespace Tallowmere;

public sealed partial class WorldGrid
{
    internal static void Register(Templates templates)
    {
        templates.Add(MiscellaneousProvider.Pools + MiscellaneousPoolEnum.SearchCell, WorldGridItem.Build);
        templates.Add(HighlightTemplate, WorldHighlightV2.Build);
    }

    internal static WorldGrid Build(Node root)
    {
        var rig = new Node("BoardCamera", root).Stretch();
        var camera = CameraController.Build(rig);
        var board = new Node("Board", rig).Stretch();
        var page = new Node("Page", board).Sized(1000, 1000);
        var grid = new Node("Grid", board).Sized(800, 900);
        // Clips move this one; the one above it fits the board into its room.
        var turning = new Node("Turning", grid).Stretch();
        BoardBackgroundController.Build(turning, CellSize);
        var bars = Layer("Bars", catchesPointer: false);
        var letters = Layer("Letters", catchesPointer: true);
        var effects = Layer("Effects", catchesPointer: false);
        letters.Add<HitArea>(area => area.Margin = CellSize / 2);
        letters.Add<CellClickForwarder>();
        return board.Add<WorldGrid>(it =>
        {
            (it._GridParent, it._PoolParent, it._GridContainer, it._GridEffects, it._Page) = (grid, bars, letters, effects, page);
            it._CameraController = camera;
            (it._AdornmentTopFrequency, it._AdornmentCornerFrequency) = (0.35f, -1);
            foreach (var theme in Enum.GetValues<Theme>())
            {
                var background = new Node(theme.ToString(), page).Stretch();
                background.Add(new Shape(Palette.Board.Of(theme), Kit.PanelRadius));
                it._Backgrounds[theme] = background.Add<GridBackgroundController>();
            }
            it._GridAnimation = board.Add(new AnimationHelper(
                new Clip("In", 0, (_, _) => Show(1, 1)),
                new Clip("Out", 0, (_, _) => Show(0, 0)),
                new Clip("Appear", 0.3f, (_, t) => Show(Math.Min(1, t * 2), 0.9f + 0.1f * Eases.OutBack(t))),
                new Clip("Vanish", 0.25f, (_, t) => Show(1 - t, 1 - 0.06f * t)),
                new Clip("Shake", 0.4f, (_, t) => Turn(3 * MathF.Sin(t * 3 * MathF.Tau) * (1 - t))),
                new Clip("Rotate", 0.5f, (_, t) => Turn(180 * Eases.InOutCubic(t), 1 - 0.2f * MathF.Sin(t * MathF.PI)))));
        });

        // The upper left corner is where the rows and columns are counted from.
        Node Layer(string name, bool catchesPointer)
        {
            var layer = new Node(name, turning) { CatchesPointer = catchesPointer }.Stretch();
            layer.Pivot = new Vector2(0, 1);
            return layer;
        }

        void Show(float opacity, float scale)
        {
            (page.Opacity, page.Scale) = (opacity, new Vector2(scale));
            Turn(0);
        }

        void Turn(float degrees, float scale = 1) => (turning.Rotation, turning.Scale) = (degrees, new Vector2(scale));
    }
}
