namespace Tallowmere;

/// <summary>The words that ready-made names such as "Sleepy Otter" are put together from.</summary>
/// <param name="animals">Behind a bar stands the ending that an adjective has before the animal: "Eule|e" makes "Flinke Eule" of "Flink".</param>
public sealed class UsernamesDB(IReadOnlyList<string> adjectives, IReadOnlyList<string> animals)
{
    private const int Draws = 100;

    public IReadOnlyList<string> Adjectives => adjectives;

    public IReadOnlyList<string> Animals => animals;

    public static string Join(string adjective, string animal) =>
        animal.Split('|') is [var name, var ending] ? $"{adjective}{ending} {name}" : $"{adjective} {animal}";

    public string GetRandomName()
    {
        var random = App.Current.Random;
        return Join(adjectives[random.Range(0, adjectives.Count)], animals[random.Range(0, animals.Count)]);
    }

    /// <summary>Draws until a name is short enough, but not for ever: the last draw is taken as it is. Below 1 there is no limit.</summary>
    public string GetRandomName(int characterLimit)
    {
        var name = GetRandomName();
        for (var draw = 1; draw < Draws && characterLimit >= 1 && name.Length > characterLimit; draw++)
            name = GetRandomName();
        return name;
    }
}
