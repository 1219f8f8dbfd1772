using System.Text.Json;

namespace Fernhollow.ContentCheck;

/// <summary>Tells what the game would have to say in English to somebody who plays in another language.</summary>
public static class TextsCheck
{
    /// <summary>How the heading of those texts begins that a language can do without.</summary>
    const string Unused = "Shown nowhere";

    const string English = "en";
    const int FewestNames = 60;

    /// <param name="content">The folder of the game's content.</param>
    public static List<Finding> Run(string content)
    {
        var findings = new List<Finding>();
        var needed = Texts(new ContentFile(content, $"texts/{English}.json", findings)).Where(text => !text.Group.StartsWith(Unused, StringComparison.Ordinal)).ToList();
        foreach (var language in LevelsCheck.Languages(System.IO.Path.Combine(content, "levels")))
        {
            var file = new ContentFile(content, $"texts/{language}.json", findings);
            var known = Texts(file).Where(text => text.Text.Length > 0).Select(text => text.Name).ToHashSet();
            foreach (var (group, name, _) in needed.Where(text => file.Exists && !known.Contains(text.Name)))
                file.Report(1, $"lacks {name} (\"{group}\")");
            CheckNames(new ContentFile(content, $"texts/names/{language}/adjectives.txt", findings));
            CheckNames(new ContentFile(content, $"texts/names/{language}/animals.txt", findings));
        }
        return findings;
    }

    static IEnumerable<(string Group, string Name, string Text)> Texts(ContentFile file) =>
        from @group in file.Json<JsonDocument>()?.RootElement.GetProperty("texts").EnumerateObject().ToList() ?? []
        from text in @group.Value.EnumerateObject()
        select (@group.Name, text.Name, text.Value.ToString());

    static void CheckNames(ContentFile file)
    {
        var names = file.Rows('\n').Count();
        if (file.Exists && names < FewestNames)
            file.Report(1, $"has {names} words instead of at least {FewestNames}");
    }
}
