using Tallowmere.Backgrounds;

namespace Tallowmere;

/// <summary>Where the brooks run that cross the land. The path goes over them on a bridge.</summary>
internal static class RiverBed
{
    /// <summary>Half of a brook's width, in units of the map.</summary>
    private const float HalfWidth = 1.7f;

    private static readonly Chance Bends = new(77);

    /// <summary>The lower and the upper bank at a place, in units of the map.</summary>
    public static (float Lower, float Upper) BanksAt(in BackgroundSegmentMetadata river, float x)
    {
        var middle = river.StartY + river.Length / 2f + 0.9f * Bends.Wave(x / 430 + river.StartY);
        return (middle - HalfWidth - 0.25f * Bends.Wave(x / 170 + river.StartY + 50), middle + HalfWidth + 0.25f * Bends.Wave(x / 150 + river.StartY + 90));
    }

    /// <summary>Whether a place lies in a brook or nearer to it than some logical units.</summary>
    public static bool IsWet(SceneryLayout land, float height, float x, float shore)
    {
        var stretch = land.Segments[land.FindIndexAt(height)];
        if (stretch.Type != BackgroundSegmentType.River)
            return false;
        var (lower, upper) = BanksAt(stretch, x);
        var near = shore / PathTemplate.Unit;
        return height > lower - near && height < upper + near;
    }
}
