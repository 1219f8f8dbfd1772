namespace Tallowmere;

/// <summary>What stands on the map's path again and again. The numbers are the CRC-32 of the names.</summary>
public enum PathPoolEnum
{
    None = 0,
    Button_Active = -1320964832,
    Button_Extra = 525552763,
    Button_Inactive = 806212607,
    Button_Standby = 1268923174,
    Coins_Badge = -399772647,
    Dandelion_Checkpoint = -259216954,
    Generic_Badge = -445410050,
    Gift_Badge = 1698968690,
    Marker_Yellow = -2112028457,
    Subcategory_Completed = 1713228847,
    Subcategory_Current = -1787646914,
    Subcategory_Locked = 34451575,
}
