namespace Tallowmere;

/// <summary>The drawings of what a gift can hold: a hint wears the sign of the button that it is used with.</summary>
public static class RewardIcons
{
    public static string Of(RewardType reward) => reward switch
    {
        RewardType.Coins or RewardType.Coins2X => "art/coin",
        RewardType.Fan => Sign(GenericIcons.Wind),
        RewardType.Bomb => Sign(GenericIcons.Fire),
        RewardType.Shuffle => Sign(GenericIcons.Shuffle),
        RewardType.Letter => Sign(GenericIcons.Letter),
        RewardType.Hint or RewardType.Tile => Sign(GenericIcons.Lettercell),
        RewardType.Shuffle_Distractor => Sign(GenericIcons.Eraser),
        RewardType.BackgroundUnlock => Sign(GenericIcons.Backgrounds),
        _ => Sign(GenericIcons.Light_V2),
    };

    private static string Sign(GenericIcons icon) => IconsProvider.GetMainSprite(icon)!;
}
