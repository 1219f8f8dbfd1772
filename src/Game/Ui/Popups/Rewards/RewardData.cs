namespace Tallowmere;

/// <summary>
/// What the gift screen shows. It only shows: whoever opens it gets the same rewards back when it has gone, grown if a video was watched,
/// and pays them.
/// </summary>
public sealed class RewardData
{
    /// <summary>An empty one is passed over.</summary>
    public required List<RewardElement> Rewards { get; init; }

    /// <summary>The gift opens by itself.</summary>
    public bool AutoCollect { get; set; }

    public LocalizationKeyEnum TitleKey { get; init; }

    /// <summary>None hides the line.</summary>
    public LocalizationKeyEnum SubtitleKey { get; init; }

    /// <summary>Stands in the subtitle, or behind it in another colour.</summary>
    public string SubtitleArg { get; init; } = "";

    public bool ApplyColorToSubtitle { get; init; }

    /// <summary>More may be offered for a video.</summary>
    public bool TryShowBonusCollectButton { get; init; }

    /// <summary>Where the gift comes from. It decides what a video brings.</summary>
    public UIScreen.ID? OldScreen { get; init; }

    /// <summary>Hears at once what a video has made of the gift, which isn't opened yet.</summary>
    public Action<List<RewardElement>>? OnGrown { get; init; }

    public Action<ScreenPopData>? OnScreenPop { get; init; }

    /// <summary>Shows the gift. While another one is being opened there is nothing to see of it, and it is over at once.</summary>
    public void Open()
    {
        UIManager.Instance.QueuePush(ScreenIDs.REWARD_SCREEN, new UIScreen.Data((Constants.DataValue, this)), screen =>
        {
            if (screen == null)
                OnScreenPop?.Invoke(new ScreenPopData(Rewards));
        });
    }
}
