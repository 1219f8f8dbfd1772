namespace Tallowmere;

/// <summary>Sayings that are put together without a letter board. They can't be played yet; their progress exists.</summary>
public abstract class QuoteGameManager(GameStore store, string dataName) : BaseGameManager(store)
{
    private readonly GenericGameData _Data = GenericGameData.Load(dataName);

    public override int LastCompletedLevelNumber => _Data.Progress.Current;

    /// <summary>Sets the progress in the language of play, also backwards.</summary>
    public void SetLastCampaignLevel(int level)
    {
        _Data.Progress.Current = level;
        SaveProgress();
    }

    /// <summary>Raises the progress in a language. Whoever calls it saves.</summary>
    public void SetLastCampaignLevel(string language, int level) => _Data.Progress.Raise(language, level);

    public override int GetLevelIndex() => 1;

    public override void SaveProgress() => _Data.Save(false);
}

/// <summary>The letter wheel.</summary>
public sealed class ConnectQuotesGameManager(GameStore store) : QuoteGameManager(store, "connect_quotes_data");

/// <summary>Dragging the words of a saying into their places.</summary>
public sealed class ShuffleQuotesGameManager(GameStore store) : QuoteGameManager(store, "shuffle_quotes_data");
