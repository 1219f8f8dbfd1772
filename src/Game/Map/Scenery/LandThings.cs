using Tallowmere.Backgrounds;

namespace Tallowmere;

/// <summary>A drawing that stands on the land.</summary>
/// <param name="X">How far to the side its foot is, in logical units.</param>
/// <param name="Height">Where its foot is, in units of the map.</param>
/// <param name="Size">A tree of size 1 is as large as it was drawn.</param>
internal readonly record struct LandThing(string Name, float X, float Height, float Size, bool Flips, bool IsLandmark = false)
{
    public bool IsTree => Name.StartsWith("tree", StringComparison.Ordinal);
}

/// <summary>
/// What stands where beside the path. It depends on the place alone: however wide the window is, and wherever the player comes from,
/// the same tree stands in the same spot.
/// </summary>
internal sealed class LandThings(PathLayout path, SceneryLayout land, int seed)
{
    /// <summary>No thing reaches higher above its foot than this, in units of the map.</summary>
    public const float Tallest = 3.6f;

    private const float Column = 128;
    private const float Row = 1.05f;
    private const float LandmarkDistance = 23;

    private readonly Chance _chance = new(seed);

    public SceneryLayout Land => land;

    /// <summary>Everything with its foot between two heights, the farthest first.</summary>
    public List<LandThing> Between(float from, float to, float halfWidth)
    {
        var found = new List<LandThing>();
        // Trees and huts from further down can hide what stands here.
        for (var row = (int)MathF.Floor((from - Tallest) / Row); row * Row < to; row++)
        {
            for (var column = -(int)(halfWidth / Column) - 2; column <= halfWidth / Column + 2; column++)
                Grow(found, row, column);
        }
        for (var number = (int)MathF.Floor(from / LandmarkDistance) - 1; number * LandmarkDistance < to; number++)
        {
            if (Landmark(number) is { } thing)
                found.Add(thing);
        }
        var trees = found.FindAll(static thing => thing.IsTree || thing.IsLandmark);
        found.RemoveAll(thing => thing.Height < from || thing.Height >= to || trees.Exists(tree => Hides(tree, thing)));
        found.Sort(static (a, b) => b.Height.CompareTo(a.Height));
        return found;
    }

    /// <summary>What peeps out behind a tree's crown or a roof would seem to sit on it.</summary>
    private static bool Hides(in LandThing tree, in LandThing plant) =>
        !plant.IsTree && !plant.IsLandmark && Math.Abs(plant.X - tree.X) < 90 * tree.Size
        && plant.Height > tree.Height && plant.Height < tree.Height + 2.7f * tree.Size;

    private void Grow(List<LandThing> found, int row, int column)
    {
        var thing = row * 101 + column;
        var height = (row + _chance.At(thing, 1)) * Row;
        var x = (column + 0.5f + 0.8f * (_chance.At(thing, 2) - 0.5f)) * Column;
        if (RiverBed.IsWet(land, height, x, 70))
            return;
        var nature = land.Segments[land.FindIndexAt(height)].Type;
        var season = Season.At(height, _chance.At(thing, 3));
        var flips = _chance.At(thing, 4) < 0.5f;
        var away = Room(height, x);
        // Woods grow denser away from the path; between rocks there are few trees.
        var woods = nature switch
        {
            BackgroundSegmentType.Rocks => 0.3f,
            BackgroundSegmentType.River => 0.5f,
            _ => 1,
        };
        var wild = _chance.At(thing, 5);
        if (away > 150 && wild < woods * Math.Clamp((away - 110) / 420, 0, 0.85f))
        {
            found.Add(new LandThing(Pick(season.Trees, thing), x, height, _chance.Between(0.62f, 0.86f, thing, 6), flips));
            return;
        }
        if (nature == BackgroundSegmentType.Rocks && away > 70 && wild > 0.72f)
            found.Add(new LandThing(Pick(["stone-1", "stone-2", "stones", "stone-1"], thing), x, height, _chance.Between(0.7f, 1.3f, thing, 6), flips));
        else if (away > 40 && wild > 0.68f)
            found.Add(new LandThing(Pick(season.Plants, thing), x, height, _chance.Between(0.5f, 0.75f, thing, 6), flips));
    }

    /// <summary>How much room there is from something with its foot here to the path and to what stands at it.</summary>
    private float Room(float height, float x)
    {
        var room = float.MaxValue;
        for (var above = 0f; above <= 2; above += 0.5f)
            room = Math.Min(room, Math.Abs(x - path.SideAt(height + above)) - 40);
        var piece = path.Segments[path.FindSegmentIndexAt(height)];
        var (top, bottom) = ((height - piece.Position + 2.2f) * PathTemplate.Unit, (height - piece.Position - 0.7f) * PathTemplate.Unit);
        foreach (var sign in piece.Signs)
        {
            var place = piece.Template.PathSlots[sign.SlotIndex].Place;
            if (sign.Kind != PathSignKind.Checkpoint && place.Y > bottom && place.Y < top)
                room = Math.Min(room, Math.Abs(x - place.X) - 210);
        }
        foreach (var place in piece.Template.DecorSlots)
        {
            if (place.Y > bottom && place.Y < top)
                room = Math.Min(room, Math.Abs(x - place.X) + 20);
        }
        if (LandmarkNear(height) is { } landmark && Math.Abs(landmark.Height - height) < 1.6f)
            room = Math.Min(room, Math.Abs(x - landmark.X) - 60);
        return room;
    }

    private LandThing? LandmarkNear(float height) => Landmark((int)MathF.Floor(height / LandmarkDistance));

    /// <summary>On the side where there is more room; none where a plaque or water is in the way.</summary>
    private LandThing? Landmark(int number)
    {
        var height = (number + _chance.Between(0.2f, 0.8f, number, 7)) * LandmarkDistance;
        var side = path.SideAt(height + 0.8f);
        var x = side > 0 ? Math.Max(side - 430, -410) : Math.Min(side + 430, 410);
        var piece = path.Segments[path.FindSegmentIndexAt(height)];
        var isTaken = piece.Signs.Exists(sign =>
            Math.Abs(piece.Position + piece.Template.PathSlots[sign.SlotIndex].Place.Y / PathTemplate.Unit - height - 0.8f) < 2.2f);
        if (isTaken || Math.Abs(x - side) < 300 || RiverBed.IsWet(land, height, x, 160))
            return null;
        var season = Season.At(height, _chance.At(number, 8));
        return new LandThing(Pick(season.Landmarks, number), x, height, 0.86f, x > 0, IsLandmark: true);
    }

    private string Pick(string[] names, int thing) => names[Math.Min(names.Length - 1, (int)(_chance.At(thing, 9) * names.Length))];
}
