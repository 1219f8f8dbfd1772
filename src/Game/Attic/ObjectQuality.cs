namespace Tallowmere;

/// <summary>An object that weak machines don't get.</summary>
public sealed class ObjectQuality : BaseQuality
{
    protected override void UpdateElements(bool valid) => Node.Active = valid;
}
