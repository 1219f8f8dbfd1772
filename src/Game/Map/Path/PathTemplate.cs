using System.Numerics;

namespace Tallowmere;

/// <summary>
/// A piece of the path, from which the whole is put together: how it winds, where buttons can stand on it, and where something can
/// stand beside it. Places are seen from the middle of its lower end, in logical units.
/// </summary>
public sealed class PathTemplate
{
    /// <summary>Logical units in a unit of the map.</summary>
    public const float Unit = 100;

    private const int Steps = 40;

    private readonly float[] _walked = new float[Steps + 1];

    /// <param name="name">Tells it from the others.</param>
    /// <param name="length">Its height in units of the map.</param>
    /// <param name="start">The joint at its lower end. It follows pieces that finish with the same one.</param>
    /// <param name="slots">How many buttons it can hold.</param>
    /// <param name="way">How far to the side it is, for each share of its height.</param>
    public PathTemplate(string name, int length, int start, int finish, int slots, Func<float, float> way)
    {
        (Name, Length, Start, Finish) = (name, length, start, finish);
        Points = new Vector2[Steps + 1];
        for (var i = 0; i <= Steps; i++)
        {
            Points[i] = new Vector2(way(i / (float)Steps), i * length * Unit / Steps);
            if (i > 0)
                _walked[i] = _walked[i - 1] + Vector2.Distance(Points[i - 1], Points[i]);
        }
        PathSlots = new PathSpot[slots];
        for (var i = 0; i < slots; i++)
            PathSlots[i] = SpotAt((i + 0.5f) / slots);
        // On the inner side of the bends there is room.
        DecorSlots = [Beside(0.25f), Beside(0.75f)];
    }

    public string Name { get; }

    public int Length { get; }

    public int Start { get; }

    public int Finish { get; }

    /// <summary>The line of the path, from its lower end to its upper.</summary>
    public Vector2[] Points { get; }

    public PathSpot[] PathSlots { get; }

    public Vector2[] DecorSlots { get; }

    public int PathSlotsCount => PathSlots.Length;

    /// <summary>How far to the side the path is, at a share of the height.</summary>
    public float SideAt(float share)
    {
        var at = Math.Clamp(share, 0, 1) * Steps;
        var step = Math.Min((int)at, Steps - 1);
        return float.Lerp(Points[step].X, Points[step + 1].X, at - step);
    }

    private PathSpot SpotAt(float share)
    {
        var at = share * Steps;
        var step = (int)at;
        return new PathSpot(new Vector2(SideAt(share), share * Length * Unit), float.Lerp(_walked[step], _walked[step + 1], at - step) / _walked[^1]);
    }

    private Vector2 Beside(float share)
    {
        var side = SideAt(share);
        return new Vector2(side + (side > 0 ? -260 : 260), share * Length * Unit);
    }
}

/// <summary>A place on a piece of the path.</summary>
/// <param name="Fill">The share of the piece's line that leads to it.</param>
public readonly record struct PathSpot(Vector2 Place, float Fill);
