namespace Tallowmere.ZozeVezari;

// What the player is told when something can't be had.
public sealed partial class GameStore : IBackgroundsHost
{
    /// <summary>Calls back when a level can be played, after waiting for one that is still being made. Without any it ends at once.</summary>
    public IEnumerator<Wait> WaitForBoardToFinishInitializing(Action callback)
    {
        yield break;
    }

    /// <summary>Shows a line for a moment.</summary>
    public void ShowQuickMessage(QuickMessageData message)
    {
        var data = new UIScreen.Data();
        data.Add(Constants.DataMessage, message);
        UIManager.Instance.QueuePush(ScreenIDs.QUICK_MESSAGE_SCREEN, data);
    }

    /// <summary>Says something that only has to be read.</summary>
    public void ShowGenericMessagePopup(LocalizationKeyEnum title, LocalizationKeyEnum subtitle, LocalizationKeyEnum message, Action? onPop, params string[] arguments) =>
        UIMessageScreen.Open(new MessageData(
            MessageLayoutOptions.GenericConfirm, title, subtitle, message, arguments, GenericIcons.None, true, onPop,
            new MessageButton(static () => UIManager.Instance.QueuePopTo(ScreenIDs.MESSAGE_SCREEN, include: true), LocalizationKeyEnum.GOT_IT)));
}
