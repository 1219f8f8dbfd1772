using Fernhollow.Engine;
using Kestrelkit.Essentials;
using Kestrelkit.Localization;

namespace Tallowmere;

/// <summary>One mission in a row: what it asks for, how far the player is, and the button that pays the reward.</summary>
public sealed partial class NotificationButton : Component
{
    public required Label _Label { get; init; }
    public required Shape _IconBackground { get; init; }
    public required Picture _IconMain { get; init; }
    public required Picture _IconShadow { get; init; }
    public required ProgressBar _BarFill { get; init; }
    public required Label _BarCounter { get; init; }
    public required Label _ClaimText { get; init; }
    public required Label _ClaimResourceAmount { get; init; }
    public required Picture _ResourceIconMain { get; init; }
    public required Button _ClaimButton { get; init; }

    public string ID { get; private set; } = "";

    /// <param name="progress">Shown up to <paramref name="total"/>; a total below 1 has no bar.</param>
    /// <param name="claim">Takes the place of what the button did before.</param>
    public void Initialize(
        string id, LocalizationKeyEnum labelKey, Color background, GenericIcons icon, int progress, int total,
        RewardType rewardType, int rewardAmount, Action claim, params object[] labelArguments)
    {
        ID = id;
        _Label.SetLocalizedText(labelKey, FontKeyEnum.None, false, labelArguments);
        _IconBackground.Style = Palette.Solid(Color.Lerp(background, Color.White, 0.35f), background, Color.Lerp(background, Color.Black, 0.35f)) with { Shine = 0 };
        (var main, var shadow) = IconsProvider.GetSprite(icon);
        (_IconMain.Name, _IconShadow.Name) = (main ?? "", shadow ?? "");

        _BarFill.Node.Active = total > 0;
        _BarFill.Value = total > 0 ? Math.Min(progress, total) / (float)total : 0;
        _BarCounter.SetLocalizedTextLiteral("{0}/{1}", FontKeyEnum.None, false, Math.Min(progress, total), total);

        _ClaimText.SetLocalizedText(LocalizationKeyEnum.CLAIM);
        _ResourceIconMain.Name = IconOf(rewardType);
        _ClaimResourceAmount.SetLocalizedTextLiteral("+{0}", FontKeyEnum.None, false, rewardAmount);
        _ClaimButton.AddOnClickListener(claim, clearFirst: true);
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
