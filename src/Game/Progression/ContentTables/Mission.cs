namespace Tallowmere;

/// <summary>Something to do so many times. The table has it as it begins, a player's set as it stands.</summary>
public sealed class Mission : ContentEntity
{
    public MissionProvider.Type Type;
    public MissionProvider.SubType SubType;
    public int BaseCount;

    /// <summary>How much more each step of difficulty asks for.</summary>
    public int Increment;

    public int CurrentCount;
    public bool IsCompleted;

    /// <summary>Ticks of the local time; 0 until then.</summary>
    public long CompletitionDate;

    public Mission(
        string id, MissionProvider.Type type, MissionProvider.SubType subType, int baseCount, int increment,
        LocalizationKeyEnum textKey = LocalizationKeyEnum.None)
    {
        (ID, TextKey, Type, SubType) = (id, textKey, type, subType);
        (BaseCount, Increment, CurrentCount) = (baseCount, increment, baseCount);
    }

    /// <summary>The same mission from its beginning.</summary>
    public Mission(Mission other) : this(other.ID, other.Type, other.SubType, other.BaseCount, other.Increment, other.TextKey) { }

    /// <summary>For one that was saved.</summary>
    private Mission() { }

    public override string GenerateLocalizedKey() => $"MISSION_{ID.PadLeft(2, '0')}";

    /// <summary>False when it was completed before.</summary>
    public bool SetCompleted()
    {
        if (IsCompleted)
            return false;
        (IsCompleted, CompletitionDate) = (true, App.Current.Clock.Now.Ticks);
        return true;
    }
}
