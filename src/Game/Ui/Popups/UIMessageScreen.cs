namespace Tallowmere;

/// <summary>Says something and lets the player choose. It opens over anything, also over another message.</summary>
public sealed partial class UIMessageScreen : UIPopup
{
    private readonly List<TextButton> _Buttons = [];
    private UIHeader _Header = null!;
    private Label _MessageText = null!;
    private bool _ShowCloseButton;
    private Action? _OnScreenPop;

    protected override bool CanBeSecondLevelPopup => true;

    /// <summary>Opens a message over whatever is shown.</summary>
    public static void Open(MessageData message)
    {
        var data = new Data();
        data.Add(Constants.DataMessage, message);
        UIManager.Instance.QueuePush(ScreenIDs.MESSAGE_SCREEN, data);
    }

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        if (data?.TryGet(Constants.DataMessage, out MessageData? message) == true && message != null)
            Show(message);
        PushFinished();
    }

    public override void OnPop()
    {
        base.OnPop();
        PopFinished();
    }

    public override void OnBackButton()
    {
        if (_ShowCloseButton)
            OnCloseButton();
    }

    /// <summary>Two messages on each other can't be read: the lower one steps aside until the upper one has left.</summary>
    public override void OnFocusLost(ID? oldScreen)
    {
        base.OnFocusLost(oldScreen);
        if (oldScreen == id)
            PlayAnimator(push: false);
    }

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        if (_PushFinished)
            PlayAnimator(push: true);
    }

    protected override void OnPopFinished()
    {
        base.OnPopFinished();
        _OnScreenPop?.Invoke();
    }

    private void Show(MessageData message)
    {
        (_ShowCloseButton, _OnScreenPop) = (message.ShowCloseButton, message.OnScreenPop);
        foreach (var button in _CloseButtons)
            button.Node.Active = _ShowCloseButton;
        _Header.SetupTitle(message.TitleKey);
        _Header.SetupSubtitle(message.SubtitleKey);
        _MessageText.Node.Active = message.MessageKey != LocalizationKeyEnum.None;
        _MessageText.SetLocalizedText(message.MessageKey, FontKeyEnum.None, false, message.MessageArgs ?? []);
        for (var i = 0; i < _Buttons.Count; i++)
            Show(_Buttons[i], message.Buttons is { } choices && i < choices.Length ? choices[i] : null);
    }

    private void Show(TextButton button, MessageButton? choice)
    {
        button.Node.Active = choice != null;
        if (choice == null)
            return;
        button.Initialize(choice.TitleKey);
        button.AddOnClickListener(choice.Callback ?? (() => UIManager.Instance.QueuePop(this)), clearEvents: true);
    }
}
