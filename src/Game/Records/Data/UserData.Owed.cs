namespace Tallowmere;

public sealed partial class UserData
{
    private List<OwedReward> _Owed = [];

    /// <summary>What was won and not given yet.</summary>
    public List<OwedReward> Owed => _Owed;

    /// <summary>What can't be paid is no debt.</summary>
    private void DropBrokenDebts() =>
        _Owed.RemoveAll(static owed => owed is not { amount: > 0 } || !Enum.IsDefined(owed.type) || !Enum.IsDefined(owed.source));
}
