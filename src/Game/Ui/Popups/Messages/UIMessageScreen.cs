/*
 * Shows a message with a title, a text and up to three choices, all taken from a MessageData. Open
 * queues the push, OnPush stores the message, and ShowButtons and SetupStrings then fill the
 * window from it. SetupStrings runs again when the language changes. A choice runs its own
 * callback, starts the rewarded video, or simply leaves, and OnScreenPop is called once the window
 * is gone.
 */
namespace Tallowmere;

/// <summary>Says something and lets the player choose. It opens over anything, also over another message.</summary>
public sealed partial class UIMessageScreen : UIPopup
{
    private const int SubtitleSize = 40;
    private const int SubtitleSizeAlone = 60;

    private Dictionary<MessageLayoutOptions, MessageLayout> _MessageLayouts = null!;
    private TextButton[] _Buttons = null!;
    private UIHeader _Header = null!;
    private PressBeside _Beside = null!;
    private Label _MessageText = null!;
    private MessageData? _message;

    protected override bool CanBeSecondLevelPopup => true;

    protected override bool LeavesBoardReadable => true;

    /// <summary>
    /// True without a message too; only a message that sets ShowCloseButton to false blocks the
    /// back button and hides the close buttons.
    /// </summary>
    private bool CanClose => _message is not { ShowCloseButton: false };

    /// <summary>Opens a message over whatever is shown.</summary>
    public static void Open(MessageData message)
    {
        UIManager.Instance.QueuePush(ScreenIDs.MESSAGE_SCREEN, new Data((Constants.DataMessage, message)));
    }

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.GENERIC_MESSAGE);
        if (data?.TryGet(Constants.DataMessage, out MessageData? message) == true)
            _message = message;
        ShowButtons();
        SetupStrings();
        PushFinished();
    }

    public override void OnBackButton()
    {
        if (CanClose)
            OnCloseButton();
    }

    /// <summary>Two messages on each other can't be read: the lower one steps aside until the upper one has left.</summary>
    public override void OnFocusLost(ID? oldScreen)
    {
        base.OnFocusLost(oldScreen);
        // The ID is shared by all messages, so this matches only when another message is involved;
        // other screens leave this one in place.
        if (oldScreen == id)
            PlayAnimator(push: false);
    }

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        // Before the push has finished there is nothing to bring back, and the animation would
        // play on top of the opening.
        if (_PushFinished)
            PlayAnimator(push: true);
    }

    protected override void RegisterScreenEvents() => RegisterEvent<GameStore, LanguageChangedEvent>(_ => SetupStrings());

    protected override void OnPopFinished()
    {
        base.OnPopFinished();
        _message?.OnScreenPop?.Invoke();
    }

    private void ShowButtons()
    {
        foreach (var button in _Buttons)
            button.Node.Active = false;
        // Null only for a layout missing from the table. GenericConfirm, used when there is no
        // message, is in it, so _message can't be null in the branch below.
        var places = _MessageLayouts.GetValueOrDefault(_message?.Layout ?? MessageLayoutOptions.GenericConfirm)?.Buttons;
        if (places == null)
        {
            App.Log.Error($"[UIMessageScreen] There is no layout {_message!.Layout}.", this);
            // Without places no choice is shown, so the close button has to be the way out. This
            // must precede the use of CanClose further down.
            _message.ShowCloseButton = true;
        }
        var choices = _message?.Buttons ?? [];
        // The shorter list decides: three choices in a layout of two places show two, and missing
        // places show none.
        for (var i = 0; i < choices.Length && i < places?.Length; i++)
        {
            var (button, choice) = (places[i], choices[i]);
            button.Node.Active = true;
            // Undoes what WatchVideo did to the button, since a cached screen is used again.
            button.SetInteractable(true);
            choice.ShowOn(button, choice is RewardedButton offer ? () => WatchVideo(offer, button) : choice.Callback ?? Leave);
        }
        foreach (var button in _CloseButtons)
            button.Node.Active = CanClose;
        // Set to null as well, or the handler of an earlier message would stay on the cached
        // screen.
        _Beside.Pressed = _message is { ClosesBeside: true } ? Leave : null;
    }

    private void SetupStrings()
    {
        if (_message == null)
            return;
        _Header.SetupTitle(_message.TitleKey);
        _Header.SetupSubtitle(_message.SubtitleKey);
        // Without a title the subtitle stands alone and is set in size 60 instead of 40.
        _Header.SetSubtitleFontSize(_message.TitleKey == LocalizationKeyEnum.None ? SubtitleSizeAlone : SubtitleSize);
        _MessageText.Node.Active = _message.MessageKey != LocalizationKeyEnum.None;
        if (_MessageText.Node.Active)
            _MessageText.SetLocalizedText(_message.MessageKey, FontKeyEnum.None, false, Array.ConvertAll(_message.MessageArgs ?? [], Utilities.AsPlainText));
    }

    /// <summary>Leaves from wherever it stands, and takes nothing else along.</summary>
    private void Leave() => UIManager.Instance.QueuePop(this);
}
