namespace Tallowmere;

/// <summary>A panel of the all-in-one menu, which hears when it is looked at.</summary>
public interface IUICompoundPanelLifecycle
{
    /// <param name="oldScreen">What stood in front before; none when the player came from another tab.</param>
    void OnFocus(UIScreen.ID? oldScreen);

    /// <param name="nextScreen">What stands in front now; none when the player goes to another tab.</param>
    void OnFocusLost(UIScreen.ID? nextScreen);
}
