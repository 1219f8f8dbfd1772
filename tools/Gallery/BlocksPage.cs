using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>Blocks at rest, under a finger and after a hint, and the places for the letters of words.</summary>
internal static class BlocksPage
{
    private static readonly string[] Rows = ["WREN", "FINCH", "MAGPIE"];

    public static void Build(Node parent)
    {
        var wall = new Node("Wall", parent).At(0.5f, 1, 0, -60).Sized(600, 300);
        wall.Pivot = new Vector2(0.5f, 1);
        wall.Scale = new Vector2(1.4f);
        var save = new LevelSaveData { wordsInLevel = [.. Rows], boardData = new BoardData(Rows.Length, Rows[^1].Length) };
        for (var row = 0; row < Rows.Length; row++)
        {
            for (var col = 0; col < Rows[^(row + 1)].Length; col++)
                save.boardData[row, col] = Rows[^(row + 1)][col];
        }
        foreach (var tile in new BlocksBoard(save).Tiles)
        {
            var block = MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.BlocksCell, wall)!.Get<BlocksWorldGridItem>()!;
            block.ResetItem(tile);
            block.Stand();
            if (tile.Row == 1)
                block.SetSelected(BlocksWorldGridItem.Lit(MiscellaneousProvider.Instance._ColorProfiles[1].Pattern));
            else if (tile is { Row: 0, Col: < 2 })
                block.SetHighlighted(true);
        }
        var list = Kit.Panel(parent, "Words").At(0.5f, 1, 0, -600).Sized(1000, 300);
        list.Add<Column>(column => (column.Padding, column.Spacing) = (new Padding(30), 16));
        Word("MAGPIE", isFound: true, hinted: -1);
        Word("FINCH", isFound: false, hinted: 1);
        Word("WREN", isFound: false, hinted: -1);

        void Word(string text, bool isFound, int hinted)
        {
            var word = parent.App.Templates.Make<MainWord>(MainWord.Template, list);
            word.Initialize(text, text, capitalize: false, 60);
            word.RunEntryAnimations(isFound, hinted);
        }
    }
}
