using System.Numerics;

namespace Tallowmere;

public sealed partial class BlocksWorldGrid
{
    private Node _CellsContainer = null!;
    private BlocksWorldGridLine _LineController = null!;

    internal static void Register(Templates templates) =>
        templates.Add(MiscellaneousProvider.Pools + MiscellaneousPoolEnum.BlocksCell, BlocksWorldGridItem.Build);

    /// <param name="rig">What the camera of the boards looks at.</param>
    internal static void Build(Node rig)
    {
        var board = new Node("BlocksBoard", rig).Stretch();
        var wall = new Node("Wall", board).Sized(800, 1000);
        var line = BlocksWorldGridLine.Build(wall);
        var cells = new Node("Blocks", wall, active: false).Stretch();
        // Places are counted from the foot of the first column.
        cells.Pivot = Vector2.Zero;
        cells.Add<HitArea>(area => area.Margin = BlocksWorldGridItem.CellSize / 2);
        cells.Add<CellClickForwarder>();
        board.Add<BlocksWorldGrid>(it => (it._CellsContainer, it._LineController) = (cells, line));
    }
}
