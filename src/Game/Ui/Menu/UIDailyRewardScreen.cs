/*
 * Shows the panel of daily gifts as a screen of its own. ShowPanel brings the store to the current
 * day before it pushes the panel, which reads the store at once. OnPop pops the panel first, and
 * the panel closes the screen through OnCloseButton when the week is done.
 */
namespace Tallowmere;

/// <summary>The gifts of a week alone.</summary>
public sealed class UIDailyRewardScreen : UIPanelScreen
{
    private UIDailyRewardPanelController _DailyRewardPanelController = null!;

    protected override LocalizationKeyEnum Title => LocalizationKeyEnum.DAILY_REWARD;

    public override void OnPop()
    {
        _DailyRewardPanelController.OnPop();
        base.OnPop();
    }

    protected override void BuildPanel(Node parent) => _DailyRewardPanelController = UIDailyRewardPanelController.Build(parent);

    protected override void ShowPanel()
    {
        AudioManager.PlayMusic(MusicKeysEnum.Music_Menus);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.DAILY_GIFT);
        _Store!.FollowDay();
        _DailyRewardPanelController.OnPush(Purse, OnCloseButton);
    }
}
