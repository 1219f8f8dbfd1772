namespace Tallowmere;

/// <summary>What is used again and again instead of being made anew. The numbers are the CRC-32 of the names.</summary>
public enum MiscellaneousPoolEnum
{
    None = 0,
    BlocksCell = -424166542,
    CorrectEffect = 1371428069,
    DictionaryDefinitionWord = -548935522,
    DictionaryListSpacer = -1565276668,
    DictionaryListWord = 238450242,
    DictionaryTitle = -651144799,
    EmptyCell = -83227378,
    FinishEffect = 712302184,
    HintEffect = 1131375371,
    HintHeaderBase = -949143880,
    HintHeaderSearch = 1907746986,
    LevelLocked = -1962693659,
    LevelUnlocked = -1629228074,
    Notification = -1486508750,
    SearchCell = -1388820919,
    UIAdLoading_v2 = 511608480,
}
