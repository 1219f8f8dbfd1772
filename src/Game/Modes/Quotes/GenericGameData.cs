namespace Tallowmere;

/// <summary>How far the player is in the levels of a quote mode.</summary>
public sealed class GenericGameData : PersistentDataHelper<GenericGameData>
{
    private LanguageProgress _LastCompletedLevelNumber = [];

    public LanguageProgress Progress => _LastCompletedLevelNumber;
}
