using static Fernhollow.Game.Tests.Modes.Blocks.BlocksWalls;

namespace Fernhollow.Game.Tests.Modes.Blocks;

public class BlocksSelectionTests
{
    [Theory]
    // The finger goes to column and row; the line goes along the longer way, and along the row when both are the same.
    [InlineData(3, 0, "abcd")]
    [InlineData(0, 3, "aeim")]
    [InlineData(3, 3, "abcd")]
    [InlineData(2, 3, "aeim")]
    [InlineData(0, 0, "a")]
    // A quick finger is soon beside the wall.
    [InlineData(9, 1, "abcd")]
    [InlineData(-2, 0, "a")]
    public void The_line_is_straight(int col, int row, string expected)
    {
        var board = Build("mnop/ijkl/efgh/abcd", "x");
        var selection = new BlocksSelection(board, _ => true);
        Assert.True(selection.TryStart(board.TileAt(0, 0)));
        selection.MoveTo(row, col);
        Assert.Equal(expected, selection.Word);
    }

    [Fact]
    public void The_line_ends_before_gaps_and_before_blocks_on_their_way()
    {
        var board = Build("ab.d/efgh", "x");
        var falling = board.TileAt(0, 2)!;
        var selection = new BlocksSelection(board, tile => tile != falling);
        Assert.False(selection.TryStart(falling));
        Assert.False(selection.TryStart(null));
        Assert.Equal("", selection.Word);

        selection.TryStart(board.TileAt(1, 0));
        selection.MoveTo(1, 3);
        Assert.Equal("ab", selection.Word);

        selection.TryStart(board.TileAt(0, 3));
        selection.MoveTo(0, 0);
        Assert.Equal("h", selection.Word);
    }
}
