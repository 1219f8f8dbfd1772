namespace Tallowmere;

/// <summary>Gives a new player a name, and says whether a name of the player's own will do.</summary>
public sealed class UsernameProvider
{
    /// <summary>The longest name that fits beside the avatar.</summary>
    private const int CharacterLimit = 20;

    private readonly UsernamesDB _db = new(Words("adjectives"), Words("animals"));
    private readonly NameFilterData _filter = new(Words("blocked"), NameFilterData.MarkupCharacters);

    /// <summary>The words that names are made of.</summary>
    public static UsernamesDB Names => Instance._db;

    private static UsernameProvider Instance => App.Current.Own<UsernameProvider>();

    public static int GetCharacterLimit() => CharacterLimit;

    public static string GetUsername() => Instance._db.GetRandomName(CharacterLimit);

    public static bool IsNameValid(string? name) =>
        Instance._filter.IsNameValid(name, runCharacterValidation: true, runDifferenceValidation: false) && name!.Length <= CharacterLimit;

    private static string[] Words(string file) =>
        App.Current.Content.Text($"texts/names/{file}.txt")?.Split(['\n', '\r', '\t'], StringSplitOptions.RemoveEmptyEntries) ?? [];
}
