namespace Tallowmere.Backgrounds;

/// <summary>A recipe while its lines, and those that they refer to, are being gathered.</summary>
internal sealed class RecipeDraft(Pieces pieces, List<RecipeBlock> neighbours, List<RecipeBlock> shared)
{
    private const int DeepestBlock = 8;

    private readonly SceneColors _colors = new();
    private readonly List<(string Subject, int Dice, ScenePart Part)> _parts = [];
    private int _depth;

    /// <summary>Takes over what a block says.</summary>
    public void Follow(RecipeBlock block)
    {
        if (++_depth > DeepestBlock)
            throw new RecipeException(block.File, block.Lines[0].Number, $"the {block.Name} leads back to itself");
        foreach (var (number, words) in block.Lines)
        {
            try
            {
                Follow(words);
            }
            catch (FormatException error)
            {
                throw new RecipeException(block.File, number, error.Message);
            }
        }
        _depth--;
    }

    /// <summary>Puts the parts in order, from the farthest to the nearest.</summary>
    public Recipe Finish(RecipeBlock picture)
    {
        var counts = new Dictionary<string, int>(StringComparer.Ordinal);
        var sorted = new List<ScenePart>(_parts.Count);
        foreach (var (subject, dice, part) in _parts)
        {
            // Each thing has a chance of its own, so that a new line leaves the others where they were.
            var count = counts[subject] = counts.GetValueOrDefault(subject) + 1;
            part.Chance = new Chance(Chance.Seed($"{picture.Name} {subject} {count}")).Other(dice);
            var place = sorted.Count;
            while (place > 0 && sorted[place - 1].Order > part.Order)
                place--;
            sorted.Insert(place, part);
        }
        return new Recipe(picture.Name, picture.Title, _colors, sorted);
    }

    private void Follow(string[] words)
    {
        switch (words)
        {
            case ["light", var name]:
                Follow(Find(BlockKind.Light, name));
                break;
            case ["place", var name]:
                Follow(Find(BlockKind.Place, name));
                break;
            case ["without", var subject]:
                if (_parts.RemoveAll(part => part.Subject == subject) == 0)
                    throw new FormatException($"there is no '{subject}' to leave out");
                break;
            default:
                if (_colors.TryRead(words))
                    break;
                var line = new RecipeLine(words);
                var dice = (int)line.Number("dice", 0);
                _parts.Add((line.Subject, dice, PartMaker.Make(line, pieces)));
                line.CheckAllTaken();
                break;
        }
    }

    /// <summary>A file's own lights and places go before those that all files share.</summary>
    private RecipeBlock Find(BlockKind kind, string name) =>
        neighbours.Find(block => block.Kind == kind && block.Name == name)
        ?? shared.Find(block => block.Kind == kind && block.Name == name)
        ?? throw new FormatException($"there is no {kind.ToString().ToLowerInvariant()} '{name}'");
}
