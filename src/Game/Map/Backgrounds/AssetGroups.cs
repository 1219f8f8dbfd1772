using System.Collections.Concurrent;
using System.Globalization;

namespace Tallowmere.Backgrounds;

/// <summary>
/// The pictures by their labels, which follow from where a recipe stands: those in <c>remote/13.txt</c> carry
/// <see cref="AssetGroupLabel.BACKGROUNDS_REMOTE"/> and <see cref="AssetGroupLabel.GROUP_13"/>.
/// </summary>
internal sealed class AssetGroups(App app, RecipeBook book)
{
    private static readonly (string Folder, AssetGroupLabel Label)[] Places =
        [("backgrounds/local", AssetGroupLabel.BACKGROUNDS_LOCAL), ("backgrounds/remote", AssetGroupLabel.BACKGROUNDS_REMOTE)];

    private readonly ConcurrentDictionary<string, List<Recipe>> _read = new(StringComparer.Ordinal);

    /// <summary>Whether there are any files with all of the labels.</summary>
    public bool Has(IReadOnlyCollection<AssetGroupLabel> labels) => FilesWith(labels).Count > 0;

    /// <summary>All pictures that carry all of the labels. Of those with the same name there is another one each day.</summary>
    public List<Recipe> Load(IReadOnlyCollection<AssetGroupLabel> labels)
    {
        var day = (int)(app.Clock.Now.Ticks / TimeSpan.TicksPerDay);
        var recipes = new List<Recipe>();
        foreach (var file in FilesWith(labels))
        {
            var all = _read.GetOrAdd(file, book.Read);
            foreach (var recipe in all)
            {
                var turns = all.FindAll(other => other.Name == recipe.Name);
                if (turns[day % turns.Count] == recipe)
                    recipes.Add(recipe);
            }
        }
        return recipes;
    }

    private List<string> FilesWith(IReadOnlyCollection<AssetGroupLabel> labels)
    {
        var files = new List<string>();
        foreach (var (folder, placeLabel) in Places)
        {
            foreach (var file in app.Content.List(folder, "*.txt"))
            {
                var ownLabel = LabelOf(System.IO.Path.GetFileNameWithoutExtension(file));
                var carriesAll = true;
                foreach (var label in labels)
                    carriesAll &= label == placeLabel || label == ownLabel;
                if (carriesAll)
                    files.Add(file);
            }
        }
        return files;
    }

    private static AssetGroupLabel LabelOf(string file)
    {
        var isChapter = int.TryParse(file, NumberStyles.None, CultureInfo.InvariantCulture, out _);
        return Enum.TryParse<AssetGroupLabel>(isChapter ? $"GROUP_{file}" : file.ToUpperInvariant(), out var label) ? label : AssetGroupLabel.None;
    }
}
