namespace Tallowmere;

/// <summary>A cell of a <see cref="GridController"/>.</summary>
public sealed class GridView : Component
{
    public ButtonIcon Icon { get; } = new();
    public Node? _StanbyContainer { get; set; }
    public Node? _SelectedContainer { get; set; }
    public Node? _SelectedBadge { get; set; }

    public GridData? _Data { get; private set; }

    /// <summary>Shows a thing. A click chooses it and then tells whoever put it there.</summary>
    public void UpdateCell(GridData? data, Action? cellSelected)
    {
        if (data == null)
            return;
        _Data = data;
        Icon.Set(data.Icon, data.IconShadow);
        Get<Button>().AddOnClickListener(
            () =>
            {
                cellSelected?.Invoke();
                data.OnClicked?.Invoke();
            },
            clearFirst: true);
        Refresh();
    }

    public void Refresh()
    {
        var isSelected = _Data is { IsSelected: true };
        _StanbyContainer?.Active = !isSelected;
        _SelectedContainer?.Active = isSelected;
        _SelectedBadge?.Active = isSelected;
    }
}
