namespace Tallowmere;

/// <summary>Gives a new player a name, and says whether a name of the player's own will do.</summary>
public sealed class UsernameProvider
{
    private const string Folder = "texts/names";

    /// <summary>The longest name that fits beside the avatar.</summary>
    private const int CharacterLimit = 20;

    private readonly NameFilterData _filter = new(Words("blocked"), NameFilterData.MarkupCharacters);

    /// <summary>The words that names are made of in the current language, or in English where it has none.</summary>
    public static UsernamesDB Names
    {
        get
        {
            var language = LocalizationManager.Instance.CurrentLanguageCode;
            if (!App.Current.Content.Has($"{Folder}/{language}/animals.txt"))
                language = LocalizationDatabase.English;
            return new(Words($"{language}/adjectives"), Words($"{language}/animals"));
        }
    }

    private static UsernameProvider Instance => App.Current.Own<UsernameProvider>();

    public static int GetCharacterLimit() => CharacterLimit;

    public static string GetUsername() => Names.GetRandomName(CharacterLimit);

    public static bool IsNameValid(string? name) =>
        Instance._filter.IsNameValid(name, runCharacterValidation: true, runDifferenceValidation: false) && name!.Length <= CharacterLimit;

    private static string[] Words(string file) =>
        App.Current.Content.Text($"{Folder}/{file}.txt")?.Split(['\n', '\r', '\t'], StringSplitOptions.RemoveEmptyEntries) ?? [];
}
