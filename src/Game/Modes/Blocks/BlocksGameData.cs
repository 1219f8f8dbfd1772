namespace Tallowmere.RozaVodiru;

/// <summary>How far the player is in the blocks levels.</summary>
public sealed class BlocksGameData : PersistentDataHelper<BlocksGameData>
{
    private LanguageProgress _LastCompletedLevelNumber = [];

    public LanguageProgress Progress => _LastCompletedLevelNumber;
}
