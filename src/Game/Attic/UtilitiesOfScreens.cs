namespace Tallowmere.Essentials;

/// <summary>What the toolbox's helpers can do only where there are screens.</summary>
public static class UtilitiesOfScreens
{
    extension(Utilities)
    {
        /// <summary>Whether the pointer is over the game's own interface.</summary>
        public static bool IsPointerOverUIObject() =>
            App.Current.Input.Find(Pointer.Mouse) is { } pointer
            && App.Current.Input.AllUnder(pointer.Position).Exists(node => node.Layer == Constants.UI_LAYER);

        /// <summary>Waits until a screen is in front of the others, and then until it no longer is.</summary>
        public static IEnumerator<Wait> _WaitForScreenToShowAndHide(UIScreen.ID screen)
        {
            yield return Wait.Until(IsInFront);
            yield return Wait.Until(() => !IsInFront());

            bool IsInFront() => UIManager.HasInstance && UIManager.Instance.IsTopScreen(screen);
        }
    }
}
