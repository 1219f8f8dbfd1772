namespace Tallowmere;

/// <summary>The page under the letters, as one theme has it.</summary>
public sealed class GridBackgroundController : Component
{
    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;
}
