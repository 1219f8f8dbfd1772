namespace Tallowmere.Backgrounds;

/// <summary>Knows which word of a recipe asks for which part of a picture.</summary>
internal static class PartMaker
{
    public static ScenePart Make(RecipeLine line, Pieces pieces) => line.Subject switch
    {
        "sun" => new SkyLight(line, SkyBody.Sun),
        "moon" => new SkyLight(line, SkyBody.Moon),
        "crescent" => new SkyLight(line, SkyBody.Crescent),
        "shine" => new SkyLight(line, SkyBody.Hidden),
        "stars" => new Stars(line),
        "aurora" => new Aurora(line),
        "rainbow" => new Rainbow(line),
        "birds" => new Birds(line),
        "clouds" => new Clouds(line),
        "peaks" => new Peaks(line),
        "ridge" => new Ridge(line),
        "water" => new Water(line),
        "mist" => new Mist(line),
        "rays" => new Rays(line),
        "stand" => new Stand(line, pieces),
        "row" => new PieceRow(line, pieces),
        "hang" => new Hang(line, pieces),
        "trail" => new Trail(line, isStream: false),
        "stream" => new Trail(line, isStream: true),
        "scatter" => new Scatter(line, pieces),
        "frame" => new Frame(line),
        "canopy" => new Canopy(line),
        "garland" => new Garland(line),
        "curtain" => new Curtain(line),
        "drift" => new Drift(line),
        _ => throw new FormatException($"nothing is called '{line.Subject}'"),
    };
}
