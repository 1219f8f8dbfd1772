namespace Tallowmere;

/// <summary>The words that ready-made names such as "Sleepy Otter" are put together from.</summary>
/// <param name="animals">A star is the place of the adjective: "*e Eule" makes "Flinke Eule" of "Flink". Without any it comes first.</param>
public sealed class UsernamesDB(IReadOnlyList<string> adjectives, IReadOnlyList<string> animals)
{
    private const int Draws = 100;

    public IReadOnlyList<string> Adjectives => adjectives;

    public IReadOnlyList<string> Animals => animals;

    public static string Join(string adjective, string animal) =>
        animal.Contains('*') ? animal.Replace("*", adjective) : $"{adjective} {animal}";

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
