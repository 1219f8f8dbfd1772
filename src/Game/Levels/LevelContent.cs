using System.Threading.Tasks;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

/// <summary>The level content of the running game. Each kind is read when it is first asked for.</summary>
public sealed class LevelContent
{
    private Task<WSData>? _readAhead;
    private WSData? _searchData;
    private BlocksData? _blocks;
    private BaseQuoteData? _quotes;
    private DailyPhraseDatabase? _phrases;
    private DynamicDifficultyMedianData? _solveTimes;
    private WSCompetitiveData? _competitiveData;
    private DailyMissionsDatabase? _missions;
    private bool _isReadForPlay;

    public static LevelContent Current => App.Current.Own<LevelContent>();

    public WSData SearchData => _searchData ??= Initialized(_readAhead?.GetAwaiter().GetResult() ?? new WSData(App.Current.Content));

    public BlocksData Blocks => _blocks ??= Initialized(new BlocksData(App.Current.Content, SearchData));

    /// <summary>Which form the sayings have. It counts until they are first asked for.</summary>
    public bool UseQuotesDataV2 { get; set; } = true;

    public BaseQuoteData Quotes => _quotes ??= MakeQuotes(App.Current.Content, SearchData.DataProgression);

    public DailyPhraseDatabase Phrases => _phrases ??= new DailyPhraseDatabase(App.Current.Content);

    public DynamicDifficultyMedianData SolveTimes => _solveTimes ??= DynamicDifficultyMedianData.Load(App.Current.Content);

    /// <summary>The order and the times of the timed levels.</summary>
    public WSCompetitiveData CompetitiveData => _competitiveData ??= WSCompetitiveData.Load(App.Current.Content);

    public DailyMissionsDatabase Missions => _missions ??= DailyMissionsDatabase.Load(App.Current.Content);

    /// <summary>Begins to read the campaign beside the frame loop. Whoever needs it sooner waits for it.</summary>
    public void ReadAhead()
    {
        if (_searchData != null)
            return;
        var app = App.Current;
        _readAhead ??= app.Background.Run(() =>
        {
            var data = new WSData(app.Content);
            data.Read();
            return data;
        });
    }

    /// <summary>Gets ready beside the frame loop what the first found words, the end of a level and the missions of the day ask for.</summary>
    public void ReadWhilePlaying()
    {
        if (_isReadForPlay)
            return;
        _isReadForPlay = true;
        var content = App.Current.Content;
        _ = App.Current.Background.Run(() =>
        {
            _solveTimes ??= DynamicDifficultyMedianData.Load(content);
            MotivationalStringProvider.Prepare();
            _missions ??= DailyMissionsDatabase.Load(content);
            GoldenLightEffect.PaintAhead();
        });
    }

    private static WSData Initialized(WSData data)
    {
        data.Initialize();
        return data;
    }

    private static BlocksData Initialized(BlocksData data)
    {
        data.Initialize();
        return data;
    }

    private BaseQuoteData MakeQuotes(Content content, WSData_Progression progression)
    {
        BaseQuoteData quotes = UseQuotesDataV2 ? new WSQuoteDataV2(content, progression) : new WSQuoteData(content, progression);
        quotes.Initialize();
        return quotes;
    }
}
