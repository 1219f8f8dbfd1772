using System.Numerics;

namespace Tallowmere;

/// <summary>What the tutorial says beside the thing that it shows. The screen below stays usable as far as the tutorial lets it.</summary>
public sealed partial class UIMessageOnBoarding : UIScreen
{
    // Where a word is spelled while it is traced. The message may stand there too.
    private const float SpelledWord = 70;

    private const float Margin = 40;
    private const float LeastBeside = 480;

    // Its letters get a little smaller to fit.
    private const float LongestLine = 1.3f * BoardLayout.LargestPage;

    private const string Coin = " <picture=art/coin>";

    private Node _Container = null!;
    private Label _MessageText = null!;
    private TextButton _GotItButton = null!;
    private PressBeside _BackgroundClose = null!;
    private OnBoardingMessageData? _message;

    public override void OnPush(Data? data)
    {
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.GENERIC_MESSAGE);
        if (data?.TryGet(Constants.DataMessage, out OnBoardingMessageData? message) == true && message != null)
            Show(message);
        SetupText();
        PushFinished();
    }

    public override void OnPop() => PopFinished();

    public override void OnBackButton() { }

    protected override void OnSetup() { }

    /// <summary>The window may get another shape at any time.</summary>
    protected override void OnLateUpdate()
    {
        if (_message == null)
            return;
        var spokenOf = Around(_message.SpeaksOf, _message.RoomBelow);
        // In a flat window the wheel has no room above it but that of the saying, which has to be read.
        var beside = GameStore.InAnyGameScreen() && GameStore.Instance.InConnectMode ? spokenOf.X - App.Screen.WindowRect.X - 2 * Margin : 0;
        if (beside >= LeastBeside)
        {
            _MessageText.Wraps = true;
            _Container.Width = Math.Min(beside, Kit.NoticeWidth);
            _Container.Position = new Vector2(spokenOf.X - Margin - _Container.Width / 2, spokenOf.Center.Y);
            return;
        }
        Rect board = default;
        // What has a button is to be read first. The wheel and the words to drag have no board.
        var leavesBoardFree = _message.Buttons.Length == 0 && GameStore.InAnyGameScreen() && GameStore.Instance is { InConnectMode: false, InDraggableMode: false };
        FitText(leavesBoardFree);
        var wish = new Vector2(leavesBoardFree ? App.Own<BoardRoom>().Middle : 0, _message.PosY);
        if (leavesBoardFree && CellClickForwarder.AreaIn(App) is { Width: > 0 } letters)
            board = letters.Grow(BoardLayout.Padding);
        var top = Node.Height / 2 - (board.Width > 0 ? App.Own<BoardRoom>().Top - SpelledWord : 0);
        var height = NoticePlace.Find(wish, _Container.Size, -Node.Height / 2, top, spokenOf, Around(_message.ShowsToo, 0), board);
        var place = wish with { Y = height };
        if (Vector2.Distance(place, _Container.Position) > 0.5f)
            _Container.Position = place;
    }

    protected override void RegisterScreenEvents() => RegisterEvent<GameStore, LanguageChangedEvent>(_ => SetupText());

    /// <summary>A flat window has room for one line above or below its board. A second one would lie on the letters.</summary>
    private void FitText(bool isAtBoard)
    {
        var line = _MessageText.PreferredSize().X + Kit.NoticePadding.Along(Axis.Horizontal);
        var isOneLine = isAtBoard && !App.Own<BoardRoom>().IsAboveHints && line <= LongestLine;
        _MessageText.Wraps = !isOneLine;
        _Container.Width = isOneLine ? Math.Clamp(line, Kit.NoticeWidth, BoardLayout.LargestPage) : Kit.NoticeWidth;
    }

    private static Rect Around(IReadOnlyList<Node> things, float roomBelow)
    {
        Rect place = default;
        foreach (var thing in things)
        {
            if (thing.IsAlive)
                place = place.Union(thing.WorldRect).Union(new Rect(thing.WorldRect.Center - new Vector2(0, roomBelow), new Vector2(1)));
        }
        return place;
    }

    private void Show(OnBoardingMessageData message)
    {
        _message = message;
        foreach (var button in _CloseButtons)
        {
            button.Node.Active = message.ShowCloseButton;
            button.AddOnClickListener(message.OnCloseButtonCallback ?? OnCloseButton, clearFirst: true);
        }
        var choice = message.Buttons.Length > 0 ? message.Buttons[0] : null;
        _GotItButton.Node.Active = choice != null;
        // Without a button the player is to do something on the board, which nothing may cover.
        _BackgroundClose.Node.Active = choice != null;
        choice?.ShowOn(_GotItButton, choice.Callback ?? OnCloseButton);
        _BackgroundClose.Pressed = message.OnCloseButtonCallback ?? choice?.Callback ?? OnCloseButton;
    }

    private void SetupText()
    {
        if (_message == null)
            return;
        if (string.IsNullOrEmpty(_message.MessageLiteral))
            _MessageText.SetLocalizedText(_message.MessageKey, FontKeyEnum.None, false, _message.MessageArgs);
        else
            _MessageText.Text = _message.MessageLiteral;
        if (_message.AddCoinIcon)
            _MessageText.Text += Coin;
    }
}
