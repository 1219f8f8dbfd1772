using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>
/// A long list that only has rows for what is seen: a row that leaves at one end is filled again and comes in at the other.
/// </summary>
public sealed class ListView : Component
{
    private readonly Dictionary<int, Node> _rows = [];
    private readonly Dictionary<string, Stack<Node>> _spare = [];
    private readonly Dictionary<Node, string> _kinds = [];
    private readonly List<int> _leaving = [];
    private float[] _ends = [];

    public ScrollView View { get; set; } = null!;

    /// <summary>Number of rows.</summary>
    public Func<int> Count { get; set; } = () => 0;

    /// <summary>Height of a row.</summary>
    public Func<int, float> HeightOf { get; set; } = _ => 100;

    /// <summary>Kind of a row: rows of one kind take each other's place.</summary>
    public Func<int, string> KindOf { get; set; } = _ => "";

    /// <summary>Makes an empty row of a kind.</summary>
    public Func<string, Node, Node> Make { get; set; } = (kind, parent) => new Node(kind, parent);

    /// <summary>Fills a row with what stands at a place of the list.</summary>
    public Action<Node, int> Fill { get; set; } = (_, _) => { };

    /// <summary>Rows are ready this far before they are seen.</summary>
    public float LookAhead { get; set; } = 100;

    public float Spacing { get; set; }

    public IEnumerable<Node> Rows => _rows.Values;

    /// <summary>Reads the list anew and keeps the place, or goes back to the beginning.</summary>
    public void Reload(bool keepPlace = false)
    {
        foreach (var row in _rows)
            PutAside(row.Value);
        _rows.Clear();
        Measure();
        View.Offset = keepPlace ? Vector2.Clamp(View.Offset, Vector2.Zero, View.Range) : Vector2.Zero;
        Follow();
    }

    /// <summary>Takes over other heights, also in the middle of a movement. What the rows show stays.</summary>
    public void Rearrange()
    {
        Measure();
        foreach (var (index, row) in _rows)
            Place(row, index);
        Follow();
    }

    /// <summary>Fills the rows that are there again, after their data changed.</summary>
    public void Refresh()
    {
        foreach (var (index, row) in _rows)
            Fill(row, index);
    }

    /// <summary>Puts a row at the top, or at a share of the view's height below it.</summary>
    public void JumpTo(int index, float share = 0)
    {
        if (_ends.Length == 0)
            return;
        index = Math.Clamp(index, 0, _ends.Length - 1);
        var offset = StartOf(index) - (View.Node.Height - HeightOf(index)) * share;
        View.Offset = Vector2.Clamp(new Vector2(0, offset), Vector2.Zero, View.Range);
        Follow();
    }

    protected override void OnEnable() => View.Moved += Follow;

    protected override void OnDisable() => View.Moved -= Follow;

    protected override void OnResized()
    {
        if (_ends.Length > 0)
            Follow();
    }

    private void Measure()
    {
        var count = Count();
        if (_ends.Length != count)
            _ends = new float[count];
        var end = 0f;
        for (var i = 0; i < count; i++)
            _ends[i] = end += HeightOf(i) + Spacing;
        View.Content.Height = Math.Max(0, end - Spacing);
    }

    /// <summary>Distance of a row from the beginning of the list.</summary>
    public float StartOf(int index) => index == 0 ? 0 : _ends[index - 1];

    private void Follow()
    {
        var top = View.Offset.Y - LookAhead;
        var bottom = View.Offset.Y + View.Node.Height + LookAhead;
        var first = Array.BinarySearch(_ends, top);
        first = first < 0 ? ~first : first + 1;
        var last = first;
        while (last < _ends.Length && StartOf(last) < bottom)
            last++;
        _leaving.Clear();
        foreach (var (index, row) in _rows)
        {
            if (index >= first && index < last)
                continue;
            PutAside(row);
            _leaving.Add(index);
        }
        foreach (var index in _leaving)
            _rows.Remove(index);
        for (var i = first; i < last; i++)
        {
            if (!_rows.ContainsKey(i))
                _rows[i] = TakeRow(i);
        }
    }

    private Node TakeRow(int index)
    {
        var kind = KindOf(index);
        if (!_spare.TryGetValue(kind, out var spare) || !spare.TryPop(out var row))
        {
            row = Make(kind, View.Content);
            _kinds[row] = kind;
        }
        row.AnchorMin = new Vector2(0, 1);
        row.AnchorMax = Vector2.One;
        row.Pivot = new Vector2(0.5f, 1);
        Place(row, index);
        row.Active = true;
        Fill(row, index);
        return row;
    }

    private void Place(Node row, int index)
    {
        row.SizeDelta = new Vector2(0, HeightOf(index));
        row.Position = new Vector2(0, -StartOf(index));
    }

    private void PutAside(Node row)
    {
        row.Active = false;
        var kind = _kinds[row];
        if (!_spare.TryGetValue(kind, out var spare))
            _spare[kind] = spare = new Stack<Node>();
        spare.Push(row);
    }
}
