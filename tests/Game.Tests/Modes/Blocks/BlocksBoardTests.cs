/*
 * Plays on walls written as text and checks what BlocksBoard makes of them. Rows are separated by
 * a slash with the top row first, a dot is an empty place, and row numbers count from the bottom.
 * Build turns such a text and a list of words into a board, Save into level data, and Draw turns
 * board data back into text. A find changes the board and its level together, so the tests compare
 * the answer of Find, the tiles, and the saved wall.
 */
using static Fernhollow.Game.Tests.Modes.Blocks.BlocksWalls;

namespace Fernhollow.Game.Tests.Modes.Blocks;

public class BlocksBoardTests
{
    /// <summary>
    /// In the fourth row OX leaves a gap with one empty column on the left and two on the right, so
    /// A, B, D and E move right. The fifth is its mirror image. In the last the gap lies at the
    /// edge, where nothing has to close.
    /// </summary>
    [Theory]
    [InlineData("SUN./CATX", "CAT", "..../SUNX")]
    [InlineData("O.../T.../A.../C.../WL..", "CAT", "..../..../..../O.../WL..")]
    [InlineData("..N./CATL/SUNX", "CAT", "..../..NL/SUNX")]
    // Gaps close from the side with less room beside it.
    [InlineData(".ABOC../.DEXF..", "OX", "..ABC../..DEF..")]
    [InlineData("..AOBC./..DXEF.", "OX", "..ABC../..DEF..")]
    [InlineData("XOAXO", "OX", "..AXO")]
    public void What_stands_above_a_found_word_falls_and_gaps_close(string wall, string word, string after)
    {
        // REST isn't on the wall, so the word under test is the only one to trace and the level
        // still has a word open after it.
        var board = Build(wall, $"{word} REST");
        // Find moves the tiles themselves, so their places have to be noted beforehand.
        var places = new Dictionary<BlocksTile, (int, int)>();
        foreach (var tile in board.Tiles)
            places[tile] = (tile.Row, tile.Col);

        var find = board.Find(board.GetTiles(board.SelectableWords[0]), _ => false);

        Assert.Equal((word, false, false), (find.Word, find.IsExtra, find.AlreadyFound));
        Assert.Equal([word], board.Level.foundLevelWords);
        Assert.Equal(after, Draw(board.Level.boardData));
        var moved = new HashSet<BlocksTile>();
        foreach (var stack in (List<List<BlocksTile>>)[.. find.Fall.Drops, .. find.Fall.Shifts])
            moved.UnionWith(stack);
        foreach (var tile in board.Tiles)
        {
            Assert.Same(tile, board.TileAt(tile.Row, tile.Col));
            // Drops and Shifts together have to name exactly the tiles whose place changed: a tile
            // left out or one named without moving both fail.
            Assert.Equal(places[tile] != (tile.Row, tile.Col), moved.Contains(tile));
        }
    }

    /// <summary>
    /// In CATS/OWLX the lower row is row 0, so owl starts at 0,0 and cat at 1,0.
    /// </summary>
    [Theory]
    [InlineData("CATS/OWLX", "owl cat", "owl 0,0 right; cat 1,0 right")]
    [InlineData("XTAC", "CAT", "CAT 0,1 left")]
    [InlineData("C/A/T", "CAT", "CAT 0,0 down")]
    [InlineData("T/A/C", "CAT", "CAT 0,0 up")]
    // A short word doesn't hide the long one that begins with it, and each is named once.
    [InlineData("CARTCAR", "CART CAR", "CART 0,0 right; CAR 0,0 right")]
    [InlineData("C.T/XAX", "CAT", "")]
    public void Words_can_be_traced_in_four_directions(string wall, string words, string expected) =>
        Assert.Equal(expected, string.Join("; ", Build(wall, words).SelectableWords.ConvertAll(word =>
            $"{word.word} {word.startRow},{word.startCol} {(word.isVertical, word.isReversed) switch
            {
                (false, false) => "right",
                (false, true) => "left",
                (true, false) => "up",
                _ => "down",
            }}")));

    [Fact]
    public void What_was_found_before_and_bonus_words_stay_on_the_wall()
    {
        // SUN counts as found although it is saved in small letters and is no longer on the wall.
        var board = Build("CATS/OWLX", "CAT OWL SUN", found: "sun");
        var cats = board.GetTiles(new SelectableWord("CATS", 1, 0, isVertical: false, isReversed: false));

        // CATS isn't a word of the level; the callback in Answer accepts it as a bonus word. The
        // second try is told apart by AlreadyFound.
        Assert.Equal(("CATS", true, false), Answer(cats));
        Assert.Equal(("CATS", true, true), Answer(cats));
        Assert.Equal(("", false, false), Answer(cats.GetRange(1, 2)));
        Assert.Equal(("", false, false), Answer([]));
        // Neither the bonus word nor the failed tries have taken a tile away.
        Assert.Equal(8, board.Tiles.Count);
        // From its last letter, as on every other board.
        Assert.Equal(("CAT", false, false), Answer([cats[2], cats[1], cats[0]]));
        Assert.Equal("...S/OWLX", Draw(board.Level.boardData));

        (string, bool, bool) Answer(List<BlocksTile> tiles)
        {
            var find = board.Find(tiles, word => word == "CATS");
            return (find.Word, find.IsExtra, find.AlreadyFound);
        }
    }

    [Fact]
    public void A_standing_word_bursts_from_its_foot()
    {
        var board = Build("CT/AA/TC", "CAT");
        var find = board.Find(board.GetTiles(new SelectableWord("CAT", 0, 0, isVertical: true, isReversed: true)), _ => false);
        // The word is read downwards, but its tiles are listed from row 0 up, hence T, A, C. The
        // right column stays behind, and the level is complete all the same because no word is
        // left to find.
        Assert.Equal("TAC", string.Concat(find.Burst.ConvertAll(tile => tile.Letter)));
        Assert.True(board.IsLevelCompleted);
    }

    [Fact]
    public void Hints_go_to_the_word_that_shows_least_and_shine_where_it_can_be_traced()
    {
        var board = Build("TACX/OWLX", "CAT OWL SUN");
        var hints = board.Level.tileHints;
        var taken = new List<string>();
        // A hint stores the index of the last letter shown. FindHint gives null once nothing is
        // left to show, which ends the loop. SUN never comes up, as it isn't on the wall.
        while (board.FindHint(hints) is var (word, letter))
        {
            hints[word.word] = letter;
            taken.Add($"{word.word}{letter}");
        }
        Assert.Equal(["OWL0", "CAT0", "OWL1", "CAT1", "OWL2", "CAT2"], taken);

        // Index 1 means two letters are shown, C and A. CAT runs to the left in row 1, so they lie
        // in columns 2 and 1.
        hints["CAT"] = 1;
        hints.Remove("OWL");
        Assert.Equal([board.TileAt(1, 2)!, board.TileAt(1, 1)!], board.GetHintedTiles());
    }

    [Fact]
    public void A_shuffle_gives_the_same_blocks_new_letters_and_places()
    {
        var board = Build("C.T/XAX", "CAT XX");
        List<BlocksTile> blocks = [.. board.Tiles];
        // Stuck, because CAT would have to bend and the A separates the two X.
        Assert.True(board.IsStuck);
        board.Rearrange(Save("...XX/..CAT", "CAT").boardData);
        Assert.False(board.IsStuck);
        Assert.Equal(blocks, board.Tiles);
        // Blocks take their new letters from the bottom row up and from left to right: first CAT,
        // then XX. Block 4 therefore becomes the last X, in row 1, column 4.
        Assert.Equal("CATXX", string.Concat(blocks.ConvertAll(tile => tile.Letter)));
        Assert.Equal((1, 4), (blocks[4].Row, blocks[4].Col));
    }

    /// <summary>
    /// The rows differ in one thing each: whole; letters of a found word left over; a found word
    /// gone, with case ignored; a surplus S; blocks hanging over holes; an empty column in between.
    /// </summary>
    [Theory]
    [InlineData("SUN/CAT", "", true)]
    [InlineData("SUN/CAT", "SUN", false)]
    [InlineData(".../Cat", "sun", true)]
    [InlineData("SUN./CATS", "", false)]
    [InlineData("CAT/S.N/.U.", "", false)]
    [InlineData("SUN.CAT", "", false)]
    public void A_saved_wall_has_the_letters_of_the_words_still_to_find(string wall, string found, bool isWhole)
    {
        var level = Save(wall, "SUN CAT", found);
        Assert.Equal(isWhole, BlocksBoard.CanPlay(level));
        // One column more and the size no longer agrees with the saved letters, so even a whole
        // wall is refused.
        level.boardData.cols++;
        Assert.False(BlocksBoard.CanPlay(level));
    }
}
