using System.Globalization;
using System.Threading.Tasks;
using Kestrelkit.GameServices;

namespace Tallowmere.ZozeVezari;

/// <summary>
/// Explains words. The dictionary that comes with the game is read beside the frame loop when the first word is looked up. Where the game
/// has a server, that one is asked for the words of a level as soon as it begins, and what it says comes first.
/// </summary>
public sealed class DefinitionsManager : ManagerObserver<DefinitionsManager>
{
    /// <summary>What the server has explained in this run, by language and by the word in small letters.</summary>
    private readonly Dictionary<(string Language, string Word), WordDefinition> _Definitions = [];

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

    /// <summary>Tells the server what the player finds wrong. Without one the log keeps it.</summary>
    public static void ReportDefinitionError(string word, REASON reason)
    {
        App.Current.Log.Message($"[Definitions] '{word}' was reported: {reason}");
        new ReportDefinitionErrorService(CurrentLanguage, Key(word).Word, reason).SendRequest();
    }

    /// <summary>Asks the server for words that may be looked up soon.</summary>
    public void AddWords(IEnumerable<string> words)
    {
        var language = CurrentLanguage;
        var unknown = new List<string>();
        foreach (var word in words)
        {
            if (!_Definitions.ContainsKey(Key(word)))
                unknown.Add(Key(word).Word);
        }
        if (unknown.Count == 0 || !GameServicesTracker.IsAvailable)
            return;
        var request = new MultipleDefinitionsService(language, unknown);
        request.SendRequest(() => request.Read<MultipleDefinitionsService.S_WordsDefinitions>()?.data.ForEach(word => Add(language, word.w, word.def)));
    }

    /// <summary>The explanation if it can be had at once, else null: see <see cref="GetDefinition"/>.</summary>
    public WordDefinition? GetWordDefinition(string word) =>
        _Definitions.GetValueOrDefault(Key(word)) ?? (Open() is { IsCompletedSuccessfully: true } open ? open.Result.GetDefinition(word) : null);

    /// <summary>Calls back with the explanation as soon as there is one. For a word that nobody can explain, nobody is called.</summary>
    public async void GetDefinition(string word, Action<WordDefinition> callback)
    {
        var dictionary = await Open();
        if (dictionary.GetDefinition(word) is { } definition)
        {
            callback(definition);
            return;
        }
        var (language, key) = Key(word);
        var request = new DefinitionsService(language, key);
        request.SendRequest(() =>
        {
            if (request.Read<DefinitionsService.Reply>() is { success: true } reply && Add(language, key, reply.data) is { } explained)
                callback(explained);
        });
    }

    protected override void RegisterManagerEvents() =>
        RegisterEvent<GameStore, StartCampaignGameEvent>(start => AddWords(GameStore.Instance.GetWordsForLevel(start.Index)));

    private static (string Language, string Word) Key(string word) => Key(CurrentLanguage, word);

    private static (string Language, string Word) Key(string language, string word) => (language, word.ToLower(CultureInfo.GetCultureInfo(language)));

    /// <summary>Null when none of the meanings says anything.</summary>
    private WordDefinition? Add(string language, string word, List<MultipleDefinitionsService.S_Definition> meanings)
    {
        var definitions = meanings.MapFilter(
            static meaning => !string.IsNullOrWhiteSpace(meaning.def.Trim('"')),
            static meaning => new Definition(meaning.type.Trim('"').ToLowerInvariant(), meaning.def.Trim('"')));
        return definitions.Count == 0 ? null : _Definitions[Key(language, word)] = new WordDefinition(word, definitions);
    }

    private Task<WordDictionary> Open()
    {
        var (content, language) = (App.Content, CurrentLanguage);
        if (_reading == null || _language != language)
            (_reading, _language) = (App.Background.Run(() => WordDictionary.Read(content, language)), language);
        return _reading;
    }
}
