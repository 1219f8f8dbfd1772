namespace Tallowmere;

/// <summary>The sign on a button: the picture, and its shadow and shine where the template has them.</summary>
public sealed class ButtonIcon
{
    public Picture? _IconMain { get; set; }
    public Picture? _IconShadow { get; set; }
    public Picture? _IconOverlay { get; set; }

    /// <summary>Shows a picture by the name of its file, and under it the one of its shadow.</summary>
    public void Set(string main, string? shadow = null)
    {
        _IconMain?.Name = main;
        _IconOverlay?.Name = main;
        _IconShadow?.Name = shadow ?? "";
    }

    public void Enable(bool visible)
    {
        _IconMain?.Node.Active = visible;
        _IconShadow?.Node.Active = visible;
        _IconOverlay?.Node.Active = visible;
    }
}
