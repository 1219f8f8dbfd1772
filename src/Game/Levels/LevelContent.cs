using Fernhollow.Engine;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

/// <summary>The level content of the running game. Each kind is read when it is first asked for.</summary>
public sealed class LevelContent
{
    private WSData? _searchData;
    private WSQuoteData? _quotes;
    private DailyPhraseDatabase? _phrases;
    private DynamicDifficultyMedianData? _solveTimes;

    public static LevelContent Current => App.Current.Own<LevelContent>();

    public WSData SearchData => _searchData ??= Initialized(new WSData(App.Current.Content));

    public WSQuoteData Quotes => _quotes ??= Initialized(new WSQuoteData(App.Current.Content));

    public DailyPhraseDatabase Phrases => _phrases ??= new DailyPhraseDatabase(App.Current.Content);

    public DynamicDifficultyMedianData SolveTimes => _solveTimes ??= DynamicDifficultyMedianData.Load(App.Current.Content);

    private static WSData Initialized(WSData data)
    {
        data.Initialize();
        return data;
    }

    private static WSQuoteData Initialized(WSQuoteData data)
    {
        data.Initialize();
        return data;
    }
}
