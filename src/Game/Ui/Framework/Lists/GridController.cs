namespace Tallowmere;

/// <summary>
/// A long grid of pictures of which one is chosen, such as the avatars. It has rows only for what is seen.
/// </summary>
public sealed class GridController : Component
{
    private List<GridData> _Data = [];

    public ListView _Grid { get; set; } = null!;

    public int Columns { get; set; } = 4;

    /// <summary>Height of a row with its distance from the next one.</summary>
    public float RowHeight { get; set; } = 220;

    /// <summary>Makes an empty cell.</summary>
    public Func<Node, GridView> MakeCell { get; set; } = null!;

    public void Initialize(IEnumerable<GridData> data)
    {
        _Data = [.. data];
        _Grid.Count = () => (_Data.Count + Columns - 1) / Columns;
        _Grid.HeightOf = _ => RowHeight;
        _Grid.Make = MakeRow;
        _Grid.Fill = FillRow;
        _Grid.Reload();
    }

    /// <summary>Brings the chosen thing into view.</summary>
    public void JumpToSelectedData()
    {
        var selected = _Data.FindIndex(data => data.IsSelected);
        if (selected >= 0)
            _Grid.JumpTo(selected / Columns, 0.5f);
    }

    private Node MakeRow(string kind, Node content)
    {
        var row = new Node("Row", content);
        for (var i = 0; i < Columns; i++)
            MakeCell(row).Node.At((i + 0.5f) / Columns, 0.5f, 0, 0, new System.Numerics.Vector2(0.5f));
        return row;
    }

    private void FillRow(Node row, int index)
    {
        for (var i = 0; i < Columns; i++)
        {
            var place = index * Columns + i;
            var cell = row.Children[i];
            cell.Active = place < _Data.Count;
            if (cell.Active)
                cell.Get<GridView>()!.UpdateCell(_Data[place], () => Select(place));
        }
    }

    private void Select(int selected)
    {
        for (var i = 0; i < _Data.Count; i++)
            _Data[i].IsSelected = i == selected;
        foreach (var row in _Grid.Rows)
        {
            foreach (var cell in row.Children)
                cell.Get<GridView>()!.Refresh();
        }
    }
}
