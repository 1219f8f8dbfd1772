using System.Linq;

namespace Tallowmere;

// What a lesson says.
public sealed partial class OnBoardingStep
{
    private const float RetrySeconds = 0.1f;

    /// <summary>What the message must not cover.</summary>
    private List<Node> _spokenOf = [];

    private int _messages;

    /// <summary>The screen that speaks for this step is there.</summary>
    internal bool HasScreen => MessageScreen is not { } screen || manager.App.Templates.Has(screen.defaultTemplateName);

    private UIScreen.ID? MessageScreen => settings.Message switch
    {
        OnBoardingMessage.Notice => ScreenIDs.MESSAGE_ON_BOARDING_SCREEN,
        OnBoardingMessage.Balloon => ScreenIDs.BALLON_POPUP,
        OnBoardingMessage.Window => ScreenIDs.MESSAGE_SCREEN,
        OnBoardingMessage.HowToPlay => ScreenIDs.TUTORIAL_SCREEN,
        OnBoardingMessage.Special when Step == OnBoardingManager.STEP_V2.BrainPoints => ScreenIDs.END_GAME_MESSAGE_SCREEN,
        OnBoardingMessage.Special => ScreenIDs.AVATAR_MODE_TUTORIAL,
        _ => null,
    };

    private void ShowMessage(string[] args)
    {
        switch (settings.Message)
        {
            case OnBoardingMessage.Notice:
                Push(new UIScreen.Data((Constants.DataMessage, MakeNotice(args))));
                break;
            case OnBoardingMessage.Balloon:
                Push(new UIScreen.Data((Constants.DataValue, MakeBalloon(args))));
                break;
            case OnBoardingMessage.Window:
                var gotIt = new MessageButton(Close, LocalizationKeyEnum.GOT_IT);
                var window = new MessageData(
                    MessageLayoutOptions.GenericConfirm, settings.MessageTitle, LocalizationKeyEnum.None, settings.MessageText, args,
                    GenericIcons.None, showCloseButton: false, Close, gotIt) { ClosesBeside = true };
                Push(new UIScreen.Data((Constants.DataMessage, window)));
                break;
            case OnBoardingMessage.Special when Step == OnBoardingManager.STEP_V2.BrainPoints:
                Push(new UIScreen.Data((Constants.DataEndGameMessage, MakeBrainMessage())));
                break;
            case OnBoardingMessage.HowToPlay or OnBoardingMessage.Special:
                Push(new UIScreen.Data((Constants.DataCallback, (Action)Close), (Constants.DataValue, _ElementsToHighlight.FirstOrDefault())));
                break;
        }
    }

    private OnBoardingMessageData MakeNotice(string[] args)
    {
        var custom = settings.ShowCustomButton ? _customButton : null;
        List<Node> spokenOf = _ElementToClick != null ? [_ElementToClick] : [.. _spokenOf, .. _ElementsToHighlight];
        // Nobody is left without a way on.
        var isAsked = Part.ShowGotItButton || !(Part.CloseOnExpectedWord || _ListenersReplaced);
        MessageButton[] buttons = custom is { } button ? [new MessageButton(TakeUp, button.Key, GenericIcons.Best)]
            : isAsked ? [new MessageButton(Close, LocalizationKeyEnum.GOT_IT)] : [];
        return new OnBoardingMessageData
        {
            MessageKey = Part.MessageText, MessageArgs = args, PosY = Part.MessagePosY, ShowCloseButton = Part.ShowCloseButton, AddCoinIcon = settings.AddCoinIcon,
            Buttons = buttons, OnCloseButtonCallback = custom != null ? Close : null,
            SpeaksOf = spokenOf, ShowsToo = [.. _ElementsToHighlight.Except(spokenOf)], RoomBelow = manager._UIHand.IsPointing ? OnBoardingHand.Reach : 0,
        };

        void TakeUp()
        {
            Close();
            custom?.Callback();
        }
    }

    private EndGameMessageData MakeBrainMessage()
    {
        var texts = LocalizationManager.Instance;
        var text = texts.GetTextValue(settings.MessageText, Shine(LocalizationKeyEnum.BRAIN_POINTS_UNLOCK_TEXT_02),
            Shine(LocalizationKeyEnum.BRAIN_POINTS_UNLOCK_TEXT_03));
        return new EndGameMessageData
        {
            MainLiteral = text, ShowOverlay = true, ShowButton = true, ButtonText = LocalizationKeyEnum.GOT_IT, ButtonCallback = Close,
            SpeaksOf = _ElementsToHighlight.FirstOrDefault(),
        };

        string Shine(LocalizationKeyEnum key) => $"<color=#F2E449><b>{texts.GetTextValue(key)}</b></color>";
    }

    private BalloonData MakeBalloon(string[] args)
    {
        var anchor = _ElementToClick ?? (_ElementsToHighlight.Count > 0 ? _ElementsToHighlight[0] : null);
        return new BalloonData
        {
            AnchorPoint = anchor, ShowsToo = _ElementsToHighlight.FindAll(element => element != anchor),
            TitleKey = settings.MessageTitle, MessageKey = settings.MessageText, MessageArgs = args, OnPopCallback = Close,
            // What has come by itself stays until it was read. The next touch takes it away, and counts.
            AllowAutoClose = Step is not (OnBoardingManager.STEP_V2.WORD_LIST or OnBoardingManager.STEP_V2.Unlock_ExtraWords), LetsTouchThrough = true,
            // In a wide window the hints stand beside the board, and have more room below them.
            AnchorPosition = anchor == null ? Constants.UIPosition.Center
                : anchor.WorldPosition.Y > 0 ? Constants.UIPosition.TopCenter
                : Step == OnBoardingManager.STEP_V2.Unlock_Hint ? Constants.UIPosition.BottomCenter : Constants.UIPosition.BottomRight,
        };
    }

    private void Push(UIScreen.Data data)
    {
        var number = ++_messages;
        UIManager.Instance.QueuePush(MessageScreen!, data, arrived =>
        {
            var isWanted = IsShowing && number == _messages;
            if (arrived == null && isWanted)
                After(RetrySeconds, () => PushAgain(number, data));
            else if (arrived != null && !isWanted)
                UIManager.Instance.QueuePop(arrived);
        });
    }

    /// <summary>The message before was still on its way out.</summary>
    private void PushAgain(int number, UIScreen.Data data)
    {
        if (IsShowing && number == _messages)
            Push(data);
    }

    private void CloseMessage()
    {
        _messages++;
        _spokenOf = [];
        if (MessageScreen is { } id && UIManager.Instance.GetScreen(id) is { } screen)
            UIManager.Instance.QueuePop(screen);
    }
}
