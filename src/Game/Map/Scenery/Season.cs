namespace Tallowmere;

/// <summary>What the land looks like, and what grows there. The player walks through the year again and again.</summary>
internal sealed class Season
{
    /// <summary>Units of the map for one season.</summary>
    private const float Length = 640;

    /// <summary>Units of the map in which one season becomes the next.</summary>
    private const float Change = 60;

    private static readonly Season Summer = new()
    {
        Colors = ("#76BE95", "#9AD6AD", "#58A382"),
        Evening = new Lighting("#F6E2B4", "#2F4C8A38"),
        Trees = ["tree-oak-summer", "tree-oak-summer", "tree-pine-summer", "tree-birch-summer", "tree-apple-summer", "tree-oak-autumn"],
        Plants = ["flower-daisy", "flower-daisy", "flower-poppy", "fern-1", "fern-3", "grass", "grass", "mushroom-red", "bush-green", "bush-berry"],
        Landmarks = ["cabin", "well", "windmill", "tent", "hollow-tree", "beehive", "signpost", "pond"],
    };

    private static readonly Season Autumn = new()
    {
        Colors = ("#B5B873", "#D6CF8E", "#93A063"),
        Evening = new Lighting("#FFD8A0", "#2F4C8A2E"),
        Trees = ["tree-oak-autumn", "tree-oak-autumn", "tree-birch-autumn", "tree-apple-autumn", "tree-pine-autumn", "tree-pine-autumn"],
        Plants = ["mushroom-red", "mushroom-brown", "grass", "grass", "fern-2", "bush-autumn", "bush-autumn", "float-leaf", "float-leaf"],
        Landmarks = ["cabin", "pumpkins", "hollow-tree", "campfire", "well", "windmill", "stump", "signpost"],
    };

    private static readonly Season Winter = new()
    {
        Colors = ("#D3E5EE", "#F4FAFC", "#B4CFDE"),
        Evening = new Lighting("#EDB9B0", "#74488A3D"),
        Trees = ["tree-pine-winter", "tree-pine-winter", "tree-oak-winter", "tree-birch-winter", "tree-apple-winter", "tree-bare"],
        Plants = ["bush-snow", "bush-snow", "stone-1", "float-snow", "stone-2"],
        Landmarks = ["cabin-snow", "snowman", "lantern-post", "campfire", "snowman", "signpost", "cabin-snow"],
    };

    private static readonly Season Spring = new()
    {
        Colors = ("#94CF87", "#BCE5A4", "#73B878"),
        Evening = new Lighting("#F6E2B4", "#2F4C8A38"),
        Trees = ["tree-apple-spring", "tree-apple-spring", "tree-oak-spring", "tree-birch-spring", "tree-pine-spring", "tree-willow-spring"],
        Plants = ["flower-tulip", "flower-tulip", "flower-bluebell", "flower-daisy", "bush-flowers", "grass", "grass", "fern-3"],
        Landmarks = ["cabin", "well", "beehive", "nest-box", "windmill", "pond", "hollow-tree", "signpost"],
    };

    private static readonly Season[] Year = [Summer, Autumn, Winter, Spring];

    public required string[] Trees { get; init; }

    /// <summary>What grows low, also near the path.</summary>
    public required string[] Plants { get; init; }

    /// <summary>What stands alone now and then, for people to remember the place by.</summary>
    public required string[] Landmarks { get; init; }

    private (Color Ground, Color Crest, Color Deep) Colors { get; init; }

    /// <summary>The light of the low sun: snow turns pink in it, which would make mud of grass.</summary>
    private Lighting Evening { get; init; }

    /// <summary>Where one season becomes the next, things of both stand side by side.</summary>
    /// <param name="chance">From 0 to 1, another for each thing.</param>
    public static Season At(float height, float chance)
    {
        var (season, next, share) = Around(height);
        return chance < share ? next : season;
    }

    /// <summary>The colours of the ground: where it lies in the light, at the crest of a hill, and in its shade.</summary>
    public static (Color Ground, Color Crest, Color Deep) ColorsAt(float height)
    {
        var (season, next, share) = Around(height);
        return (Color.Lerp(season.Colors.Ground, next.Colors.Ground, share), Color.Lerp(season.Colors.Crest, next.Colors.Crest, share),
            Color.Lerp(season.Colors.Deep, next.Colors.Deep, share));
    }

    public static Lighting EveningAt(float height)
    {
        var (season, next, share) = Around(height);
        return SceneryLight.Between(season.Evening, next.Evening, share);
    }

    private static (Season Season, Season Next, float Share) Around(float height)
    {
        var seasons = Math.Max(0, height) / Length;
        var index = (int)seasons;
        var left = (index + 1 - seasons) * Length;
        return (Year[index % Year.Length], Year[(index + 1) % Year.Length], Math.Clamp(1 - left / Change, 0, 1));
    }
}
