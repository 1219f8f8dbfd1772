using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tallowmere;

public enum GenderType : byte
{
    Male = 0,
    Female = 1,
}

/// <summary>Somebody whom nobody knows.</summary>
public sealed record Persona(string Name, string CountryCode, AvatarEnum AvatarID);

/// <summary>What people are called where a language is spoken.</summary>
public sealed record LocalizedNames(List<string> MaleNames, List<string> FemaleNames, List<string> LastNames);

/// <summary>Makes people up, from <c>texts/names</c>.</summary>
public sealed class NameGenerator
{
    private const string File = "texts/names/people.json";

    private static readonly JsonSerializerOptions Options = new() { Converters = { new JsonStringEnumConverter() } };

    private readonly People _people = Read(App.Current.Content);

    private static People Known => App.Current.Own<NameGenerator>()._people;

    /// <summary>A name such as "SleepyOtter".</summary>
    public static string Generate() => UsernameProvider.Names.GetRandomName().Replace(" ", "", StringComparison.Ordinal);

    public static Persona? GetRandomPersona() => Utilities.GetRandomElement(Known.Personas);

    /// <summary>First and last name as they are usual in a country ("gb"), or a made-up name where we know none.</summary>
    public static string GetNameByCountry(string countryCode, GenderType gender)
    {
        if (!Known.Countries.TryGetValue(countryCode.ToLowerInvariant(), out var language) || !Known.Names.TryGetValue(language, out var names))
            return Generate();
        var first = Utilities.GetRandomElement(gender == GenderType.Female ? names.FemaleNames : names.MaleNames);
        var last = Utilities.GetRandomElement(names.LastNames);
        return first == null || last == null ? Generate() : $"{first} {last}";
    }

    private static People Read(Content content)
    {
        try
        {
            return JsonSerializer.Deserialize<People>(content.Text(File) ?? "{}", Options)!;
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"The content file '{File}' is broken: {error.Message}", error);
        }
    }

    private sealed class People
    {
        /// <summary>The language of each country.</summary>
        public Dictionary<string, string> Countries { get; init; } = [];

        public Dictionary<string, LocalizedNames> Names { get; init; } = [];
        public List<Persona> Personas { get; init; } = [];
    }
}
