namespace Tallowmere;

/// <summary>The buttons below a board.</summary>
public sealed class CommandButtonGroup : Component
{
    public List<CommandButton> Buttons { get; } = [];
}
