namespace Tallowmere;

public sealed partial class UserData
{
    /// <summary>The ids of the cheering messages that were shown last, so that they don't come again soon.</summary>
    public Queue<int> LastMainStringUsed { get => _LastMainStringUsed; set => _LastMainStringUsed = value; }

    public Queue<int> LastShortStringUsed { get => _LastShortStringUsed; set => _LastShortStringUsed = value; }

    public Queue<int> LastExtraStringUsed { get => _LastExtraStringUsed; set => _LastExtraStringUsed = value; }

    /// <summary>The level that had a message in its middle last, -1 for none.</summary>
    public int LastMotivationalShortStringMidGameLevel
    {
        get => _LastMotivationalShortStringMidGameLevel;
        set => _LastMotivationalShortStringMidGameLevel = value;
    }

    /// <summary>Subjects that had their turn in this round.</summary>
    public List<int> UsedMainStringTypes { get => _UsedMainStringTypes; set => _UsedMainStringTypes = value; }

    public void AddStringToMainQueue(int ID, int maxSize) => Remember(_LastMainStringUsed, ID, maxSize);

    public void AddStringToShortQueue(int ID, int maxSize) => Remember(_LastShortStringUsed, ID, maxSize);

    public void AddStringToExtraQueue(int ID, int maxSize) => Remember(_LastExtraStringUsed, ID, maxSize);

    public void AddUsedMainStringType(int type)
    {
        if (!_UsedMainStringTypes.Contains(type))
            _UsedMainStringTypes.Add(type);
    }

    /// <summary>Counts how often a message is shown, and answers how often it was before.</summary>
    public int CountMainString(int ID)
    {
        var turn = _MainStringTurns.GetValueOrDefault(ID);
        _MainStringTurns[ID] = turn + 1;
        return turn;
    }

    private static void Remember(Queue<int> last, int id, int maxSize)
    {
        if (last.Count == maxSize)
            last.TryDequeue(out _);
        last.Enqueue(id);
    }
}
