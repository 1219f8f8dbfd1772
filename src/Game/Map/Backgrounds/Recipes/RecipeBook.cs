namespace Tallowmere.Backgrounds;

/// <summary>
/// Reads recipe files; <c>content/README.md</c> describes how they are written. A mistake costs the picture in which it is made:
/// it is logged with its file and line, and the others are painted all the same.
/// </summary>
internal sealed class RecipeBook(Content content, Logger log, Pieces pieces)
{
    private const string Folder = "backgrounds";

    private readonly Lazy<List<RecipeBlock>> _shared = new(() =>
    {
        var blocks = new List<RecipeBlock>();
        foreach (var file in content.List(Folder, "*.txt"))
            blocks.AddRange(RecipeBlock.ReadAll(content.Text(file) ?? "", file));
        return blocks;
    });

    /// <summary>The pictures of a file.</summary>
    public List<Recipe> Read(string file)
    {
        var recipes = new List<Recipe>();
        try
        {
            var blocks = RecipeBlock.ReadAll(content.Text(file) ?? "", file);
            foreach (var block in blocks)
            {
                if (block.Kind == BlockKind.Picture && Make(block, blocks) is { } recipe)
                    recipes.Add(recipe);
            }
        }
        catch (RecipeException error)
        {
            log.Error(error.Message);
        }
        return recipes;
    }

    private Recipe? Make(RecipeBlock picture, List<RecipeBlock> neighbours)
    {
        try
        {
            var draft = new RecipeDraft(pieces, neighbours, _shared.Value);
            draft.Follow(picture);
            return draft.Finish(picture);
        }
        catch (RecipeException error)
        {
            log.Error($"The picture '{picture.Name}' can't be painted: {error.Message}");
            return null;
        }
    }
}
