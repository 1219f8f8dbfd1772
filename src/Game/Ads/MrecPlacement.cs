namespace Kestrelkit.Ads;

/// <summary>Where a medium rectangle appears: its distance from the top left corner, in units that are equally long on every display.</summary>
public readonly record struct MrecPlacement(int X, int Y)
{
    public static MrecPlacement Zero => default;

    public override string ToString() => $"({X}, {Y})";
}
