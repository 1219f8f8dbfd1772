namespace Tallowmere;

/// <summary>Levels of letter blocks that fall when a word goes. Their board doesn't exist yet; their progress does.</summary>
public abstract class BlocksGameManager(GameStore store, string dataName) : BaseGameManager(store)
{
    private readonly BlocksGameData _Data = BlocksGameData.Load(dataName);

    public override int LastCompletedLevelNumber => _Data.Progress.Current;

    /// <summary>Sets the progress in the language of play, also backwards.</summary>
    public void SetLastCampaignLevel(int level)
    {
        _Data.Progress.Current = level;
        SaveProgress();
    }

    /// <summary>Raises the progress in a language. Whoever calls it saves.</summary>
    public void SetLastCampaignLevel(string language, int level) => _Data.Progress.Raise(language, level);

    public override void SaveProgress() => _Data.Save(false);
}

/// <summary>The blocks levels with a map of their own.</summary>
public sealed class BlocksCampaignGameManager(GameStore store) : BlocksGameManager(store, "blocks_data");

/// <summary>Sayings as blocks.</summary>
public sealed class BlocksQuotesGameManager(GameStore store) : BlocksGameManager(store, "blocks_quotes_data")
{
    public bool UsingIdioms() => false;
}
