namespace Tallowmere;

/// <summary>One mission in a row: a quest whose button says what it pays.</summary>
public sealed partial class NotificationButton : QuestItem
{
    public Label _ClaimText { get; set; } = null!;
    public Label _ClaimResourceAmount { get; set; } = null!;
    public Picture _ResourceIconMain { get; set; } = null!;

    public string ID { get; private set; } = "";

    public void Initialize(
        string id, LocalizationKeyEnum labelKey, Color background, GenericIcons icon, int progress, int total,
        RewardType rewardType, int rewardAmount, Action claim, params object[] labelArguments)
    {
        ID = id;
        Initialize(labelKey, background, icon, progress, total, claim, labelArguments);
        _ClaimText.SetLocalizedText(LocalizationKeyEnum.CLAIM);
        _ResourceIconMain.Name = IconOf(rewardType);
        _ClaimResourceAmount.SetLocalizedTextLiteral("+{0}", FontKeyEnum.None, false, rewardAmount);
    }

    private static string IconOf(RewardType reward) => reward switch
    {
        RewardType.Coins or RewardType.Coins2X => "art/coin",
        RewardType.Fan => Sign(GenericIcons.Wind),
        RewardType.Bomb => Sign(GenericIcons.Fire),
        RewardType.Shuffle => Sign(GenericIcons.Shuffle),
        RewardType.Letter => Sign(GenericIcons.Lettercell),
        RewardType.Tile => Sign(GenericIcons.Letter),
        RewardType.Shuffle_Distractor => Sign(GenericIcons.Eraser),
        _ => Sign(GenericIcons.Light_V2),
    };

    private static string Sign(GenericIcons icon) => IconsProvider.GetMainSprite(icon)!;
}
