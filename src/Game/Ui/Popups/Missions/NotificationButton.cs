using System.Globalization;

namespace Tallowmere;

/// <summary>One mission in a row. What it pays stands on its button, or where the button will be.</summary>
public sealed partial class NotificationButton : QuestItem
{
    public Label? _ClaimText { get; set; }
    public Label? _ClaimResourceAmount { get; set; }
    internal RewardSign? _ResourceIcon { get; set; }
    public Label? _CompletedLabel { get; set; }

    /// <summary>The reward to come, which says what it is when it is pressed and its sign doesn't.</summary>
    private Button? _asked;

    public string ID { get; private set; } = "";

    /// <summary>The reward was asked for; a second click must not pay again.</summary>
    public bool Collected { get; set; }

    public bool CanBeCollected => _ClaimButton != null;

    /// <param name="claim">What the button does, where there is one.</param>
    public void Initialize(ActiveDailyMission mission, Action? claim)
    {
        var look = DailyMissionVisuals.Of(mission.Type);
        Initialize(
            mission.ID.ToString(CultureInfo.InvariantCulture), mission.LocalizationKey, look.Color, look.Icon, mission.CurrentProgress, mission.TargetValue,
            mission.RewardType, mission.RewardAmount, claim, mission.GetLocalizationArgs());
    }

    public void Initialize(
        string id, LocalizationKeyEnum labelKey, Color background, GenericIcons icon, int progress, int total,
        RewardType rewardType, int rewardAmount, Action? claim, params object[] labelArguments)
    {
        ID = id;
        Initialize(labelKey, background, icon, progress, total, claim, labelArguments);
        _ClaimText.SetLocalizedText(LocalizationKeyEnum.CLAIM);
        _CompletedLabel.SetLocalizedText(LocalizationKeyEnum.COMPLETED);
        _ResourceIcon?.Show(rewardType);
        _asked?.Enabled = rewardType == RewardType.Coins2X;
        if (rewardType == RewardType.Coins2X)
        {
            var minutes = LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.MINUTES_ABBR);
            _asked?.AddListener(() => CoinBoosterStore.Explain(rewardAmount), clearFirst: true);
            _ClaimResourceAmount.SetLocalizedTextLiteral("<size=80%>×2 {0}{1}</size>", FontKeyEnum.None, false, rewardAmount, minutes);
        }
        else
        {
            _ClaimResourceAmount.SetLocalizedTextLiteral("+{0}", FontKeyEnum.None, false, rewardAmount);
        }
    }
}
