using System.Threading.Tasks;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>
/// Everything that the search campaign is made of, in the language that is played in: chapters, categories, hand-made levels and
/// bonus words. It answers every level number with a level, always the same one.
/// </summary>
public sealed partial class WSData(Content content)
{
    /// <summary>The letters between the words. Boards add the accented ones that their words have.</summary>
    public const string DefaultCharacters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    private readonly List<WSChapter> _Chapters = [];
    private List<WSCategory> _Categories = [];
    private readonly List<WSLevel> _ManualLevels = [];
    private readonly Dictionary<int, WSLevel> _CreatedLevels = [];
    private CategoryOrder? _CategoryOrder;
    private Task<ExtraWordList>? _ExtraWords;
    private Task<ExtraWordList>? _ShortWords;
    private bool _IsRead;
    private bool _IsInit;

    public WSData_Progression DataProgression { get; private set; } = new();

    /// <summary>The language of the data at hand.</summary>
    public string Language { get; private set; } = Constants.DefaultLanguageCode;

    /// <summary>What must not appear between the words by accident.</summary>
    public UnkindWords UnkindWords { get; private set; } = new("");

    /// <summary>Reads the data of the player's language, now and after every change of it.</summary>
    public void Initialize()
    {
        // What was read ahead counts as long as the player has not chosen another language meanwhile.
        if (_IsInit || !_IsRead || Language != LanguageAtHand)
            Read();
        if (!_IsInit && LocalizationManager.HasInstance)
            LocalizationManager.Instance.RegisterCallback(Read);
        _IsInit = true;
    }

    /// <summary>A language that has texts but no campaign yet plays the English one.</summary>
    private string LanguageAtHand => HasCampaignIn(content, ConfigData.LanguageOfPlay) ? ConfigData.LanguageOfPlay : Constants.DefaultLanguageCode;

    /// <summary>Whether a language has a campaign of its own.</summary>
    public static bool HasCampaignIn(Content content, string language) => content.Has($"levels/{language}/chapters.txt");

    public List<WSChapter> GetChapters() => _Chapters;

    public List<WSCategory> GetCategories() => _Categories;

    public List<WSLevel> GetManualLevels() => _ManualLevels;

    /// <summary>Whether somebody chose the words of a board one by one.</summary>
    public bool IsMadeByHand(WSBoard board) => _ManualLevels.Exists(level => level.Words.Count == board.Words.Count && level.Words.TrueForAll(board.Words.Contains));

    public WSCategory? GetCategory(string id) => _Categories.Find(category => category.ID == id);

    public WSChapter? GetChapterForLevel(int levelIndex)
    {
        // Screens ask this in every frame.
        foreach (var chapter in _Chapters)
        {
            if (chapter.Contains(levelIndex))
                return chapter;
        }
        return null;
    }

    public int GetLastLevel() => _Chapters.Count > 0 ? _Chapters[^1].EndLevel : 0;

    /// <summary>The language's bonus words. They are read in the background; whoever asks before they are there waits for them.</summary>
    public IReadOnlyList<string> GetExtraWords() => _ExtraWords?.Result ?? (IReadOnlyList<string>)[];

    public bool IsExtraWord(string word) => _ExtraWords?.Result.Contains(word) == true;

    /// <summary>A word of three or four letters that counts only where no letters meet by chance.</summary>
    public bool IsShortWord(string word) => _ShortWords?.Result.Contains(word) == true;

    /// <summary>Every category with words, except the last one of the file, unless it is the only one.</summary>
    public List<WSCategory> GetDrawnCategories() =>
        _Categories.GetRange(0, Math.Min(_Categories.Count, Math.Max(1, _Categories.Count - 1))).FindAll(category => category.GetWords().Count > 0);

    internal void Read()
    {
        var language = LanguageAtHand;
        Language = language;
        DataProgression = WSData_Progression.Load(content);
        _CreatedLevels.Clear();
        LoadChapters();
        _Categories = LevelFile.ReadCategories(content, language);
        LoadManualLevels();
        _CategoryOrder = new CategoryOrder(GetDrawnCategories(), _ManualLevels);
        UnkindWords = UnkindWords.Read(content, language);
        // The lists of the latest language take the place of any that are still being read.
        _ExtraWords = App.Current.Background.Run(() => ExtraWordList.Read(content, language));
        _ShortWords = App.Current.Background.Run(() => ExtraWordList.Read(content, language, "short-words.txt"));
        _IsRead = true;
    }
}
