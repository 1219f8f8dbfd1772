namespace Tallowmere;

public sealed partial class MissionProvider
{
    public enum Type
    {
        None = -1,
        Level = 0,
        Hints = 1,
        NoErrors = 2,
        Fill = 3,
    }

    public enum SubType
    {
        None = -1,
        AnyLevel = 0,
        AnyDailyLevel = 1,
        Hints = 2,
        NoErrors = 3,
        AnySearchLevel = 4,
        AnyBlocksLevel = 5,
        FindWords = 6,
        AnySudokuLevel = 7,
        AnyNonogramLevel = 8,
        AnyEventLevel = 9,
        FillSquares = 10,
        MediumLevel = 11,
        HardLevel = 12,
        GrandMasterLevel = 13,
    }
}
