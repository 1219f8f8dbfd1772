namespace Tallowmere;

/// <summary>A tab with two looks.</summary>
public sealed class SimpleTabButton : Component
{
    private Action? _OnButtonClicked;
    private bool _IsSelected;
    private bool _PreventDeselecting;

    public Button _Button { get; set; } = null!;
    public Node _OnContainer { get; set; } = null!;
    public Node _OffContainer { get; set; } = null!;

    /// <param name="preventDeselecting">A click on the selected tab does nothing.</param>
    public void Setup(bool isSelected, bool preventDeselecting, Action? onClicked)
    {
        (_PreventDeselecting, _OnButtonClicked) = (preventDeselecting, onClicked);
        SetSelected(isSelected);
        _Button.AddOnClickListener(OnButtonClicked, clearFirst: true, mayFollow: true);
    }

    public void SetSelected(bool isSelected)
    {
        _IsSelected = isSelected;
        _OnContainer.Active = isSelected;
        _OffContainer.Active = !isSelected;
    }

    private void OnButtonClicked()
    {
        if (_PreventDeselecting && _IsSelected)
            return;
        SetSelected(!_IsSelected);
        _OnButtonClicked?.Invoke();
    }
}
