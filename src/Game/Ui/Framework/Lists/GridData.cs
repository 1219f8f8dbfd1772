namespace Tallowmere;

/// <summary>One thing to choose in a <see cref="GridController"/>.</summary>
/// <param name="icon">The picture by the name of its file.</param>
public sealed class GridData(string icon, Action? onClicked, bool selected)
{
    public bool IsSelected { get; set; } = selected;
    public string Icon { get; } = icon;
    public Action? OnClicked { get; } = onClicked;
}
