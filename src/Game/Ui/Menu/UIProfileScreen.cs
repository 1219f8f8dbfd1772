/*
 * Hosts the profile panel as a screen of its own: BuildPanel creates it, and push, focus and pop
 * are handed on to it.
 */
namespace Tallowmere;

/// <summary>The player's profile alone.</summary>
public sealed class UIProfileScreen : UIPanelScreen
{
    private UIProfilePanelController _ProfilePanelController = null!;

    protected override LocalizationKeyEnum Title => LocalizationKeyEnum.PROFILE;

    public override void OnPop()
    {
        _ProfilePanelController.OnPop();
        base.OnPop();
    }

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        _ProfilePanelController.OnFocus(oldScreen);
    }

    protected override void BuildPanel(Node parent) => _ProfilePanelController = UIProfilePanelController.Build(parent);

    protected override void ShowPanel()
    {
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.PROFILE);
        _ProfilePanelController.OnPush();
        // The null stands for having just come into sight; without this call the push would turn
        // the page but not fill it.
        _ProfilePanelController.OnFocus(null);
    }
}
