namespace Tallowmere;

/// <summary>What the backgrounds need of the game around them: to know when the player may be told something, and to tell it.</summary>
public interface IBackgroundsHost
{
    bool HasInternet();

    /// <summary>Calls back when a level is in play, after waiting for a board that is still being made.</summary>
    IEnumerator<Wait> WaitForBoardToFinishInitializing(Action callback);

    void ShowGenericMessagePopup(LocalizationKeyEnum title, LocalizationKeyEnum subtitle, LocalizationKeyEnum message, Action? onPop, params string[] arguments);
}
