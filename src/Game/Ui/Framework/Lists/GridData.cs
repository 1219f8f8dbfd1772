namespace Tallowmere;

/// <summary>One thing to choose in a <see cref="GridController"/>.</summary>
public sealed class GridData(string text, string icon, string? iconShadow, Action? onClicked, bool selected)
{
    public bool IsSelected { get; set; } = selected;
    public string Text { get; } = text;

    /// <summary>The picture by the name of its file.</summary>
    public string Icon { get; } = icon;

    public string? IconShadow { get; } = iconShadow;
    public Action? OnClicked { get; } = onClicked;
}
