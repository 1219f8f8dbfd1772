namespace Tallowmere.Backgrounds;

internal enum BlockKind
{
    Light,
    Place,
    Picture,
}

/// <summary>Lines that stand together under a name in a recipe file.</summary>
internal sealed record RecipeBlock(BlockKind Kind, string Name, string Title, string File)
{
    private static readonly char[] Blanks = [' ', '\t', '\r'];

    public List<(int Number, string[] Words)> Lines { get; } = [];

    /// <summary>A block begins at the edge of the page; its lines are set in. A "#" with a blank after it begins a comment.</summary>
    public static List<RecipeBlock> ReadAll(string text, string file)
    {
        var blocks = new List<RecipeBlock>();
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var comment = line.StartsWith('#') ? 0 : line.IndexOf(" # ", StringComparison.Ordinal);
            var words = (comment < 0 ? line : line[..comment]).Split(Blanks, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
                continue;
            if (!char.IsWhiteSpace(line[0]))
                blocks.Add(Begin(words, file, number));
            else if (blocks.Count > 0)
                blocks[^1].Lines.Add((number, words));
            else
                throw new RecipeException(file, number, "this line belongs to nothing");
        }
        return blocks;
    }

    private static RecipeBlock Begin(string[] words, string file, int number) =>
        words is ["light" or "place" or "picture", _, ..]
            ? new RecipeBlock(Enum.Parse<BlockKind>(words[0], ignoreCase: true), words[1], string.Join(' ', words[2..]), file)
            : throw new RecipeException(file, number, "here should begin a light, a place or a picture, and its name");
}
