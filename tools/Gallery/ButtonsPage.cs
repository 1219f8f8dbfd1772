namespace Fernhollow.Gallery;

internal static class ButtonsPage
{
    public static void Build(Node parent)
    {
        var grid = new Node("Grid", parent).Stretch();
        grid.Add<Grid>(it =>
        {
            it.Columns = 2;
            it.CellSize = new System.Numerics.Vector2(460, 130);
            it.Spacing = 40;
            it.Align = new System.Numerics.Vector2(0.5f, 1);
        });
        foreach (var color in Enum.GetValues<ButtonColor>())
            Kit.TextButton(grid, color.ToString(), color.ToString(), color, 56);
        Kit.TextButton(grid, "Off", "Not yet", ButtonColor.Green, 56).SetInteractable(false);

        string[] signs = ["Ads", "Magnifier", "Wind", "Fire", "Rotation", "Home"];
        ButtonColor[] colors = [ButtonColor.Gold, ButtonColor.Blue, ButtonColor.Leaf, ButtonColor.Coral, ButtonColor.Violet, ButtonColor.White];
        for (var i = 0; i < signs.Length; i++)
        {
            var button = Kit.IconButton(parent, signs[i], signs[i], colors[i], 150);
            button.Node.At(0, 0, i * 168, 260, System.Numerics.Vector2.Zero);
            if (i < 2)
                Kit.Badge(button.Node, "Badge", $"{i + 1}");
        }
        Kit.CoinPill(parent, "Coins", "1,240").Node.Parent!.At(0.5f, 0, 0, 90);
    }
}
