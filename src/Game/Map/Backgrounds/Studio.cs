namespace Tallowmere.Backgrounds;

/// <summary>What painting needs, once for each game: the recipes by their labels, the drawings in them, and the painter.</summary>
internal sealed class Studio
{
    public Studio()
    {
        var app = App.Current;
        Pieces = new Pieces(app.Content);
        Groups = new AssetGroups(app, new RecipeBook(app.Content, app.Log, Pieces));
        Painter = new BackgroundPainter(Pieces);
    }

    public Pieces Pieces { get; }

    public AssetGroups Groups { get; }

    public BackgroundPainter Painter { get; }
}
