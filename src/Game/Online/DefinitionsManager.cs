using System.Threading.Tasks;

namespace Tallowmere.ZozeVezari;

/// <summary>Explains words, from the dictionary that comes with the game. It is read beside the frame loop when the first word is looked up.</summary>
public sealed class DefinitionsManager : ManagerObserver<DefinitionsManager>
{
    private Task<WordDictionary>? _reading;
    private string _language = "";

    /// <summary>What can be wrong with an explanation.</summary>
    public enum REASON
    {
        orthography = 0,
        definition = 1,
        no_definition = 2,
        other = 3,
    }

    /// <summary>The language whose words are looked up, without its region: "pt" also for "pt-br".</summary>
    public static string CurrentLanguage => GameStore.GetCurrentLanguage().Split('-')[0].ToLowerInvariant();

    /// <summary>Nobody is there to read it, so the log keeps what the player said.</summary>
    public static void ReportDefinitionError(string word, REASON reason) => App.Current.Log.Message($"[Definitions] '{word}' was reported: {reason}");

    /// <summary>The explanation if it can be had at once, else null: see <see cref="GetDefinition"/>.</summary>
    public WordDefinition? GetWordDefinition(string word) => Open() is { IsCompletedSuccessfully: true } open ? open.Result.GetDefinition(word) : null;

    /// <summary>Calls back with the explanation as soon as the dictionary is open. For a word that it doesn't have, nobody is called.</summary>
    public async void GetDefinition(string word, Action<WordDefinition> callback)
    {
        var dictionary = await Open();
        if (dictionary.GetDefinition(word) is { } definition)
            callback(definition);
    }

    private Task<WordDictionary> Open()
    {
        var (content, language) = (App.Content, CurrentLanguage);
        if (_reading == null || _language != language)
            (_reading, _language) = (App.Background.Run(() => WordDictionary.Read(content, language)), language);
        return _reading;
    }
}
