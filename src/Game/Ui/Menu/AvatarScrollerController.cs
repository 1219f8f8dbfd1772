/*
 * Feeds a list view with rows of four avatar cells and keeps one avatar selected. OnCreate gives
 * the list its functions, which read _Data whenever they are called; Initialize swaps the data and
 * reloads. A tap goes from the cell to Select, which changes the flags in the data and then lets
 * the existing cells fade to their new state.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>The collection of avatars, in rows that are made only for what is seen.</summary>
public sealed class AvatarScrollerController : Component
{
    private const int _NumberOfCellsPerRow = 4;
    private const float _CellSize = 236;

    private List<AvatarScrollData> _Data = [];

    public ListView _Scroller { get; private init; } = null!;

    internal static AvatarScrollerController Build(Node parent)
    {
        var view = Kit.Scroll(parent, "Avatars");
        view.Node.ClipSlack = new Vector2(0, 16);
        var list = view.Node.Add<ListView>(it => (it.View, it.LookAhead) = (view, _CellSize));
        return view.Node.Add(new AvatarScrollerController { _Scroller = list });
    }

    public void Initialize(List<AvatarScrollData> data)
    {
        // Set before the reload, which counts and fills from it. The list is kept, not copied, so
        // Select changes the caller's entries.
        _Data = data;
        _Scroller.Reload();
    }

    /// <summary>Puts the row of the chosen avatar at the top.</summary>
    public void JumpToSelected()
    {
        // Nothing selected gives -1 and no jump. Index 9 is in row 9 / 4 = 2, counted from 0.
        if (_Data.FindIndex(static avatar => avatar.IsSelected) is >= 0 and var selected)
            _Scroller.JumpTo(selected / _NumberOfCellsPerRow);
    }

    protected override void OnCreate()
    {
        // Rounded up: 8 avatars make 2 rows, 9 make 3 and none make 0.
        _Scroller.Count = () => (_Data.Count + _NumberOfCellsPerRow - 1) / _NumberOfCellsPerRow;
        _Scroller.HeightOf = static _ => _CellSize;
        _Scroller.Make = MakeRow;
        _Scroller.Fill = FillRow;
    }

    private static Node MakeRow(string kind, Node content)
    {
        var row = new Node("Row", content);
        // Centres lie at 1/8, 3/8, 5/8 and 7/8 of the width. The order of the children is the
        // order of the columns, on which FillRow relies.
        for (var i = 0; i < _NumberOfCellsPerRow; i++)
            AvatarRowView.Build(row).Node.At((i + 0.5f) / _NumberOfCellsPerRow, 0.5f, 0, 0, new Vector2(0.5f));
        return row;
    }

    /// <summary>The last row may have empty places.</summary>
    private void FillRow(Node row, int index)
    {
        for (var i = 0; i < _NumberOfCellsPerRow; i++)
        {
            var place = index * _NumberOfCellsPerRow + i;
            // With 9 avatars row 2 covers places 8 to 11, and only the first is shown. The others
            // are hidden, not removed, since the row may be reused for a full one.
            row.Children[i].Active = place < _Data.Count;
            if (place < _Data.Count)
                row.Children[i].Get<AvatarRowView>()!.SetData(_Data[place], () => Select(place));
        }
    }

    private void Select(int index)
    {
        // Locked avatars and the one already selected don't react.
        if (_Data[index] is not { IsUnlocked: true, IsSelected: false } chosen)
            return;
        foreach (var avatar in _Data)
            avatar.IsSelected = avatar == chosen;
        chosen.OnClicked?.Invoke();
        // Flags are all set by now, so the old cell fades out as the new one fades in. Rows made
        // or filled later read the flags in SetData.
        foreach (var row in _Scroller.Rows)
        {
            foreach (var cell in row.Children)
                cell.Get<AvatarRowView>()!.ApplySelectionState(animate: true);
        }
    }
}
