/*
 * Shows the list of missions, completed ones included, as the content of a panel screen.
 * BuildPanel must run before ShowPanel, which pushes the list and lets Purse.Fill carry a reward
 * from its card and apply it.
 */
namespace Tallowmere;

/// <summary>The missions of the day alone.</summary>
public sealed class UIQuestsScreen : UIPanelScreen
{
    private UIMissionsPanelController _MissionsList = null!;

    protected override LocalizationKeyEnum Title => LocalizationKeyEnum.MISSIONS_TITLE;

    protected override LocalizationKeyEnum Subtitle => LocalizationKeyEnum.MISSIONS_SUBTITLE;

    protected override void BuildPanel(Node parent) => _MissionsList = UIMissionsPanelController.Build(parent);

    protected override void ShowPanel() =>
        _MissionsList.OnPush(showCompleted: true, (_, questItem, onRewardApplied) => Purse.Fill(questItem.Node, onRewardApplied));
}
