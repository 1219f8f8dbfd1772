/*
 * Switches every listed component on or off together, by copying the flag that UpdateElements
 * receives into Enabled.
 */
namespace Tallowmere;

/// <summary>Switches components off on weak machines.</summary>
public sealed class ComponentQuality : BaseQuality
{
    public List<Component> _Components { get; } = [];

    protected override void UpdateElements(bool valid)
    {
        foreach (var component in _Components)
            component.Enabled = valid;
    }
}
